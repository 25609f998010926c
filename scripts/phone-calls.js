const { readFileSync, writeFileSync } = require('node:fs');
const { dirname, join } = require('node:path');
const {
  AndroidConfig,
  withAndroidManifest,
  withAppDelegate,
  withDangerousMod,
  withInfoPlist,
  withMainActivity,
} = require('expo/config-plugins');
const { withIosHeaders } = require('./ios-headers');
const { withMendedLibrary } = require('./mend-library');
const { keyFor } = require('./phone-services');

const HEADERS = ['RNCallKeep.h', 'RNVoipPushNotificationManager.h'];

/** Set up before any push comes, since a call can be answered while the app's own code is still loading. */
const START = `RNCallKeep.setup(["appName": "Halvio", "supportsVideo": true, "includesCallsInRecents": false])
    RNVoipPushNotificationManager.voipRegistration()`;

/** A call must ring at once, long before the app's own code runs, or iOS ends the app and sends no more. */
const PUSHES = `
extension AppDelegate: PKPushRegistryDelegate {
  public func pushRegistry(_ registry: PKPushRegistry, didUpdate credentials: PKPushCredentials, for type: PKPushType) {
    RNVoipPushNotificationManager.didUpdate(credentials, forType: type.rawValue)
  }

  public func pushRegistry(
    _ registry: PKPushRegistry,
    didReceiveIncomingPushWith payload: PKPushPayload,
    for type: PKPushType,
    completion: @escaping () -> Void
  ) {
    let data = payload.dictionaryPayload
    let caller = data["consultantName"] as? String ?? "admin"
    let id = data["uuid"] as? String
    if let id = id {
      RNVoipPushNotificationManager.addCompletionHandler(id, completionHandler: completion)
    }
    RNCallKeep.reportNewIncomingCall(
      id ?? UUID().uuidString,
      handle: "Halvio",
      handleType: "generic",
      hasVideo: data["call_type"] as? String != "audio",
      localizedCallerName: caller == "admin" ? "Halvio" : caller,
      supportsHolding: false,
      supportsDTMF: false,
      supportsGrouping: false,
      supportsUngrouping: false,
      fromPushKit: true,
      payload: data,
      withCompletionHandler: id == nil ? completion : nil)
    RNVoipPushNotificationManager.didReceiveIncomingPush(with: payload, forType: type.rawValue)
    // A closed app has no window yet. Without one nothing runs that could join the call or end the ringing.
    guard window == nil else { return }
    // React Native keeps the first scale that it reads, and outside a window there is none.
    UIScreen.main.traitCollection.performAsCurrent {
      window = UIWindow(frame: UIScreen.main.bounds)
      reactNativeFactory?.startReactNative(withModuleName: "main", in: window, launchOptions: nil)
    }
  }
}
`;

const SCENE_IMPORT = 'internal import Expo\n';
const SCENE_START = '  // Extension point for config plugins.';

/** Whoever opens the app after a call has started it comes into the window of that call. */
const SCENE = `  override func scene(
    _ scene: UIScene,
    willConnectTo session: UISceneSession,
    options connectionOptions: UIScene.ConnectionOptions
  ) {
    guard let known = (UIApplication.shared.delegate as? AppDelegate)?.window, let place = scene as? UIWindowScene else {
      super.scene(scene, willConnectTo: session, options: connectionOptions)
      return
    }
    known.windowScene = place
    known.frame = place.coordinateSpace.bounds
    window = known
    known.makeKeyAndVisible()
    self.scene(scene, openURLContexts: connectionOptions.urlContexts)
    connectionOptions.userActivities.forEach { self.scene(scene, continue: $0) }
  }`;

const withCallWindow = (config) =>
  withDangerousMod(config, [
    'ios',
    (ios) => {
      const { platformProjectRoot, projectName } = ios.modRequest;
      const file = join(platformProjectRoot, projectName, 'SceneDelegate.swift');
      const contents = readFileSync(file, 'utf8');
      if (!contents.includes(SCENE_IMPORT) || !contents.includes(SCENE_START)) {
        throw new Error('The scene delegate has changed: calls could not be added.');
      }
      writeFileSync(
        file,
        contents.replace(SCENE_IMPORT, `${SCENE_IMPORT}import UIKit\n`).replace(SCENE_START, SCENE),
      );
      return ios;
    },
  ]);

function withCallPushes(config) {
  const listening = withAppDelegate(config, (ios) => {
    const { contents } = ios.modResults;
    const start = 'let delegate = ReactNativeDelegate()';
    if (!contents.includes(start)) throw new Error('The app delegate has changed: calls could not be added.');
    ios.modResults.contents = `${contents
      .replace('import React\n', 'import PushKit\nimport React\n')
      .replace(start, `${START}\n    ${start}`)}${PUSHES}`;
    return ios;
  });
  return withCallWindow(withIosHeaders(listening, HEADERS));
}

const named = (name) => `public void ${name}(String uuid, String number, String callerName) {`;

