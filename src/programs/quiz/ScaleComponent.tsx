import { StyleSheet, View } from 'react-native';
import Animated, { useAnimatedStyle, useDerivedValue, withTiming } from 'react-native-reanimated';
import { vibrate } from '@/foundation/constants';
import { useRtl } from '@/foundation/language';
import { corner, down, lift, TOUCH } from '@/foundation/look';
import { height, width } from '@/foundation/sizing';
import { useColors } from '@/foundation/theme';
import { type ProgramQuestion } from '@/server/programs';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { Slider } from '@/ui-kit/inputs/Slider';
import { AppText } from '@/ui-kit/text/AppText';
import { Touchable } from '@/ui-kit/view/Touchable';
import { VariantView } from '@/ui-kit/view/VariantView';
import { pointerIcon } from './icons';
import { useProgramQuestionsContext } from './quiz-context';

/** A point on a scale. It begins where reading does, so in Arabic the 1 stands on the right. */
export function ScaleComponent({ item }: { item: ProgramQuestion }) {
  const { answer } = useProgramQuestionsContext();
  const rtl = useRtl();
  const { BlueBase, Blue03 } = useColors();
  const points = Math.max(item.scale, 1);
  const value = Number(item.tempAnswer);
  const choose = (point: number) => answer(item._id, point);
  /** The distance from the left edge, in percent. */
  const placeOf = (point: number) => {
    const part = (point - 1) / Math.max(points - 1, 1);
    return 100 * (rtl ? 1 - part : part);
  };
  const target = placeOf(value);
  const place = useDerivedValue(() => withTiming(target, { duration: 150 }), [target]);
  const held = useAnimatedStyle(() => ({ left: `${place.get()}%` }));
  const filled = useAnimatedStyle(
    () => (rtl ? { left: `${place.get()}%`, right: 0 } : { left: 0, right: `${100 - place.get()}%` }),
    [rtl],
  );

  return (
    <View style={styles.scale}>
      <View style={[styles.line, { backgroundColor: Blue03 }]}>
        <Animated.View style={[styles.filled, { backgroundColor: BlueBase }, filled]} />
      </View>
      <Animated.View style={[styles.held, held]}>
        <View style={styles.pointer}>
          <AppIcon
            icon={pointerIcon}
            width={POINTER.width}
            height={POINTER.height}
            variant="BlueBase"
            variantType="fill"
          />
          <AppText
            size={value > 9 ? 18 : 22}
            weight="500"
            variant="WhiteBase"
            textAlign="center"
            style={styles.number}
          >
            {value}
          </AppText>
        </View>
        <VariantView variant="WhiteBase" borderVariant="Gray02" style={styles.thumb}>
          {[6, 10, 6].map((long, at) => (
            <VariantView key={at} variant="BlackBase" style={{ width: 1.5, height: long }} />
          ))}
        </VariantView>
      </Animated.View>
      <Slider
        isBare
        value={value}
        minimum={1}
        maximum={points}
        label={item.name}
        onChange={choose}
        onEnd={(point) => {
          vibrate();
          choose(point);
        }}
      />
      {/* The numbers are for fingers: keys and screen readers use the slider. */}
      <View aria-hidden importantForAccessibility="no-hide-descendants" style={styles.numbers}>
        {Array.from({ length: points }, (_, at) => at + 1).map((point) => (
          <Touchable
            key={point}
            focusable={false}
            activeOpacity={0.7}
            hitSlop={{ top: 8, bottom: 20 }}
            onPress={() => choose(point)}
            style={[styles.place, { left: `${placeOf(point)}%`, width: `${100 / points}%` }]}
          >
            <AppText
              look={points > 10 ? 'tiny' : 'note'}
              strong={point === value}
              variant={point === value ? 'BlackBase' : 'Black02'}
              textAlign="center"
            >
              {String(point).padStart(2, '0')}
            </AppText>
          </Touchable>
        ))}
      </View>
    </View>
  );
}

const THUMB = 24;
const LINE = 10;
const POINTER = { width: width(32), height: width(44) };

const styles = StyleSheet.create({
  scale: { marginTop: height(80), marginHorizontal: width(12) },
  line: {
    position: 'absolute',
    top: (TOUCH - LINE) / 2,
    left: -LINE / 2,
    right: -LINE / 2,
    height: LINE,
    borderRadius: corner.round,
    overflow: 'hidden',
  },
  filled: { position: 'absolute', top: 0, bottom: 0 },
  held: {
    position: 'absolute',
    top: 0,
    width: 0,
    height: TOUCH,
    alignItems: 'center',
    justifyContent: 'center',
  },
  pointer: {
    position: 'absolute',
    bottom: TOUCH / 2 + THUMB / 2 + 2,
    width: POINTER.width,
    height: POINTER.height,
    alignItems: 'center',
  },
  number: { position: 'absolute', top: 0, width: POINTER.width, lineHeight: POINTER.width },
  thumb: {
    width: THUMB,
    height: THUMB,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 2,
    borderWidth: 1.5,
    borderRadius: THUMB / 2,
    ...lift.menu,
  },
  numbers: { height: down.far, marginTop: down.close },
  place: { position: 'absolute', transform: [{ translateX: '-50%' }] },
});
