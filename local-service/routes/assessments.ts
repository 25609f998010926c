/*
 * Scores the psychological tests that a patient submits and keeps the outcome. The table `scales`
 * describes each test, and one loop makes its POST and PUT routes from it: the body is flattened,
 * counted, turned into numbers, summed and shaped by `reply`. Three stores are shared by the
 * routes: `results` for totals, `answers` for the last submission as it came, and `takers` for how
 * often each test was saved. The relation test is scored apart from this and saves nothing.
 */
import { fail } from '../answers';
import assessmentsData from '../data/assessments';
import { companyConsultantView } from '../data/consultant-view';
import consultantsData from '../data/consultants';
import type { Patient } from '../data/server';
import { newId, page } from '../records';
import { defineRoutes, type Request } from '../routing';

type Answers = Record<string, unknown>;
type Scale = {
  kind: string;
  count: string;
  /** The number of questions. All must be answered. */
  questions: number;
  /** Agreeing with these questions lowers the total: their answers count as `turned.from` minus the value. */
  turned?: { from: number; questions: string[] };
  /**
   * Shapes the answer to the client; without it, that is `{ total }`. The total must be in `total`
   * or in `test.total`, because `submit` reads it from there to save it, and would otherwise save
   * 0.
   */
  reply?: (total: number, answers: [string, unknown][]) => object;
};

/** Answers that come as words. */
const words: Record<string, number> = {
  STRONGLY_AGREE: 5,
  AGREE: 4,
  NEUTRAL: 3,
  DISAGREE: 2,
  STRONGLY_DISAGREE: 1,
  // How long obsessive thoughts take in a day, then compulsive actions.
  NOTHING: 0,
  'REPEATABLE-LESS-THAN-ONE-HOUR': 1,
  'NON-REPEATABLE-THREE-HOURS': 2,
  'REPEATABLE-THREE-TO-EIGHT-HOURS': 3,
  'REPEATABLE-MORE-THAN-EIGHT-HOURS': 4,
  'LESS-THAN-ONE-HOUR': 1,
  'REPEATABLE-ONE-TO-THREE-HOURS': 2,
  'REPEATABLE-THREE-HOURS': 3,
  'REPEATABLE-MORE-THAN-THREE-TO-EIGHT-HOURS': 4,
};
/** Self-esteem has four other steps, with the values 0 to 3. */
const esteem = ['STRONGLY_DISAGREE', 'DISAGREE', 'AGREE', 'STRONGLY_AGREE'];

/**
 * These two names travel with the answers but are none. An answer of null is dropped as well, so
 * the count falls short and the submission is refused.
 */
const isAnswer = ([name, value]: [string, unknown]) =>
  name !== 'acceptToShareData' && name !== 'patientId' && value !== null;
/**
 * The test for null is needed because `typeof null` is 'object' too.
 */
const isGroup = (value: unknown): value is Answers => typeof value === 'object' && value !== null;
/** Some scales send their answers in groups. */
const flat = (body: Answers): [string, unknown][] =>
  Object.entries(body)
    .flatMap(([name, value]) =>
      isGroup(value) ? Object.entries(value) : [[name, value] as [string, unknown]],
    )
    .filter(isAnswer);

/**
 * Numbers are taken as they are, words are looked up. An unknown word becomes -1 in both lists, by
 * `indexOf` or by the fallback, and is refused. For a turned question in self-esteem, AGREE is 2
 * and counts as 3 - 2 = 1; in a scale turned from 6, AGREE is 4 and counts as 2.
 */
function valueOf({ kind, turned }: Scale, [name, answer]: [string, unknown]): number {
  const word = kind === 'selfEsteem-test' ? esteem.indexOf(String(answer)) : words[String(answer)];
  const value = typeof answer === 'number' ? answer : (word ?? -1);
  if (value < 0) return fail(400, { error: `No answer to ${name}` });
  return turned?.questions.includes(name) ? turned.from - value : value;
}

const inTest = (total: number) => ({ test: { total } });
/** Each answer stands for one of five languages. The most frequent one is the result. */
const asLanguage = (_total: number, answers: [string, unknown][]) => {
  const times = (language: number) => answers.filter(([, answer]) => answer === language).length;
  // Sorting keeps the order of equals, so in a tie the lower number wins: with 2, 2, 5, 5 the
  // result is 2. The `total` is then the number of a language and not a sum.
  const [first = 0] = [1, 2, 3, 4, 5].toSorted((a, b) => times(b) - times(a));
  return { test: { total: first } };
};
/**
 * The divisor is the number of questions of `burnout-test`, the scale that uses this, and must
 * change with it. A sum of 99 gives 3.
 */
