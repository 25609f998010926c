const { mkdirSync, readFileSync, writeFileSync } = require('node:fs');
const { dirname, join } = require('node:path');
const {
  AndroidConfig,
  withAndroidManifest,
  withAppBuildGradle,
  withAppDelegate,
  withDangerousMod,
  withInfoPlist,
  withMainApplication,
} = require('expo/config-plugins');
const { withIosHeaders } = require('./ios-headers');
const { addAfter, withMendedLibrary } = require('./mend-library');

const folderOf = (name) => dirname(require.resolve(`${name}/package.json`));

/** The packages that a phone project needs for each outside service, by the setting that switches it on. */
const PACKAGES = {
  SUPPORT_APP_ID: ['@intercom/intercom-react-native'],
  HAS_FIREBASE: [
    '@react-native-firebase/app',
    '@react-native-firebase/analytics',
    '@react-native-firebase/messaging',
    '@react-native-firebase/remote-config',
  ],
  ATTRIBUTION_APP_TOKEN: ['react-native-adjust'],
  RECORDING_ORG: ['@fullstory/react-native'],
  ENGAGEMENT_LICENSE: ['react-native-webengage'],
};

/** The packages that the phone projects leave out, in the form of `react-native.config.js`. */
function packagesLeftOut(settings) {
  const nowhere = { platforms: { android: null, ios: null } };
  const off = Object.entries(PACKAGES).flatMap(([setting, names]) => (settings[setting] ? [] : names));
  return {
    // On Android the pushes come through Expo, and only one package can receive them.
    '@react-native-firebase/messaging': { platforms: { android: null } },
    ...Object.fromEntries(off.map((name) => [name, nowhere])),
  };
}

/** A key that is written into the source of a phone project. */
function keyFor(name, value = process.env[name]) {
  if (!value) throw new Error(`The phone projects need ${name} too.`);
  if (!/^[\w~-]+$/.test(value)) throw new Error(`${name} has a sign that no key has.`);
  return value;
}

/** The name of a file that the app writes when it first uses the service. Before that nothing may listen. */
const markOf = (name) => `${name}-begun`;

const block = (condition, lines) =>
  [`    if ${condition} {`, ...lines.map((line) => `      ${line}`), '    }'].join('\n');

const hasBegunOnAndroid = (name) => `(java.io.File(filesDir, "${markOf(name)}").exists())`;
const hasBegunOnIos = (name) =>
  `FileManager.default.fileExists(atPath: NSHomeDirectory() + "/Documents/${markOf(name)}")`;

/** Adds lines that run when Android starts the app, even for a push. */
const withAndroidStart = (config, name, lines) =>
  withMainApplication(config, (android) => {
    const { contents } = android.modResults;
    const start = block(hasBegunOnAndroid(name), lines());
    android.modResults.contents = addAfter(contents, 'super.onCreate()', start);
    return android;
  });

/** Adds lines that run when an iPhone starts the app, early enough to hear of the tap that opened it. */
const withIosStart = (config, name, lines) =>
  withAppDelegate(config, (ios) => {
    const start = block(hasBegunOnIos(name), lines());
    ios.modResults.contents = addAfter(ios.modResults.contents, ') -> Bool {', start);
    return ios;
  });

/** The package's own plugin doesn't know the present app delegate yet, and would leave the service without a start. */
const withFirebaseStart = (config) =>
  withAppDelegate(config, (ios) => {
    const { contents } = ios.modResults;
    ios.modResults.contents = addAfter(contents, ') -> Bool {', '    FirebaseApp.configure()');
    return ios;
  });

const withIosModule = (config, name) =>
  withAppDelegate(config, (ios) => {
    const { contents } = ios.modResults;
    ios.modResults.contents = addAfter(contents, 'import ReactAppDependencyProvider', `import ${name}`);
    return ios;
  });

