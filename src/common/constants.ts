import settings from '@settings'
import { app } from '@/runtime/system'

export const CompanyName = app.name
export const CompanyName1 = app.name
export const DownloadUrlByAndroid = settings.downloadUrlAndroid
export const DownloadUrlByIOS = settings.downloadUrlIOS
export const PLATFORM_ID = 11

export const isDevelopment = false

/** Which mini-program a share card opens: 0 the released one, 2 the preview. */
export const MP_ENV = isDevelopment ? 2 : 0

/** Storage keys and event names. */
export const constItem = {
  PageSize: 15,
  CaptchaTimeout: 60,
  KeyHistory: 'KEY_HISTORY',
  KeyDispatch: 'KEY_DISPATCH',
  KeyRouter: 'KEY_Router',
  KeyUserInfo: 'user_info',
  KeyToken: 'token',
  KeyUrlMap: 'ZIR_URL_MAP',
  PageData: { WaybillDetail: 'ZIR_PAGEDATA_WAYBILLDETAIL' },
  Context: 'ZIRContext',
  KeyEvent: 'onZIREvent',
  Events: {
    ShowModel: {
      OnActionSheet: 'ON_ZIR_ShowModel_ActionSheet',
      OnActionSheetComponent: 'ON_ZIR_ShowModel_ActionSheet_Component',
      OnLoading: 'ON_ZIR_ShowModel_Loading',
      OnAlert: 'ON_ZIR_ShowModel_Alert',
      OnAlertHide: 'ON_ZIR_ShowModel_AlertHide',
      OnConfirm: 'ON_ZIR_ShowModel_Confirm',
      OnToast: 'ON_ZIR_ShowModel_Toast',
      OnToastHide: 'ON_ZIR_ShowModel_ToastHide',
      OnShowDialog: 'ON_ZIR_ShowModel_ShowDialog',
      OnShowDialogHide: 'ON_ZIR_ShowModel_ShowDialogHide',
      OnShowDialogClose: 'ON_ZIR_ShowModel_ShowDialogClose',
      OnActionSheetHide: 'ON_ZIR_ShowModel_ActionSheetHide',
      OnLoadingHide: 'ON_ZIR_ShowModel_LoadingHide',
      OnConfirmHide: 'ON_ZIR_ShowModel_ConfirmHide',
      OnSelectItem: 'ON_ZIR_ShowModel_SelectItem',
    },
    Navbar: {
      onUpdateTitle: 'ON_ZIR_NAVBAR_UPDATE_TITLE',
      onRight: 'ON_ZIR_NAVBAR_RIGHT',
      onLeft: 'ON_ZIR_NAVBAR_LEFT',
      onModifyTitle: 'ON_ZIR_UPDATE_TITLE',
    },
  },
}
