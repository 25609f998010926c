import { StyleSheet, View } from 'react-native';
import { PaymentPage } from '@/checkout';
import { strings } from '@/foundation/strings';
import { ActionButton } from '@/ui-kit/button/ActionButton';
import { Sheet, type SheetState } from '@/ui-kit/sheets/Sheet';
import { SheetMessage } from '@/ui-kit/sheets/SheetMessage';
import { useKept } from '@/ui-kit/sheets/use-kept';

interface TopUpPaymentLinkModalProps {
  state: SheetState;
  paymentLink: string;
  /** Takes the place of the page. */
  error: string;
  /** The patient has given up on the page. */
  onCancel: () => void;
}

/** The page on which the patient pays, or why nothing was paid. */
export function TopUpPaymentLinkModal({ state, onCancel, ...props }: TopUpPaymentLinkModalProps) {
  const paymentLink = useKept(props.paymentLink, state.show);
  const error = useKept(props.error, state.show);
  return (
    <Sheet
      state={state}
      title={error ? strings.error : strings.completePayment2}
      isTall={!error}
      action={error ? <ActionButton btnText={strings.close} onPress={state.onClose} /> : undefined}
    >
      {error ? (
        <View style={styles.message}>
          <SheetMessage>{error}</SheetMessage>
        </View>
      ) : (
        <PaymentPage key={paymentLink} url={paymentLink} onCancel={onCancel} />
      )}
    </Sheet>
  );
}

const styles = StyleSheet.create({ message: { alignItems: 'center' } });