function withSupport(config, { SUPPORT_APP_ID }) {
  const start = (name, beginning) => {
    const key = keyFor(name);
    if (key.startsWith(beginning)) return `"${key}", `;
    throw new Error(`${name} has to begin with "${beginning}": with another key the app ends as it starts.`);
  };
  const app = () => `"${keyFor('SUPPORT_APP_ID', SUPPORT_APP_ID)}"`;
  const android = withAndroidStart(config, 'support', () => [
    `com.intercom.reactnative.IntercomModule.initialize(this, ${start('SUPPORT_ANDROID_KEY', 'android_sdk-')}${app()})`,
  ]);
  return withIosStart(withIosModule(android, 'intercom_react_native'), 'support', () => [
    `IntercomModule.initialize(${start('SUPPORT_IOS_KEY', 'ios_sdk-')}withAppId: ${app()})`,
  ]);
}

/** Keeps the service from reading the phone's location, and from asking about pushes at the first start. */
function withEngagement(config, { ENGAGEMENT_LICENSE, hasPushes }) {
  const license = () => keyFor('ENGAGEMENT_LICENSE', ENGAGEMENT_LICENSE);
  const sdk = 'com.webengage.sdk.android';
  const android = withAndroidStart(config, 'engagement', () => [
    // Receives the tap that starts the app, and keeps it until the app's own code listens.
    'com.webengage.WebengageBridge.getInstance()',
    `registerActivityLifecycleCallbacks(${sdk}.WebEngageActivityLifeCycleCallbacks(this, ${sdk}.WebEngageConfig.Builder()
      .setWebEngageKey("${license()}")
      .setPushSmallIcon(R.drawable.notification_icon)
      .setPushAccentColor(getColor(R.color.notification_icon_color))
      .setAutoGCMRegistrationFlag(false)
      .setLocationTrackingStrategy(${sdk}.LocationTrackingStrategy.DISABLED)
      .build()))`,
    // The service hears of a new address by itself, but not of one that the phone already had.
    ...(hasPushes
      ? [
          `${SERVICE}.hasEngagement = true`,
          `com.google.firebase.messaging.FirebaseMessaging.getInstance().token.addOnSuccessListener { ${sdk}.WebEngage.get().setRegistrationID(it) }`,
        ]
      : []),
  ]);
  const ios = withInfoPlist(android, (plist) => {
    plist.modResults.WEGLicenseCode = license();
    return plist;
  });
  const started = withIosStart(withIosHeaders(ios, ['WEGWebEngageBridge.h']), 'engagement', () => [
    // Only this object reports taps to the app.
    'let engagement = WEGWebEngageBridge()',
    'WebEngage.sharedInstance().pushNotificationDelegate = engagement',
    'WebEngage.sharedInstance().application(application, didFinishLaunchingWithOptions: launchOptions, notificationDelegate: engagement, autoRegister: false)',
  ]);
  const folder = folderOf('react-native-webengage');
  const pinned = withMendedLibrary(started, {
    system: 'ios',
    file: join(folder, 'react-native-webengage.podspec'),
    // The whole package can follow a phone's location at all times, and Apple refuses it without a text on that. The
    // next major version may not know the lines above.
    changes: [["'WebEngage','>= 6.16.1'", "'WebEngage/Core','~> 6.16.1'"]],
  });
  return withMendedLibrary(pinned, {
    file: join(folder, 'android/build.gradle'),
    changes: [
      // The present version of Gradle no longer has this repository.
      ['        google()\n        jcenter()', '        google()'],
      ['    google()\n    jcenter()', '    google()'],
      // Otherwise every build would take the newest version of its day.
      ["'com.webengage:android-sdk:[4.4,)'", "'com.webengage:android-sdk:4.16.1'"],
      // Libraries for a newer Android than that of the package would stop the build.
      ['compileSdkVersion 33', 'compileSdkVersion rootProject.ext.compileSdkVersion'],
    ],
  });
}

const SERVICE = 'HalvioMessagingService';

