import { StackActions } from '@react-navigation/native';
import { navigationRef } from '@/foundation/navigation';
import { store } from '@/foundation/store';
import { onOpenModalCommunity } from '@/foundation/store/slices/community';
import { communityUserKey, useCommunityUser } from '@/server/community';
import { isGone } from '@/server/failures';
import { useGuestStep } from '@/shared/guest-step';

/** The invitation to join stands over the tabs, so all screens above them go. */
export function askToJoin() {
  if (navigationRef.canGoBack()) navigationRef.dispatch(StackActions.popToTop());
  store.dispatch(onOpenModalCommunity({ isOpenModal: true }));
}

/**
 * Does something that others in the community see, such as a comment. A guest signs in first, and a patient
 * who has no name there yet is asked to join.
 */
export function useMemberStep<Given extends unknown[]>(step: (...given: Given) => void) {
  const { data: member, error } = useCommunityUser();
  const isNewcomer = member ? !member._id : isGone(error);
  return useGuestStep((...given: Given) => (isNewcomer ? askToJoin() : step(...given)), communityUserKey());
}
