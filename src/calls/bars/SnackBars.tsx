import { useEffect, useSyncExternalStore } from 'react';
import { StatusBar, StyleSheet } from 'react-native';
import { OngoingAppointment } from '@/calls/ongoing-appointment/OngoingAppointment';
import { invertedHorizontalStyle } from '@/foundation/constants';
import { useRtl } from '@/foundation/language';
import { across } from '@/foundation/look';
import { navigate } from '@/foundation/navigation';
import { height, useCustomInsets } from '@/foundation/sizing';
import { useAppSelector } from '@/foundation/store';
import { strings } from '@/foundation/strings';
import { useColors } from '@/foundation/theme';
import { useKeepAwake } from '@/platform/keep-awake';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { outline } from '@/ui-kit/icons/draw';
import { handset } from '@/ui-kit/icons/shapes';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { Touchable } from '@/ui-kit/view/Touchable';
import { useCallDuration, useIsCallLost } from '../audio/use-call-duration';
import { endOfSession } from '../held-call/end-time';
import { meetingStatus } from '../meeting/meeting-session';
import { heldChannel, watchHeldChannel } from '../session';
import { callScreens } from './call-screens';
import { warnBefore } from './end-alerts';
import { keepRunning } from './keep-running';
import { useTopRoute } from './use-top-route';

/**
 * What lies over every screen: the ways back to a call, a session and a meeting. It comes before the screens in the
 * code, where keyboards and screen readers find it first.
 */
export function SnackBars() {
  const hideAllBars = useAppSelector(({ snackBarStatus }) => snackBarStatus.hideAllBars);
  useEffect(keepRunning, []);
  return (
    <>
      <OngoingCallHeader />
      {hideAllBars ? null : <OngoingAppointment />}
      <OngoingMeetingComponent />
    </>
  );
}

/** Leads back to the call that is held, from every other screen. */
function OngoingCallHeader() {
  const { appointment, callStartTime, callType, isFromAdmin, callLogId } = useAppSelector(
    (state) => state.callAppointment,
  );
  const id = appointment?.id;
  const { name } = useTopRoute();

  const end = appointment ? endOfSession(appointment) : undefined;
  useEffect(() => (end === undefined ? undefined : warnBefore(end)), [end]);

  // One that still rings is answered on its own screen.
  const isAnswered = useSyncExternalStore(watchHeldChannel, heldChannel) === id;
  if (!appointment || !isAnswered || callScreens.includes(name)) return null;
  const open = () =>
    navigate(
      'call-screen',
      { channelName: id, callType, isFromAdmin, callLogId: callLogId ?? undefined },
      { pop: true },
    );
  return <CallBar start={callStartTime} onPress={open} />;
}

/** Counts only while it can be seen. */
function CallBar({ start, onPress }: { start: number | null; onPress: () => void }) {
  const duration = useCallDuration(start);
  const isLost = useIsCallLost();
  return (
    <OngoingBar
      label={strings.goToCallScreen}
      note={isLost ? strings.connectionLost : (duration ?? strings.waitingForSpecialist)}
      onPress={onPress}
    />
  );
}

/** Leads back to the meeting of an event that the patient is in. */
function OngoingMeetingComponent() {
  const { show, eventId, eventName } = useAppSelector((state) => state.eventMeeting);
  const { name } = useTopRoute();
  // A call that rings is answered or declined first.
  if (!show || !eventId || name === 'incoming-call-screen') return null;
  const open = () =>
    navigate(
      'event-meeting',
      {
        eventId,
        callType: 'audio',
        initialStatus: meetingStatus.get() || 'PENDING',
        eventName: eventName ?? undefined,
      },
      { pop: true },
    );
  return <OngoingBar label={strings.goToMeetingScreen} onPress={open} />;
}

const callIcon = outline(handset, { size: 20 });

interface OngoingBarProps {
  label: string;
  /** At the other end. */
  note?: string;
  onPress: () => void;
}

/** Leads back to what goes on while the patient is elsewhere. Screens leave room for it by `useCustomInsets`. */
function OngoingBar({ label, note, onPress }: OngoingBarProps) {
  useKeepAwake();
  const { top } = useCustomInsets(true);
  const { GreenBase } = useColors();
  const rtl = useRtl();
  return (
    <Touchable
      onPress={onPress}
      activeOpacity={1}
      style={[styles.bar, { height: top + height(52), paddingTop: top, backgroundColor: GreenBase }]}
    >
      <StatusBar animated barStyle="dark-content" />
      <Row alignItems="center" justifyContent="space-between" style={styles.row}>
        <Row alignItems="center" style={styles.label}>
          <AppIcon icon={callIcon} size={20} style={invertedHorizontalStyle(rtl)} />
          <AppText look="note" strong variant="BlackBase">
            {label}
          </AppText>
        </Row>
        {note ? (
          <AppText look="note" strong variant="BlackBase">
            {note}
          </AppText>
        ) : null}
      </Row>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  bar: { position: 'absolute', zIndex: 1, top: 0, left: 0, right: 0 },
  row: { flex: 1, paddingHorizontal: across.edge },
  label: { gap: across.close },
});