/** The service only runs from the app's second start on, and takes no address before that. */
const COMPANION = `  companion object {
    var hasEngagement = false
  }

`;

/**
 * Notices that Firebase shows by itself tell nothing about what they belong to but their tag. By this one the app finds
 * those of a chat that has been read, which would otherwise stay on the lock screen.
 */
const TAGS = `  override fun handleIntent(intent: Intent) {
    val owner = intent.getStringExtra("appointmentId") ?: intent.getStringExtra("eventId")
    val hasTag = intent.hasExtra("gcm.n.tag") || intent.hasExtra("gcm.notification.tag")
    if (owner != null && !hasTag) {
      intent.putExtra("gcm.n.tag", "$owner:" + intent.getStringExtra("google.message_id"))
    }
    super.handleIntent(intent)
    ringDespiteNotice(intent)
  }

`;

/** Firebase keeps a push to itself that has a notice of its own. A call has to ring all the same. */
const RINGS = `  private fun ringDespiteNotice(intent: Intent) {
    val push = intent.extras ?: return
    val hasNotice = push.getString("gcm.n.e") == "1" || push.getString("gcm.notification.e") == "1"
    if (!hasNotice || push.getString("type") != "call") return
    FirebaseMessagingDelegate.runTaskManagerTasks(
      applicationContext,
      RemoteMessageSerializer.toBundle(RemoteMessage(push)),
    )
  }

`;

/** Gives the pushes of each service to that service, and handles all others as usual. */
function pushService(appPackage, { hasSupport, hasEngagement }) {
  const lines = (isWanted, text) => (isWanted ? text : '');
  return `package ${appPackage}

import android.content.Intent
import com.google.firebase.messaging.RemoteMessage
import expo.modules.notifications.notifications.RemoteMessageSerializer
import expo.modules.notifications.service.ExpoFirebaseMessagingService
import expo.modules.notifications.service.delegates.FirebaseMessagingDelegate
${lines(hasSupport, 'import com.intercom.reactnative.IntercomModule\n')}${lines(hasEngagement, 'import com.webengage.sdk.android.WebEngage\n')}
class ${SERVICE} : ExpoFirebaseMessagingService() {
${lines(hasEngagement, COMPANION)}${TAGS}${RINGS}  override fun onNewToken(token: String) {
${lines(hasSupport, `    if ${hasBegunOnAndroid('support')} IntercomModule.sendTokenToIntercom(application, token)\n`)}${lines(hasEngagement, `    if (hasEngagement) WebEngage.get().setRegistrationID(token)\n`)}    super.onNewToken(token)
  }

  override fun onMessageReceived(remoteMessage: RemoteMessage) {
    when {
${lines(hasSupport, '      IntercomModule.isIntercomPush(remoteMessage) -> IntercomModule.handleRemotePushMessage(application, remoteMessage)\n')}${lines(hasEngagement, '      remoteMessage.data["source"] == "webengage" -> WebEngage.get().receive(remoteMessage.data)\n')}      else -> super.onMessageReceived(remoteMessage)
    }
  }
}
`;
}

/** Android gives all pushes to one service. If that were a package's own, calls and chats would get none. */
function withSharedPushes(config, services) {
  const appPackage = config.android.package;
  const written = withDangerousMod(config, [
    'android',
    (android) => {
      const source = join(android.modRequest.platformProjectRoot, 'app/src/main/java');
      const folder = join(source, ...appPackage.split('.'));
      mkdirSync(folder, { recursive: true });
      writeFileSync(join(folder, `${SERVICE}.kt`), pushService(appPackage, services));
      return android;
    },
  ]);
  const built = withAppBuildGradle(written, (android) => {
    const library = join(folderOf('expo-notifications'), 'android/build.gradle');
    const [messaging] = /com\.google\.firebase:firebase-messaging:[\d.]+/.exec(readFileSync(library, 'utf8'));
    android.modResults.contents = addAfter(
      android.modResults.contents,
      'dependencies {',
      `    implementation("${messaging}")`,
    );
    return android;
  });
  return withAndroidManifest(built, (android) => {
    const application = AndroidConfig.Manifest.getMainApplicationOrThrow(android.modResults);
    const action = [{ $: { 'android:name': 'com.google.firebase.MESSAGING_EVENT' } }];
    const name = `.${SERVICE}`;
    application.service ??= [];
    application.service.push({
      $: { 'android:name': name, 'android:exported': 'false' },
      // A higher priority than that of the packages' own services.
      'intent-filter': [{ $: { 'android:priority': '10' }, action }],
    });
    return android;
  });
}

