interface FilterOption {
  name: string
  value: string | number
}

const sports = ['篮球', '足球', '乒乓球', '台球', '其它']
const kilometres = [1, 3, 5, 10, 20]

function filterTab(name: string, value: string, list: FilterOption[] = []) {
  return {
    name,
    orgName: name,
    value,
    icon: 'iconTriangleDown',
    iconSize: 50,
    currentIndex: 0,
    list,
  }
}

/** The filters of the training bases, new at each call: pages change theirs. */
export const introductionTabs = () => [
  filterTab('城市地域', 'area'),
  filterTab('体育项目', 'sport', [
    { name: '不限', value: '' },
    ...sports.map((name) => ({ name, value: name })),
  ]),
  filterTab('距离', 'distance', [
    { name: '不限', value: 0 },
    ...kilometres.map((value) => ({ name: `${value}公里`, value })),
    { name: '20公里以外', value: 100 },
  ]),
]
