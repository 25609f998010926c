import { useNoLoginUser, useAppSettings } from '@/server/account';
import { useHalvioPlusSubscription } from '@/server/membership';

/**
 * Whether the patient may be invited to the membership: only once it is known that they have none, or a member would be
 * asked to pay for a second one.
 */
export function useIsPlusOffered() {
  const isGuest = useNoLoginUser();
  const { data: settings } = useAppSettings();
  const { isSuccess, isHalvioPlusSubscribed } = useHalvioPlusSubscription();
  return Boolean(settings?.enableHalvioPlus) && (isGuest || isSuccess) && !isHalvioPlusSubscribed;
}