const FIREBASE_PODS = ['RNFBApp', 'RNFBAnalytics', 'RNFBMessaging', 'RNFBRemoteConfig'];

/** The call engine names classes that no app has. Without this no release of Android could be built. */
const MISSING = `-dontwarn com.google.devtools.build.android.desugar.runtime.ThrowableExtension
-dontwarn io.agora.**`;

/** Android's release builds remove and rename code. The services look for some of theirs by its name. */
const KEPT = {
  SUPPORT_APP_ID: '-keep class io.intercom.android.** { *; }',
  // Otherwise the marks that hide personal data from recordings could get lost.
  RECORDING_ORG: '-keep class com.fullstory.reactnative.** { *; }',
  ENGAGEMENT_LICENSE:
    '-keep class com.webengage.sdk.android.** { *; }\n-dontwarn com.webengage.sdk.android.**',
};

/** One entry for all services: a second one would take back what the first says about iPhones. */
function buildProperties(settings) {
  const kept = Object.keys(KEPT).filter((setting) => settings[setting]);
  const ios = { useFrameworks: 'static', forceStaticLinking: FIREBASE_PODS };
  return [
    'expo-build-properties',
    {
      android: { extraProguardRules: [MISSING, ...kept.map((setting) => KEPT[setting])].join('\n') },
      ...(settings.HAS_FIREBASE ? { ios } : {}),
    },
  ];
}

/** What the phone projects need for the outside services that are switched on. The last plugin runs first. */
function servicePlugins(settings, env = process.env) {
  const { CRASH_REPORTING_DSN, HAS_FIREBASE, RECORDING_ORG } = settings;
  const hasSupport = Boolean(settings.SUPPORT_APP_ID);
  const hasEngagement = Boolean(settings.ENGAGEMENT_LICENSE);
  const plugins = [buildProperties(settings)];
  // Without its token a build can't send the source maps, and would fail.
  if (CRASH_REPORTING_DSN) {
    plugins.push(['@sentry/react-native', { disableAutoUpload: !env.SENTRY_AUTH_TOKEN }]);
  }
  if (HAS_FIREBASE) {
    plugins.push(withFirebaseStart, ['@react-native-firebase/app', { ios: { disableSPM: true } }]);
  }
  if (settings.ATTRIBUTION_APP_TOKEN) plugins.push('@config-plugins/react-native-adjust');
  if (RECORDING_ORG) {
    const version = env.RECORDING_SDK_VERSION;
    if (!version) throw new Error('RECORDING_ORG needs RECORDING_SDK_VERSION too, 1.41.0 or newer.');
    // Otherwise it would start with the app, before anybody has signed in.
    plugins.push(['@fullstory/react-native', { org: RECORDING_ORG, version, recordOnStart: false }]);
  }
  // Without this file Android has no pushes.
  const hasPushes = Boolean(env.GOOGLE_SERVICES_FILE);
  if (hasPushes) plugins.push([withSharedPushes, { hasSupport, hasEngagement }]);
  if (hasSupport) plugins.push([withSupport, settings]);
  if (hasEngagement) plugins.push([withEngagement, { ...settings, hasPushes }]);
  return plugins;
}

module.exports = { keyFor, packagesLeftOut, pushService, servicePlugins };
