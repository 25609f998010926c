import { useSharedValue } from 'react-native-reanimated';
import { useCustomInsets } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { AppHeader } from '@/ui-kit/header/AppHeader';
import { RecedingPage } from '@/ui-kit/screen/RecedingPage';
import { TopUpWalletHOC } from './TopUpWalletHOC';

/** Where the patient puts money into the wallet. */
export default function PaymentWalletPage() {
  const { top, bottom, ongoingCallHeaderHeight } = useCustomInsets();
  const translateYModal = useSharedValue(0);
  // The bar of a call lies on the dark ground above the page.
  const room = ongoingCallHeaderHeight > 0 ? { marginTop: top } : { paddingTop: top };
  return (
    <RecedingPage behind={translateYModal} style={[room, { paddingBottom: bottom }]}>
      <AppHeader title={strings.topUpHeader} hideBorder />
      <TopUpWalletHOC translateYModal={translateYModal} />
    </RecedingPage>
  );
}
