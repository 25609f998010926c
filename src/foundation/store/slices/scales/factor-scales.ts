type FactorAnswers = Partial<Record<string, number>>;

/** The factor stands under the scale's own name. */
type FactorAnswer<Name extends string, Factor extends string> = Record<Name, Factor> & {
  key: string;
  value: number;
};

type FactorScaleAction<Name extends string, Factor extends string> =
  | { type: `set-${Name}-value`; payload: FactorAnswer<Name, Factor> }
  | { type: `set-${Name}-all`; payload: Partial<Record<Factor, FactorAnswers>> }
  | { type: `reset-${Name}-data` };

/** A scale whose questions are grouped by factor: a map from question to answer for each. */
function factorScale<const Name extends string, const Factor extends string>(
  name: Name,
  factors: readonly Factor[],
) {
  type State = Record<Factor, FactorAnswers>;
  const initialState = Object.fromEntries(factors.map((factor) => [factor, {}])) as State;

  return (state: State = initialState, action: FactorScaleAction<Name, Factor>): State => {
    switch (action.type) {
      case `set-${name}-value`: {
        const { payload } = action as { payload: FactorAnswer<Name, Factor> };
        const factor: Factor = payload[name];
        return { ...state, [factor]: { ...state[factor], [payload.key]: payload.value } };
      }
      case `set-${name}-all`:
        return { ...state, ...(action as { payload: Partial<State> }).payload };
      case `reset-${name}-data`:
        return initialState;
      default:
        return state;
    }
  };
}

/** Meaning of life: positions of the chosen answers, from 1. */
export const molReducer = factorScale('mol', [
  'lifeGoalsFactor',
  'existentialVerificationFactor',
  'positiveLifeAnxietyFactor',
  'existentialRichnessFactor',
  'qualityOfLifeFactor',
  'existentialSatisfactionFactor',
]);

/** Psychological wellbeing: values of the chosen answers. */
export const psychologicalReducer = factorScale('psychological', [
  'selfAcceptanceFactor',
  'purposeInLifeFactor',
  'positiveRelationshipsFactor',
  'environmentalMasteryFactor',
  'personalGrowthFactor',
  'autonomyFactor',
]);
