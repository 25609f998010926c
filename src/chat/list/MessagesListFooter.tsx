import { useContext } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { FadeIn, FadeOut } from 'react-native-reanimated';
import { pinBlueIcon } from '@/chat-messages/icons';
import { OngoingSection } from '@/chat/communication/OngoingSection';
import { ChatContext } from '@/foundation/contexts';
import { useLang } from '@/foundation/language';
import { across, corner, down, lift } from '@/foundation/look';
import { height } from '@/foundation/sizing';
import { useAppSelector } from '@/foundation/store';
import { strings } from '@/foundation/strings';
import { useAppSettings } from '@/server/account';
import { textOf } from '@/server/app-types';
import { type VelmorAppointmentNode } from '@/server/chat';
import { AppSpinner } from '@/ui-kit/button/AppSpinner';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { bigEncryptionIcon } from '@/ui-kit/icons/settings';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { VariantView } from '@/ui-kit/view/VariantView';

interface MessagesListFooterProps {
  /** Takes the height of the notices. */
  setEdge: (height: number) => void;
  velmorAppointment: VelmorAppointmentNode | null;
}

/** Stands above the oldest message: what is still to come, and where the chat begins. */
export function MessagesListFooter({ setEdge, velmorAppointment }: MessagesListFooterProps) {
  const { chatLoading, paginatedLoading, isLastMessages } = useContext(ChatContext);
  const { isLoading } = useAppSettings();
  if (chatLoading) return null;
  if (paginatedLoading || isLoading) return <AppSpinner size={37} style={styles.line} />;
  if (!isLastMessages) return <View style={[styles.line, styles.blank]} />;
  return (
    <Animated.View
      entering={FadeIn}
      exiting={FadeOut}
      onLayout={({ nativeEvent }) => setEdge(nativeEvent.layout.height)}
    >
      <Notices />
      <OngoingSection velmorAppointment={velmorAppointment} />
    </Animated.View>
  );
}

function Notices() {
  const { appointment } = useContext(ChatContext);
  const firstPaid = useAppSelector(({ auth }) => auth.user?.user.firstPaidAppointment);
  const { data: settings } = useAppSettings();
  const language = useLang();
  const program = appointment.program;
  return (
    <View style={styles.notices}>
      <VariantView borderVariant="Gray03" style={styles.encryption}>
        <AppIcon icon={bigEncryptionIcon} size={72} />
        <AppText look="note" variant="GrayBase" textAlign="center">
          {strings.OurMessagesAreEncrypted}
        </AppText>
      </VariantView>
      {program ? (
        <PinnedCard
          title={`${strings.welcomeToMessage} ${textOf(program.name)}`}
          text={textOf(program.chatOpeningText)}
        />
      ) : null}
      {firstPaid && firstPaid === appointment._id ? (
        <PinnedCard
          title={settings?.firstAppointmentPinnedMessageTitle[language]}
          text={settings?.firstAppointmentPinnedMessageSubTitle[language]}
        />
      ) : null}
    </View>
  );
}

function PinnedCard({ title, text }: { title?: string; text?: string }) {
  return (
    <VariantView borderVariant="Gray03" style={styles.card}>
      <Row variant="WhiteBase" alignItems="center" style={styles.chip}>
        <AppIcon icon={pinBlueIcon} size={20} />
        <AppText look="note" strong variant="BlueBase">
          {strings.pinnedMessage}
        </AppText>
      </Row>
      <AppText look="body" strong textAlign="center">
        {title}
      </AppText>
      {text ? (
        <AppText look="note" variant="GrayBase" textAlign="center">
          {text}
        </AppText>
      ) : null}
    </VariantView>
  );
}

const styles = StyleSheet.create({
  line: { marginVertical: height(8), alignSelf: 'center' },
  blank: { height: height(37) },
  notices: { paddingHorizontal: across.edge, paddingVertical: down.edge, gap: down.apart },
  encryption: {
    alignItems: 'center',
    gap: down.near,
    paddingBottom: down.edge,
    borderBottomWidth: 1,
  },
  card: {
    alignItems: 'center',
    gap: down.close,
    marginTop: height(16),
    paddingHorizontal: across.edge,
    paddingBottom: down.edge,
    borderWidth: 1,
    borderRadius: corner.box,
  },
  /** Lies across the upper edge of its card. */
  chip: {
    gap: across.tight,
    marginTop: -height(16),
    paddingHorizontal: across.near,
    height: height(32),
    borderRadius: corner.round,
    ...lift.menu,
  },
});
