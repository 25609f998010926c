import { useEffect, useState } from 'react';
import { useSharedValue } from 'react-native-reanimated';
import { useNoSwipeBack } from '@/foundation/navigation/hooks';
import { useCustomInsets } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { onBackPress } from '@/platform/back';
import { withAccount } from '@/shared/guest-step';
import { AppHeader } from '@/ui-kit/header/AppHeader';
import { Page, PageRow } from '@/ui-kit/pages/PageRow';
import { RecedingPage } from '@/ui-kit/screen/RecedingPage';
import { useHostFocused } from '@/ui-kit/sheets/use-host-focused';
import { useSheet } from '@/ui-kit/sheets/use-sheet';
import { useContactsPicker } from '../contacts';
import { CompletePaymentModal } from './CompletePaymentModal';
import { FirstPage } from './FirstPage';
import { type GiftPayment, useGiftPayment } from './use-gift-payment';
import { type ReceiverData } from './receiver';
import { SecondPage } from './SecondPage';
import { SuccessModal } from './SuccessPage';
import { type GiftForm, useGiftForm } from './use-gift-form';

/** Sends money to a friend: whom, how much, payment. */
export default function GiftedFromHalvio() {
  const { top } = useCustomInsets();
  const [screenIndex, setScreenIndex] = useState(0);
  const translateYGiftModal = useSharedValue(0);
  const form = useGiftForm();
  const success = useSheet<ReceiverData>();
  const gifts = useGiftPayment((receiverData) => {
    // The form is emptied, so that one press can't send the same gift again.
    if (form.holds(receiverData)) {
      form.empty();
      setScreenIndex(0);
    }
    success.open(receiverData);
  });
  const contacts = useContactsPicker({
    country: form.chosenCountry,
    translateYGiftModal,
    onPicked: form.setPicked,
  });

  // A link can bring a guest here.
  useEffect(() => withAccount(() => {}), []);

  const isLater = screenIndex > 0;
  const toReceiver = () => setScreenIndex(0);
  useNoSwipeBack(isLater);
  // If another screen lies over this one, that is left first.
  const isInFront = useHostFocused();
  useEffect(() => {
    if (!isLater || !isInFront) return undefined;
    return onBackPress(() => {
      setScreenIndex(0);
      return true;
    });
  }, [isLater, isInFront]);

  return (
    <>
      <RecedingPage behind={translateYGiftModal} style={{ paddingTop: top }}>
        <AppHeader title={strings.giftingAFriend} hideBorder action={isLater ? toReceiver : undefined} />
        <GiftedFromHalvioDetails
          {...{ screenIndex, setScreenIndex, form, gifts }}
          onContacts={contacts.hasContacts ? () => void contacts.requestContactsPermission() : undefined}
        />
      </RecedingPage>
      {contacts.sheets}
      <CompletePaymentModal gifts={gifts} />
      <SuccessModal state={success} />
    </>
  );
}

interface DetailsProps {
  screenIndex: number;
  setScreenIndex: (index: number) => void;
  form: GiftForm;
  gifts: GiftPayment;
  onContacts?: () => void;
}

const GiftedFromHalvioDetails = ({ screenIndex, setScreenIndex, form, gifts, onContacts }: DetailsProps) => (
  <PageRow index={screenIndex}>
    <Page isActive={screenIndex === 0} takesFocus>
      <FirstPage form={form} onContacts={onContacts} next={() => setScreenIndex(1)} />
    </Page>
    <Page isActive={screenIndex === 1} takesFocus>
      <SecondPage form={form} gifts={gifts} />
    </Page>
  </PageRow>
);
