import { useState } from 'react';
import { type SharedValue } from 'react-native-reanimated';
import { shareLink } from '@/foundation/share-links';
import { useCustomInsets } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { share } from '@/platform/share';
import { BackComponent } from '@/ui-kit/header/BackComponent';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { blackShareIcon } from '@/ui-kit/icons/community';
import { Page, PageRow } from '@/ui-kit/pages/PageRow';
import { AppBottomSheet } from '@/ui-kit/sheets/AppBottomSheet';
import { SheetHeaderRow } from '@/ui-kit/sheets/ModalHeader';
import { SheetWindow } from '@/ui-kit/sheets/SheetWindow';
import { useBigModalHeight } from '@/ui-kit/sheets/use-big-modal-height';
import { AppLoading } from '@/ui-kit/states/AppLoading';
import { Touchable } from '@/ui-kit/view/Touchable';
import { CompletePaymentModal } from './CompletePaymentModal';
import { FirstPage } from './FirstPage';
import { useGiftPayment } from './use-gift-payment';
import { type ReceiverData } from './receiver';
import { SecondPage } from './SecondPage';
import { SuccessPage, useUnhurriedClose } from './SuccessPage';
import { useGiftForm } from './use-gift-form';
/** The last page, which says that the gift was sent. */
const SENT = 2;

interface GiftModalProps {
  show: boolean;
  onClose: () => void;
  onCloseAnimationFinished: () => void;
  /** Receives how far the sheet is open, for the page behind it. */
  translateYGiftModal?: SharedValue<number>;
}

/** Sends money to a friend without leaving the screen. Drawn while `visible` of `useSheet` is set. */
export function GiftModal(props: GiftModalProps) {
  const { show, onCloseAnimationFinished, translateYGiftModal } = props;
  const { ongoingCallHeaderHeight } = useCustomInsets();
  const sheetHeight = useBigModalHeight(ongoingCallHeaderHeight);
  const [isUp, setIsUp] = useState(false);
  const [page, setPage] = useState(0);
  const onClose = useUnhurriedClose(page === SENT, props.onClose);
  return (
    <SheetWindow name={strings.giftingAFriend} onRequestClose={onClose}>
      <AppBottomSheet
        show={show}
        name={strings.giftingAFriend}
        height={sheetHeight}
        animatedValue={translateYGiftModal}
        notToAddKeyboardListener
        isHeaderInFront
        PanGestureComponent={<Header page={page} onBack={() => setPage(page - 1)} onClose={onClose} />}
        onRequestClose={onClose}
        onOpenAnimationFinished={() => setIsUp(true)}
        onCloseAnimationFinished={onCloseAnimationFinished}
      >
        {isUp ? <Content {...{ page, setPage, onClose }} /> : <AppLoading />}
      </AppBottomSheet>
    </SheetWindow>
  );
}

interface HeaderProps {
  page: number;
  onBack: () => void;
  onClose: () => void;
}

function Header({ page, onBack, onClose }: HeaderProps) {
  // Closing the device's own sharing is no failure.
  const shareGifts = () => void share({ link: shareLink('halvio/send-gift') }).catch(() => {});
  const ends = [
    null,
    <BackComponent key="back" colorFont="#0A1326" onPress={onBack} />,
    <Touchable key="share" aria-label={strings.shareGifting} hitSlop={10} onPress={shareGifts}>
      <AppIcon icon={blackShareIcon} size={24} />
    </Touchable>,
  ];
  return <SheetHeaderRow back={ends[page]} onClose={onClose} />;
}

interface ContentProps {
  page: number;
  setPage: (page: number) => void;
  onClose: () => void;
}

function Content({ page, setPage, onClose }: ContentProps) {
  const form = useGiftForm();
  const [sent, setSent] = useState<ReceiverData>();
  const gifts = useGiftPayment((receiverData) => {
    if (form.holds(receiverData)) form.setAmount('');
    setSent(receiverData);
    setPage(SENT);
  });
  return (
    <>
      <PageRow index={page}>
        <Page isActive={page === 0} takesFocus>
          <FirstPage form={form} next={() => setPage(1)} />
        </Page>
        <Page isActive={page === 1} takesFocus>
          <SecondPage form={form} gifts={gifts} />
        </Page>
        <Page isActive={page === SENT} takesFocus>
          {sent ? (
            <SuccessPage
              receiverData={sent}
              sendAnother={() => setPage(0)}
              leaveText={strings.backToHome}
              onLeave={onClose}
            />
          ) : null}
        </Page>
      </PageRow>
      <CompletePaymentModal gifts={gifts} />
    </>
  );
}
