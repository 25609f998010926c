/*
 * Draws a strip with the word mark and the privacy note in its middle and a shield near one side.
 * The shield is placed absolutely, so it doesn't push the centred pair aside, and it is hidden
 * from screen readers as mere decoration.
 */
import { StyleSheet, View } from 'react-native';
import { useRtl } from '@/foundation/language';
import { height, width } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { useColors } from '@/foundation/theme';
import { WordMark } from '@/platform/splash/WordMark';
import { blue, outline, shield } from '@/ui-kit/icons/draw';
import { SvgMarkup } from '@/ui-kit/icons/SvgMarkup';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';

/** A closing line: what is said here stays here. */
export function CompletedPrivacyLogo() {
  const { Gray03 } = useColors();
  // An absolute offset is chosen by reading direction, so the shield stands where the line begins.
  const side = useRtl() ? { right: width(13) } : { left: width(13) };
  return (
    <Row alignItems="center" justifyContent="center" style={[styles.strip, { borderColor: Gray03 }]}>
      <WordMark width={width(36)} />
      <AppText look="note">{strings.privacyNote}</AppText>
      <View aria-hidden style={[styles.shield, side]}>
        <SvgMarkup xml={shieldPicture} width={width(38)} height={width(38)} />
      </View>
    </Row>
  );
}

/**
 * The added path is a tick inside the shield: from 8.5, 12 down to 11, 14.5 and up to 15.5, 9.5.
 */
const shieldPicture = outline(`${shield}M8.5 12l2.5 2.5 4.5-5`, { color: blue, weight: 1 });

/**
 * Before scaling, the shield reaches 16 + 38 = 54 above the bottom of a strip 47 high, so it rises
 * over the top line.
 */
const styles = StyleSheet.create({
  strip: { height: height(47), gap: width(6), borderTopWidth: 1 },
  shield: { position: 'absolute', bottom: height(16) },
});
