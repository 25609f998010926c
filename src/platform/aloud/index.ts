import { AccessibilityInfo, type View } from 'react-native';
import { isPhoneApp } from '../device';

const MOMENT = 1000;
let last = { text: '', at: 0 };

/**
 * Says something to whoever listens to a phone, after what is being said already. Browsers read `role` and `aria-live`
 * for that: iPhones know neither, and Android says nothing of what has just appeared.
 */
export function say(text: string) {
  const at = Date.now();
  // A page is often named by the words that are its news.
  const isSaid = at - last.at < MOMENT && last.text.includes(text);
  if (!isPhoneApp || !text || isSaid) return;
  last = { text, at };
  AccessibilityInfo.announceForAccessibilityWithOptions(text, { queue: true });
}

const TEXT = 3;

const textsOf = (node: Node): string[] => {
  const parts = [...node.childNodes];
  return parts.some(({ nodeType }) => nodeType === TEXT) ? [node.textContent ?? ''] : parts.flatMap(textsOf);
};

/** What stands in a view of a phone. Each text is one of its own, or two would be read as one word. */
export const textsIn = (view: View | null) => (view ? textsOf(view as unknown as Node) : []);
