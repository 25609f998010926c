import { AccessibilityInfo, type Text, type View } from 'react-native';
import { say, textsIn } from '@/platform/aloud';
import { isIos, isPhoneApp } from '@/platform/device';

/** An earlier choice is focused first. Only among the answers: a switch further down isn't one. */
const CONTROLS = [
  '[aria-checked="true"]:not([role="switch"]), [aria-pressed="true"]',
  'input, button:not(:disabled), a[href], [tabindex="0"]',
];

/**
 * Moves keyboard and screen reader to what has just come into view, since the earlier focus has gone. Give the view
 * `collapsable={false}`, or phones have none.
 */
export function focusWithin(view: View | Text | null) {
  if (!view) return;
  // Android moves only to what is read as one. So it says how the new contents begin, for instance the next question.
  if (isIos) return AccessibilityInfo.sendAccessibilityEvent(view, 'focus');
  if (isPhoneApp) return say(textsIn(view as View)[0] ?? '');
  const element = view as unknown as HTMLElement;
  const [control] = CONTROLS.flatMap((kind) => [...element.querySelectorAll<HTMLElement>(kind)]);
  // The page slides into view by itself, so the browser needn't scroll.
  control?.focus({ preventScroll: true });
}
