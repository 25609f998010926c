import { useContext, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { threeDotsIcon } from '@/chat-messages/icons';
import { useChatCall } from '@/chat/communication/use-chat-call';
import { hiddenFromRecordings } from '@/foundation/analytics';
import { ChatContext } from '@/foundation/contexts';
import { lazy } from '@/foundation/lazy';
import { across } from '@/foundation/look';
import { useRootNavigation } from '@/foundation/navigation/hooks';
import { height } from '@/foundation/sizing';
import { type CurrentAppointment } from '@/foundation/store';
import { strings } from '@/foundation/strings';
import { localText, textOf } from '@/server/app-types';
import { type VelmorAppointmentNode } from '@/server/chat';
import { type ConsultantProfile } from '@/server/consultants';
import { AppHeader } from '@/ui-kit/header/AppHeader';
import { AppPressableIcon } from '@/ui-kit/icons/AppPressableIcon';
import { ImageWithBlurhash } from '@/ui-kit/images/ImageWithBlurhash';
import { AppInfoModal } from '@/ui-kit/sheets/AppInfoModal';
import { SheetWindow } from '@/ui-kit/sheets/SheetWindow';
import { useDrawn } from '@/ui-kit/sheets/use-drawn';
import { useSheet } from '@/ui-kit/sheets/use-sheet';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { Touchable } from '@/ui-kit/view/Touchable';
import { DeleteChatModal } from './DeleteChatModal';
import { audioCallIcon, videoCallIcon } from './icons';
import { InviteModal } from './InviteModal';
import { MenuComponent } from './MenuComponent';
import { RefundModal } from './RefundModal';
import { useReportRequest } from './use-report-request';

const VerifyIdModal = lazy(async () => {
  const { VerifyIdModal: Modal } = await import('@/sign-in/identity/VerifyIdModal');
  return { default: Modal };
});

type ChatHeaderProps = {
  consultant: Partial<ConsultantProfile> & { isLoading?: boolean };
  /** Null until it is known. */
  appointment: CurrentAppointment | null;
  /** Opens the pictures and documents of the chat. */
  setShowMediaModal: (show: boolean) => void;
  velmorAppointment: VelmorAppointmentNode | null;
};

type Shown = Pick<ChatHeaderProps, 'consultant' | 'appointment'>;

/** The appointment knows the name before the profile has loaded. */
const nameOf = ({ consultant, appointment }: Shown) =>
  localText(consultant.nameV2) ||
  textOf(appointment?.consultant?.nameV2) ||
  (appointment?.consultant?.name ?? '');

/** Whom the patient writes to, the ways to call, and the menu with its sheets. */
export function ChatHeader({
  consultant,
  appointment,
  setShowMediaModal,
  velmorAppointment,
}: ChatHeaderProps) {
  const { verifyIdNumber } = useContext(ChatContext);
  const name = nameOf({ consultant, appointment });
  const startChatCall = useChatCall(appointment, velmorAppointment);
  const [showMenu, setShowMenu] = useState(false);
  const invite = useSheet();
  const refund = useSheet();
  const deletion = useSheet();
  const report = useReportRequest(appointment, () => setShowMenu(false));
  // Not before it is wanted: without a connection its code would fail to come, and take the chat along.
  const [isIdentityWanted] = useDrawn(report.identity.show);
  const openMenu = () => {
    setShowMenu(true);
    VerifyIdModal.preload().catch(() => {});
  };

  return (
    <>
      <AppHeader
        title={name}
        titleComponent={<Consultant {...{ consultant, appointment, name }} />}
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
              touchableProps={{
                accessibilityLabel: strings.chatMenu,
                'aria-expanded': showMenu,
              }}
              onPress={openMenu}
            />
          </Row>
        }
      />
      <MenuComponent
        appointment={appointment}
        showMenu={showMenu}
        setShowMenu={setShowMenu}
        setShowMediaModal={setShowMediaModal}
        onShowInvite={() => invite.open()}
        onDeleteChat={() => deletion.open()}
        handelMedicalReportRequest={report.ask}
        handelMedicalReportRequestLoading={report.isBusy}
        medicalReportEnabled={appointment?.status === 'completed'}
        showRefundModal={() => refund.open()}
      />
      {appointment ? (
        <>
          <InviteModal state={invite} appointment={appointment} />
          <RefundModal state={refund} appointment={appointment} />
        </>
      ) : null}
      <DeleteChatModal state={deletion} />
      {report.outcome.visible ? (
        <SheetWindow onRequestClose={report.outcome.onClose}>
          <View {...hiddenFromRecordings} style={StyleSheet.absoluteFill}>
            <AppInfoModal {...report.outcome} message={report.outcome.value} />
          </View>
        </SheetWindow>
      ) : null}
      {isIdentityWanted ? <VerifyIdModal {...report.identity} verifyIdNumber={verifyIdNumber} /> : null}
    </>
  );
}

function Consultant({ consultant, appointment, name }: Shown & { name: string }) {
  const navigation = useRootNavigation();
  const id = consultant._id ?? appointment?.consultant?._id;
  return (
    <Touchable
      aria-label={name}
      disabled={!id}
      activeOpacity={0.7}
      onPress={() => navigation.navigate('consultant-profile', { id })}
      style={styles.consultant}
    >
      <Row alignItems="center" style={styles.name}>
        <ImageWithBlurhash
          imageUri={consultant.profile_image}
          blurhash={consultant.profile_image_hash ?? appointment?.consultant?.profile_image_hash}
          imageStyle={styles.picture}
        />
        <AppText look="text" strong numberOfLines={1} style={styles.text}>
          {name}
        </AppText>
      </Row>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  actions: { gap: across.edge },
  consultant: { flex: 1, marginHorizontal: across.near },
  name: { gap: across.close },
  picture: { width: height(32), height: height(32), borderRadius: height(16) },
  text: { flex: 1 },
});
