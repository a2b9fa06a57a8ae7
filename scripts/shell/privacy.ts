import type { PlistObject } from 'plist'

/** What the app sends to the platform, in the words of the shop; nothing of it serves to follow users. */
const collected = [
  'Name',
  'PhoneNumber',
  'PhysicalAddress',
  'Health',
  'Fitness',
  'PreciseLocation',
  'PhotosorVideos',
  'AudioData',
  'OtherUserContent',
  'UserID',
  'DeviceID',
  'PurchaseHistory',
]

/** The privacy manifest, without which the shop takes no app. */
export const privacy: PlistObject = {
  NSPrivacyTracking: false,
  NSPrivacyTrackingDomains: [],
  NSPrivacyCollectedDataTypes: collected.map((type) => ({
    NSPrivacyCollectedDataType: `NSPrivacyCollectedDataType${type}`,
    NSPrivacyCollectedDataTypeLinked: true,
    NSPrivacyCollectedDataTypeTracking: false,
    NSPrivacyCollectedDataTypePurposes: ['NSPrivacyCollectedDataTypePurposeAppFunctionality'],
  })),
  // The app's own stored values.
  NSPrivacyAccessedAPITypes: [
    {
      NSPrivacyAccessedAPIType: 'NSPrivacyAccessedAPICategoryUserDefaults',
      NSPrivacyAccessedAPITypeReasons: ['CA92.1'],
    },
  ],
}
