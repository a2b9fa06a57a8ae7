import settings from '@settings'

/** The platform's own shop, as its orders name it. */
export const SHOP = { name: '澜翎运动旗舰店', logo: settings.mallPictures.shop }