const asMean = (total: number) => ({ total: total / 33 });

/** For each path of a submission, the kind that its result is saved under and the count that it increases. */
const scales: Record<string, Scale> = {
  phq: { kind: 'phq-test', count: 'phq-Count', questions: 9 },
  gad: { kind: 'gad-test', count: 'gad-Count', questions: 7 },
  ocdTest: { kind: 'ocd-test', count: 'ocd-Count', questions: 10 },
  selfEsteemTest: {
    kind: 'selfEsteem-test',
    count: 'selfEsteem-Count',
    questions: 10,
    turned: {
      from: 3,
      questions: [
        'thinksIamNotGood',
        'doNotHaveMuchToBeProudOf',
        'feelUseless',
        'WishToRespectMyselfMore',
        'feelOfFailure',
      ],
    },
  },
  'burnout-test': { kind: 'burnout-test', count: 'burnout-Count', questions: 33, reply: asMean },
  'shyness-scale-tests': {
    kind: 'shyness-scale-test',
    count: 'shyness-Count',
    questions: 14,
    turned: {
      from: 6,
      questions: [
        'othersThinkIAmTalkative',
        'iAmTalkative',
        'iTalkALot',
        'iTalkMoreThanMostPeople',
        'iTalkMoreInSmallGroupsThanOthersDo',
        'iTalkMoreInClassThanMostPeople',
        'mostPeopleAreMoreShyThanMe',
      ],
    },
  },
  'narcissistic-tests': { kind: 'narcissistic-test', count: 'narcissistic-Count', questions: 16 },
  'love-language-test': {
    kind: 'love-language-test',
    count: 'love-language-Count',
    questions: 20,
    reply: asLanguage,
  },
  'marriage-readiness-test': {
    kind: 'marriage-readiness-test',
    count: 'marriage-readiness-Count',
    questions: 25,
    reply: inTest,
  },
  'marriage-problem-solving-test': {
    kind: 'marriage-problem-solving-test',
    count: 'marriage-problem-solving-Count',
    questions: 24,
    reply: inTest,
  },
  'meaning-of-life-tests': {
    kind: 'meaning-of-life-test',
    count: 'meaningOfLife-Count',
    questions: 39,
  },
  'psychological-wellbeing-tests': {
    kind: 'psychological-wellBeing-test',
    count: 'psychologicalWellBeing-Count',
    questions: 18,
    turned: {
      from: 6,
      questions: [
        'theDemandsOfEverydayLifeGetMeDown',
        'disappointedAboutMyAchievements',
        'itIsDifficultToMaintainCloseRelationships',
        'liveAndDoNotThinkAboutTheFuture',
        'feelIHaveDoneAllEverythingInLife',
        'gaveUpTryingToMakeBigImprovements',
        'tendToBeInfluencedByPeopleWithStrongOpinions',
        'notExperiencedManyWarmAndTrustingRelationships',
      ],
    },
  },
};

/** For these, PUT changes the newest result. For the others it saves a new one. */
const canChange = new Set(['gad', 'phq']);

