import { StyleSheet, View } from 'react-native';
import { threeDotsIcon } from '@/chat-messages/icons';
import { useChatContext } from '@/chat/chat-context';
import { useChatCall } from '@/chat/communication/use-chat-call';
import { hiddenFromRecordings } from '@/foundation/analytics';
import { lazy } from '@/foundation/lazy';
import { across, down } from '@/foundation/look';
import { useRootNavigation } from '@/foundation/navigation/hooks';
import { height } from '@/foundation/sizing';
import { type AppointmentRecord } from '@/foundation/store';
import { strings } from '@/foundation/strings';
import { writeErrorText } from '@/server/failures';
import { locked, useLocked } from '@/foundation/locked';
import { useRequestRefund } from '@/server/support';
import { ActionButton } from '@/ui-kit/button/ActionButton';
import { AppHeader } from '@/ui-kit/header/AppHeader';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { AppPressableIcon } from '@/ui-kit/icons/AppPressableIcon';
import { ImageWithBlurhash } from '@/ui-kit/images/ImageWithBlurhash';
import { InfoWindow } from '@/ui-kit/sheets/InfoWindow';
import { errorIcon } from '@/ui-kit/icons/marks';
import { PageHeading } from '@/ui-kit/screen/PageHeading';
import { Sheet, type SheetState } from '@/ui-kit/sheets/Sheet';
import { SheetMessage } from '@/ui-kit/sheets/SheetMessage';
import { useSheet } from '@/ui-kit/sheets/use-sheet';
import { SheetPart } from '@/ui-kit/states/SheetPart';
import { SuccessLottie } from '@/ui-kit/states/SuccessLottie';
import { AppText } from '@/ui-kit/text/AppText';
import { LiveView } from '@/ui-kit/view/LiveView';
import { Row } from '@/ui-kit/view/Row';
import { Touchable } from '@/ui-kit/view/Touchable';
import { useConsultantName } from '../consultant-name';
import { audioCallIcon, videoCallIcon } from './icons';
import { InviteModal } from './InviteModal';
import { MenuComponent } from './MenuComponent';
import { useReportRequest } from './use-report-request';

const VerifyIdModal = lazy(async () => {
  const { VerifyIdModal: Modal } = await import('@/sign-in/identity/VerifyIdModal');
  return { default: Modal };
});

/** Whom the patient writes to, the ways to call, and the menu with its sheets. */
export function ChatHeader() {
  const { appointment, verifyIdNumber } = useChatContext();
  const name = useConsultantName();
  const startChatCall = useChatCall();
  const menu = useSheet();
  const invite = useSheet();
  const refund = useSheet();
  const deletion = useSheet();
  const report = useReportRequest(appointment, menu.onClose);
  const openMenu = () => {
    menu.open();
    VerifyIdModal.preload().catch(() => {});
  };

  return (
    <>
      {name ? <PageHeading>{name}</PageHeading> : null}
      <AppHeader
        titleComponent={<Consultant name={name} />}
        secondIconComponent={
          <Row alignItems="center" style={styles.actions}>
            <AppPressableIcon
              icon={audioCallIcon}
              touchableProps={{ accessibilityLabel: strings.callByVoice }}
              onPress={() => void startChatCall('audio')}
            />
            <AppPressableIcon
              icon={videoCallIcon}
              touchableProps={{ accessibilityLabel: strings.callByVideo }}
              onPress={() => void startChatCall('video')}
            />
            <AppPressableIcon
              icon={threeDotsIcon}
              touchableProps={{ accessibilityLabel: strings.chatMenu, 'aria-expanded': menu.show }}
              onPress={openMenu}
            />
          </Row>
        }
      />
      <MenuComponent
        state={menu}
        onShowInvite={() => invite.open()}
        onDeleteChat={() => deletion.open()}
        showRefundModal={() => refund.open()}
        handelMedicalReportRequest={report.ask}
        handelMedicalReportRequestLoading={report.isBusy}
      />
      <InviteModal state={invite} appointment={appointment} />
      <RefundModal state={refund} appointment={appointment} />
      <DeleteChatModal state={deletion} />
      <InfoWindow state={report.outcome} />
      {report.identity.visible ? (
        <SheetPart state={report.identity}>
          <VerifyIdModal
            show={report.identity.show}
            setShow={(show) => (show ? report.identity.open() : report.identity.close())}
            onFinishVerify={report.onFinishVerify}
            verifyIdNumber={verifyIdNumber}
          />
        </SheetPart>
      ) : null}
    </>
  );
}

