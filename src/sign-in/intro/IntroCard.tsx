/*
 * Draws one consultant as a row of portrait, name with profession, and seal, with all measures but
 * the gap between the texts derived from the scale or the inset.
 */
import { StyleSheet, View } from 'react-native';
import { useRtl } from '@/foundation/language';
import { width } from '@/foundation/sizing';
import { SvgMarkup } from '@/ui-kit/icons/SvgMarkup';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { seal } from './art/first';

/**
 * Arabic has to come first, because the card reads the texts by position.
 */
type InArabicAndEnglish = readonly [ar: string, en: string];

interface IntroCardProps {
  /**
   * SVG markup, handed to SvgMarkup as it is.
   */
  portrait: string;
  /** Colour behind the portrait. */
  ground: string;
  name: InArabicAndEnglish;
  work: InArabicAndEnglish;
  /** The cards further back are smaller. */
  scale?: number;
  /** Room at both ends. */
  inset?: number;
}

/** A consultant as a card shows one. */
export function IntroCard({ portrait, ground, name, work, scale = 1, inset = 16 * scale }: IntroCardProps) {
  const language = useRtl() ? 0 : 1;
  // The corner radius is 0.3 of this side, so the portrait keeps its shape at any scale. With a
  // scale of 0.703 the side is width(51.3).
  const side = width(73 * scale);
  return (
    <Row
      alignItems="center"
      style={[styles.card, { gap: width(14 * scale), paddingHorizontal: width(inset) }]}
    >
      <View style={[styles.portrait, { borderRadius: side * 0.3, backgroundColor: ground }]}>
        <SvgMarkup xml={portrait} width={side} height={side} />
      </View>
      <View style={styles.texts}>
        <AppText size={18 * scale} weight="600">
          {name[language]}
        </AppText>
        <AppText size={14 * scale} variant="fontGrey">
          {work[language]}
        </AppText>
      </View>
      <SvgMarkup xml={seal} width={width(26 * scale)} height={width(26 * scale)} />
    </Row>
  );
}

/**
 * Hiding the overflow lets the rounded corners cut the portrait too, not only its ground.
 */
const styles = StyleSheet.create({
  card: { flex: 1 },
  portrait: { overflow: 'hidden' },
  texts: { flex: 1, gap: 4 },
});
