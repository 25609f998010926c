/**
 * Windows over the app, where they exclude each other. An iPhone shows one over the app and one over each window, its
 * own among them. It drops any other without a word, and React Native counts that one as shown
 * (`ensurePresentedOnlyIfNeeded` in `RCTModalHostViewComponentView.mm`).
 */

/** Milliseconds in which a window of the system slides away. Until it has gone, no other can open in its place. */
const SLIDES = 400;
/** Milliseconds in which a window that React has taken away is still there: that happens on the phone's own thread. */
const LEAVES = 100;
/** Milliseconds in which a covered window may still be hidden. */
const SETTLES = 50;

const APPLE_PAY = 'Apple’s sheet';
const PAID = JSON.stringify({ token: { transactionIdentifier: '1', paymentData: '{"version":"EC_v1"}' } });

module.exports = ({ platform, later, fail, views }) => {
  if (platform !== 'ios') return { modules: {} };

  const isOpen = (node) => views.isModal(node) && node.props.visible !== false;
  const openOnes = () => views.all().filter(isOpen);
  /** The app's window over which one opens; nothing if that is the app itself. */
  function below(node) {
    let one = views.parentOf(node);
    while (one && !isOpen(one)) one = views.parentOf(one);
    return one?.tag;
  }
  const nameOf = (node) => `the window "${views.titleOf(node) ?? ''}"`;

  /** What the system itself has opened, and over which of the app's windows. */
  let own;
  let known = [];
  const leaving = new Set();

  function look() {
    const open = openOnes();
    const tags = open.map(({ tag }) => tag);
    const dropped = own && open.find((node) => !known.includes(node.tag) && below(node) === own.over);
    if (dropped) fail(`${nameOf(dropped)} opens while ${own.name} is still there, and iPhones drop it`);
    // A window that is told to go only closes what stands over it.
    if (own?.over && !tags.includes(own.over)) {
      fail(
        `the window below ${own.name} goes first: an iPhone leaves it there, empty, and it takes all touches`,
      );
      own.over = undefined;
    }
    for (const tag of known.filter((one) => !tags.includes(one))) {
      leaving.add(tag);
      later(() => leaving.delete(tag), LEAVES);
    }
    known = tags;
    if (open.length > 1) later(lookForNeighbours, SETTLES);
  }

  function lookForNeighbours() {
    const places = new Map();
    for (const node of openOnes()) {
      const before = places.get(below(node));
      places.set(below(node), node);
      if (!before) continue;
      fail(`${nameOf(before)} and ${nameOf(node)} are open side by side, and iPhones show only the first`);
    }
  }
  views.onShow(look);

  /** Opens a window of the system over the last one (`RCTPresentedViewController`), until the patient has done with it. */
  const open = (name) =>
    new Promise((done, failed) => {
      own = { name, over: [...leaving].at(-1) ?? known.at(-1), done, failed };
      look();
    });
  const slideAway = () =>
    new Promise((done) => {
      later(() => {
        own = undefined;
        done(null);
      }, SLIDES);
    });

  return {
    /** The name of what the system has opened. */
    own: () => own?.name,
    /** The patient closes it. */
    async close() {
      const { name, done, failed } = own;
      await slideAway();
      if (name !== APPLE_PAY) done(null);
      else failed(Object.assign(new Error('The patient has closed it.'), { code: 'payment_error' }));
    },
    /** The patient pays. The sheet stays there until the app has heard from its server. */
    pay: () => own.done(PAID),
    modules: {
      // The package alone says at once that it is done: `withKnownViewer` in `scripts/phone-files.js` mends that.
      RNDocumentViewer: { viewDocument: () => open('the document') },
      Payments: { canMakePayments: async () => true, show: () => open(APPLE_PAY), complete: slideAway },
    },
  };
};
