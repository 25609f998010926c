const { mkdirSync, writeFileSync } = require('node:fs');
const { join } = require('node:path');
const { withAndroidManifest, withDangerousMod } = require('expo/config-plugins');
const { callPlugins } = require('./phone-calls');

/** What the phone's own questions say. A build without one of the texts for iPhones is ended by the system. */
const PERMISSIONS = {
  NSCameraUsageDescription: {
    en: 'The camera is used for video sessions and for photos that you send to your specialist.',
    ar: 'تُستخدم الكاميرا في جلسات الفيديو وفي الصور التي ترسلها إلى المختص.',
  },
  NSMicrophoneUsageDescription: {
    en: 'The microphone is used for sessions and for voice notes that you send to your specialist.',
    ar: 'يُستخدم الميكروفون في الجلسات وفي الرسائل الصوتية التي ترسلها إلى المختص.',
  },
  NSPhotoLibraryUsageDescription: {
    en: 'Choose a photo to send to your specialist or to set as your picture.',
    ar: 'اختر صورة لإرسالها إلى المختص أو لوضعها صورةً لك.',
  },
  NSPhotoLibraryAddUsageDescription: {
    en: 'Pictures that you choose to keep are saved to your photos.',
    ar: 'تُحفظ الصور التي تختار الاحتفاظ بها في صورك.',
  },
  NSContactsUsageDescription: {
    en: 'Choose a friend from your contacts to send them a gift. Your contacts stay on this phone.',
    ar: 'اختر صديقًا من جهات الاتصال لترسل إليه هدية. تبقى جهات الاتصال على هذا الهاتف.',
  },
  NSCalendarsUsageDescription: {
    en: 'Your sessions are added to your calendar when you ask for it.',
    ar: 'تُضاف جلساتك إلى تقويمك عندما تطلب ذلك.',
  },
  NSCalendarsFullAccessUsageDescription: {
    en: 'Your sessions are added to your calendar when you ask for it.',
    ar: 'تُضاف جلساتك إلى تقويمك عندما تطلب ذلك.',
  },
  NSLocationWhenInUseUsageDescription: {
    en: 'Your location shows the laboratories and pharmacies near you.',
    ar: 'يُستخدم موقعك لعرض المختبرات والصيدليات القريبة منك.',
  },
  NSUserTrackingUsageDescription: {
    en: 'This tells us which of our invitations brought you here. What you write and talk about is never part of it.',
    ar: 'يعرّفنا هذا بالدعوة التي أوصلتك إلينا، ولا يشمل أبدًا ما تكتبه أو تتحدث عنه.',
  },
};

const textsIn = (language) =>
  Object.fromEntries(Object.entries(PERMISSIONS).map(([name, texts]) => [name, texts[language]]));

/** Rights that libraries bring along and the app has no use for. */
const UNUSED_RIGHTS = [
  'android.permission.WRITE_CONTACTS',
  'android.permission.SYSTEM_ALERT_WINDOW',
  'android.permission.USE_BIOMETRIC',
  'android.permission.USE_FINGERPRINT',
  'android.permission.CALL_PHONE',
  'android.permission.READ_PHONE_STATE',
];

/** Android would mirror the rows that the app has mirrored for Arabic already. */
const withoutSystemMirroring = (config) =>
  withAndroidManifest(config, (android) => {
    android.modResults.manifest.application[0].$['android:supportsRtl'] = 'false';
    return android;
  });

const NOTHING = ['root', 'file', 'database', 'sharedpref', 'external']
  .map((domain) => `    <exclude domain="${domain}" path="." />`)
  .join('\n');
const RULES = `<?xml version="1.0" encoding="utf-8"?>
<data-extraction-rules>
  <cloud-backup>
${NOTHING}
  </cloud-backup>
  <device-transfer>
${NOTHING}
  </device-transfer>
</data-extraction-rules>
`;

/** The key of the app's storage never leaves the phone, so a copy on another one could not be opened. */
function withoutBackup(config) {
  const named = withAndroidManifest(config, (android) => {
    const application = android.modResults.manifest.application[0].$;
    application['android:allowBackup'] = 'false';
    application['android:dataExtractionRules'] = '@xml/no_backup';
    return android;
  });
  return withDangerousMod(named, [
    'android',
    (android) => {
      const folder = join(android.modRequest.platformProjectRoot, 'app/src/main/res/xml');
      mkdirSync(folder, { recursive: true });
      writeFileSync(join(folder, 'no_backup.xml'), RULES);
      return android;
    },
  ]);
}

/** Lets the system open the service's web links in the app. Links of a local build lead to the local service. */
function linksOf({ HALVIO_ENV, LINK_ORIGIN }) {
  if (HALVIO_ENV === 'local') return { ios: {}, android: {} };
  const { host, protocol } = new URL(LINK_ORIGIN);
  const data = [{ scheme: protocol.slice(0, -1), host, pathPrefix: '/ar/' }];
  return {
    ios: { associatedDomains: [`applinks:${host}`] },
    android: {
      intentFilters: [{ action: 'VIEW', autoVerify: true, data, category: ['BROWSABLE', 'DEFAULT'] }],
    },
  };
}

/** Apple's servers must know the merchant. A local build has none: it pays with a stand-in. */
const entitlementsOf = ({ HALVIO_ENV, APPLE_PAY_MARCHANT_ID }) =>
  HALVIO_ENV === 'local' ? {} : { 'com.apple.developer.in-app-payments': [APPLE_PAY_MARCHANT_ID] };

/** What the projects for Android and iOS need beside the app's name. */
function phoneSettings(settings) {
  const links = linksOf(settings);
  const { GOOGLE_SERVICES_FILE: googleServicesFile } = process.env;
  return {
    locales: { en: { ios: textsIn('en') }, ar: { ios: textsIn('ar') } },
    ios: {
      ...links.ios,
      entitlements: entitlementsOf(settings),
      infoPlist: {
        ...textsIn('en'),
        CFBundleAllowMixedLocalizations: true,
        UIBackgroundModes: ['audio', 'voip'],
      },
    },
    android: {
      ...links.android,
      ...(googleServicesFile ? { googleServicesFile } : {}),
      blockedPermissions: UNUSED_RIGHTS,
    },
    plugins: [
      'expo-audio',
      ['expo-calendar', { remindersPermission: false }],
      'expo-camera',
      'expo-contacts',
      'expo-image-picker',
      [
        'expo-location',
        {
          locationAlwaysAndWhenInUsePermission: false,
          locationAlwaysPermission: false,
          motionUsagePermission: false,
        },
      ],
      ['expo-secure-store', { configureAndroidBackup: false, faceIDPermission: false }],
      'expo-tracking-transparency',
      ...callPlugins,
      withoutSystemMirroring,
      withoutBackup,
    ],
  };
}

module.exports = { phoneSettings };
