/**
 * What the patient allows the app. Android shows one question at a time over the app's window, which remembers
 * one listener for the answer: React Native's questions and Expo's take it from each other.
 */
module.exports = ({ platform, later, note, window, asks }) => {
  const isAndroid = platform === 'android';
  const allowed = new Set();
  const isAllowed = (right) => !asks || allowed.has(right);
  let listener;
  let open;
  let isCovered = false;
  let answered;

  /** While a question covers the window, an answer waits until the app is in front again. */
  function hand(code, rights) {
    const tell = () => {
      if (listener?.(code, rights)) listener = undefined;
    };
    if (isCovered) answered = tell;
    else tell();
  }

  function ask(rights, code, hear) {
    note('ask', [rights.join(), open ? 'while another is open' : '']);
    listener = hear;
    // The system takes a second question for cancelled.
    if (open) return hand(code, []);
    if (rights.every(isAllowed)) return hand(code, rights);
    open = { code, rights };
    return later(() => {
      isCovered = true;
      window.setState('background');
    }, 20);
  }

  /** The patient allows what is asked. */
  function allow() {
    if (!open) return false;
    const { code, rights } = open;
    open = undefined;
    rights.forEach((right) => allowed.add(right));
    hand(code, rights);
    isCovered = false;
    window.setState('active');
    answered?.();
    answered = undefined;
    return true;
  }

  const waiting = new Map();
  let last = 0;
  /** React Native's module knows its questions by their numbers. */
  const hearOwn = (code, rights) => {
    waiting.get(code)?.(rights);
    waiting.delete(code);
    return !waiting.size;
  };
  const requestMultiplePermissions = (names) =>
    new Promise((done) => {
      const rights = names.filter((name) => !isAllowed(name));
      const tell = (given) => {
        const missing = rights.filter((name) => !given.includes(name));
        done(Object.fromEntries(names.map((name) => [name, missing.includes(name) ? 'denied' : 'granted'])));
      };
      if (!rights.length) return tell([]);
      const code = ++last;
      waiting.set(code, tell);
      return ask(rights, code, hearOwn);
    });

  const RIGHTS = [
    [/Camera/, 'android.permission.CAMERA'],
    [/Microphone|Recording/, 'android.permission.RECORD_AUDIO'],
    [/Calendar/, 'android.permission.WRITE_CALENDAR'],
    [/Contacts/, 'android.permission.READ_CONTACTS'],
    [/Foreground|Location/, 'android.permission.ACCESS_FINE_LOCATION'],
  ];
  const rightIn = (name) => RIGHTS.find(([found]) => found.test(name))?.[1];
  const rightOf = (module, name) =>
    rightIn(name) ?? rightIn(module) ?? 'android.permission.POST_NOTIFICATIONS';
  const EXPO = -1;
  const queue = [];
  /** Expo's modules put their own questions in a row, which stands still until the first has its answer. */
  function askNext() {
    const [next] = queue;
    if (!next) return;
    ask([next.right], EXPO, (code) => {
      if (code !== EXPO) return false;
      queue.shift().done();
      askNext();
      return true;
    });
  }
  const reply = (right) => {
    const granted = isAllowed(right);
    return { status: granted ? 'granted' : 'undetermined', granted, canAskAgain: true, expires: 'never' };
  };

  return {
    allow,
    isAsking: () => Boolean(open),
    /** Questions of the app that have no answer yet. */
    unanswered: () => waiting.size + queue.length,
    /** The question goes with the window over which it was asked, and nobody hears of it any more. */
    forget() {
      open = listener = answered = undefined;
      isCovered = false;
    },
    modules: {
      PermissionsAndroid: {
        checkPermission: async (name) => isAllowed(name),
        requestPermission: async (name) => (await requestMultiplePermissions([name]))[name],
        requestMultiplePermissions,
      },
    },
    /** Answers a function of Expo's that looks at a permission or asks for it. */
    async answerExpo(module, name) {
      const right = rightOf(module, name);
      if (name.startsWith('request') && !isAllowed(right)) {
        if (isAndroid) {
          await new Promise((done) => {
            queue.push({ right, done });
            if (queue.length === 1) askNext();
          });
        } else allowed.add(right);
      }
      return reply(right);
    },
  };
};
