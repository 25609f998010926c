import { navigate } from '@/foundation/navigation';
import { isIos } from '@/platform/device';
import { localText } from '@/server/app-types';
import { type ZiriduOrderRecord } from '@/server/medical';
import { strings } from '@/foundation/strings';

/**
 * Shows the results of an order: in the sheet that `openSheet` opens, test by test, or on a screen of their own where
 * the laboratory gives them in one document. iPhones have the sheet for both.
 */
export function openResult(order: ZiriduOrderRecord, openSheet: (order: ZiriduOrderRecord) => void) {
  if (isIos || !order.fullTestResultUrl) return openSheet(order);
  navigate('ZiriduTestScreen', { ziriduOrder: order });
}

export const orderTitle = (order: ZiriduOrderRecord) =>
  localText(order.package?.name) || strings.testNumber(order.orderNumber);
