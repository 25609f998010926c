/*
 * Blinks a bar by switching its opacity every 500 ms, so one full blink takes a second and the bar
 * keeps its place in the layout while hidden.
 */
import { useEffect, useState } from 'react';
import { type StyleProp, type TextStyle } from 'react-native';
import { AppText } from '@/ui-kit/text/AppText';

const BLINK = 500;

/** The text cursor of a field that draws its text itself. */
export function Curser({ style }: { style?: StyleProp<TextStyle> }) {
  const [isShown, setIsShown] = useState(true);
  useEffect(() => {
    // The effect runs once, so the updater form is needed to see the current value rather than the
    // first.
    const timer = setInterval(() => setIsShown((shown) => !shown), BLINK);
    return () => clearInterval(timer);
  }, []);
  return (
    <AppText aria-hidden size={16} style={[style, { opacity: isShown ? 1 : 0 }]}>
      |
    </AppText>
  );
}
