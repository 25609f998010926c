import { useRootNavigation } from '@/foundation/navigation/hooks';
import { store, useAppSelector } from '@/foundation/store';
import { startOf, type StoryGroup } from './story-group';

/** Opens the viewer at one of the groups, each at its first story that the patient hasn't seen. */
export function useOpenStories(groups: readonly StoryGroup[]) {
  const navigation = useRootNavigation();
  return (group: StoryGroup, index: number) => () => {
    // What was seen until the tap counts, not what was when the list was drawn.
    const { seenStories } = store.getState();
    navigation.navigate('highlights-screen', {
      isHomeStories: true,
      pageNumber: index,
      groupId: group._id,
      groupIds: groups.map(({ _id }) => _id),
      activeStoryArray: groups.map((each) => startOf(each, seenStories)),
    });
  };
}

export const useIsSeen = ({ _id, seen = false }: StoryGroup) =>
  useAppSelector(({ seenStories }) => Boolean(seen || seenStories[_id]?.isSeen));
