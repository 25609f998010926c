/** By story group: the stories seen, in the order first seen, and whether the last one was reached. */
export type SeenStoriesState = Partial<Record<string, { seenItems: string[]; isSeen: boolean }>>;

type SeenStoriesAction = {
  type: 'set-stories-seen';
  /** The story group. */
  id: string;
  storyId: string;
  isSeen: boolean;
};

const initialState: SeenStoriesState = {};

export function seenStoriesReducer(state = initialState, action: SeenStoriesAction): SeenStoriesState {
  if (action.type !== 'set-stories-seen') return state;
  const group = state[action.id];
  const seenItems = [...new Set([...(group?.seenItems ?? []), action.storyId])];
  return { ...state, [action.id]: { seenItems, isSeen: group?.isSeen || action.isSeen } };
}
