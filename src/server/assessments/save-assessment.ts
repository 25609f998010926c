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

/** Plain fields of the reply have no total of their own. */
const factorsOf = (reply: Fields): FactorTotal[] =>
  Object.entries(reply).flatMap(([factor, value]) => {
    const { total, ...questions } = asRecord(value);
    return typeof total === 'number' && total
      ? { factor, questions: Object.keys(questions).length, total }
      : [];
  });

/** A save of which nobody knows yet whether it was made. */
export interface UnclearSave {
  sentAt: number;
  isShared: boolean;
  /** Tells these answers from others. */
  answers: string;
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
  /** An earlier press whose reply got lost. */
  unclear?: UnclearSave;
  /** Keeps what `unclear` is to be at the next press. */
  noteUnclear?: (save: UnclearSave | undefined) => void;
}

interface SavedAssessment {
  total: number;
  factors: FactorTotal[];
  /** They were shared at an earlier press, and no request of the app can take that back. */
  isSharedAnyway?: boolean;
}

/** Milliseconds by which the server's clock may differ from what the app takes it for. */
const INACCURACY = 5000;
/** Milliseconds after which the patient takes the measure anew, and the earlier result stays as it is. */
const ATTEMPT = 24 * 3600_000;

/** What the server has made of answers whose reply got lost. */
async function storedTotal(kind: TestKind, { sentAt }: UnclearSave) {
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
  const { kind, save, change, answers, acceptToShareData, unclear, noteUnclear } = finished;
  const isRecent = unclear && serverNow() - unclear.sentAt < ATTEMPT;
  const total = isRecent ? await storedTotal(kind, unclear) : undefined;
  const stored = typeof total === 'number' ? unclear : undefined;
  if (stored && change) return readSaved(await change({ ...answers, acceptToShareData }));

  const given = hashKey([answers]);
  const isSharedAnyway = stored?.isShared && !acceptToShareData;
  if (stored?.answers === given) {
    const isSame = stored.isShared === acceptToShareData && !finished.hasParts;
    if (isSharedAnyway || isSame) return { total: total!, factors: [], isSharedAnyway };
  }

  // One that has shared them is the one to remember. It is noted at once: the page may be loaded anew meanwhile.
  const now = { sentAt: serverNow(), isShared: acceptToShareData, answers: given };
  noteUnclear?.(stored?.isShared ? stored : now);
  try {
    return { ...readSaved(await save({ ...answers, acceptToShareData })), isSharedAnyway };
  } catch (failure) {
    if (!isUncertain(failure)) noteUnclear?.(stored);
    throw failure;
  }
}
