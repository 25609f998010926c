import { StyleSheet, View } from 'react-native';
import { height, width } from '@/foundation/sizing';
import { SvgThirdIntro } from './shield/SvgThirdIntro';
import { useIntroStyle } from './use-intro-style';

/** The third page: somebody behind a shield. */
export function FadingCircleThirdIntro() {
  const { circleBox } = useIntroStyle();
  return (
    <View aria-hidden style={circleBox}>
      <View style={styles.column}>
        <View style={{ transform: [{ scale: circleBox.width / width(366) }] }}>
          <SvgThirdIntro />
        </View>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  column: { height: '100%', alignItems: 'center', justifyContent: 'center', paddingBottom: height(15) },
});
