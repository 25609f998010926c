/*
 * Offers three answers as a group of radio rows, with a note below them. The choice is held by the
 * caller: `isVerificationMode` marks the chosen row, and a press reports the new value through
 * `setVerificationMode`.
 */
import { Fragment } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { down } from '@/foundation/look';
import { strings } from '@/foundation/strings';
import { type VerificationMode } from '@/sign-in/identity/checks';
import { RadioRow } from '@/ui-kit/inputs/RadioRow';
import { RowSeparator } from '@/ui-kit/rows/RowSeparator';
import { AppText } from '@/ui-kit/text/AppText';

interface NationalityVerificationProps {
  isVerificationMode: VerificationMode;
  /**
   * Gets null when an answer is taken back. That differs from `'none'`, which is an answer: the
   * footer lets `'none'` continue, but not null.
   */
  setVerificationMode: (mode: VerificationMode) => void;
}

/** Who is verified. Pressing the chosen answer again takes it back. */
export function NationalityVerification(props: NationalityVerificationProps) {
  const { isVerificationMode: mode, setVerificationMode } = props;
  // `as const` keeps the values as literals, which the mode's type needs; as plain strings they
  // wouldn't fit the setter.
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
            {index ? <RowSeparator marginValue={8} /> : null}
            <RadioRow
              label={label}
              explanation={explanation}
              isChosen={mode === value}
              onPress={() => setVerificationMode(mode === value ? null : value)}
            />
          </Fragment>
        ))}
      </View>
      <AppText look="text" variant="GrayBase" style={styles.note}>
        {strings.nationalityVerificationNote}
      </AppText>
    </ScrollView>
  );
}

/**
 * `flexGrow` stretches short content to the height of the view, so that `space-between` can push
 * the note to the bottom. Taller content still scrolls.
 */
const styles = StyleSheet.create({
  page: { flexGrow: 1, justifyContent: 'space-between', paddingVertical: down.close },
  note: { paddingVertical: down.edge },
});
