type Unsaved = typeof import('./unsaved');

/** What the next load of the page finds, with this patient signed in, or a guest. */
function nextLoad(id?: string, awaited?: string) {
  signIn(id);
  jest.resetModules();
  jest.doMock('@/foundation/store', () => ({ store: { getState: () => ({ auth: { user } }) } }));
  const unsaved = jest.requireActual<Unsaved>('./unsaved');
  unsaved.settleUnsaved(awaited);
  return unsaved;
}
let user: { user: { id: string } } | null;
const signIn = (id?: string) => (user = id ? { user: { id } } : null);
const answersIn = ({ leftUnsaved }: Unsaved) => leftUnsaved('answers');

test('what is being entered outlives a reload, but neither the tab nor the patient’s stay', () => {
  nextLoad().keepUnsaved('answers', 'sleep');
  const patient = nextLoad('a');
  expect(answersIn(patient)).toBe('sleep');
  patient.keepUnsaved('answers', 'grief');
  // A screen that opens a second time in one run starts empty.
  expect(answersIn(patient)).toBeUndefined();
  expect(answersIn(nextLoad('a'))).toBe('grief');
  expect(JSON.stringify(localStorage)).not.toContain('grief');

  expect(answersIn(nextLoad('b'))).toBeUndefined();
  expect(sessionStorage).toHaveLength(0);
});

test('what soon is no longer true comes back for as long as it lasts', () => {
  nextLoad('a').keepUnsaved('answers', 'sleep');
  const { leftUnsaved, A_DAY } = nextLoad('a');
  const now = Date.now();
  const clock = jest.spyOn(Date, 'now').mockReturnValue(now + A_DAY - 1000);
  expect(leftUnsaved('answers', A_DAY)).toBe('sleep');
  clock.mockReturnValue(now + A_DAY);
  expect(leftUnsaved('answers', A_DAY)).toBeUndefined();
  clock.mockRestore();
});

test('what a guest was entering belongs to the patient who signs in, and to nobody after them', () => {
  nextLoad().keepUnsaved('answers', 'sleep');
  const patient = nextLoad('a');
  expect(answersIn(patient)).toBe('sleep');
  // The screen that took it has failed.
  patient.withholdGiven();
  expect(answersIn(patient)).toBeUndefined();
  expect(answersIn(nextLoad())).toBeUndefined();
});

describe('what somebody was entering whose session has expired', () => {
  const expire = () => {
    const unsaved = nextLoad('a');
    unsaved.keepUnsaved('answers', 'sleep');
    unsaved.keepUnsaved(unsaved.inFiles.voiceNotes, 'a file that goes');
    unsaved.putUnsavedAway();
    // The screens take along what they have kept.
    unsaved.keepUnsaved('answers', undefined);
    unsaved.forgetUnsaved(false);
    signIn();
    expect(answersIn(unsaved)).toBeUndefined();
    return unsaved;
  };

  test('is there again when they come back, also after a reload, and in other tabs', () => {
    const takeBack = jest.fn();
    const sameRun = expire();
    sameRun.onUnsavedBack(takeBack);
    signIn('a');
    sameRun.settleUnsaved('a');
    expect(answersIn(sameRun)).toBe('sleep');
    expect(sameRun.leftUnsaved(sameRun.inFiles.voiceNotes)).toBeUndefined();
    expect(takeBack).toHaveBeenCalledTimes(1);

    // Another tab hears of the end by loading its page again.
    expect(answersIn(nextLoad(undefined, 'a'))).toBeUndefined();
    expect(answersIn(nextLoad(undefined, 'a'))).toBeUndefined();
    expect(answersIn(nextLoad('a'))).toBe('sleep');
  });

  test.each([
    ['somebody else', 'b', 'a'],
    ['nobody, once they have come back and signed out in another tab', undefined, undefined],
  ])('is gone for %s', (_who, id, awaited) => {
    expire();
    expect(answersIn(nextLoad(id, awaited))).toBeUndefined();
    expect(JSON.stringify(sessionStorage)).not.toContain('sleep');
    expect(answersIn(nextLoad('a'))).toBeUndefined();
  });
});
