import { patientId } from '@/foundation/here';
import { type TestKind } from '@/foundation/store/types';
import { asMoment, asNumber, asRecord, type Fields } from '@/server/app-types';
import { compulsionTimes, forServer, obsessionItems, obsessionTimes, selfEsteemItems } from './items';
import { getTestsApi } from './requests';
import {
  setBurnoutAssessment,
  setLoveLangScale,
  setMarriageProblemSolving,
  setMarriageReadiness,
  setMolScale,
  setMyGeneralizedAnxietyDisorderAssessment,
  setMyOCD_TestAssessment,
  setMyQuestionnaireInterpretation,
  setMySelfEsteemTestAssessment,
  setNpdScale,
  setPsychologicalScale,
  setShynessScale,
} from './submissions';

type Save = (answers: Fields) => Promise<Fields>;

const saveSelfEsteem: Save = (answers) => setMySelfEsteemTestAssessment(forServer(answers, selfEsteemItems));

/** An answer is a place in the list, unless it came from the server, which sends the word itself. */
const asWord = (words: readonly string[], answer: unknown) => words[answer as number] ?? answer;

const saveObsessions: Save = (answers) => {
  const items = forServer(answers, obsessionItems);
  return setMyOCD_TestAssessment({
    ...items,
    timeInObsessiveThoughts: asWord(obsessionTimes, items.timeInObsessiveThoughts),
    timeInCompulsiveActions: asWord(compulsionTimes, items.timeInCompulsiveActions),
    acceptToShareData: answers.acceptToShareData === true,
  });
};

/** Asked for when it is sent: a guest has only just become a patient. */
const withPatient =
  (save: Save): Save =>
  (answers) =>
    save({ ...answers, patientId: patientId() });

const saves: Record<TestKind, Save> = {
  'gad-test': setMyGeneralizedAnxietyDisorderAssessment,
  'phq-test': setMyQuestionnaireInterpretation,
  'selfEsteem-test': saveSelfEsteem,
  'ocd-test': saveObsessions,
  'burnout-test': setBurnoutAssessment,
  'shyness-scale-test': setShynessScale,
  'npd-test': setNpdScale,
  'meaning-of-life-test': withPatient(setMolScale),
  'psychological-wellBeing-test': withPatient(setPsychologicalScale),
  'marriage-readiness-test': setMarriageReadiness,
  'marriage-problem-solving-test': setMarriageProblemSolving,
  'love-language-test': setLoveLangScale,
};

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

interface FinishedAssessment {
  kind: TestKind;
  /** As the store holds them. */
  answers: Fields;
  acceptToShareData: boolean;
  /** When the same was sent before, if its reply got lost: it may have been saved then. */
  sentAt?: number;
}

/** Milliseconds by which the server's clock may differ from what the app takes it for. */
const INACCURACY = 5000;

/** Their replies also tell the parts of the result, which the history doesn't. */
const withParts: TestKind[] = ['meaning-of-life-test', 'psychological-wellBeing-test'];

/** What the server has made of answers whose reply got lost. */
async function storedTotal({ kind, sentAt }: FinishedAssessment) {
  if (sentAt === undefined || withParts.includes(kind)) return undefined;
  const newest = await getTestsApi(patientId() ?? '', 1).catch(() => undefined);
  const stored = newest?.data.find((result) => result.kind === kind);
  return (asMoment(stored?.createdAt) ?? 0) > sentAt - INACCURACY ? stored?.total : undefined;
}

/** Sends the answers. The server counts the total; some of its replies have it within the saved test. */
export async function saveAssessment(finished: FinishedAssessment) {
  const { kind, answers, acceptToShareData } = finished;
  const stored = await storedTotal(finished);
  if (typeof stored === 'number') return { total: stored, factors: [] };
  const reply = await saves[kind]({ ...answers, acceptToShareData });
  return { total: asNumber(reply.total ?? asRecord(reply.test).total), factors: factorsOf(reply) };
}