export default defineRoutes((on, { data }) => {
  const { results, answers, takers } = data(assessmentsData);
  const { consultants } = data(consultantsData);

  // The id in the query must be that of the signed-in patient. Another one, or none, gives 403 and
  // not an empty list.
  const own = ({ id }: Patient, wanted: string | null) =>
    wanted === id ? results.filter(({ patient }) => patient === id) : fail(403);

  on.get('v2.0/api/tests', ({ patient, query }) =>
    page(
      own(patient, query.get('patientId')).toSorted(
        (one, other) => Date.parse(other.createdAt) - Date.parse(one.createdAt),
      ),
      query,
    ),
  );
  on.get('v2.0/api/tests/testResults', ({ patient, query }) => {
    const limit = Number(query.get('limit')) || 6;
    const kinds = new Map<string, number[]>();
    for (const { kind, total } of own(patient, query.get('patientId'))) {
      // Totals stay in the order in which they were saved, which the cut below relies on.
      kinds.set(kind, [...(kinds.get(kind) ?? []), total]);
    }
    // Takes the latest totals, still with the oldest of them first: 4, 7, 9 with a limit of 2
    // gives 7, 9.
    return [...kinds].map(([testName, totals]) => ({ testName, results: totals.slice(-limit) }));
  });
  on.get('v2.0/api/tests/stats', () => ({
    stats: Object.entries(takers).map(([name, count]) => ({ [name]: count })),
  }));

  for (const [path, scale] of Object.entries(scales)) {
    const { kind, count, questions, reply = (total: number) => ({ total }) } = scale;
    const sumOf = (given: [string, unknown][]) =>
      given.reduce((sum, answer) => sum + valueOf(scale, answer), 0);
    const submit =
      (isChange: boolean) =>
      ({ patient, body }: Request) => {
        const given = flat(body);
        // Counted after flattening, so questions in groups count one by one and the group names
        // don't.
        if (given.length !== questions) fail(400, { error: 'Every question must be answered' });
        // Scoring comes before saving, so an answer without a value ends the request and leaves no
        // trace of it.
        const result: { total?: number; test?: { total: number } } = reply(sumOf(given), given);
        // Kept as it came, for the GET routes below. A new submission replaces the earlier one of
        // this patient for the same path.
        answers.set(`${patient.id} ${path}`, body);
        const total = result.test?.total ?? result.total ?? 0;
        // Results are added at the end, so the last match is the newest.
        const newest = results.findLast((saved) => saved.patient === patient.id && saved.kind === kind);
        // A change keeps the id and the date and doesn't count as another taker. If there is
        // nothing to change yet, a PUT saves a new result.
        if (isChange && newest) newest.total = total;
        else {
          results.push({
            _id: newId(),
            patient: patient.id,
            kind,
            total,
            createdAt: new Date().toISOString(),
          });
          takers[count] = (takers[count] ?? 0) + 1;
        }
        // For tests sent in groups, each group goes back with a total of its own: `{ a: { x: 1, y:
        // 2 } }` adds `a: { x: 1, y: 2, total: 3 }`. Answers outside a group add nothing.
        const groups = Object.entries(body).flatMap(([name, items]) =>
          isGroup(items) ? [[name, { ...items, total: sumOf(Object.entries(items)) }]] : [],
        );
        return { ...result, ...Object.fromEntries(groups) };
      };
    on.post(`v2.0/api/tests/${path}`, { access: 'patient' }, submit(false));
    on.put(`v2.0/api/tests/${path}`, { access: 'patient' }, submit(canChange.has(path)));
  }
  for (const path of ['selfEsteemTest', 'ocdTest', 'burnout-test']) {
    // Null means that the patient hasn't submitted this test.
    on.get(`v2.0/api/tests/${path}`, ({ patient }) => answers.get(`${patient.id} ${path}`) ?? null);
  }
  on.post('v2.0/api/tests/narcissistic-relation-tests', { access: 'patient' }, ({ body }) => {
    const given = Object.values(body);
    const times = (status: string) => given.filter((answer) => answer === status).length;
    const [narcissistic, victim] = [times('narcissistic'), times('victim')];
    // Any answer other than the three words is missing from the sum, which makes it smaller than
    // the number of answers.
    if (!given.length || times('neutral') + narcissistic + victim < given.length) {
      return fail(400, { error: 'Every question must be answered' });
    }
    const most = Math.max(narcissistic, victim);
    // A side must outnumber both the other side and the neutral answers. Neutral 3, narcissistic
    // 3, victim 1 stays neutral; with 2, 4 and 1 it is narcissistic.
    if (times('neutral') >= most || narcissistic === victim) return { status: 'neutral' };
    return { status: narcissistic === most ? 'narcissistic' : 'victim' };
  });

  const after = (question: string) => (request: Request) => {
    // The letters' codes pick the place in the list, so the same question leads to the same
    // consultants while the list is unchanged. For "anxiety" they add up to 770, which leaves 10,
    // so consultants 10 to 13 are shown. A shorter list gives fewer, or none.
    const first = [...question].reduce((sum, letter) => sum + letter.charCodeAt(0), 0) % 40;
    return { data: consultants.slice(first, first + 4).map(companyConsultantView(data, request)) };
  };
  on.get('api/anxiety-and-depression/consultants', (request) =>
    after(request.query.get('forAnxiety') === 'true' ? 'anxiety' : 'depression')(request),
  );
  // Only the names of the parameters count, not their values. Their order makes no difference
  // either, because the codes are added up.
  on.get('api/tests/consultants', (request) => after([...request.query.keys()].join())(request));
});
