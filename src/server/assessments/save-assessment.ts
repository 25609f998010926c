import { patientId } from '@/foundation/here';
import { type TestKind } from '@/foundation/store/types';
import { asNumber, asRecord, type Fields } from '@/server/app-types';
import { compulsionTimes, forServer, obsessionItems, obsessionTimes, selfEsteemItems } from './items';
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
}

/** Sends the answers. The server counts the total; some of its replies have it within the saved test. */
export async function saveAssessment({ kind, answers, acceptToShareData }: FinishedAssessment) {
  const reply = await saves[kind]({ ...answers, acceptToShareData });
  return { total: asNumber(reply.total ?? asRecord(reply.test).total), factors: factorsOf(reply) };
}
