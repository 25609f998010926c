import { fail } from '../answers';
import assessmentsData from '../data/assessments';
import { consultantView } from '../data/consultant-view';
import consultantsData from '../data/consultants';
import type { Patient } from '../data/server';
import { newId, page } from '../records';
import { defineRoutes, type Request } from '../routing';

type Answers = Record<string, unknown>;
type Scale = { kind: string; count: string; reply?: (answers: Answers, total: number) => object };

/** Answers that come as words. */
const words: Record<string, number> = {
  STRONGLY_AGREE: 5,
  AGREE: 4,
  NEUTRAL: 3,
  DISAGREE: 2,
  STRONGLY_DISAGREE: 1,
  // How long obsessive thoughts take in a day, then compulsive actions.
  'REPEATABLE-LESS-THAN-ONE-HOUR': 1,
  'NON-REPEATABLE-THREE-HOURS': 2,
  'REPEATABLE-THREE-TO-EIGHT-HOURS': 3,
  'REPEATABLE-MORE-THAN-EIGHT-HOURS': 4,
  'LESS-THAN-ONE-HOUR': 1,
  'REPEATABLE-ONE-TO-THREE-HOURS': 2,
  'REPEATABLE-THREE-HOURS': 3,
  'REPEATABLE-MORE-THAN-THREE-TO-EIGHT-HOURS': 4,
};

const valueOf = (answer: unknown): number => {
  if (typeof answer === 'number') return answer;
  if (typeof answer === 'string') return words[answer] ?? (Number(answer) || 0);
  return 0;
};
const sumOf = (answers: Answers): number =>
  Object.entries(answers).reduce((sum, [name, answer]) => {
    if (name === 'acceptToShareData' || name === 'patientId') return sum;
    return sum + (answer && typeof answer === 'object' ? sumOf(answer as Answers) : valueOf(answer));
  }, 0);

const inTest = (_answers: Answers, total: number) => ({ test: { total } });
const byFactor = (answers: Answers, total: number) => ({
  total,
  ...Object.fromEntries(
    Object.entries(answers)
      .filter(([name]) => name.endsWith('Factor'))
      .map(([name, items]) => [name, { ...(items as Answers), total: sumOf(items as Answers) }]),
  ),
});
/** Each answer speaks for one of five languages; the one named most often is the result. */
const asLanguage = (answers: Answers) => {
  const named = Object.values(answers).filter((answer) => typeof answer === 'number');
  const times = (language: number) => named.filter((answer) => answer === language).length;
  const [first = 0] = [1, 2, 3, 4, 5].toSorted((a, b) => times(b) - times(a));
  return { test: { total: first } };
};
/** Ten answers of four steps, from 0 to 3. */
const esteem = ['STRONGLY_DISAGREE', 'DISAGREE', 'AGREE', 'STRONGLY_AGREE'];
const asEsteem = ({ acceptToShareData: _consent, ...answers }: Answers) => ({
  total: Object.values(answers).reduce((sum: number, answer) => {
    const step = esteem.indexOf(String(answer));
    return sum + (step < 0 ? valueOf(answer) : step);
  }, 0),
});
const asMean = (_answers: Answers, total: number) => ({ total: Math.round((total / 33) * 100) / 100 });

/** A submission's path, the kind that its result is filed under and the count that it raises. */
const scales: Record<string, Scale> = {
  phq: { kind: 'phq-test', count: 'phq-Count' },
  gad: { kind: 'gad-test', count: 'gad-Count' },
  ocdTest: { kind: 'ocd-test', count: 'ocd-Count' },
  selfEsteemTest: { kind: 'selfEsteem-test', count: 'selfEsteem-Count', reply: asEsteem },
  'burnout-test': { kind: 'burnout-test', count: 'burnout-Count', reply: asMean },
  'shyness-scale-tests': { kind: 'shyness-scale-test', count: 'shyness-Count' },
  'narcissistic-tests': { kind: 'narcissistic-test', count: 'narcissistic-Count' },
  'love-language-test': { kind: 'love-language-test', count: 'love-language-Count', reply: asLanguage },
  'marriage-readiness-test': {
    kind: 'marriage-readiness-test',
    count: 'marriage-readiness-Count',
    reply: inTest,
  },
  'marriage-problem-solving-test': {
    kind: 'marriage-problem-solving-test',
    count: 'marriage-problem-solving-Count',
    reply: inTest,
  },
  'meaning-of-life-tests': {
    kind: 'meaning-of-life-test',
    count: 'meaningOfLife-Count',
    reply: byFactor,
  },
  'psychological-wellbeing-tests': {
    kind: 'psychological-wellBeing-test',
    count: 'psychologicalWellBeing-Count',
    reply: byFactor,
  },
};

export default defineRoutes((on, { data }) => {
  const { results, answers, takers } = data(assessmentsData);
  const { consultants } = data(consultantsData);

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
      kinds.set(kind, [...(kinds.get(kind) ?? []), total]);
    }
    return [...kinds].map(([testName, totals]) => ({ testName, results: totals.slice(-limit) }));
  });
  on.get('v2.0/api/tests/stats', () => ({
    stats: Object.entries(takers).map(([name, count]) => ({ [name]: count })),
  }));

  for (const [path, { kind, count, reply }] of Object.entries(scales)) {
    const submit = ({ patient, body }: Request) => {
      const items = Object.values(body).filter((value) => typeof value !== 'boolean');
      if (!items.length || items.includes(null)) fail(400, { error: 'Every question must be answered' });
      const total = sumOf(body);
      answers.set(`${patient.id} ${path}`, body);
      const result: { total?: unknown; test?: { total: number } } = reply?.(body, total) ?? { total };
      results.push({
        _id: newId(),
        patient: patient.id,
        kind,
        total: Number(result.test?.total ?? result.total),
        createdAt: new Date().toISOString(),
      });
      takers[count] = (takers[count] ?? 0) + 1;
      return result;
    };
    on.post(`v2.0/api/tests/${path}`, { access: 'patient' }, submit);
    on.put(`v2.0/api/tests/${path}`, { access: 'patient' }, submit);
  }
  for (const path of ['selfEsteemTest', 'ocdTest', 'burnout-test']) {
    on.get(`v2.0/api/tests/${path}`, ({ patient }) => answers.get(`${patient.id} ${path}`) ?? null);
  }
  on.post('v2.0/api/tests/narcissistic-relation-tests', { access: 'patient' }, ({ body }) => {
    const total = sumOf(body);
    if (total > 30) return { status: 'narcissistic' };
    return { status: total > 15 ? 'victim' : 'neutral' };
  });

  const after = (question: string) => (request: Request) => {
    const first = [...question].reduce((sum, letter) => sum + letter.charCodeAt(0), 0) % 40;
    return { data: consultants.slice(first, first + 4).map(consultantView(data, request)) };
  };
  on.get('api/anxiety-and-depression/consultants', (request) =>
    after(request.query.get('forAnxiety') === 'true' ? 'anxiety' : 'depression')(request),
  );
  on.get('api/tests/consultants', (request) => after([...request.query.keys()].join())(request));
});
