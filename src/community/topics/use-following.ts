import { notePatient, patientId } from '@/foundation/here';
import { locked, useLocked } from '@/foundation/locked';
import { store } from '@/foundation/store';
import { onSelectedTopics, useCommunitySelector } from '@/foundation/store/slices/community';
import {
  type CommunityUser,
  communityUserKey,
  refreshFeed,
  topicsKey,
  useAddCommunityUser,
  useTopics,
} from '@/server/community';
import { queryClient } from '@/server/query';
import { useGuestStep } from '@/shared/guest-step';
import { askToJoin } from '../member-step';

/** By patient: a request of somebody who has signed out must not hold up the next one. */
const last = new Map<string | undefined, Promise<unknown>>();

/** Each change sends all followed topics. Two at once would each undo the other. */
export function inTurn<Result>(work: () => Promise<Result>) {
  const owner = patientId();
  const mine = Promise.resolve(last.get(owner)).then(work);
  last.set(
    owner,
    mine.catch(() => {}),
  );
  return mine;
}

export const readProfile = () => queryClient.getQueryData<CommunityUser>(communityUserKey());

/** Whether the patient follows a topic, and what changes that. */
export function useFollowing(topicId: string, displayNoInternetModal: () => boolean) {
  const { selectedTopics } = useCommunitySelector();
  const { data: topics } = useTopics();
  const { mutateAsync: save } = useAddCommunityUser();
  const isFollow = selectedTopics.some(({ _id }) => _id === topicId);
  const name = `follow ${topicId}`;

  async function change() {
    const isSamePatient = notePatient();
    const followed = () => store.getState().community.selectedTopics;
    await inTurn(async () => {
      const profile = readProfile();
      if (!profile?._id || !isSamePatient()) return;
      const others = followed().flatMap(({ _id }) => (_id === topicId ? [] : _id));
      const ids = isFollow ? others : [...others, topicId];
      // The store may hold an emoji and a name that the patient has tried and not kept.
      await save({ icon: profile.icon, name: profile.name, topics: ids });
      if (!isSamePatient()) return;
      const now = (topics ?? followed()).filter(({ _id }) => ids.includes(_id));
      store.dispatch(onSelectedTopics({ selectedTopics: now, hasCommunityUser: true }));
    });
    refreshFeed();
    void queryClient.invalidateQueries({ queryKey: topicsKey() });
  }

  return {
    isFollow,
    isLoading: useLocked(name),
    onPress: useGuestStep(() => {
      if (displayNoInternetModal()) return;
      if (!readProfile()?._id) return askToJoin();
      // What fails leaves the button as it was.
      locked(name, change).catch(() => {});
    }, communityUserKey()),
  };
}
