import { type AppAction, appReducer, type RootState } from '../../root-reducer';

const start = appReducer(undefined, { type: 'start' });
const after = (...actions: AppAction[]) => actions.reduce<RootState>(appReducer, start);

test('saved answers replace the answers, and of the rest only what the scale saves', () => {
  const gad = after(
    { type: 'set-user-GeneralizedAnxiety-Disorder-Assessment-feelingVeryAnger', payload: 2 },
    { type: 'set-user-GeneralizedAnxiety-Disorder-Assessment-currentIndex', payload: 4 },
    {
      type: 'set-user-GeneralizedAnxiety-Disorder-Assessment-all',
      payload: { cannotStayQuite: 1, total: 9 },
    },
  ).GeneralizedAnxietyDisorderAssessment;
  expect(gad).toMatchObject({ feelingVeryAnger: null, cannotStayQuite: 1, total: 9, currentIndex: 4 });
  expect(gad.acceptToShareData).toBeNull();

  const phq = after({ type: 'set-user-Questionnaire-interpretation-all', payload: {} });
  expect(phq.QuestionnaireInterpretation.acceptToShareData).toBe(false);

  const ocd = after(
    { type: 'set-Y-BOCS-total', payload: 7 },
    { type: 'set-Y-BOCS-all', payload: { total: 9, acceptToShareData: false } },
  ).Y_BOCS_Assessment;
  expect(ocd).toMatchObject({ total: 7, acceptToShareData: true });
});

test('a reset brings back the start, without fields that only actions add', () => {
  const shown = after({ type: 'set-show-GeneralizedAnxiety-Disorder-Assessment-modal', payload: true });
  expect(shown.GeneralizedAnxietyDisorderAssessment.show).toBe(true);
  expect(appReducer(shown, { type: 'reset-GeneralizedAnxiety-Disorder-data' })).toEqual(start);
  expect(start.QuestionnaireInterpretation).toMatchObject({ show: false, currentIndex: 0 });
});

test('a question of the love-language scale holds one choice', () => {
  const answered = after(
    { type: 'set-love-lang-value', payload: { key: 'a1', value: 1 } },
    { type: 'set-love-lang-value', payload: { key: 'b1', value: 1 } },
    { type: 'set-love-lang-value', payload: { key: 'a2', value: 2, keysToRemove: ['a1'] } },
  );
  expect(answered.loveLang).toEqual({ b1: 1, a2: 2 });
});

test('answers of a factor are added one by one and replaced together', () => {
  const answer = (key: string, value: number): AppAction => ({
    type: 'set-mol-value',
    payload: { mol: 'lifeGoalsFactor', key, value },
  });
  const answered = after(answer('1', 4), answer('2', 5));
  expect(answered.mol.lifeGoalsFactor).toEqual({ 1: 4, 2: 5 });
  const saved = appReducer(answered, {
    type: 'set-mol-all',
    payload: { lifeGoalsFactor: { 3: 1 } },
  } as AppAction);
  expect(saved.mol).toEqual({ ...start.mol, lifeGoalsFactor: { 3: 1 } });
});
