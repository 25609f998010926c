import { useNavigation } from '@react-navigation/native';
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { hiddenFromRecordings, report } from '@/foundation/analytics';
import { homeEvents } from '@/foundation/analytics/events/home';
import { useLang, useRtl } from '@/foundation/language';
import { across, corner, down } from '@/foundation/look';
import { useSecondsLeft } from '@/foundation/seconds-left';
import { serverNow } from '@/foundation/server-time';
import { phoneWidth, width } from '@/foundation/sizing';
import { type AppointmentRecord, useAppSelector } from '@/foundation/store';
import { strings } from '@/foundation/strings';
import { countdownLabel } from '@/foundation/text';
import { useColors } from '@/foundation/theme';
import { getAppointmentById } from '@/server/appointments';
import { type VelmorAppointmentNode } from '@/server/chat';
import { pictureAddress } from '@/server/consultants/picture-address';
import { useLiveStatus } from '@/shared/sessions/live-status';
import { openSessionChat } from '@/shared/sessions/open';
import { AppSpinner } from '@/ui-kit/button/AppSpinner';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { outline, toLeft, toRight } from '@/ui-kit/icons/draw';
import { ImageWithBlurhash } from '@/ui-kit/images/ImageWithBlurhash';
import { ErrorWindow } from '@/ui-kit/sheets/ErrorWindow';
import { useSheet } from '@/ui-kit/sheets/use-sheet';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { Touchable } from '@/ui-kit/view/Touchable';
import { VariantView } from '@/ui-kit/view/VariantView';
import { SoftBackdrop } from './SoftBackdrop';

interface VelmorCardProps {
  velmorAppointment: VelmorAppointmentNode;
}

/** The reassurance session that the patient has open: how long it lasts, with whom, and the way into its chat. */
export const VelmorCard = ({ velmorAppointment }: VelmorCardProps) => (
  // Another session gets a card of its own: what was loaded for this one would open the wrong chat.
  <OpenSession key={velmorAppointment.appointment} velmorAppointment={velmorAppointment} />
);

function OpenSession({ velmorAppointment }: VelmorCardProps) {
  const { Blue03, Cyan03 } = useColors();
  const name = useAppSelector((state) => state.auth.user?.user.name);
  const problem = useSheet();
  const { isLoading, open } = useReassuranceChat(velmorAppointment, problem.open);
  return (
    <View style={styles.place}>
      {/* For fingers only: keys and screen readers have the button in it. */}
      <Touchable
        {...hiddenFromRecordings}
        accessible={false}
        accessibilityRole={undefined}
        focusable={false}
        activeOpacity={1}
        onPress={open}
        style={styles.card}
      >
        <SoftBackdrop colors={[Blue03, Cyan03]} />
        <View style={styles.greeting}>
          <AppText look="body" strong textAlign="center">
            {strings.formatString(strings.heyUser, { name: name ?? '' })}
          </AppText>
          <AppText look="text" textAlign="center">
            {strings.freeSessionAwaits}
          </AppText>
        </View>
        <TimeLeft expiresAt={velmorAppointment.expiresAt} />
        <Row alignItems="center" justifyContent="space-between" style={styles.bottom}>
          <Consultant velmorAppointment={velmorAppointment} />
          <ChatButton onPress={open} />
        </Row>
        {isLoading ? (
          <View style={styles.cover}>
            <AppSpinner variant="WhiteBase" />
          </View>
        ) : null}
      </Touchable>
      <ErrorWindow state={problem} message={strings.loadingSessionError} />
    </View>
  );
}

/** A line across the card that carries what the session is and how long it stays open. */
function TimeLeft({ expiresAt }: { expiresAt?: number }) {
  return (
    <View style={styles.timeRow}>
      <VariantView variant="Blue02" style={styles.line} />
      <Row variant="WhiteBase" alignItems="center" style={styles.timePill}>
        <AppText look="tiny">{strings.freeSession2}</AppText>
        <Timer expiresAt={expiresAt} />
      </Row>
    </View>
  );
}

