import { strings } from '@/foundation/strings';
import { showAlert } from '@/platform/alert';
import { hasCalls } from '@/platform/call-engine/has-calls';

/** Whether this device can make calls. One that can't says so, before the chat notes a call as missed. */
export function canCall(): boolean {
  if (!hasCalls) showAlert(strings.callsNeedPhone, strings.callsNeedPhoneHint);
  return hasCalls;
}
