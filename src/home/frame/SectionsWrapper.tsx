import { type ReactNode, useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import Animated, { FadeOut } from 'react-native-reanimated';
import { useAfter } from '@/foundation/here';
import { width } from '@/foundation/sizing';
import { FadeIn } from '@/platform/motion';

/** Lets the section before it fade away first. */
const PAUSE = 250;

interface SectionsWrapperProps {
  /** The home itself has just been opened: nothing has to fade away. */
  isFirstRender?: boolean;
  withPadding?: boolean;
  children: ReactNode;
}

/** Around each section of the home: one fades out, the next fades in. */
export function SectionsWrapper({
  isFirstRender = false,
  withPadding = false,
  children,
}: SectionsWrapperProps) {
  const [isHidden, setHidden] = useState(!isFirstRender);
  useAfter(PAUSE, () => setHidden(false));
  // Header and tabs come first. After them nothing on the home is as pressing as this.
  const [isDrawn, setDrawn] = useState(false);
  useEffect(() => {
    const frame = requestAnimationFrame(() => setDrawn(true));
    return () => cancelAnimationFrame(frame);
  }, []);
  if (isHidden || !isDrawn) return null;
  return (
    <Animated.View exiting={FadeOut.duration(300)} style={styles.section}>
      <FadeIn duration={450} style={[styles.section, withPadding && styles.padded]}>
        {children}
      </FadeIn>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  section: { flex: 1 },
  padded: { paddingHorizontal: Math.floor(width(16)) },
});
