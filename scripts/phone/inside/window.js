/** The app's window, and whether the patient sees it. A push can start the app without one. */
module.exports = ({ enter, emit, views, isClosed }) => {
  let rootTag = 1;
  let isOpen = false;
  let state = isClosed ? 'background' : 'active';

  function setState(next) {
    if (state === next) return;
    state = next;
    emit('appStateDidChange', { app_state: next });
  }
  function open() {
    isOpen = true;
    enter(() =>
      globalThis.RN$AppRegistry.runApplication('main', { rootTag, initialProps: {}, fabric: true }, 1),
    );
  }
  function close() {
    enter(() => globalThis.RN$stopSurface(rootTag));
    views.close(rootTag);
    rootTag += 10;
  }
  return {
    state: () => state,
    setState,
    open,
    comeToFront() {
      if (!isOpen) open();
      views.showEdges();
      setState('active');
    },
    /**
     * Android takes the window away and makes a new one when the size of letters or the language changes, or
     * when the app was swiped away while it goes on. The app's code lives on and draws everything again.
     */
    renew() {
      setState('background');
      close();
      open();
      setState('active');
    },
  };
};
