import { Fragment } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { height, width } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { useColors } from '@/foundation/theme';
import { type VerificationMode } from '@/sign-in/identity/checks';
import { AppText } from '@/ui-kit/text/AppText';
import { AnimatedColorView } from '@/ui-kit/view/AnimatedColorView';
import { Row } from '@/ui-kit/view/Row';
import { Touchable } from '@/ui-kit/view/Touchable';
import { VariantView } from '@/ui-kit/view/VariantView';

interface NationalityVerificationProps {
  isVerificationMode: VerificationMode;
  setVerificationMode: (mode: VerificationMode) => void;
}

/** Who is verified. Pressing the chosen answer again takes it back. */
export function NationalityVerification(props: NationalityVerificationProps) {
  const { isVerificationMode: mode, setVerificationMode } = props;
  const options = [
    { value: 'isSaudi', label: strings.saudi, explanation: strings.iAmSaudiMessage },
    { value: 'inSaudi', label: strings.inSaudi, explanation: strings.iAmNotSaudiMessage },
    { value: 'none', label: strings.notSaudi, explanation: strings.iAmNotSaudiMessage },
  ] as const;
  return (
    <ScrollView contentContainerStyle={styles.page}>
      <View accessibilityRole="radiogroup" aria-label={strings.verifyNationalId2}>
        {options.map(({ value, label, explanation }, index) => (
          <Fragment key={value}>
            {index ? <VariantView variant="Gray03" style={styles.divider} /> : null}
            <Option
              label={label}
              explanation={explanation}
              isChosen={mode === value}
              onPress={() => setVerificationMode(mode === value ? null : value)}
            />
          </Fragment>
        ))}
      </View>
      <AppText size={15} variant="GrayBase" style={styles.note}>
        {strings.nationalityVerificationNote}
      </AppText>
    </ScrollView>
  );
}

interface OptionProps {
  label: string;
  explanation: string;
  isChosen: boolean;
  onPress: () => void;
}

function Option({ label, explanation, isChosen, onPress }: OptionProps) {
  const colors = useColors();
  return (
    <Touchable
      accessibilityRole="radio"
      aria-checked={isChosen}
      aria-label={label}
      activeOpacity={0.7}
      onPress={onPress}
      style={styles.option}
    >
      <Row alignItems="center" justifyContent="space-between">
        <AppText size={17}>{label}</AppText>
        <VariantView borderVariant={isChosen ? 'BlueBase' : 'GrayBase'} style={styles.mark}>
          <AnimatedColorView
            state={isChosen}
            colorRange={[colors.WhiteBase, colors.BlueBase]}
            style={styles.dot}
          />
        </VariantView>
      </Row>
      <AppText size={15} variant="GrayBase">
        {explanation}
      </AppText>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  page: { flexGrow: 1, justifyContent: 'space-between', paddingVertical: height(8) },
  divider: { height: 1 },
  option: { paddingVertical: height(20), gap: height(4) },
  mark: {
    width: width(24),
    height: width(24),
    borderRadius: width(12),
    borderWidth: 2,
    alignItems: 'center',
    justifyContent: 'center',
  },
  dot: { width: width(12), height: width(12), borderRadius: width(6) },
  note: { paddingVertical: height(16) },
});