/** Parts of the library for Android's call screen, each with its replacement. */
const MENDED = [
  // React Native ends an app in which two operations have one name.
  ...['displayIncomingCall', 'startCall'].map((name) => [`@ReactMethod\n    ${named(name)}`, named(name)]),
  // The library would demand permissions to place calls and to record, or no call would ring.
  [
    `{
        Build.VERSION.SDK_INT < 30 ? Manifest.permission.READ_PHONE_STATE : Manifest.permission.READ_PHONE_NUMBERS,
        Manifest.permission.CALL_PHONE,
        Manifest.permission.RECORD_AUDIO
    };`,
    'Build.VERSION.SDK_INT < 30 ? new String[0] : new String[] { Manifest.permission.READ_PHONE_NUMBERS };',
  ],
  // Another font size or language makes Android open a new window. The old one must not end the app.
  ['android.os.Process.killProcess(android.os.Process.myPid());', ''],
  ['_settings.getString("imageName"), "drawable"', '_settings.getString("imageName"), "mipmap"'],
  // The page with the phone's accounts has another name on some phones, and a missing one ends the app.
  [
    `context.startActivity(intent);
            return;`,
    `try {
                context.startActivity(intent);
                return;
            } catch (RuntimeException missing) {
                Log.w(TAG, "[RNCallKeepModule] this phone has no such page", missing);
            }`,
  ],
  // Lets an answered call show on a locked phone. The end of the call takes this back.
  [
    `if (isOpened) {
            focusIntent`,
    `if (isOpened) {
            showWhenLocked(activity, true);
            focusIntent`,
  ],
  [
    `    }

    public Activity getCurrentReactActivity() {`,
    `    }

    public static void showWhenLocked(Activity activity, boolean isShown) {
        if (activity == null || Build.VERSION.SDK_INT < 27) return;
        activity.setShowWhenLocked(isShown);
        activity.setTurnScreenOn(isShown);
    }

    @ReactMethod
    public void hideWhenLocked() {
        showWhenLocked(getCurrentReactActivity(), false);
    }
    public Activity getCurrentReactActivity() {`,
  ],
];

const withMendedCallScreen = (config) =>
  withMendedLibrary(config, {
    file: join(
      dirname(require.resolve('react-native-callkeep/package.json')),
      'android/src/main/java/io/wazo/callkeep/RNCallKeepModule.java',
    ),
    changes: MENDED,
  });

/** The engine's package asks for one of React Native's files in a way in which iPhones' builds no longer find it. */
const withMendedEngine = (config) =>
  withMendedLibrary(config, {
    system: 'ios',
    file: join(
      dirname(require.resolve('react-native-agora/package.json')),
      'ios/AgoraRtcSurfaceViewManager.mm',
    ),
    changes: [['#import "RCTBridge.h"', '#import <React/RCTBridge.h>']],
  });

/** Answering a call can also start the app, even on a locked phone. */
const withCallOverLock = (config) =>
  withMainActivity(config, (android) => {
    const { contents } = android.modResults;
    const start = 'super.onCreate(null)';
    if (!contents.includes(start))
      throw new Error('The main activity has changed: calls could not be added.');
    android.modResults.contents = contents
      .replace(
        start,
        `${start}
    if (VoiceConnectionService.currentConnections.isNotEmpty()) RNCallKeepModule.showWhenLocked(this, true)`,
      )
      .replace(
        'import android.os.Bundle\n',
        'import android.os.Bundle\nimport io.wazo.callkeep.RNCallKeepModule\nimport io.wazo.callkeep.VoiceConnectionService\n',
      );
    return android;
  });

const CALL_SCREEN = 'io.wazo.callkeep.VoiceConnectionService';
const CALL_ANSWER = 'io.wazo.callkeep.RNCallKeepBackgroundMessagingService';
const CALL_TASK = 'com.asterinet.react.bgactions.RNBackgroundActionsTask';

/** Android requires a service that runs in the background to say what it uses. */
function withCallServices(config) {
  const uses = ['', '_PHONE_CALL', '_MICROPHONE', '_CAMERA'].map(
    (use) => `android.permission.FOREGROUND_SERVICE${use}`,
  );
  const rights = [...uses, 'android.permission.BLUETOOTH_CONNECT'];
  return withAndroidManifest(AndroidConfig.Permissions.withPermissions(config, rights), (android) => {
    const application = AndroidConfig.Manifest.getMainApplicationOrThrow(android.modResults);
    const service = (name) => {
      application.service ??= [];
      const known = application.service.find(({ $ }) => $['android:name'] === name);
      if (known) return known.$;
      const added = { $: { 'android:name': name } };
      application.service.push(added);
      return added.$;
    };
    service(CALL_TASK)['android:foregroundServiceType'] = 'phoneCall|microphone|camera';
    // The name that the system shows among the phone's accounts.
    service(CALL_SCREEN)['android:label'] = '@string/app_name';
    // Otherwise any app could start this one in the background.
    service(CALL_ANSWER)['android:exported'] = 'false';
    return android;
  });
}

/** Without its key every call would be refused, and nobody would notice before a patient waits for one. */
function withCallEngine(config, { HALVIO_ENV, CALL_ENGINE_APP_ID }) {
  const check = (project) => {
    if (HALVIO_ENV !== 'local') keyFor('CALL_ENGINE_APP_ID', CALL_ENGINE_APP_ID);
    return project;
  };
  return withInfoPlist(withAndroidManifest(config, check), check);
}

/** For calls that come while the app is closed, and go on in the background. The last plugin runs first. */
const callPlugins = (settings) => [
  [withCallEngine, settings],
  withCallPushes,
  withMendedCallScreen,
  withMendedEngine,
  withCallOverLock,
  withCallServices,
  '@config-plugins/react-native-callkeep',
];

module.exports = { callPlugins };
