import { StyleSheet } from 'react-native';
import { GestureDetector } from 'react-native-gesture-handler';
import Animated, { FadeIn, FadeOut, LinearTransition } from 'react-native-reanimated';
import { type useTopRoute } from '@/calls/bars/use-top-route';
import { openSessionChat } from '@/chat';
import { across, down } from '@/foundation/look';
import { useCustomInsets, width } from '@/foundation/sizing';
import { type AppointmentRecord } from '@/foundation/store';
import { useReportedHeight } from '@/foundation/store/slices/snack-bar-status';
import { strings } from '@/foundation/strings';
import { useColors } from '@/foundation/theme';
import { AppText } from '@/ui-kit/text/AppText';
import { Touchable } from '@/ui-kit/view/Touchable';
import { ActivityStrip } from './ActivityStrip';
import { DragHandle } from './DragHandle';
import { bottomOn, isOutOfSight } from './place';
import { type Drag } from './use-drag';

interface OngoingAppointmentComponentProps {
  appointment: AppointmentRecord;
  route: ReturnType<typeof useTopRoute>;
  drag: Drag;
}

/** A card above the lower edge of every screen, which can be moved and pushed aside. */
export function OngoingAppointmentComponent({ appointment, route, drag }: OngoingAppointmentComponentProps) {
  const { left, right, bottom } = useCustomInsets();
  const { WhiteBase } = useColors();
  const open = () => void openSessionChat(appointment);
  const reportHeight = useReportedHeight('ongoingAppointmentHeight');
  const inert = { inert: isOutOfSight(route.name) } as object;
  const place = {
    left: across.edge + left,
    right: across.edge + right,
    bottom: bottomOn(route.name, route.tab, bottom),
  };
  return (
    <Animated.View
      {...inert}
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
            <ActivityStrip />
          </Touchable>
          <DragHandle drag={drag} label={strings.ongoingAppointment} iconSize={40} corner={CORNER} />
        </Animated.View>
      </GestureDetector>
    </Animated.View>
  );
}

const CORNER = width(8);

const styles = StyleSheet.create({
  place: { position: 'absolute', zIndex: 1 },
  card: { borderRadius: CORNER, boxShadow: '0 1px 3px rgba(0, 0, 0, 0.2)' },
  texts: { padding: across.edge, gap: down.tight },
});
