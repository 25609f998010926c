/** The phone's own call screen. */
module.exports = ({ platform, emit, later, window }) => {
  const isAndroid = platform === 'android';
  /** Who calls, by the call's id. */
  const ringing = new Map();
  const joined = new Set();
  /** What happened before the app listened. iPhones tell it then, all at once. */
  const early = { RNCallKeep: [], RNVoipPush: [] };
  const heard = new Set();

  function tell(module, name, data) {
    if (isAndroid || heard.has(module)) emit(name, data);
    else early[module].push({ name, data });
  }
  const listen = (module, event) => () => {
    if (heard.has(module)) return;
    heard.add(module);
    if (early[module].length) later(() => emit(event, early[module]));
  };

  /** An iPhone rings at once, and tells the app of it. On Android the app has its phone ring. */
  function ring(push) {
    ringing.set(push.uuid, push.consultantName);
    tell('RNVoipPush', 'RNVoipPushRemoteNotificationReceivedEvent', push);
  }
  const quiet = (id) => void ringing.delete(id);
  return {
    ring,
    /** The name on the phone's own screen, as long as it rings. */
    caller: () => [...ringing.values()][0],
    /** The patient takes the call on the phone's own screen, which also stands over a lock or a question. */
    answer() {
      const [callUUID] = ringing.keys();
      ringing.delete(callUUID);
      joined.add(callUUID);
      tell('RNCallKeep', 'RNCallKeepPerformAnswerCallAction', { callUUID });
    },
    modules: {
      RNCallKeep: {
        addListener: listen('RNCallKeep', 'RNCallKeepDidLoadWithEvents'),
        hasPhoneAccount: async () => true,
        displayIncomingCall: (id, caller) => void ringing.set(id, caller),
        reportEndCallWithUUID: quiet,
        endCall: quiet,
        getCalls: async () =>
          [...joined].map((callUUID) => ({ callUUID, hasConnected: true, hasEnded: false, outgoing: false })),
        backToForeground: () => later(window.comeToFront),
      },
      RNVoipPushNotificationManager: { addListener: listen('RNVoipPush', 'RNVoipPushDidLoadWithEvents') },
    },
  };
};
