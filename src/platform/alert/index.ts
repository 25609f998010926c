import { isArabicText } from '../host-text';
import { present } from './present';
import { type AlertButton } from './types';

export { AlertHost } from './AlertHost';
export type { AlertButton };

/**
 * Asks or tells something that the patient has to answer before going on. Without buttons it has one that
 * closes it. Several alerts wait for one another.
 */
export function showAlert(title: string, message?: string, buttons?: AlertButton[]): void {
  const closing: AlertButton = { text: isArabicText(title + (message ?? '')) ? 'حسنًا' : 'OK' };
  present({ title, message, buttons: buttons?.length ? buttons : [closing] });
}
