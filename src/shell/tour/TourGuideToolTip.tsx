import { Pressable, View } from 'react-native';
import { strings } from '@/foundation/strings';
import { useLiveWindow } from '@/platform/window';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';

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
    <Pressable
      accessibilityRole="button"
      onPress={onPress}
      style={({ pressed }) => ({
        minHeight: 44,
        justifyContent: 'center',
        paddingHorizontal: 20,
        borderRadius: 22,
        backgroundColor: '#486DF6',
        opacity: pressed ? 0.7 : 1,
      })}
    >
      <AppText size={13} weight={500} variant="WhiteBase">
        {text}
      </AppText>
    </Pressable>
  );
}

export function TourGuideToolTip(props: Props) {
  const { isFirstStep, isLastStep, currentStep, handleNext, handlePrev, handleStop } = props;
  const window = useLiveWindow();
  return (
    <View
      accessibilityViewIsModal
      style={{
        width: window.width * 0.9,
        maxWidth: 480,
        padding: 16,
        gap: 16,
        borderRadius: 16,
        backgroundColor: '#FFFFFF',
      }}
    >
      <AppText size={14} textAlign="center">
        {currentStep.text}
      </AppText>
      <Row alignItems="center" justifyContent="center" style={{ gap: 12 }}>
        {isFirstStep ? null : <TourButton text={strings.previous} onPress={handlePrev} />}
        {isLastStep ? (
          <TourButton text={strings.finish} onPress={handleStop} />
        ) : (
          <TourButton text={strings.next} onPress={handleNext} />
        )}
        {isLastStep ? null : (
          <Pressable
            accessibilityRole="button"
            onPress={handleStop}
            style={({ pressed }) => ({
              position: 'absolute',
              right: 0,
              minHeight: 44,
              justifyContent: 'center',
              opacity: pressed ? 0.7 : 1,
            })}
          >
            <AppText size={13} style={{ color: '#7B8292' }}>
              {strings.skip}
            </AppText>
          </Pressable>
        )}
      </Row>
    </View>
  );
}
