/** Places that everybody knows; a venue names the one it belongs to. */
const NAMES = `
澄屿市体育中心
市民广场
望海楼广场
海滨公园
翁山公园
云帆购物中心
东港邻里中心
蓝湾码头
滨海路沙滩
城北水库
澄屿客运中心
临城新区地铁口
海洋文化艺术中心
渔人码头
澄屿大学城`

export const landmarks = NAMES.trim()
  .split('\n')
  .map((name, index) => ({ id: index + 1, name }))
