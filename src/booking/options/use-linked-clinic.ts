import { navigationRef } from '@/foundation/navigation';
import { useRootNavigation, useWhenInFront } from '@/foundation/navigation/hooks';
import { useAppDispatch } from '@/foundation/store';
import { setDeepLinkingClinicId, useStoredUtils } from '@/foundation/store/slices/utils';
import { getLinkedClinic } from '@/server/consultants';
import { gotNoReply } from '@/server/failures';
import { listOfSubClinic, type useMainClinicChoice } from './use-clinic-choice';

const currentScreen = () => navigationRef.getCurrentRoute()?.key;

/** A link may have been opened before the patient was signed in: its clinic waits in the store. */
export function useLinkedClinic(
  openClinic: ReturnType<typeof useMainClinicChoice>['openClinic'],
  onOffline: () => void,
) {
  const navigation = useRootNavigation();
  const dispatch = useAppDispatch();
  const { isDeepLinkingClinicId } = useStoredUtils();

  const open = async (id: string) => {
    dispatch(setDeepLinkingClinicId(''));
    const before = currentScreen();
    let clinic: Awaited<ReturnType<typeof getLinkedClinic>> = {};
    let isOffline = false;
    try {
      clinic = await getLinkedClinic(id);
    } catch (failure) {
      // A clinic that is no more leaves the patient on the home screen.
      isOffline = gotNoReply(failure);
    }
    // Whoever has gone on to something else meanwhile stays there.
    if (currentScreen() !== before) return;
    const { mainClinic, subClinic } = clinic;
    if (isOffline) onOffline();
    else if (mainClinic) openClinic(mainClinic, false);
    else if (subClinic) {
      navigation.navigate('new-consultants-screen', { ...listOfSubClinic(subClinic), hideTabs: false });
    }
  };
  // The home comes to the front first.
  useWhenInFront(() => {
    if (isDeepLinkingClinicId) void open(isDeepLinkingClinicId);
  }, [isDeepLinkingClinicId]);
}
