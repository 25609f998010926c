import { type SharedValue } from 'react-native-reanimated';
import { usePaymentContext } from '@/foundation/contexts';
import { useDrawn } from '@/ui-kit/sheets/use-drawn';
import { CheckoutIdentity } from './CheckoutIdentity';

/** What the payment screen's context holds for this sheet. */
type IdentityCheck = {
  showVerifyIdModal: boolean;
  setShowVerifyIdModal: (show: boolean) => void;
};

/** Verifies a citizen's identity on the payment screen, and with it the exemption from VAT. */
export function VerifyIdModal({ translateYModal }: { translateYModal?: SharedValue<number> }) {
  const { showVerifyIdModal, setShowVerifyIdModal } = usePaymentContext() as IdentityCheck;
  const [isDrawn, onGone] = useDrawn(showVerifyIdModal);
  if (!isDrawn) return null;
  return (
    <CheckoutIdentity
      show={showVerifyIdModal}
      onClose={() => setShowVerifyIdModal(false)}
      // Gone with it is everything that was entered.
      onCloseAnimationFinished={onGone}
      translateYModal={translateYModal}
    />
  );
}
