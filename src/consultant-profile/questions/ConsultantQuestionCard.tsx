import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { FadeInDown, FadeOutUp, LinearTransition } from 'react-native-reanimated';
import { hiddenFromRecordings } from '@/foundation/analytics';
import { across, corner, down } from '@/foundation/look';
import { width } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { isPhoneApp } from '@/platform/device';
import { type ConsultantQuestionRecord } from '@/server/consultants';
import { ExpandIcon } from '@/ui-kit/icons/ExpandIcon';
import { AppShimmerPlaceholder } from '@/ui-kit/states/AppShimmerPlaceholder';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { Touchable } from '@/ui-kit/view/Touchable';
import { VariantView } from '@/ui-kit/view/VariantView';

/** Browsers would stretch the letters while the card grows. */
const growing = isPhoneApp ? LinearTransition.springify().damping(15) : undefined;

/** A question, which opens to show its answer. */
export function ConsultantQuestionCard({ item }: { item: ConsultantQuestionRecord }) {
  const [isOpen, setIsOpen] = useState(false);
  const { question, answer } = item;
  const asked = (
    <AppText look="text" strong style={styles.question}>
      {question}
    </AppText>
  );
  if (!answer) return <Frame>{asked}</Frame>;
  return (
    <Animated.View layout={growing}>
      {/* The chevron is the control for keyboards and screen readers; for a finger the whole card is. */}
      <Touchable
        accessibilityRole="none"
        accessible={false}
        focusable={false}
        activeOpacity={1}
        onPress={() => setIsOpen(!isOpen)}
      >
        <Frame>
          <Row alignItems="center" style={styles.top}>
            {asked}
            <ExpandIcon isOpen={isOpen} setIsOpen={setIsOpen} />
          </Row>
          {isOpen ? (
            <Animated.View entering={FadeInDown.duration(250)} exiting={FadeOutUp.duration(150)}>
              <AppText look="text" variant="GrayBase">
                {answer}
              </AppText>
            </Animated.View>
          ) : null}
        </Frame>
      </Touchable>
    </Animated.View>
  );
}

/** Stands for a question that is still to come. */
export function ConsultantQuestionShimmerCard() {
  const [lengths] = useState(() => [between(70, 100), between(50, 90)] as const);
  return (
    <Frame>
      <Row alignItems="center" style={styles.top}>
        <View aria-busy style={styles.bars}>
          {lengths.map((length, at) => (
            <AppShimmerPlaceholder key={at} width={length} style={styles.bar} />
          ))}
        </View>
        <AppShimmerPlaceholder width={width(21)} height={width(21)} style={styles.bar} />
      </Row>
    </Frame>
  );
}

const between = (least: number, most: number): `${number}%` =>
  `${least + Math.floor(Math.random() * (most - least + 1))}%`;

const Frame = ({ children }: { children: ReactNode }) => (
  <VariantView {...hiddenFromRecordings} variant="WhiteBase" borderVariant="Gray03" style={styles.card}>
    {children}
  </VariantView>
);

export const NoAnswers = () => (
  <AppText look="text" variant="GrayBase">
    {strings.noAnswersYet}
  </AppText>
);

const styles = StyleSheet.create({
  card: { padding: across.edge, gap: down.close, borderWidth: 1, borderRadius: corner.box },
  top: { gap: across.near },
  question: { flexShrink: 1, flexGrow: 1 },
  bars: { flex: 1, gap: down.close },
  bar: { borderRadius: 6 },
});
