import { useState } from 'react';
import { type SharedValue } from 'react-native-reanimated';
import { usePaymentContext } from '@/foundation/contexts';
import { CheckoutIdentity } from './CheckoutIdentity';

/** What the payment screen's context holds for this sheet. */
type IdentityCheck = {
  showVerifyIdModal: boolean;
  setShowVerifyIdModal: (show: boolean) => void;
};

/** Verifies a citizen's identity on the payment screen, and with it the exemption from VAT. */
export function VerifyIdModal({ translateYModal }: { translateYModal?: SharedValue<number> }) {
  const { showVerifyIdModal, setShowVerifyIdModal } = usePaymentContext() as IdentityCheck;
  const [isOpened, setIsOpened] = useState(false);
  if (showVerifyIdModal && !isOpened) setIsOpened(true);
  if (!isOpened) return null;
  return (
    <CheckoutIdentity
      show={showVerifyIdModal}
      onClose={() => setShowVerifyIdModal(false)}
      // Gone with it is everything that was entered.
      onCloseAnimationFinished={() => setIsOpened(false)}
      translateYModal={translateYModal}
    />
  );
}
