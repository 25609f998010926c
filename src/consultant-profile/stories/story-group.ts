import { useRootNavigation } from '@/foundation/navigation/hooks';
import { store, useAppSelector } from '@/foundation/store';
import { type SeenStoriesState } from '@/foundation/store/slices/seen-stories';
import { type ConsultantRecord, type StoryRecord } from '@/server/consultants';

/** What is shown together: a consultant's story, or one of their highlights. */
export type StoryGroup = {
  _id: string;
  stories: StoryRecord[];
  consultant: Pick<ConsultantRecord, 'name' | 'nameV2' | 'profile_image'>;
  /** Leads from the story to the consultant. */
  consultantId?: string;
  consultantName?: string;
  /** The server knows that the patient has seen it. */
  seen?: boolean;
  highlight?: { name: string } | null;
};

type Stories = Pick<StoryGroup, '_id' | 'stories'>;

/** The place of the first story that hasn't been shown; the first one again after all of them. */
function firstUnseen({ _id, stories }: Stories, seenStories: SeenStoriesState) {
  const seen = seenStories[_id];
  if (!seen || seen.isSeen) return 0;
  return Math.max(
    0,
    stories.findIndex((story) => !seen.seenItems.includes(story._id)),
  );
}

/** The groups as they stood when one of them was tapped: loading them again puts those seen last. */
export function asTapped<Group extends { _id: string }>(groups: readonly Group[], ids?: readonly string[]) {
  if (!ids) return groups;
  const known = new Map(groups.map((group) => [group._id, group]));
  return ids.flatMap((id) => known.get(id) ?? []);
}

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
      activeStoryArray: groups.map((each) => firstUnseen(each, seenStories)),
    });
  };
}

export const useIsSeen = ({ _id, seen = false }: StoryGroup) =>
  useAppSelector(({ seenStories }) => Boolean(seen || seenStories[_id]?.isSeen));
