import { StyleSheet, View } from 'react-native';
import { across, corner, down, TOUCH } from '@/foundation/look';
import { maxScreenWidth } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { Touchable } from '@/ui-kit/view/Touchable';
import { VariantView } from '@/ui-kit/view/VariantView';

type Props = {
  isFirstStep: boolean;
  isLastStep: boolean;
  currentStep: { text: string };
  handleNext: () => void;
  handlePrev: () => void;
  handleStop: () => void;
};

function TourButton({ text, onPress }: { text: string; onPress: () => void }) {
  return (
    <Touchable activeOpacity={0.7} onPress={onPress}>
      <VariantView variant="BlueBase" style={styles.button}>
        <AppText look="note" strong variant="WhiteBase">
          {text}
        </AppText>
      </VariantView>
    </Touchable>
  );
}

export function TourGuideToolTip(props: Props) {
  const { isFirstStep, isLastStep, currentStep, handleNext, handlePrev, handleStop } = props;
  return (
    <VariantView accessibilityViewIsModal variant="WhiteBase" style={styles.card}>
      <AppText look="text" textAlign="center">
        {currentStep.text}
      </AppText>
      <Row alignItems="center" justifyContent="center" style={styles.buttons}>
        {isFirstStep ? null : <TourButton text={strings.previous} onPress={handlePrev} />}
        {isLastStep ? (
          <TourButton text={strings.finish} onPress={handleStop} />
        ) : (
          <TourButton text={strings.next} onPress={handleNext} />
        )}
      </Row>
      {isLastStep ? null : (
        <View style={styles.skip}>
          <Touchable activeOpacity={0.7} onPress={handleStop} style={styles.plain}>
            <AppText look="note" variant="GrayBase">
              {strings.skip}
            </AppText>
          </Touchable>
        </View>
      )}
    </VariantView>
  );
}

const styles = StyleSheet.create({
  card: {
    width: '90%',
    maxWidth: maxScreenWidth,
    padding: across.edge,
    gap: down.edge,
    borderRadius: corner.sheet,
  },
  buttons: { gap: across.near },
  button: {
    minHeight: TOUCH,
    justifyContent: 'center',
    paddingHorizontal: across.apart,
    borderRadius: corner.round,
  },
  // Beside the buttons.
  skip: { position: 'absolute', right: across.edge, bottom: down.edge },
  plain: { minHeight: TOUCH, justifyContent: 'center' },
});
