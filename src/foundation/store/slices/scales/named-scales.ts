/**
 * Builds the reducers of four scales from one factory. Each reducer takes its setter prefix off
 * the action type and writes the payload to the field named by the rest, while showing and
 * resetting go by whole type names. Answers start as null, and "all" takes a saved record through
 * `pick` for the answers and through the scale's `saved` for the other fields. The list of answers
 * thus decides the state's fields, the accepted actions and what is copied.
 */
type Answers<Answer extends string, Value> = Record<Answer, Value | null>;

type ScaleState<Answer extends string, Value> = Answers<Answer, Value> & {
  acceptToShareData: boolean | null;
  /** The score that the server returned for the saved answers. */
  total: number | null;
  show?: boolean;
  currentIndex?: number;
};

type ScaleAction<
  Setter extends string,
  Reset extends string,
  Show extends string,
  Answer extends string,
  Value,
> =
  | { type: `${Setter}${Answer}`; payload: Value | null }
  | { type: `${Setter}acceptToShareData`; payload: boolean }
  | { type: `${Setter}${'total' | 'currentIndex'}`; payload: number | null }
  | { type: `${Setter}all`; payload: Partial<ScaleState<Answer, Value>> }
  | { type: Show; payload: boolean }
  | { type: Reset };

/**
 * A scale whose questions are fixed fields. Every action is the setter followed by the field that it sets;
 * "all" copies saved answers, with those of the two further fields that the scale's saved record carries.
 */
function namedScale<Value>() {
  // There are two calls because TypeScript can't infer some type arguments while another is given:
  // the first fixes `Value`, this one infers the names from `scale`.
  return <
    Answer extends string,
    Setter extends string,
    Reset extends string,
    Show extends string = never,
  >(scale: {
    answers: readonly Answer[];
    setter: Setter;
    reset: Reset;
    show?: Show;
    start?: { show: boolean; currentIndex: number };
    /**
     * A field that this leaves out of its result keeps its present value when saved answers are
     * copied.
     */
    saved: (record: Partial<ScaleState<Answer, Value>>) => Partial<ScaleState<never, Value>>;
  }) => {
    type State = ScaleState<Answer, Value>;
    // An answer absent from the record becomes null instead of keeping the one held until now. An
    // answer of 0 stays, since `??` lets it through.
    const pick = (record: Partial<Answers<Answer, Value>>) =>
      Object.fromEntries(scale.answers.map((answer) => [answer, record[answer] ?? null]));
    // Without `start`, `show` and `currentIndex` are absent until an action sets them.
    const initialState = { ...pick({}), acceptToShareData: true, total: null, ...scale.start } as State;
    const fields = new Set<string>([...scale.answers, 'acceptToShareData', 'total']);
    // Only a scale with a `show` action takes `currentIndex`; for the others that action changes
    // nothing.
    if (scale.show) fields.add('currentIndex');

    return (state: State = initialState, action: ScaleAction<Setter, Reset, Show, Answer, Value>): State => {
      const { type, payload } = action as { type: string; payload?: unknown };
      if (type === scale.reset) return initialState;
      // For a scale without it, `scale.show` is undefined, which no action type equals.
      if (type === scale.show) return { ...state, show: payload as boolean };
      if (!type.startsWith(scale.setter)) return state;
      // For example, 'set-Y-BOCS-total' without 'set-Y-BOCS-' leaves 'total'.
      const field = type.slice(scale.setter.length);
      if (field === 'all') {
        const record = payload as Partial<State>;
        // Later spreads win: the answers are overwritten as a whole, then the fields that `saved`
        // returns. `show` and `currentIndex` stay as they were.
        return { ...state, ...pick(record), ...scale.saved(record) };
      }
      // An unknown name after the prefix leaves the state alone, so a misspelt action can't add a
      // field.
      return fields.has(field) ? { ...state, [field]: payload } : state;
    };
  };
}

/** The server knows the answers of these two scales by the same names. */
export const anxietyAnswers = [
  'feelingVeryAnger',
  'cannotControlAnxiety',
  'extremeAnxietyWhenRelax',
  'difficultiesOnRelaxing',
  'cannotStayQuite',
  'getAngerVeryQuick',
  'alwaysFeelScare',
] as const;

export const depressionAnswers = [
  'loseEnjoymentByDoingSomething',
  'feelingSadAndDepressed',
  'issuedWithSleep',
  'feelingTired',
  'appetiteLoss',
  'feelingUnSatisfiedAndFail',
  'hardToFocusOnSomething',
  'lazzyMovementAndInteractionToExtremeLevel',
  'thinkingToHarmYourSelf',
] as const;

/** Anxiety: positions of the chosen answers, from 0. */
export const generalizedAnxietyReducer = namedScale<number>()({
  setter: 'set-user-GeneralizedAnxiety-Disorder-Assessment-',
  show: 'set-show-GeneralizedAnxiety-Disorder-Assessment-modal',
  reset: 'reset-GeneralizedAnxiety-Disorder-data',
  // What the record lacks becomes null here and doesn't keep its present value.
  saved: ({ acceptToShareData = null, total = null }) => ({ acceptToShareData, total }),
  answers: anxietyAnswers,
});

/** Depression: positions of the chosen answers, from 0. */
export const questionnaireInterpretationReducer = namedScale<number>()({
  setter: 'set-user-Questionnaire-interpretation-',
  show: 'set-show-Questionnaire-interpretation-modal',
  reset: 'reset-Questionnaire-interpretation-data',
  start: { show: false, currentIndex: 0 },
  // A missing or null `acceptToShareData` becomes false, where the anxiety scale gives null.
  saved: ({ acceptToShareData, total = null }) => ({ acceptToShareData: Boolean(acceptToShareData), total }),
  answers: depressionAnswers,
});

/** Self-esteem: keys of the chosen answers. */
export const selfEsteemReducer = namedScale<string>()({
  setter: 'set-userSelfEsteem-',
  reset: 'reset-userSelfEsteem-data',
  // `total` is not copied, so the one in the state stays.
  saved: ({ acceptToShareData = null }) => ({ acceptToShareData }),
  answers: [
    'statiffiedWithMyself',
    'iAmNotGoodAtAll',
    'numberOfGoodQualities',
    'asWellAsMostOtherPeople',
    'haveMuchToBeProudOf',
    'feelUselessAtTime',
    'anEqualPlaneWithOthers',
    'moreRespectForMyself',
    'feelThatIAm_AFailure',
    'positiveAttitudeTowardMyself',
  ],
});

/** Obsessive-compulsive: positions of the chosen answers, from 0. */
export const yBocsReducer = namedScale<number>()({
  setter: 'set-Y-BOCS-',
  reset: 'reset-Y-BOCS-data',
  // Only the answers are copied; `acceptToShareData` and `total` stay as they are.
  saved: () => ({}),
  answers: [
    'timeOccupiedByObsessiveThoughts',
    'obsessiveThoughtsInterfereWithYourWork_School_Social',
    'distressDoYourThoughtsCauseYou',
    'effortYouMakeToRresistThoughts',
    'controlOverYourObsessiveThoughts',
    'timeSpendPerformingCompulsiveBehaviors',
    'compulsiveBehaviorsInterfereWithYourWorkSchoolSocial',
    'preventedFromPperformingYourCompulsion',
    'effortDoYouMakeToResistTheCompulsions',
    'driveToPerformTheCompulsiveBehavior',
  ],
});
