import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet } from 'react-native';
import { GestureDetector } from 'react-native-gesture-handler';
import Animated, { FadeIn, FadeOut, LinearTransition } from 'react-native-reanimated';
import { useTopRoute } from '@/calls/bars/use-top-route';
import { useAppActive } from '@/foundation/app-active';
import { useAfter } from '@/foundation/here';
import { across, down } from '@/foundation/look';
import { useCustomInsets, width } from '@/foundation/sizing';
import { type AppointmentRecord, useAppDispatch, useAppSelector } from '@/foundation/store';
import { useAudioBand } from '@/foundation/store/slices/audio';
import { useReportedHeight, setSnackBarStatus } from '@/foundation/store/slices/snack-bar-status';
import { strings } from '@/foundation/strings';
import { isKey } from '@/foundation/text';
import { useColors } from '@/foundation/theme';
import { onValue } from '@/platform/realtime';
import { useLiveWindow } from '@/platform/window';
import { useNoLoginUser } from '@/server/account';
import { refreshAppointments, useAppointments } from '@/server/appointments';
import { useFirebaseListener } from '@/server/realtime';
import { ActivityStrip } from '@/shared/ActivityStrip';
import { openSessionChat } from '@/shared/sessions/open';
import { AppText } from '@/ui-kit/text/AppText';
import { useOutOfReach } from '@/ui-kit/view/out-of-reach';
import { Touchable } from '@/ui-kit/view/Touchable';
import { DragHandle } from './DragHandle';
import { bottomOn, isOnHome, isOutOfSight } from './place';
import { useDrag, type Drag } from './use-drag';

/** Leads to the chat of the session that runs, from every other screen. */
export function OngoingAppointment() {
  const appointment = useOngoingAppointment();
  const route = useTopRoute();
  // Kept here, so that the card of the next session lies where the patient has moved this one.
  const drag = useDrag(route.place);
  // A session that a consultant holds lapses unless it is paid for, and only the home shows it.
  const isHeldShown = useAppSelector((state) => state.snackBarStatus.showHomeTreatmentPlanBanner);
  return appointment && !(isHeldShown && isOnHome(route)) ? (
    <OngoingAppointmentComponent appointment={appointment} route={route} drag={drag} />
  ) : null;
}

const feet: Partial<Record<string, 'commentFootHeight' | 'invitationHeight' | 'joinFootHeight'>> = {
  'nrs-result': 'invitationHeight',
  'post-details-screen': 'commentFootHeight',
  mettingdetails: 'joinFootHeight',
};

interface OngoingAppointmentComponentProps {
  appointment: AppointmentRecord;
  route: ReturnType<typeof useTopRoute>;
  drag: Drag;
}

/** A card above the lower edge of every screen, which can be moved and pushed aside. */
function OngoingAppointmentComponent({ appointment, route, drag }: OngoingAppointmentComponentProps) {
  const { left, right, bottom } = useCustomInsets();
  const { WhiteBase } = useColors();
  const whole = useLiveWindow().width - width(40);
  const open = () => void openSessionChat(appointment);
  const reportHeight = useReportedHeight('ongoingAppointmentHeight');
  const card = useOutOfReach(isOutOfSight(route.name));
  const band = useAudioBand();
  const played = useAppSelector(({ audio }) => audio.data.program?.id);
  // The page of another program hides the track.
  const track = route.name === 'program-details' && route.programId !== played ? 0 : band;
  const foot = useAppSelector(({ snackBarStatus }) => snackBarStatus[feet[route.name] ?? 'payFootHeight']);
  const place = {
    left: across.edge + left,
    right: across.edge + right,
    bottom: bottomOn(route, bottom, track, foot),
  };
  return (
    <Animated.View
      ref={card}
      entering={FadeIn.duration(700).delay(500)}
      exiting={FadeOut.duration(700)}
      layout={LinearTransition}
      onLayout={reportHeight}
      style={[styles.place, place]}
    >
      <GestureDetector gesture={drag.pan}>
        <Animated.View style={[styles.card, { backgroundColor: WhiteBase }, drag.moving]}>
          <Touchable activeOpacity={0.7} onPress={drag.unlessDragged(open)}>
            <Animated.View style={styles.texts}>
              <AppText look="note" strong>
                {strings.ongoingAppointment}
              </AppText>
              <AppText look="note" variant="GrayBase">
                {strings.toChat}
              </AppText>
            </Animated.View>
            <ActivityStrip length={whole} part={0.4} shrinksTo={0.8} duration={1100} style={styles.strip} />
          </Touchable>
          <DragHandle drag={drag} label={strings.ongoingAppointment} iconSize={40} corner={CORNER} />
        </Animated.View>
      </GestureDetector>
    </Animated.View>
  );
}

const CORNER = width(8);

const SETTLED_AFTER = 300;

/** The session that runs now. The store is told of it, because other cards make room for this one. */
function useOngoingAppointment() {
  const isGuest = useNoLoginUser();
  const { data, isLoading, isFetching, isPaused, refetch } = useAppointments('on-going', 1, !isGuest);
  // Without a connection nothing is asked until it is back, and it isn't known what runs.
  const isAsking = !isPaused && (isLoading || isFetching);
  // Stays while the server is asked again.
  const [ongoing, setOngoing] = useState<AppointmentRecord>();
  const latest = isAsking ? ongoing : isPaused ? undefined : data?.data[0];
  if (latest !== ongoing) setOngoing(latest);
  const hasOngoing = Boolean(ongoing);
  const followed = ongoing && !ongoing.isInPersonSession ? ongoing.id : undefined;

  useFirebaseListener(() => {
    if (!isKey(followed)) return undefined;
    return onValue<{ status?: string }>(`appointment-status/${followed}`, (node) => {
      // The list of sessions may be open, and still calls it running.
      if (node && node.status !== 'on-going') refreshAppointments();
    });
  }, [followed]);

  const isActive = useAppActive();
  const comeBack = useEffectEvent(() => {
    // A session may have begun while the phone slept, and nothing else here would learn of it.
    if (!isGuest) void refetch({ cancelRefetch: false });
  });
  useEffect(() => {
    if (isActive) comeBack();
  }, [isActive]);

  const dispatch = useAppDispatch();
  const publish = () => void dispatch(setSnackBarStatus({ haveOngoingAppointment: hasOngoing }));
  useAfter(isAsking ? undefined : SETTLED_AFTER, publish, [hasOngoing]);

  return isGuest || !followed ? undefined : ongoing;
}

const styles = StyleSheet.create({
  place: { position: 'absolute', zIndex: 1 },
  card: { borderRadius: CORNER, boxShadow: '0 1px 3px rgba(0, 0, 0, 0.2)' },
  texts: { padding: across.edge, gap: down.tight },
  strip: { borderRadius: 2, marginHorizontal: 4, marginBottom: 4 },
});
