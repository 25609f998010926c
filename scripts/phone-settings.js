const { mkdirSync, writeFileSync } = require('node:fs');
const { join } = require('node:path');
const {
  AndroidConfig,
  withAndroidManifest,
  withAndroidStyles,
  withAppDelegate,
  withDangerousMod,
  withInfoPlist,
  withMainActivity,
  withPodfile,
} = require('expo/config-plugins');
const ownLinks = require('../src/platform/links/own-links.json');
const { buildNumber, withOneEnvironment } = require('./phone-build');
const { callPlugins } = require('./phone-calls');
const { filePlugins } = require('./phone-files');
const { servicePlugins } = require('./phone-services');

/** The texts with which the phone asks for permissions. Without one of them, an iPhone ends the app. */
const PERMISSIONS = {
  NSCameraUsageDescription: {
    en: 'The camera is used for video sessions and for photos that you send.',
    ar: 'تُستخدم الكاميرا في جلسات الفيديو وفي الصور التي ترسلها.',
  },
  NSMicrophoneUsageDescription: {
    en: 'The microphone is used for sessions and for voice notes that you send.',
    ar: 'يُستخدم الميكروفون في الجلسات وفي الرسائل الصوتية التي ترسلها.',
  },
  NSPhotoLibraryUsageDescription: {
    en: 'Choose a photo to send or to set as your picture.',
    ar: 'اختر صورة لإرسالها أو لوضعها صورةً لك.',
  },
  NSPhotoLibraryAddUsageDescription: {
    en: 'Pictures that you choose to keep are saved to your photos.',
    ar: 'تُحفظ الصور التي تختار الاحتفاظ بها في صورك.',
  },
  NSContactsUsageDescription: {
    en: 'Choose a friend from your contacts to send them a gift. Only the number that you choose is sent.',
    ar: 'اختر صديقًا من جهات الاتصال لترسل إليه هدية. ولا يُرسل إلا الرقم الذي تختاره.',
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
  // The app doesn't use movement. But a part of the system for locations can, so the store demands a text.
  NSMotionUsageDescription: {
    en: 'Movement helps your phone to find the laboratories and pharmacies near you.',
    ar: 'تساعد الحركة هاتفك على إيجاد المختبرات والصيدليات القريبة منك.',
  },
  NSUserTrackingUsageDescription: {
    en: 'This tells us which of our invitations brought you here.',
    ar: 'يعرّفنا هذا بالدعوة التي أوصلتك إلينا.',
  },
};

/** Apple refuses an app that has the text about tracking, and says in its form that it tracks nobody. */
function textsIn(language, { ATTRIBUTION_APP_TOKEN }) {
  const texts = Object.entries(PERMISSIONS).map(([name, said]) => [name, said[language]]);
  return Object.fromEntries(
    texts.filter(([name]) => ATTRIBUTION_APP_TOKEN || name !== 'NSUserTrackingUsageDescription'),
  );
}

const MODULES = 'use_expo_modules!';

/** Apple demands that text of any code that could ask for tracking, or read the phone's advertising id. */
const withoutTracking = (config) =>
  withPodfile(config, (ios) => {
    const { contents } = ios.modResults;
    if (!contents.includes(MODULES)) throw new Error('The Podfile has changed: it would link tracking.');
    const linked = contents.replace(MODULES, `${MODULES}(exclude: ['expo-tracking-transparency'])`);
    ios.modResults.contents = `$RNFirebaseAnalyticsWithoutAdIdSupport = true\n${linked}`;
    return ios;
  });

/**
 * Permissions that libraries add, and that the app doesn't need. `DETECT_SCREEN_CAPTURE` is no such one: the library
 * that forbids screenshots would end the app at its start.
 */
const UNUSED_RIGHTS = [
  'android.permission.WRITE_CONTACTS',
  'android.permission.SYSTEM_ALERT_WINDOW',
  'android.permission.USE_BIOMETRIC',
  'android.permission.USE_FINGERPRINT',
  'android.permission.CALL_PHONE',
  'android.permission.READ_PHONE_STATE',
  // For apps that detect screenshots. This one only forbids them, and the store asks why it reads photos.
  'android.permission.READ_MEDIA_IMAGES',
  'android.permission.FOREGROUND_SERVICE_MEDIA_PROJECTION',
];
const ADVERTISING_ID = 'com.google.android.gms.permission.AD_ID';

const collected = (type, ...purposes) => ({
  NSPrivacyCollectedDataType: `NSPrivacyCollectedDataType${type}`,
  NSPrivacyCollectedDataTypeLinked: true,
  NSPrivacyCollectedDataTypeTracking: false,
  NSPrivacyCollectedDataTypePurposes: purposes.map(
    (purpose) => `NSPrivacyCollectedDataTypePurpose${purpose}`,
  ),
});

/** What Apple shows about the app's privacy. It has to match the form in the store. */
const PRIVACY = {
  NSPrivacyTracking: false,
  NSPrivacyCollectedDataTypes: [
    collected('Health', 'AppFunctionality', 'Analytics'),
    collected('Name', 'AppFunctionality', 'DeveloperAdvertising'),
    collected('EmailAddress', 'AppFunctionality', 'DeveloperAdvertising'),
    collected('PhoneNumber', 'AppFunctionality', 'DeveloperAdvertising'),
    collected('UserID', 'AppFunctionality', 'Analytics'),
    collected('DeviceID', 'AppFunctionality'),
    collected('EmailsOrTextMessages', 'AppFunctionality'),
    collected('PhotosorVideos', 'AppFunctionality'),
    collected('AudioData', 'AppFunctionality'),
    collected('OtherUserContent', 'AppFunctionality'),
    collected('CustomerSupport', 'AppFunctionality'),
    collected('PreciseLocation', 'AppFunctionality'),
    collected('PurchaseHistory', 'AppFunctionality', 'Analytics'),
    collected('SearchHistory', 'AppFunctionality', 'Analytics'),
    collected('ProductInteraction', 'Analytics'),
    collected('CrashData', 'AppFunctionality'),
    // The identity number and the date of birth.
    collected('OtherDataTypes', 'AppFunctionality'),
  ],
};

/** Another package adds this background mode, for work that the app only does on Android. */
const withoutFetching = (config) =>
  withInfoPlist(config, (ios) => {
    const modes = ios.modResults.UIBackgroundModes ?? [];
    ios.modResults.UIBackgroundModes = modes.filter((mode) => mode !== 'fetch');
    return ios;
  });

/** A library's own manifest may say the opposite, and would stop the build. */
const withOwnWord = (config, said) =>
  withAndroidManifest(config, (android) => {
    const manifest = AndroidConfig.Manifest.ensureToolsAvailable(android.modResults);
    const application = AndroidConfig.Manifest.getMainApplicationOrThrow(manifest).$;
    const replaced = [application['tools:replace'], ...Object.keys(said)].filter(Boolean).join();
    Object.assign(application, said, { 'tools:replace': replaced });
    return android;
  });

const START = 'let delegate = ReactNativeDelegate()';
const NOT_MIRRORED = 'UserDefaults.standard.set(false, forKey: "RCTI18nUtil_allowRTL")';

/**
 * Stops phones from mirroring the rows, which the app has already mirrored for Arabic. iPhones decide this
 * before the app's code runs. So the first start would still be mirrored if only the code forbade it.
 */
function withoutSystemMirroring(config) {
  return withAppDelegate(withOwnWord(config, { 'android:supportsRtl': 'false' }), (ios) => {
    const { contents } = ios.modResults;
    if (!contents.includes(START)) throw new Error('The app delegate has changed: mirroring stays allowed.');
    ios.modResults.contents = contents.replace(START, `${NOT_MIRRORED}\n    ${START}`);
    return ios;
  });
}

const DELEGATE = '  // Extension point for config-plugins\n';
const OWN_STATUS_BAR = `
  override func createRootViewController() -> UIViewController {
    let root = super.createRootViewController()
    let none: @convention(block) (UIViewController) -> UIViewController? = { _ in nil }
    let questions = [
      #selector(getter: UIViewController.childForStatusBarStyle),
      #selector(getter: UIViewController.childForStatusBarHidden),
    ]
    for question in questions {
      class_addMethod(type(of: root), question, imp_implementationWithBlock(none), "@@:")
    }
    return root
  }
`;

/** Otherwise the library for screens would answer for them all that an iPhone's clock and battery are black. */
const withOwnStatusBar = (config) =>
  withAppDelegate(config, (ios) => {
    const { contents } = ios.modResults;
    if (!contents.includes(DELEGATE)) {
      throw new Error('The app delegate has changed: clock and battery could not be read on blue.');
    }
    ios.modResults.contents = contents.replace(DELEGATE, `${DELEGATE}${OWN_STATUS_BAR}`);
    return ios;
  });

/**
 * In dark mode Android would write white letters into the app's white fields, and some makers' phones would recolour
 * whatever doesn't forbid it.
 */
const alwaysLight = (config) =>
  withAndroidStyles(config, (android) => {
    const theme = android.modResults.resources.style.find(({ $ }) => $.name === 'AppTheme');
    if (!theme) throw new Error('The theme of the Android project has changed: it may turn dark.');
    theme.$.parent = 'Theme.AppCompat.Light.NoActionBar';
    theme.item.push({ $: { name: 'android:forceDarkAllowed' }, _: 'false' });
    return android;
  });

/** Google's store hides an app that may use the camera from all tablets without a complete one, unless it says this. */
const withoutCameraAsWell = (config) =>
  withAndroidManifest(config, (android) => {
    const { manifest } = android.modResults;
    manifest['uses-feature'] ??= [];
    for (const part of ['camera', 'camera.autofocus']) {
      const feature = { 'android:name': `android.hardware.${part}`, 'android:required': 'false' };
      manifest['uses-feature'].push({ $: feature });
    }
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

/** The key of the app's storage never leaves the phone. So a copy on another phone couldn't be opened. */
function withoutBackup(config) {
  const named = withOwnWord(config, {
    'android:allowBackup': 'false',
    'android:dataExtractionRules': '@xml/no_backup',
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

/**
 * Lets the system open the service's web links in the app, but no other pages on the same host. The links of
 * a local build lead to the local service.
 */
function linksOf({ HALVIO_ENV, LINK_ORIGIN }) {
  if (HALVIO_ENV === 'local') return { ios: {}, android: {} };
  const { host, protocol } = new URL(LINK_ORIGIN);
  const scheme = protocol.slice(0, -1);
  const data = ownLinks.map((beginning) => ({ scheme, host, pathPrefix: `/ar/${beginning}/` }));
  return {
    ios: { associatedDomains: [`applinks:${host}`] },
    android: {
      intentFilters: [{ action: 'VIEW', autoVerify: true, data, category: ['BROWSABLE', 'DEFAULT'] }],
    },
  };
}

/** Apple's servers need to know the merchant. Local builds have none, since their payments aren't real. */
const entitlementsOf = ({ HALVIO_ENV, APPLE_PAY_MARCHANT_ID }) =>
  HALVIO_ENV === 'local' ? {} : { 'com.apple.developer.in-app-payments': [APPLE_PAY_MARCHANT_ID] };

const FRESH_LINKS = [
  ['import android.os.Bundle\n', 'import android.content.Intent\nimport android.os.Bundle\n'],
  // Whenever Android builds the app's window anew, it hands over the link or push that first opened it.
  [
    'super.onCreate(null)',
    `if (savedInstanceState != null || (intent.flags and Intent.FLAG_ACTIVITY_LAUNCHED_FROM_HISTORY) != 0) {
      intent = Intent(Intent.ACTION_MAIN)
    }
    super.onCreate(null)`,
  ],
  // The app's code asks what opened the window. One that came later, but before that code ran, would be lost.
  [
    'class MainActivity : ReactActivity() {\n',
    `class MainActivity : ReactActivity() {
  override fun onNewIntent(intent: Intent) {
    setIntent(intent)
    super.onNewIntent(intent)
  }

`,
  ],
];

/** Each link and each tapped push opens the app once, also if Android had ended it meanwhile. */
const withFreshLinks = (config) =>
  withMainActivity(config, (android) => {
    const { modResults } = android;
    for (const [known, replacement] of FRESH_LINKS) {
      if (!modResults.contents.includes(known)) {
        throw new Error('The main activity has changed: links could get lost.');
      }
      modResults.contents = modResults.contents.replace(known, replacement);
    }
    return android;
  });

/** Drawn by `draw-icons.js`. */
const ICONS = './src/assets/app-icon';

/** What the projects for Android and iOS need, besides the app's name. */
function phoneSettings(settings) {
  const links = linksOf(settings);
  const { GOOGLE_SERVICES_FILE, GOOGLE_SERVICES_FILE_IOS } = process.env;
  return {
    locales: { en: { ios: textsIn('en', settings) }, ar: { ios: textsIn('ar', settings) } },
    ios: {
      ...links.ios,
      buildNumber: buildNumber(),
      ...(settings.HAS_FIREBASE ? { googleServicesFile: GOOGLE_SERVICES_FILE_IOS } : {}),
      entitlements: entitlementsOf(settings),
      privacyManifests: PRIVACY,
      infoPlist: {
        ...textsIn('en', settings),
        CFBundleAllowMixedLocalizations: true,
        // An iPhone only tells whether an app is installed if it is named here.
        LSApplicationQueriesSchemes: ['waze'],
        UIBackgroundModes: ['audio', 'voip'],
      },
    },
    icon: `${ICONS}/icon.png`,
    android: {
      ...links.android,
      versionCode: Number(buildNumber()),
      adaptiveIcon: {
        foregroundImage: `${ICONS}/icon-front.png`,
        monochromeImage: `${ICONS}/icon-front.png`,
        backgroundColor: '#486DF6',
      },
      ...(GOOGLE_SERVICES_FILE ? { googleServicesFile: GOOGLE_SERVICES_FILE } : {}),
      blockedPermissions: settings.ATTRIBUTION_APP_TOKEN ? UNUSED_RIGHTS : [...UNUSED_RIGHTS, ADVERTISING_ID],
    },
    plugins: [
      '@config-plugins/react-native-pdf',
      'expo-audio',
      ['expo-calendar', { remindersPermission: false }],
      'expo-camera',
      'expo-contacts',
      'expo-image-picker',
      // Android only draws the outline of a notice's icon, so the app's own icon would be a filled square.
      [
        'expo-notifications',
        {
          icon: `${ICONS}/notice.png`,
          color: '#486DF6',
          // A notice has no sound if the app package lacks its file.
          sounds: ['./src/platform/notices/sounds/sample.wav'],
        },
      ],
      ['expo-location', { locationAlwaysAndWhenInUsePermission: false, locationAlwaysPermission: false }],
      ['expo-secure-store', { configureAndroidBackup: false, faceIDPermission: false }],
      // The same picture as that of the app's own cover, which replaces it.
      ['expo-splash-screen', { image: `${ICONS}/start.png`, imageWidth: 168, backgroundColor: '#FFFFFF' }],
      settings.ATTRIBUTION_APP_TOKEN ? 'expo-tracking-transparency' : withoutTracking,
      ...callPlugins(settings),
      ...filePlugins,
      ...servicePlugins(settings),
      withoutSystemMirroring,
      withOwnStatusBar,
      alwaysLight,
      withoutCameraAsWell,
      withoutBackup,
      withFreshLinks,
      withoutFetching,
      // Stands last, and so runs first.
      [withOneEnvironment, settings],
    ],
  };
}

module.exports = { phoneSettings };
