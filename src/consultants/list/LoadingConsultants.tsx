import { StyleSheet, View } from 'react-native';
import Animated, { FadeIn } from 'react-native-reanimated';
import { useIsBigScreen, width, widthWithFloor } from '@/foundation/sizing';
import { AppShimmerPlaceholder } from '@/ui-kit/states/AppShimmerPlaceholder';
import { VariantView } from '@/ui-kit/view/VariantView';
import { Column } from '@/ui-kit/view/Column';
import { Row } from '@/ui-kit/view/Row';

interface LoadingConsultantsProps {
  /** The cards to come have no price. */
  isHalvioPlusConsultantsList?: boolean;
}

const bar = (length: number, thickness: number) => (
  <AppShimmerPlaceholder style={{ width: width(length), height: width(thickness), borderRadius: 6 }} />
);

/** The outlines of cards, drawn like the cards that take their place. */
export function LoadingConsultants({ isHalvioPlusConsultantsList }: LoadingConsultantsProps) {
  const { isBigScreen } = useIsBigScreen();
  const cards = Array.from({ length: isBigScreen ? 6 : 3 }, (_, at) => at);
  return (
    <Row aria-busy style={styles.cards}>
      {cards.map((at) => (
        <Animated.View
          key={at}
          entering={FadeIn.duration(400).delay(150 * at)}
          style={isBigScreen ? styles.half : styles.whole}
        >
          <VariantView variant="WhiteBase" borderVariant="Gray03" style={styles.card}>
            <Row style={styles.person}>
              <AppShimmerPlaceholder style={styles.face} />
              <Column style={styles.lines}>
                {bar(140, 18)}
                {bar(190, 14)}
                {bar(90, 14)}
              </Column>
            </Row>
            {isHalvioPlusConsultantsList ? null : (
              <>
                <VariantView variant="Gray03" style={styles.divider} />
                <Row alignItems="center" justifyContent="space-between" style={styles.bottom}>
                  {bar(100, 18)}
                  {bar(120, 18)}
                </Row>
              </>
            )}
          </VariantView>
        </Animated.View>
      ))}
      {isBigScreen ? <View /> : null}
    </Row>
  );
}

const styles = StyleSheet.create({
  cards: { flexWrap: 'wrap', columnGap: width(16) },
  whole: { width: '100%' },
  half: { flexGrow: 1, flexBasis: '40%' },
  card: { marginVertical: widthWithFloor(8), padding: width(16), borderWidth: 1, borderRadius: 10 },
  person: { gap: width(12) },
  face: { width: width(56), height: width(56), borderRadius: width(28) },
  lines: { gap: width(8), paddingVertical: width(4) },
  divider: { height: 1, marginVertical: width(16) },
  bottom: { minHeight: width(32) },
});
