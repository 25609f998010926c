import { isArabicText } from '../host-text';
import { present, withdrawAlerts } from './present';
import { type AlertButton } from './types';

export { AlertHost } from './AlertHost';
/** Removes all open questions without an answer, for instance when the patient has signed out. */
export { withdrawAlerts };
export type { AlertButton };

/**
 * Asks or tells something that the patient has to answer before going on. Without `buttons` there is one that
 * closes it. A later alert lies above an earlier one.
 */
export function showAlert(title: string, message?: string, buttons?: AlertButton[]): void {
  const closing: AlertButton = { text: isArabicText(title + (message ?? '')) ? 'حسنًا' : 'OK' };
  present({ title, message, buttons: buttons?.length ? buttons : [closing] });
}
