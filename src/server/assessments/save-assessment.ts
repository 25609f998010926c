import { patientId } from '@/foundation/here';
import { serverNow } from '@/foundation/server-time';
import { type TestKind } from '@/foundation/store/types';
import { asMoment, asRecord, type Fields } from '@/server/app-types';
import { isUncertain } from '@/server/failures';
import { getTestsApi, readTotal } from './requests';

type Save = (answers: Fields) => Promise<Fields>;

/** A part of the measure, with how many questions belong to it. */
export type FactorTotal = { factor: string; questions: number; total: number };

/** Plain fields of the reply have no total of their own. */
const factorsOf = (reply: Fields): FactorTotal[] =>
  Object.entries(reply).flatMap(([factor, value]) => {
    const { total, ...questions } = asRecord(value);
    return typeof total === 'number' && total
      ? { factor, questions: Object.keys(questions).length, total }
      : [];
  });

/** The patient may press again after a save whose reply got lost: it may have been made all the same. */
export interface LostSave {
  sentAt: number;
  isShared: boolean;
}

interface FinishedAssessment {
  kind: TestKind;
  save: Save;
  /** Changes what was saved last, where the server can. */
  change?: Save;
  /** The reply also tells the parts of the result, which the history doesn't. */
  hasParts?: boolean;
  /** As the store holds them. */
  answers: Fields;
  acceptToShareData: boolean;
  /** Keeps a lost save from one press to the next. */
  lost?: { current?: LostSave };
}

interface SavedAssessment {
  total: number;
  factors: FactorTotal[];
  /** They were shared at an earlier press, and no request can take that back. */
  isSharedAnyway?: boolean;
}

/** Milliseconds by which the server's clock may differ from what the app takes it for. */
const INACCURACY = 5000;

/** What the server has made of answers whose reply got lost. */
async function storedTotal(kind: TestKind, { sentAt }: LostSave) {
  const { data } = await getTestsApi(patientId() ?? '', 1);
  const stored = data.find((result) => result.kind === kind);
  return (asMoment(stored?.createdAt) ?? 0) > sentAt - INACCURACY ? stored?.total : undefined;
}

/** The server counts the total; some of its replies have it within the saved test. */
const readSaved = (reply: Fields): SavedAssessment => ({
  total: readTotal(reply.total ?? asRecord(reply.test).total) ?? 0,
  factors: factorsOf(reply),
});

/**
 * Sends the answers, unless an earlier press has saved them already. Whether it has is asked first, and if that can't be
 * read, nothing is sent: a "no" beside a "yes" that was saved would leave the answers shared.
 */
export async function saveAssessment(finished: FinishedAssessment): Promise<SavedAssessment> {
  const { kind, save, change, answers, acceptToShareData, lost = {} } = finished;
  const { current: earlier } = lost;
  const total = earlier && (await storedTotal(kind, earlier));
  if (!earlier || typeof total !== 'number') lost.current = undefined;
  else if (change) return readSaved(await change({ ...answers, acceptToShareData }));
  else if (earlier.isShared && !acceptToShareData) return { total, factors: [], isSharedAnyway: true };
  else if (earlier.isShared === acceptToShareData && !finished.hasParts) return { total, factors: [] };

  const sentAt = serverNow();
  try {
    return readSaved(await save({ ...answers, acceptToShareData }));
  } catch (failure) {
    // One that may have shared them is the one to remember.
    if (isUncertain(failure) && !lost.current?.isShared)
      lost.current = { sentAt, isShared: acceptToShareData };
    throw failure;
  }
}
