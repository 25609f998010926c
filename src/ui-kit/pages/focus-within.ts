import { AccessibilityInfo, type View } from 'react-native';
import { isPhoneApp } from '@/platform/device';

/** What was chosen before comes first. A setting further down that is switched on is no answer to the page. */
const CONTROLS = [
  '[aria-checked="true"]:not([role="switch"]), [aria-pressed="true"]',
  'input, button:not(:disabled), a[href], [tabindex="0"]',
];

/** Takes keyboard and screen reader to what has just come into view: what held the focus before is gone. */
export function focusWithin(view: View | null) {
  if (!view) return;
  if (isPhoneApp) return AccessibilityInfo.sendAccessibilityEvent(view, 'focus');
  const element = view as unknown as HTMLElement;
  const [control] = CONTROLS.flatMap((kind) => [...element.querySelectorAll<HTMLElement>(kind)]);
  // The page slides into view by itself.
  control?.focus({ preventScroll: true });
}
