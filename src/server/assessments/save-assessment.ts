import { hashKey } from '@tanstack/react-query';
import { patientId } from '@/foundation/here';
import { serverNow } from '@/foundation/server-time';
import { type TestKind } from '@/foundation/store/types';
import { asMoment, asRecord, type Fields } from '@/server/app-types';
import { isUncertain } from '@/server/failures';
import { getTestsApi, readTotal } from './requests';

type Save = (answers: Fields) => Promise<Fields>;

/** A part of the measure, with how many questions belong to it. */
export type FactorTotal = { factor: string; questions: number; total: number };

/** The parts of a result are the fields with a total of their own. */
const factorsOf = (reply: Fields): FactorTotal[] =>
  Object.entries(reply).flatMap(([factor, value]) => {
    const { total, ...questions } = asRecord(value);
    return typeof total === 'number' && total
      ? { factor, questions: Object.keys(questions).length, total }
      : [];
  });

/** A save whose reply got lost, so that nobody knows yet whether it worked. */
export interface UnclearSave {
  sentAt: number;
  isShared: boolean;
  /** A short form of the answers, to tell them from others. */
  answers: string;
}

interface FinishedAssessment {
  kind: TestKind;
  save: Save;
  /** Changes the last saved submission, for measures whose submissions can be changed. */
  change?: Save;
  /** The reply also has the parts of the result, which the history lacks. */
  hasParts?: boolean;
  /** The answers in the form that the store holds. */
  answers: Fields;
  acceptToShareData: boolean;
  /** An earlier press whose reply got lost. */
  unclear?: UnclearSave;
  /** Stores what `unclear` has to be at the next press. */
  noteUnclear?: (save: UnclearSave | undefined) => void;
}

interface SavedAssessment {
  total: number;
  factors: FactorTotal[];
  /** The answers were shared at an earlier press, and the app has no request that takes this back. */
  isSharedAnyway?: boolean;
}

/** Milliseconds by which the server's clock may differ from what the app takes it for. */
const INACCURACY = 5000;
/** Milliseconds after which the patient takes the measure again. The earlier result then stays as it is. */
const ATTEMPT = 24 * 3600_000;

/** The total that the server has for answers whose reply got lost, if they arrived. */
async function storedTotal(kind: TestKind, { sentAt }: UnclearSave) {
  const { data } = await getTestsApi(patientId() ?? '', 1);
  const stored = data.find((result) => result.kind === kind);
  return (asMoment(stored?.createdAt) ?? 0) > sentAt - INACCURACY ? stored?.total : undefined;
}

/** The server computes the total. Some replies have it within the saved test. */
const totalOf = (reply: Fields) => readTotal(reply.total ?? asRecord(reply.test).total);

/**
 * Sends the answers, unless an earlier press has saved them already. It first reads whether that is so. If it
 * can't, nothing is sent: a "no" to sharing, saved beside an earlier "yes", would leave the answers shared.
 */
export async function saveAssessment(finished: FinishedAssessment): Promise<SavedAssessment> {
  const { kind, save, change, answers, acceptToShareData, unclear, noteUnclear } = finished;
  const isRecent = unclear && serverNow() - unclear.sentAt < ATTEMPT;
  const total = isRecent ? await storedTotal(kind, unclear) : undefined;
  const stored = typeof total === 'number' ? unclear : undefined;
  const given = hashKey([answers]);
  if (stored && change) {
    const changed = totalOf(await change({ ...answers, acceptToShareData }));
    // What was read before belongs to the answers of then.
    const known = changed ?? (stored.answers === given ? total : await storedTotal(kind, stored));
    if (typeof known !== 'number') throw new Error('no-score');
    return { total: known, factors: [] };
  }

  const isSharedAnyway = stored?.isShared && !acceptToShareData;
  if (stored?.answers === given) {
    const isSame = stored.isShared === acceptToShareData && !finished.hasParts;
    if (isSharedAnyway || isSame) return { total: total!, factors: [], isSharedAnyway };
  }

  // A press that has shared the answers is the one to remember, noted before the page can load again.
  const now = { sentAt: serverNow(), isShared: acceptToShareData, answers: given };
  noteUnclear?.(stored?.isShared ? stored : now);
  try {
    const reply = await save({ ...answers, acceptToShareData });
    return { total: totalOf(reply) ?? 0, factors: factorsOf(reply), isSharedAnyway };
  } catch (failure) {
    if (!isUncertain(failure)) noteUnclear?.(stored);
    throw failure;
  }
}
