import { StyleSheet } from 'react-native';
import { MethodRow, PaymentOptionsModal } from '@/checkout';
import { across, corner } from '@/foundation/look';
import { useSheet } from '@/ui-kit/sheets/use-sheet';
import { VariantView } from '@/ui-kit/view/VariantView';
import { type TopUp } from './sent-top-ups';

interface WalletPaymentMethodSectionProps {
  paymentMethod: TopUp['paymentMethod'];
  setPaymentMethod: (method: TopUp['paymentMethod']) => void;
  isDisabled: boolean;
}

/** Money for the wallet is never paid in instalments. */
export function WalletPaymentMethodSection(props: WalletPaymentMethodSectionProps) {
  const { paymentMethod, setPaymentMethod, isDisabled } = props;
  const sheet = useSheet();
  return (
    <VariantView borderVariant="Gray03" style={styles.box}>
      <MethodRow
        method={paymentMethod}
        onPress={() => {
          if (!isDisabled) sheet.open();
        }}
      />
      <PaymentOptionsModal
        state={sheet}
        paymentMethod={paymentMethod}
        setPaymentMethod={(method) => setPaymentMethod(method === 'wallet' ? 'wallet' : 'card')}
        hideTabby
        hideTamara
      />
    </VariantView>
  );
}

const styles = StyleSheet.create({
  box: { borderWidth: 1, borderRadius: corner.box, paddingHorizontal: across.edge },
});
