/*
 * Manages the departments of an organisation and the staff in them. Handlers look up a record by
 * the id in the call and then compare its tenant_id with the manager's organisation, so a foreign
 * id is answered like a missing one. Staff records move from invited to active to resigned, and
 * their status decides what may be done: invited ones can be rewritten or deleted, active ones
 * only moved or resigned. Edits change the stored records in place.
 */
import { answers, refuse, succeed } from '../../answers.ts'
import type { Call } from '../../call.ts'
import { members } from '../../records/members/members.ts'
import { type Department, departments } from '../../records/organisations/departments.ts'
import { managedOrganisation } from '../../records/organisations/managerTokens.ts'
import { listedStaff, type Staff, staff, StaffStatus } from '../../records/organisations/staff.ts'

const staffIn = ({ id }: Department) => listedStaff(({ dept_id }) => dept_id === id)

/**
 * Finds the department whose id is in the named field: 'id' for department calls, 'dept_id' for
 * staff calls.
 */
function departmentIn(call: Call, name = 'id'): Department {
  const found = departments.get(call.number(name, '请选择部门'))
  // An unknown id leaves found undefined, whose tenant_id matches no organisation, so both cases
  // end in the same refusal.
  return found?.tenant_id === managedOrganisation(call).id ? found! : refuse('部门不存在')
}

const departmentRow = (department: Department) => ({
  ...department,
  count: staffIn(department).length,
})

function departmentList(call: Call) {
  const { id } = managedOrganisation(call)
  const own = departments.filter(({ tenant_id }) => tenant_id === id)
  return call.dataPage(own.map(departmentRow))
}

/**
 * Names are unique within one organisation. Passing the former record lets a department keep its
 * own name in an edit.
 */
function departmentName(call: Call, former?: Department): string {
  const { id } = managedOrganisation(call)
  const name = call.text('name', '请输入部门名称')
  const twin = departments.find((one) => one.tenant_id === id && one.name === name)
  return twin && twin !== former ? refuse('该部门已存在') : name
}

function addDepartment(call: Call) {
  const { id: tenant_id } = managedOrganisation(call)
  departments.add({
    tenant_id,
    name: departmentName(call),
    description: call.text('description'),
    status: 1,
  })
  return succeed('添加成功')
}

function editDepartment(call: Call) {
  const department = departmentIn(call)
  department.name = departmentName(call, department)
  return succeed('修改成功')
}

function deleteDepartment(call: Call) {
  const department = departmentIn(call)
  // Removing a department that still has staff would leave their dept_id pointing at nothing.
  if (staffIn(department).length) refuse('该部门还有员工，不能删除')
  departments.remove(department.id)
  return succeed('删除成功')
}

const staffRow = (record: Staff) => ({
  ...record,
  avatar: members.get(record.member_id)?.avatar ?? '',
})

/**
 * Checks ownership before status, so a manager learns nothing of the status of another
 * organisation's staff.
 */
function staffWith(call: Call, status: number): Staff {
  const found = staff.get(call.number('id', '请选择员工'))
  if (found?.tenant_id !== managedOrganisation(call).id) return refuse('员工不存在')
  return found.status === status ? found : refuse('员工状态已变化，请刷新后重试')
}

/** What a manager says of somebody who has not confirmed yet. */
function staffForm(call: Call, former?: Staff) {
  const { id: tenant_id } = managedOrganisation(call)
  const mobile = call.text('mobile', '请输入手机号')
  if (!/^1\d{10}$/.test(mobile)) refuse('手机号格式不正确')
  // The record being edited is left out, or keeping its mobile number would count as a duplicate.
  const isKnown = listedStaff(
    (one) => one !== former && one.tenant_id === tenant_id && one.mobile === mobile,
  ).length
  if (isKnown) refuse('该手机号的员工已存在')
  return {
    tenant_id,
    dept_id: departmentIn(call, 'dept_id').id,
    username: call.text('username', '请输入员工名称'),
    poster: call.text('poster'),
    number: call.text('number', '请输入工号'),
    mobile,
    sex: call.number('sex'),
  }
}

function addStaff(call: Call) {
  // Nobody is linked yet: member_id 0 goes with the invited status.
  staff.add({ ...staffForm(call), member_id: 0, status: StaffStatus.invited })
  return succeed('添加成功，等待员工确认')
}

const PERSONAL = ['username', 'poster', 'number', 'mobile', 'sex'] as const

/** Who has joined can only be moved to another department. */
function editStaff(call: Call) {
  const found = staff.get(call.number('id', '请选择员工'))
  // The status read here only picks the branch. staffWith looks the record up again and checks its
  // owner; missing and resigned records fall to the other branch and are refused there.
  if (found?.status === StaffStatus.active) {
    const own = staffWith(call, StaffStatus.active)
    // Stored values are turned into strings because the form is read as text, so a sex of 1
    // compares as '1'.
    const isSame = PERSONAL.every((name) => call.text(name) === String(own[name]))
    if (!isSame) refuse('该员工已确认加入，只能调部门')
    own.dept_id = departmentIn(call, 'dept_id').id
  } else {
    const invited = staffWith(call, StaffStatus.invited)
    // The form holds neither status nor member_id, so the record stays invited.
    Object.assign(invited, staffForm(call, invited))
  }
  return succeed('修改成功')
}

export default answers({
  gov: {
    '/api/v1/permission/dept/lists': departmentList,
    '/api/v1/permission/dept/detail': (call) => departmentIn(call),
    '/api/v1/permission/dept/add': addDepartment,
    '/api/v1/permission/dept/edit': editDepartment,
    '/api/v1/permission/dept/delete': deleteDepartment,
    '/api/v1/permission/staff/lists': (call) =>
      call.dataPage(staffIn(departmentIn(call, 'dept_id')).map(staffRow)),
    '/api/v1/permission/staff/add': addStaff,
    '/api/v1/permission/staff/edit': editStaff,
    '/api/v1/permission/staff/resign': (call) => {
      staffWith(call, StaffStatus.active).status = StaffStatus.resigned
    },
    '/api/v1/permission/staff/delete': (call) => {
      // Only an invitation can be deleted; active staff have to be resigned instead.
      staff.remove(staffWith(call, StaffStatus.invited).id)
      return succeed('删除成功')
    },
  },
})
