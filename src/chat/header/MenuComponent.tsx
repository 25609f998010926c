import { useChatContext } from '@/chat/chat-context';
import { useEffect, useRef } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import Animated, { useAnimatedStyle, useDerivedValue, withTiming } from 'react-native-reanimated';
import { deleteIcon, helpIcon, mediaIcon, PatientMedicalRecordIcon } from '@/chat-messages/icons';
import { useAfter } from '@/foundation/here';
import { useRtl } from '@/foundation/language';
import { across, corner, lift, TOUCH } from '@/foundation/look';
import { useRootNavigation } from '@/foundation/navigation/hooks';
import { height, useCustomInsets, width } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { FadeIn } from '@/platform/motion';
import { useShowRefund } from '@/server/support';
import { AppSpinner } from '@/ui-kit/button/AppSpinner';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { focusWithin } from '@/ui-kit/pages/focus-within';
import { Backdrop } from '@/ui-kit/sheets/Backdrop';
import { SheetWindow } from '@/ui-kit/sheets/SheetWindow';
import { type useSheet } from '@/ui-kit/sheets/use-sheet';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { Touchable } from '@/ui-kit/view/Touchable';
import { invitePersonIcon, refundIcon } from './icons';

const FADE = 200;

interface MenuComponentProps {
  state: ReturnType<typeof useSheet>;
  onShowInvite: () => void;
  onDeleteChat: () => void;
  showRefundModal: () => void;
  /** Closes the menu by itself once there is something to tell. */
  handelMedicalReportRequest: () => void;
  handelMedicalReportRequestLoading: boolean;
}

/** What else can be done in a chat. What opens a window waits until the menu is gone: phones show one at a time. */
export function MenuComponent(props: MenuComponentProps) {
  const { show, visible, onClose, onCloseAnimationFinished } = props.state;
  useAfter(visible && !show ? FADE : undefined, onCloseAnimationFinished);
  return visible ? (
    <SheetWindow name={strings.chatMenu} onRequestClose={onClose}>
      <Backdrop onPress={() => show && onClose()} />
      <Card {...props} />
    </SheetWindow>
  ) : null;
}

interface Entry {
  label: string;
  icon: string;
  onPress: () => void;
  isBusy?: boolean;
}

function useEntries(props: MenuComponentProps): Entry[] {
  const { close } = props.state;
  const { appointment, messages, setShowMediaModal } = useChatContext();
  const navigation = useRootNavigation();
  const showRefund = useShowRefund(appointment);
  // The cards that the app adds by itself can't be deleted.
  const hasMessages = messages.some(({ key }) => key);
  const medicalReportEnabled = appointment.status === 'completed';
  return [
    {
      label: strings.help,
      icon: helpIcon,
      onPress: () => {
        navigation.navigate('HelpCenter', { appointmentId: appointment._id });
        close();
      },
    },
    { label: strings.media, icon: mediaIcon, onPress: () => close(() => setShowMediaModal(true)) },
    appointment.tag === 'COUPLE_THERAPY' && {
      label: strings.invitePerson,
      icon: invitePersonIcon,
      onPress: () => close(props.onShowInvite),
    },
    hasMessages && {
      label: strings.deleteChat,
      icon: deleteIcon,
      onPress: () =>
        close(() => {
          Keyboard.dismiss();
          props.onDeleteChat();
        }),
    },
    medicalReportEnabled && {
      label: strings.Medical_report,
      icon: PatientMedicalRecordIcon,
      onPress: props.handelMedicalReportRequest,
      isBusy: props.handelMedicalReportRequestLoading,
    },
    showRefund && {
      label: strings.refundAmount,
      icon: refundIcon,
      onPress: () => close(props.showRefundModal),
    },
  ].filter((entry): entry is Entry => Boolean(entry));
}

function Card(props: MenuComponentProps) {
  const { show } = props.state;
  const { top } = useCustomInsets();
  const rtl = useRtl();
  const entries = useEntries(props);
  const card = useRef<View>(null);
  // The arrow keys lead on from there.
  useEffect(() => focusWithin(card.current), []);

  const open = useDerivedValue(() => withTiming(show ? 1 : 0, { duration: FADE }));
  const leaving = useAnimatedStyle(() => ({
    opacity: open.get(),
    transform: [{ translateY: (open.get() - 1) * 16 }],
  }));
  return (
    <Animated.View
      style={[
        styles.place,
        { top: top + height(53), ...(rtl ? { left: width(16) } : { right: width(16) }) },
        !show && styles.left,
        leaving,
      ]}
    >
      <FadeIn duration={FADE} style={styles.card}>
        <View ref={card} collapsable={false} accessibilityRole="menu">
          {entries.map((entry, index) => (
            <MenuEntry key={entry.label} {...entry} isLast={index === entries.length - 1} />
          ))}
        </View>
      </FadeIn>
    </Animated.View>
  );
}

function MenuEntry({ label, icon, onPress, isBusy = false, isLast }: Entry & { isLast: boolean }) {
  return (
    <Touchable
      accessibilityRole="menuitem"
      aria-busy={isBusy}
      disabled={isBusy}
      activeOpacity={0.7}
      onPress={onPress}
      style={styles.entry}
    >
      <Row alignItems="center" borderVariant="Gray03" style={[styles.row, !isLast && styles.divided]}>
        <AppIcon icon={icon} size={20} />
        <AppText look="text">{label}</AppText>
        {isBusy ? (
          <View style={styles.cover}>
            <AppSpinner size={24} />
          </View>
        ) : null}
      </Row>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  place: { position: 'absolute' },
  left: { pointerEvents: 'none' },
  card: {
    minWidth: width(210),
    borderRadius: corner.box,
    backgroundColor: 'white',
    ...lift.menu,
  },
  entry: { borderRadius: corner.box, outlineOffset: -4 },
  row: { minHeight: Math.max(TOUCH, height(48)), paddingHorizontal: across.edge, gap: across.near },
  divided: { borderBottomWidth: 1 },
  cover: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(255, 255, 255, 0.8)',
  },
});
