import { AccessibilityInfo, AppState, type View } from 'react-native';
import { isPhoneApp } from '../device';

const MOMENT = 1000;
let last = { text: '', at: 0 };

/**
 * Says something to whoever listens to a phone, after what is being said already. Browsers read `role` and `aria-live`
 * for that: iPhones know neither, and Android says nothing of what has just appeared.
 */
export function say(text: string) {
  // Android would say it over the app that is in front.
  if (AppState.currentState === 'background') return;
  const at = Date.now();
  const latest = at - last.at < MOMENT ? last.text : '';
  // A page is often named by the words that are its news, or by the first of them.
  if (!isPhoneApp || !text || latest.includes(text)) return;
  last = { text, at };
  const named = `${latest}. `;
  const news = text.startsWith(named) ? text.slice(named.length) : text;
  AccessibilityInfo.announceForAccessibilityWithOptions(news, { queue: true });
}

const TEXT = 3;

/** Letters, or words with a look of their own within a text. React Native calls the text itself "RN:Paragraph". */
const isWords = ({ nodeType, nodeName }: Node) => nodeType === TEXT || nodeName === 'RN:Text';

const textsOf = (node: Node): string[] => {
  const parts = [...node.childNodes];
  return parts.some(isWords) ? [node.textContent ?? ''] : parts.flatMap(textsOf);
};

/** What stands in a view of a phone. Each text is one of its own, or two would be read as one word. */
export const textsIn = (view: View | null) => (view ? textsOf(view as unknown as Node) : []);
