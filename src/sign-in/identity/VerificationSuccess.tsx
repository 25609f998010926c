import { StyleSheet, View } from 'react-native';
import { down } from '@/foundation/look';
import { width } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { verificationFailureIcon } from '@/sign-in/identity/icons';
import { ActionButton } from '@/ui-kit/button/ActionButton';
import { SvgMarkup } from '@/ui-kit/icons/SvgMarkup';
import { SuccessLottie } from '@/ui-kit/states/SuccessLottie';
import { AppText } from '@/ui-kit/text/AppText';
import { LiveView } from '@/ui-kit/view/LiveView';

interface VerificationSuccessProps {
  error?: string;
  /** Shown under the title after a success. */
  message?: string;
  buttonLabel: string;
  onPress: () => void;
}

/** The result of an identity check, a success or a failure. */
export function VerificationSuccess({ error, message, buttonLabel, onPress }: VerificationSuccessProps) {
  const text = error ?? message;
  return (
    <View style={styles.page}>
      {error ? (
        <SvgMarkup xml={verificationFailureIcon} width={width(104)} height={width(96)} />
      ) : (
        <SuccessLottie />
      )}
      <LiveView aria-live="polite" style={styles.texts}>
        <AppText look="headline" textAlign="center">
          {error ? strings.VerifiedFailed : strings.VerifiedSuccessfully}
        </AppText>
        {text ? (
          <AppText look="text" variant="GrayBase" textAlign="center">
            {text}
          </AppText>
        ) : null}
      </LiveView>
      <ActionButton btnText={buttonLabel} onPress={onPress} btnStyle={styles.button} />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  texts: { gap: down.close, marginTop: down.apart, marginBottom: down.far },
  button: { alignSelf: 'stretch' },
});
