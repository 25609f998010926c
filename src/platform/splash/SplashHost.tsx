import { useEffect, useState, useSyncExternalStore } from 'react';
import { Animated, Easing, StyleSheet } from 'react-native';
import { isPhoneApp } from '../device';
import { loadFonts } from '../fonts';
import { releaseSystemSplash } from './native-splash';
import { isSplashVisible, setSplash, watchSplash } from './state';
import { WordMark } from './WordMark';

/** Milliseconds. If a screen fails before it lifts the cover, the patient must not stay in front of it. */
const LONGEST = 12_000;

/** Stands outside the tree that a change of language builds again, so that it can cover the change. */
export function SplashHost() {
  const visible = useSyncExternalStore(watchSplash, isSplashVisible, () => true);
  const [opacity] = useState(() => new Animated.Value(1));
  const [gone, setGone] = useState(false);
  if (visible && gone) setGone(false);

  useEffect(() => {
    void loadFonts();
  }, []);

  useEffect(() => {
    if (visible) {
      opacity.setValue(1);
      const timer = setTimeout(() => setSplash(false), LONGEST);
      return () => clearTimeout(timer);
    }
    const fade = Animated.timing(opacity, {
      toValue: 0,
      duration: 220,
      easing: Easing.out(Easing.quad),
      useNativeDriver: isPhoneApp,
    });
    fade.start(({ finished }) => finished && setGone(true));
    return () => fade.stop();
  }, [opacity, visible]);

  if (gone) return null;
  return (
    <Animated.View
      onLayout={releaseSystemSplash}
      pointerEvents={visible ? 'auto' : 'none'}
      aria-hidden={!visible}
      style={[styles.cover, { opacity }]}
    >
      <WordMark width={168} />
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  cover: {
    ...StyleSheet.absoluteFill,
    zIndex: 1000,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '#FFFFFF',
  },
});
