/*
 * Seeds the departments by splitting a small text table into rows: the organisation's id becomes a
 * number, and each row starts with status 1 and an empty description.
 */
import type { GovDepartmentRecord } from '../../../src/domains/organisations/records.ts'
import { Collection, type Kept } from '../collection.ts'
import { table } from '../table.ts'

/** A department of an organisation. */
export type Department = Kept<GovDepartmentRecord, 'count'>

/** organisation|name */
const DEPARTMENTS = `
1|客运部
1|调度中心
1|工程部
1|引航站
1|办公室
1|安全部
1|后勤保障部
2|文艺部`

export const departments = new Collection<Department>(() =>
  table(DEPARTMENTS).map(([tenant, name]) => ({
    tenant_id: Number(tenant),
    name: name!,
    description: '',
    status: 1,
  })),
)