function Consultant({ velmorAppointment }: VelmorCardProps) {
  const language = useLang();
  const { consultantImage, consultantImageHash, consultantName } = velmorAppointment;
  return (
    <Row alignItems="center" style={styles.consultant}>
      {consultantImage ? (
        <ImageWithBlurhash
          imageUri={pictureAddress(consultantImage)}
          blurhash={consultantImageHash}
          imageStyle={styles.photo}
        />
      ) : null}
      <AppText look="text" strong numberOfLines={2} style={styles.name}>
        {consultantName[language]}
      </AppText>
    </Row>
  );
}

function ChatButton({ onPress }: { onPress: () => void }) {
  const rtl = useRtl();
  const { BlueBase } = useColors();
  return (
    <Touchable activeOpacity={0.7} onPress={onPress}>
      <Row alignItems="center" style={[styles.chat, { backgroundColor: BlueBase }]}>
        <AppText look="note" strong variant="white">
          {strings.chat2}
        </AppText>
        <AppIcon icon={rtl ? onwardInArabic : onward} size={14} />
      </Row>
    </Touchable>
  );
}

const chevron = { color: 'white', weight: 2 };
const onwardInArabic = outline(toLeft, chevron);
const onward = outline(toRight, chevron);

/** What is left until then. Only this text is drawn again each second. */
function Timer({ expiresAt }: { expiresAt?: number }) {
  return (
    <AppText role="timer" look="tiny" strong variant="BlueBase" textAlign="center" style={style}>
      {countdownLabel(useSecondsLeft(expiresAt, 0, serverNow))}
    </AppText>
  );
}

const style = { minWidth: width(50), fontVariant: ['tabular-nums' as const] };

/** Opens the chat of a reassurance session. Its appointment is read once and then follows the live status. */
function useReassuranceChat(
  { appointment: appointmentId, consultant: consultantId }: VelmorAppointmentNode,
  onFailure: () => void,
) {
  const navigation = useNavigation();
  const isOpening = useRef(false);
  const [isLoading, setIsLoading] = useState(false);
  const [appointment, setAppointment] = useState<AppointmentRecord>();

  useLiveStatus(appointment, (changes) => setAppointment((known) => known && { ...known, ...changes }));

  const load = async () => {
    const read = await getAppointmentById(appointmentId);
    if (!read._id || !read.consultant) throw new Error('The appointment is empty.');
    setAppointment(read);
    // The patient may have gone on to something else meanwhile.
    if (navigation.isFocused()) await openSessionChat(read);
  };

  const open = async () => {
    if (isOpening.current || !appointmentId || !consultantId) return;
    if (appointment) {
      report(homeEvents.reassuranceCardPressed);
      return openSessionChat(appointment);
    }
    isOpening.current = true;
    setIsLoading(true);
    await load().catch(() => {
      if (navigation.isFocused()) onFailure();
    });
    isOpening.current = false;
    setIsLoading(false);
  };
  return { isLoading, open: () => void open() };
}

const styles = StyleSheet.create({
  place: { ...phoneWidth, paddingHorizontal: across.edge },
  card: {
    gap: down.edge,
    paddingVertical: down.edge,
    borderRadius: corner.sheet,
    overflow: 'hidden',
  },
  greeting: { paddingHorizontal: across.edge, gap: down.tight },
  timeRow: { alignItems: 'center', justifyContent: 'center' },
  line: { position: 'absolute', left: 0, right: 0, height: 1 },
  timePill: {
    gap: across.close,
    paddingHorizontal: across.near,
    paddingVertical: down.tight,
    borderRadius: corner.round,
  },
  bottom: { gap: across.near, paddingHorizontal: across.edge },
  consultant: { flex: 1, gap: across.close },
  photo: {
    width: width(36),
    height: width(36),
    borderRadius: width(18),
    borderWidth: width(3),
    borderColor: 'white',
  },
  name: { flex: 1 },
  chat: {
    minWidth: width(85),
    minHeight: width(35),
    justifyContent: 'center',
    gap: across.tight,
    paddingHorizontal: across.near,
    borderRadius: corner.round,
  },
  cover: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(10, 19, 38, 0.4)',
  },
});
