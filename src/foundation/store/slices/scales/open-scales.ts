/**
 * Builds reducers for scales whose state is a map that starts empty and gains a key with each new
 * answer. The scale's name is part of its three action types, so one factory serves them all
 * without one scale reacting to the actions of another.
 */
type OpenAnswer<Value> = { key: string; value: Value; keysToRemove?: string[] };

type OpenScaleAction<Name extends string, Value> =
  | { type: `set-${Name}-value`; payload: OpenAnswer<Value> }
  | { type: `set-${Name}-all`; payload: Partial<Record<string, Value>> }
  | { type: `reset-${Name}-data` };

/** A scale whose questions come from the tables of its screen: a map from key to answer. */
function openScale<Value>() {
  return <Name extends string>(name: Name) => {
    type State = Partial<Record<string, Value>>;
    const initialState: State = {};

    return (state: State = initialState, action: OpenScaleAction<Name, Value>): State => {
      switch (action.type) {
        case `set-${name}-value`: {
          const { key, value, keysToRemove = [] } = (action as { payload: OpenAnswer<Value> }).payload;
          // Removing comes before adding, so a key that also stands in `keysToRemove` still ends
          // with the new value. { a: 1, b: 2 } with key 'c', value 3 and `keysToRemove` ['a']
          // gives { b: 2, c: 3 }.
          const kept = Object.entries(state).filter(([other]) => !keysToRemove.includes(other));
          return { ...Object.fromEntries(kept), [key]: value };
        }
        case `set-${name}-all`:
          // Merges: keys that the payload lacks keep their answers, and only a reset empties the
          // map.
          return { ...state, ...(action as { payload: State }).payload };
        case `reset-${name}-data`:
          return initialState;
        default:
          return state;
      }
    };
  };
}

type ShynessAnswer = 'STRONGLY_AGREE' | 'AGREE' | 'NEUTRAL' | 'DISAGREE' | 'STRONGLY_DISAGREE';

export const burnoutReducer = openScale<number>()('burnout');
export const shynessReducer = openScale<ShynessAnswer>()('shyness');
export const npdReducer = openScale<number>()('npd');
export const marriageProblemReducer = openScale<number>()('marriage-problem');
export const marriageReadinessReducer = openScale<number>()('marriage-readiness');
/** One key for each question: choosing names the other choices of the question in `keysToRemove`. */
export const loveLangReducer = openScale<string | number>()('love-lang');
