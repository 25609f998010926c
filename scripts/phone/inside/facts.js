/** What React Native's own modules say about this phone, and what others must do for the app to start. */
module.exports = ({
  machine,
  platform,
  screen,
  insets,
  later,
  enter,
  emit,
  dom,
  reader,
  window,
  isClosed,
  kept,
  versions,
}) => {
  const isAndroid = platform === 'android';
  const clientSize = { ...screen, scale: 3, fontScale: 1 };
  const pixels = {
    width: screen.width * 3,
    height: screen.height * 3,
    scale: 3,
    fontScale: 1,
    densityDpi: 480,
  };
  const [major, minor, patch] = versions.reactNative.split('.').map(Number);
  const reactNativeVersion = { major, minor, patch, prerelease: null };
  const sayNo = (...names) =>
    Object.fromEntries(names.map((name) => [name, (done) => later(() => done(false))]));
  const links = { getInitialURL: async () => null, canOpenURL: async () => true };

  const older = new Map(kept.older);
  let joined = 0;
  /** What the engine for calls reports, each time as a text. */
  const tellCall = (event, about) =>
    emit('AgoraRtcNg:onEvent', {
      event: `RtcEngineEventHandler_${event}`,
      data: JSON.stringify({ connection: {}, elapsed: 1, ...about }),
    });
  return {
    keep: () => [...older],
    /** How many calls the app has joined. */
    joined: () => joined,
    /** Somebody comes into the call, and their picture with them. */
    showCaller(remoteUid) {
      tellCall('onUserJoined', { remoteUid });
      tellCall('onRemoteVideoStateChanged', { remoteUid, state: 2, reason: 0 });
    },
    modules: {
      PlatformConstants: {
        getConstants: () =>
          isAndroid
            ? { reactNativeVersion, Version: 35, Release: '15', Model: 'Phone', uiMode: 'normal', Brand: 'x' }
            : { reactNativeVersion, osVersion: '18.5', systemName: 'iOS', interfaceIdiom: 'phone' },
      },
      DeviceInfo: {
        getConstants: () => ({
          Dimensions: isAndroid
            ? { windowPhysicalPixels: pixels, screenPhysicalPixels: pixels }
            : { window: clientSize, screen: clientSize },
          isEdgeToEdge: isAndroid,
        }),
      },
      SourceCode: {
        getConstants: () => ({
          scriptURL: isAndroid ? 'assets://index.android.bundle' : 'file:///main.jsbundle',
        }),
      },
      AppState: {
        getConstants: () => ({ initialAppState: window.state() }),
        getCurrentAppState: (done) => later(() => done({ app_state: window.state() })),
      },
      Appearance: { getColorScheme: () => 'light' },
      I18nManager: {
        getConstants: () => ({ isRTL: false, doLeftAndRightSwapInRTL: true, localeIdentifier: 'ar_SA' }),
      },
      StatusBarManager: {
        getConstants: () => ({ HEIGHT: 24, DEFAULT_BACKGROUND_COLOR: 0 }),
        getHeight: (done) => done({ height: 54 }),
      },
      NativeMicrotasksCxx: { queueMicrotask: (work) => void Promise.resolve().then(() => enter(work)) },
      NativeDOMCxx: dom,
      NativePerformanceCxx: {
        now: machine.now,
        timeOrigin: () => 0,
        getSupportedPerformanceEntryTypes: () => [],
      },
      NativeIdleCallbacksCxx: {
        requestIdleCallback: (work) =>
          globalThis.setTimeout(() => work({ didTimeout: false, timeRemaining: () => 40 }), 1),
        cancelIdleCallback: globalThis.clearTimeout,
      },
      AccessibilityInfo: {
        announceForAccessibility: reader.say,
        ...sayNo(
          'isReduceMotionEnabled',
          'isInvertColorsEnabled',
          'isHighTextContrastEnabled',
          'isTouchExplorationEnabled',
          'isAccessibilityServiceEnabled',
          'isGrayscaleEnabled',
        ),
      },
      AccessibilityManager: {
        announceForAccessibility: reader.say,
        announceForAccessibilityWithOptions: reader.say,
        ...sayNo(
          'getCurrentBoldTextState',
          'getCurrentGrayscaleState',
          'getCurrentInvertColorsState',
          'getCurrentReduceMotionState',
          'getCurrentDarkerSystemColorsState',
          'getCurrentPrefersCrossFadeTransitionsState',
          'getCurrentReduceTransparencyState',
          'getCurrentVoiceOverState',
        ),
      },
      LinkingManager: links,
      IntentAndroid: links,
      RNCSafeAreaContext: {
        // Without a window nobody knows yet what the system draws over its edges.
        getConstants: () => ({
          initialWindowMetrics: isClosed ? null : { insets, frame: { x: 0, y: 0, ...screen } },
        }),
      },
      RNCNetInfo: {
        getCurrentState: async () => ({
          type: 'wifi',
          isConnected: true,
          // Only Android says so (`createConnectivityEventMap`). On iPhones (`RNCNetInfo.mm`) the library asks an address.
          ...(isAndroid && { isInternetReachable: true }),
          details: { isConnectionExpensive: false },
        }),
      },
      RNCAsyncStorage: {
        multiGet: (keys, done) =>
          later(() =>
            done(
              null,
              keys.map((key) => [key, older.get(key) ?? null]),
            ),
          ),
        multiSet: (pairs, done) =>
          later(() =>
            done(
              null,
              pairs.forEach(([key, value]) => older.set(key, value)),
            ),
          ),
        multiRemove: (keys, done) =>
          later(() =>
            done(
              null,
              keys.forEach((key) => older.delete(key)),
            ),
          ),
        getAllKeys: (done) => later(() => done(null, [...older.keys()])),
        clear: (done) => later(() => done(null, older.clear())),
      },
      // The engine for calls takes orders as texts, and answers with one.
      AgoraRtcNg: {
        newIrisApiEngine: () => true,
        destroyIrisApiEngine: () => true,
        callApi({ funcName }) {
          if (/_joinChannel_/.test(funcName)) {
            joined += 1;
            later(() => tellCall('onJoinChannelSuccess'));
          }
          return '{"result":0}';
        },
      },
    },
  };
};
