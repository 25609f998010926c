import { StyleSheet } from 'react-native';
import { css } from 'react-native-reanimated';
import { isIpad } from '@/foundation/sizing';
import { useColors } from '@/foundation/theme';
import { Entering } from '@/sign-in/intro/Entering';
import { badge } from '@/sign-in/intro/art/third';
import { SvgMarkup } from '@/ui-kit/icons/SvgMarkup';
import { unit } from './unit';

const side = unit(isIpad ? 50 : 60);
/** Beside the badge, where the cover rests and isn't seen. */
const AWAY = side * 1.17;

const checkAnimationOpacity = {
  animationName: css.keyframes({ from: { opacity: 0 }, to: { opacity: 1 } }),
  animationDuration: '400ms',
  animationTimingFunction: 'ease-in-out',
} as const;

const checkAnimation = {
  animationName: css.keyframes({
    from: { transform: [{ translateX: -AWAY }] },
    to: { transform: [{ translateX: 0 }] },
  }),
  animationDuration: '700ms',
  animationDelay: '355ms',
  animationTimingFunction: 'ease-in-out',
  animationFillMode: 'backwards',
} as const;

/** A badge whose check mark is uncovered from left to right, as one writes it. */
export function ShieldCheck() {
  const cover = { backgroundColor: useColors().BlueBase };
  return (
    <Entering motion={checkAnimationOpacity} style={styles.badge}>
      <SvgMarkup xml={badge} width={side} height={side} />
      <Entering motion={checkAnimation} style={[styles.cover, cover]} />
    </Entering>
  );
}

const styles = StyleSheet.create({
  badge: {
    position: 'absolute',
    bottom: unit(isIpad ? 20 : 30),
    alignSelf: 'center',
    width: side,
    height: side,
    borderRadius: side / 2,
    overflow: 'hidden',
  },
  cover: { position: 'absolute', top: 0, left: AWAY, width: side, height: side },
});
