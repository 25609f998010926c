/** What a phone does with a push by itself, and what the app's own code hears of it. */
module.exports = ({ platform, machine, definitions, window, calls, findExpo }) => {
  const isAndroid = platform === 'android';
  const emitter = findExpo('ExpoNotificationsEmitter');
  /** Pushes that the phone shows as notices, the newest last. */
  const notices = [];

  /**
   * Whether a push has the app's code run although nobody has the app in front. On an iPhone only that of a call does,
   * which comes by a way of its own (`PUSHES` in `scripts/phone-calls.js`). Android's Firebase keeps whatever has a
   * notice to itself (`dispatchMessage` of its `FirebaseMessagingService`), unless the app's own service steps in.
   */
  const wakes = ({ data = {}, notification }) =>
    isAndroid ? !notification || definitions.wakesDespiteNotice(data) : Boolean(data.uuid);

  /** What the app's code is told, as `NotificationSerializer.java` and `NotificationRecords.swift` write it. */
  function reportOf({ data = {}, notification }) {
    const about = isAndroid
      ? { remoteMessage: { data, notification } }
      : { payload: { ...data, aps: { alert: notification } } };
    const content = { title: null, body: null, ...notification, data: isAndroid ? data : null };
    const trigger = { type: 'push', ...about };
    return { date: Date.now(), request: { identifier: machine.uuid(), content, trigger } };
  }

  /** Android has the app's task run for every push that reaches the app (`FirebaseMessagingDelegate.kt`). */
  const runTask = ({ data, notification = null }) =>
    findExpo('ExpoTaskManager').emit('TaskManager.executeTask', {
      data: { data, notification },
      executionInfo: { taskName: 'halvio-call-pushes', eventId: machine.uuid() },
    });

  return {
    wakes,
    notices: () => notices.length,
    receive(message) {
      const isInFront = window.state() === 'active';
      if (isInFront) emitter.emit('onDidReceiveNotification', reportOf(message));
      else if (message.notification) notices.push(message);
      if (!isAndroid && wakes(message)) calls.ring(message.data);
      if (isAndroid && (isInFront || wakes(message))) runTask(message);
    },
    /** The patient taps the newest notice. Android gives the app no more than the push's data then. */
    tapNotice() {
      const { data, notification } = notices.pop();
      const { request, date } = reportOf({ data, notification: isAndroid ? undefined : notification });
      if (isAndroid) request.trigger = { type: 'push', channelId: null };
      emitter.emit('onDidReceiveNotificationResponse', {
        actionIdentifier: 'expo.modules.notifications.actions.DEFAULT',
        notification: { date, request },
      });
      window.comeToFront();
    },
  };
};
