/*
 * Draws a pill of tabs over the end of a list, with a white marker that slides under the chosen
 * one. A tap moves the marker at once through an optimistic value, while onChange runs in the same
 * transition and lets the host's slower update follow. All segments share one computed width, from
 * which the marker's size and its shift are taken. The fade behind the pill lets touches through
 * to the list and stays when the pill is hidden.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { startTransition, useOptimistic } from 'react';
import { StyleSheet, View, type ViewStyle } from 'react-native';
import Animated, { FadeIn, FadeOut } from 'react-native-reanimated';
import { useRtl } from '@/foundation/language';
import { type Look } from '@/foundation/look';
import { height, useCustomInsets, useIsBigScreen, width } from '@/foundation/sizing';
import { useColors } from '@/foundation/theme';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { Touchable } from '@/ui-kit/view/Touchable';

interface BottomSwitchProps<Value extends string> {
  options: { value: Value; label: string }[];
  /**
   * Null, undefined or a value that is not among the options leaves no tab chosen and the marker
   * invisible.
   */
  value: Value | null | undefined;
  onChange: (value: Value) => void;
  hide: boolean;
}

const SEGMENT = 115;
/** Letters that a segment has room for. */
const LONG = 14;
/** Keeps the pill away from the edges of the window. */
const AROUND = 2 * (16 + 4);

/** Changes between the kinds of consultants, floating over the end of a list that fades out below it. */
export function BottomSwitch<Value extends string>(props: BottomSwitchProps<Value>) {
  const { options, onChange, hide } = props;
  // The switch answers the tap, and the list follows.
  const [value, showChoice] = useOptimistic(props.value);
  // Both calls belong inside the transition: the optimistic value holds only as long as it is
  // pending. Afterwards props.value counts again, so if the host does not take the new value, the
  // marker slides back.
  const choose = (next: Value) =>
    startTransition(() => {
      showChoice(next);
      onChange(next);
    });
  const { bottom } = useCustomInsets();
  const colors = useColors();
  const rtl = useRtl();
  const { screenWidth } = useIsBigScreen();
  // Where width leaves numbers unscaled, a window of 390 has 350 left for segments. Three options
  // could have 116.7 each and are held at 115; four get 87.5. The narrower value keeps the pill
  // within the window.
  const segment = Math.min(width(SEGMENT), (screenWidth - width(AROUND)) / options.length);
  const isTight = options.length > 2 || options.some(({ label }) => label.length > LONG);
  // Two short labels get 'text'. Three options, or two of which one has more than 14 letters, get
  // 'note'; four or more get 'tiny' whatever their labels.
  const look: Look = options.length > 3 ? 'tiny' : isTight ? 'note' : 'text';
  const chosen = options.findIndex((option) => option.value === value);
  // Counted from the edge where the first tab lies: the third of segments 115 wide gives 230, or
  // -230 from right to left. The -1 of a missing choice is raised to 0, so the hidden marker rests
  // under the first tab.
  const shift = (rtl ? -1 : 1) * Math.max(0, chosen) * segment;
  // box-none on the layer and on the pill's place keeps their empty areas from catching touches,
  // so the list beneath can still be scrolled and tapped beside the pill.
  return (
    <View pointerEvents="box-none" style={styles.layer}>
      <LinearGradient
        pointerEvents="none"
        colors={['rgba(255,255,255,0)', '#FFFFFF']}
        style={{ height: height(100) + bottom }}
      />
      {hide ? null : (
        <Animated.View
          entering={FadeIn}
          exiting={FadeOut}
          pointerEvents="box-none"
          style={[styles.place, { bottom: bottom + height(16) }]}
        >
          <Row accessibilityRole="tablist" variant="BlueBase" style={styles.pill}>
            <View
              style={[
                styles.marker,
                rtl ? { right: width(4) } : { left: width(4) },
                { width: segment, transform: [{ translateX: shift }], opacity: chosen < 0 ? 0 : 1 },
              ]}
            />
            {options.map((option, at) => (
              <Touchable
                key={option.value}
                accessibilityRole="tab"
                aria-selected={at === chosen}
                activeOpacity={0.7}
                onPress={() => choose(option.value)}
                style={[styles.segment, { width: segment }]}
              >
                <AppText
                  look={look}
                  strong={at === chosen}
                  textAlign="center"
                  numberOfLines={1}
                  style={{ color: at === chosen ? colors.BlueBase : colors.WhiteBase }}
                >
                  {option.label}
                </AppText>
              </Touchable>
            ))}
          </Row>
        </Animated.View>
      )}
    </View>
  );
}

/**
 * The pill's height of 56 is a segment's 48 and a padding of 4 on both sides. The marker lies
 * outside the row's flow and starts at that same 4, which lines it up with the first segment;
 * change these together.
 */
const styles = StyleSheet.create({
  // Over the list, though drawn before it: keyboards and screen readers would never come to its end.
  layer: { position: 'absolute', left: 0, right: 0, bottom: 0, zIndex: 1 },
  place: { position: 'absolute', left: 0, right: 0, alignItems: 'center' },
  pill: { height: height(56), padding: width(4), borderRadius: height(28), alignItems: 'center' },
  marker: {
    position: 'absolute',
    height: height(48),
    borderRadius: height(24),
    backgroundColor: 'white',
    transitionProperty: 'transform',
    transitionDuration: '200ms',
  } as ViewStyle,
  segment: {
    height: height(48),
    paddingHorizontal: width(2),
    justifyContent: 'center',
  },
});
