import { StyleSheet, View } from 'react-native';
import Animated, { type SharedValue, useAnimatedStyle } from 'react-native-reanimated';
import { useRtl } from '@/foundation/language';
import { across, TOUCH } from '@/foundation/look';
import { strings } from '@/foundation/strings';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { Touchable } from '@/ui-kit/view/Touchable';
import { chevronIcon } from '../icons';

interface ChevronsProps {
  at: number;
  count: number;
  /** 1 while fingers hold the picture. */
  isZooming: SharedValue<number>;
  onChoose: (at: number) => void;
}

/** To the pictures beside this one, in the direction of reading. */
export function Chevrons({ at, count, isZooming, onChoose }: ChevronsProps) {
  const rtl = useRtl();
  const faded = useAnimatedStyle(() => ({ opacity: 1 - isZooming.get() }));
  const ends = [
    { side: 'left', to: rtl ? at + 1 : at - 1 },
    { side: 'right', to: rtl ? at - 1 : at + 1 },
  ] as const;
  return ends.map(({ side, to }) =>
    to < 0 || to >= count ? null : (
      <Animated.View key={side} style={[styles.place, { [side]: across.edge }, faded]}>
        <Touchable
          aria-label={to < at ? strings.previousPicture : strings.nextPicture}
          onPress={() => onChoose(to)}
        >
          <View style={[styles.disc, side === 'left' && styles.turned]}>
            <AppIcon icon={chevronIcon} size={24} />
          </View>
        </Touchable>
      </Animated.View>
    ),
  );
}

const styles = StyleSheet.create({
  place: { position: 'absolute', top: '50%', marginTop: -TOUCH / 2 },
  disc: {
    width: TOUCH,
    height: TOUCH,
    borderRadius: TOUCH / 2,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(244, 245, 247, 0.8)',
  },
  turned: { transform: [{ rotate: '180deg' }] },
});