function Consultant({ name }: { name: string }) {
  const { appointment, consultant } = useChatContext();
  const navigation = useRootNavigation();
  const id = consultant._id ?? appointment.consultant?._id;
  return (
    <Touchable
      aria-label={name}
      disabled={!id}
      activeOpacity={0.7}
      onPress={() =>
        navigation.navigate('consultant-profile', { id, familyMember: appointment.familyMember ?? '' })
      }
      style={styles.consultant}
    >
      <Row alignItems="center" style={styles.name}>
        <ImageWithBlurhash
          imageUri={consultant.profile_image}
          blurhash={consultant.profile_image_hash ?? appointment.consultant?.profile_image_hash}
          imageStyle={styles.picture}
        />
        <AppText look="text" strong numberOfLines={1} style={styles.text}>
          {name}
        </AppText>
      </Row>
    </Touchable>
  );
}

/** Makes sure before all of the patient's own messages are deleted. */
function DeleteChatModal({ state }: { state: ReturnType<typeof useSheet> }) {
  const { deleteChat, setShowErrorModalMessage } = useChatContext();
  const start = () => void deleteChat().catch((failure) => setShowErrorModalMessage(writeErrorText(failure)));
  return (
    <Sheet
      state={state}
      title={strings.deleteChat}
      action={
        <ActionButton
          kind="destructive"
          btnText={strings.deleteChat}
          // A failure is told in a window of its own, which opens once this one has closed.
          onPress={() => state.close(start)}
        />
      }
    >
      <View style={styles.question}>
        <SheetMessage>{strings.sureToDelete2}</SheetMessage>
        <AppText look="text" variant="GrayBase" textAlign="center">
          {strings.deleteChatNote}
        </AppText>
      </View>
    </Sheet>
  );
}

/** Asks for the money of a session back, as its guarantee allows. */
function RefundModal({ state, appointment }: { state: SheetState; appointment: AppointmentRecord }) {
  return (
    <Sheet state={state} title={strings.refundAmount}>
      <Content appointment={appointment} onClose={state.onClose} />
    </Sheet>
  );
}

function Content({ appointment, onClose }: { appointment: AppointmentRecord; onClose: () => void }) {
  const { _id: appointmentId } = appointment;
  const request = useRequestRefund();
  // A sheet that is opened again while the request still runs must not send a second one.
  const lock = `refund/${appointmentId}`;
  const isSending = useLocked(lock);
  const isDone = Boolean(appointment.isRefunded) || request.isSuccess;
  const hasFailed = request.isError && !isSending && !isDone;

  const send = () => void locked(lock, () => request.mutateAsync({ appointmentId }).catch(() => undefined));
  return (
    <View {...hiddenFromRecordings}>
      <LiveView aria-live="polite" style={styles.message}>
        {isDone ? <SuccessLottie size={height(150)} /> : null}
        {hasFailed ? <AppIcon icon={errorIcon} size={32} /> : null}
        <AppText look={hasFailed ? 'body' : 'text'} textAlign="center">
          {isDone
            ? strings.refundSuccessMessage
            : hasFailed
              ? writeErrorText(request.error)
              : strings.refundMessage3}
        </AppText>
      </LiveView>
      <ActionButton
        btnText={isDone ? strings.ok : hasFailed ? strings.tryAgain : strings.confirm}
        isLoading={isSending}
        onPress={isDone ? onClose : send}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  actions: { gap: across.edge },
  consultant: { flex: 1, marginHorizontal: across.near },
  name: { gap: across.close },
  picture: { width: height(32), height: height(32), borderRadius: height(16) },
  text: { flex: 1 },
  question: { alignItems: 'center', gap: down.close },
  message: { alignItems: 'center', gap: down.near, paddingVertical: down.apart },
});
