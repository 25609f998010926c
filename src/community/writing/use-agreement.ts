import { notePatient } from '@/foundation/here';
import { store } from '@/foundation/store';
import { onUserHasAcceptedTerms } from '@/foundation/store/slices/community';
import { useAddCommunityUser } from '@/server/community';
import { inTurn, readProfile } from '../topics/use-following';

/** Tells the server that a member has agreed to the rules. If that fails, the first post says so. */
export function useAgreement() {
  const { mutateAsync: save } = useAddCommunityUser();
  return () => {
    const isSamePatient = notePatient();
    inTurn(async () => {
      const profile = readProfile();
      if (!profile?._id || !isSamePatient()) return;
      const { icon, name } = profile;
      const topics = store.getState().community.selectedTopics.map(({ _id }) => _id);
      await save({ icon, name, topics, hasAcceptedTerms: true });
      if (isSamePatient()) store.dispatch(onUserHasAcceptedTerms({ userHasAcceptedTerms: true }));
    }).catch(() => {});
  };
}
