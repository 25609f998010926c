import { strings } from '@/foundation/strings';
import { showAlert } from '@/platform/alert';
import { getPermission } from '@/platform/notices';
import { NotifService } from '@/server/notifications';
import { type PurchaseKind } from '../state/recognise';
import { placeOf } from './complete';

/**
 * For a patient who has left the payment screen. Where the device shows no notices a window says it: about money nobody
 * may be left in the dark.
 */
export async function tell(title: string, message: string) {
  const permission = await getPermission().catch(() => undefined);
  if (permission === 'granted') NotifService.showLocalNotification(undefined, title, message);
  else showAlert(title, message);
}

export const tellPaid = (bought: { kind: PurchaseKind }) =>
  tell(strings.paymentArrived, strings.findItIn(placeOf(bought)));
