import { strings } from '@/foundation/strings';
import { showAlert } from '@/platform/alert';
import { hasCalls } from '@/platform/call-engine/has-calls';

/** Says where calls can't be joined, before the chat notes one that was missed. */
export function canCall(): boolean {
  if (!hasCalls) showAlert(strings.callsNeedPhone, strings.callsNeedPhoneHint);
  return hasCalls;
}
