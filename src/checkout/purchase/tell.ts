import { strings } from '@/foundation/strings';
import { tell } from '@/server/notifications/tell';
import { type PurchaseKind } from '../state/recognise';
import { placeOf } from './complete';

export { tell };

export const tellPaid = (bought: { kind: PurchaseKind }) =>
  tell(strings.paymentArrived, strings.findItIn(placeOf(bought)));
