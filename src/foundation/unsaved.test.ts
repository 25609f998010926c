type Unsaved = typeof import('./unsaved');

/** What the next load of the page finds, with this patient signed in, or a guest. */
function nextLoad(id?: string) {
  const user = id ? { user: { id } } : null;
  jest.resetModules();
  jest.doMock('@/foundation/store', () => ({ store: { getState: () => ({ auth: { user } }) } }));
  const unsaved = jest.requireActual<Unsaved>('./unsaved');
  unsaved.settleUnsaved();
  return unsaved;
}
const answersIn = ({ leftUnsaved }: Unsaved) => leftUnsaved('answers');

test('what is being entered outlives a reload, but neither the tab nor the patient’s stay', () => {
  nextLoad().keepUnsaved('answers', 'sleep');
  const patient = nextLoad('a');
  expect(answersIn(patient)).toBe('sleep');
  patient.keepUnsaved('answers', 'grief');
  // A screen that opens a second time in one run starts anew.
  expect(answersIn(patient)).toBeUndefined();
  expect(answersIn(nextLoad('a'))).toBe('grief');
  expect(JSON.stringify(localStorage)).not.toContain('grief');

  expect(answersIn(nextLoad('b'))).toBeUndefined();
  expect(sessionStorage).toHaveLength(0);
});

test('what a guest was entering belongs to whoever signs in, and to nobody after them', () => {
  nextLoad().keepUnsaved('answers', 'sleep');
  const patient = nextLoad('a');
  expect(answersIn(patient)).toBe('sleep');
  // The screen that took it has failed.
  patient.withholdGiven();
  expect(answersIn(patient)).toBeUndefined();
  expect(answersIn(nextLoad())).toBeUndefined();
});
