import settings from '@settings'
import { pageAddress } from '@/runtime/address'

/** The documents of the legal site, by their file's name, with the titles that they open under. */
export const legalDocuments = {
  UserAgreement: '澜翎运动用户协议',
  PrivacyPolicy: '澜翎运动隐私政策',
  ThirdPartyAdk: '第三方共享个人信息清单',
  ApplicationPermission: '应用权限说明',
  AboutUs: '关于澜翎',
  Disclaimer: '免责声明',
  SchoolConvention: '市民入校锻炼文明公约',
}

export type LegalDocument = keyof typeof legalDocuments

/** The address of the page that shows a legal document. */
export const legalDocumentPage = (name: LegalDocument) =>
  pageAddress('/packageE/webview/webview', {
    title: legalDocuments[name],
    url: `${settings.legalSite}/${name}.html`,
  })
