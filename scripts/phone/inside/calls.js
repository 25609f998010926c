/** The phone's own call screen, and the pushes that it rings for while the app is behind others or closed. */
module.exports = ({ platform, machine, emit, later, window, findExpo }) => {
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

  /** A push that the app can't hear of itself. */
  function push({ data, notification }) {
    if (!data.uuid) return;
    if (isAndroid) {
      findExpo('ExpoTaskManager').emit('TaskManager.executeTask', {
        data: { data, notification: notification ?? null },
        executionInfo: { taskName: 'halvio-call-pushes', eventId: machine.uuid() },
      });
    } else {
      ringing.set(data.uuid, data.consultantName);
      tell('RNVoipPush', 'RNVoipPushRemoteNotificationReceivedEvent', data);
    }
  }
  const quiet = (id) => void ringing.delete(id);
  return {
    push,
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
