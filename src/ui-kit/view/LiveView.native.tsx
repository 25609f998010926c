import { NavigationContext } from '@react-navigation/native';
import { use, useEffect, useEffectEvent, useRef } from 'react';
import { View, type ViewProps } from 'react-native';
import { useAppActive } from '@/foundation/app-active';
import { say, textsIn } from '@/platform/aloud';
import { InView } from './in-view';
import { StandingErrors } from './standing-errors';

/** Says what is new, unless another screen lies over it. A page says it once it is in view. */
function useSaying() {
  const navigation = use(NavigationContext);
  const isInView = use(InView);
  // Android would say it over another app, for anybody to hear, and say nothing while the display is off.
  const isActive = useAppActive();
  const said = useRef<string[]>([]);
  return (texts: string[], isAgain = false) => {
    if (!isInView || !isActive) return;
    const fresh = texts.filter((text) => isAgain || !said.current.includes(text));
    said.current = texts;
    if (navigation?.isFocused() !== false) say(fresh.join('. '));
  };
}

export function LiveView(props: ViewProps) {
  const view = useRef<View>(null);
  const tell = useSaying();
  useEffect(() => tell(textsIn(view.current)));
  // As a live region of its own, Android would say some of it twice.
  return <View ref={view} {...props} aria-live={undefined} accessibilityLiveRegion={undefined} />;
}

export function Spoken({ text, isError = false }: { text: string; isError?: boolean }) {
  const tell = useSaying();
  useEffect(() => tell([text]));
  const errors = use(StandingErrors);
  const tellAgain = useEffectEvent(() => tell([text], true));
  useEffect(() => {
    if (!isError || !text) return undefined;
    const again = () => tellAgain();
    errors.add(again);
    return () => void errors.delete(again);
  }, [errors, isError, text]);
  return null;
}
