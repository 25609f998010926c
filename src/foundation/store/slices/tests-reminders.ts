import { type TestKind } from '../types';

/** By self-assessment, the time from which its reminder counts; null while it is off. */
type TestsRemindersState = Partial<Record<TestKind, number | null>> & {
  /** Whose they are, once that patient has signed out. */
  owner?: string;
};

type TestsRemindersAction = { type: 'set-test-reminder'; kind: TestKind; payload: number | null };

const initialState: TestsRemindersState = {
  'burnout-test': null,
  'selfEsteem-test': null,
  'phq-test': null,
  'ocd-test': null,
  'gad-test': null,
};

export function testsRemindersReducer(
  state = initialState,
  action: TestsRemindersAction,
): TestsRemindersState {
  return action.type === 'set-test-reminder' ? { ...state, [action.kind]: action.payload } : state;
}
