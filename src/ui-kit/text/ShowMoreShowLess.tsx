import { LinearGradient } from 'expo-linear-gradient';
import { useState } from 'react';
import { StyleSheet, View, type ViewStyle } from 'react-native';
import Animated, { useReducedMotion } from 'react-native-reanimated';
import { useRtl } from '@/foundation/language';
import { across, down, looks } from '@/foundation/look';
import { fontSize } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { useColors } from '@/foundation/theme';
import { isPhoneApp } from '@/platform/device';
import { Touchable } from '@/ui-kit/view/Touchable';
import { AppText } from './AppText';

const LINE = Math.round(1.5 * fontSize(looks.text.size));

interface ShowMoreShowLessProps {
  text: string;
  /** The number of lines that show at first. */
  numberOfLine: number;
  /** The colour behind the text, into which its last line fades. White if missing. */
  ground?: string;
}

/**
 * The beginning of a long text, with a button for the rest. The whole text is always laid out, so that its
 * lines can be counted again when it changes or the window turns.
 */
export function ShowMoreShowLess({ text, numberOfLine, ground }: ShowMoreShowLessProps) {
  const { WhiteSurface } = useColors();
  const still = useReducedMotion();
  const [height, setHeight] = useState(0);
  const [isExpanded, setIsExpanded] = useState(false);
  const isLong = Math.round(height / LINE) > numberOfLine;
  const toggle = () => setIsExpanded(!isExpanded);
  return (
    <View>
      <Animated.View
        style={[
          styles.text,
          still ? null : styles.unfolding,
          { maxHeight: isExpanded ? height : numberOfLine * LINE },
        ]}
      >
        <AppText
          look="text"
          variant="Black02"
          onPress={isLong ? toggle : undefined}
          onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}
        >
          {text}
        </AppText>
      </Animated.View>
      {isLong ? <MoreLabel isExpanded={isExpanded} ground={ground ?? WhiteSurface} onPress={toggle} /> : null}
    </View>
  );
}

interface MoreLabelProps {
  isExpanded: boolean;
  ground: string;
  onPress: () => void;
}

/** Lies over the end of a shortened text, and below a complete one. */
function MoreLabel({ isExpanded, ground, onPress }: MoreLabelProps) {
  const rtl = useRtl();
  const clear = `${ground}00`;
  const end = rtl ? styles.atLeft : styles.atRight;
  return (
    <Touchable
      activeOpacity={0.7}
      aria-expanded={isExpanded}
      onPress={onPress}
      style={isExpanded ? [styles.below, rtl && styles.belowRight] : [styles.over, end]}
    >
      {isExpanded ? null : (
        <LinearGradient
          colors={rtl ? [ground, clear] : [clear, ground]}
          start={{ x: 0, y: 0 }}
          end={{ x: 1, y: 0 }}
          style={[styles.fade, rtl ? styles.fadeRight : styles.fadeLeft]}
        />
      )}
      <AppText
        look="text"
        strong
        variant="BlueBase"
        style={isExpanded ? null : [styles.label, { backgroundColor: ground }]}
      >
        {isExpanded ? strings.less : strings.seeMore}
      </AppText>
    </Touchable>
  );
}

const FADE = across.apart;

const styles = StyleSheet.create({
  // Both values clip the text. But phones only measure all of it inside something that could scroll.
  text: { overflow: isPhoneApp ? 'scroll' : 'clip' } as ViewStyle,
  unfolding: { transitionProperty: 'maxHeight', transitionDuration: '200ms' } as ViewStyle,
  over: { position: 'absolute', bottom: 0, height: LINE },
  atLeft: { left: 0 },
  atRight: { right: 0 },
  label: { paddingHorizontal: across.tight },
  fade: { position: 'absolute', top: 0, bottom: 0, width: FADE },
  fadeLeft: { left: -FADE },
  fadeRight: { right: -FADE },
  below: { alignSelf: 'flex-start', marginTop: down.tight },
  belowRight: { alignSelf: 'flex-end' },
});
