import { useState, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { LinearTransition, FadeIn, FadeOut } from 'react-native-reanimated';
import { useCallAppointment } from '@/calls/held-call/use-call-appointment';
import { heldChannel, switchCamera, switchMicrophone } from '@/calls/session';
import { vibrate } from '@/foundation/constants';
import { useAfter, useUserId } from '@/foundation/here';
import { across, corner, down, lift } from '@/foundation/look';
import { useRouteParams } from '@/foundation/navigation/hooks';
import { getAndRequestCameraPermission, getAndRequestMicPermission } from '@/foundation/permissions';
import { height, phoneWidth, useCustomInsets, width } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { isKey } from '@/foundation/text';
import { useColors } from '@/foundation/theme';
import { callEngine } from '@/platform/call-engine';
import { onValue } from '@/platform/realtime';
import { useFirebaseListener } from '@/server/realtime';
import { openSessionChat } from '@/shared/sessions/open';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { AppText } from '@/ui-kit/text/AppText';
import { AnimatedColorView } from '@/ui-kit/view/AnimatedColorView';
import { LiveView } from '@/ui-kit/view/LiveView';
import { Touchable } from '@/ui-kit/view/Touchable';
import { VariantRow } from '@/ui-kit/view/VariantRow';
import { VariantView } from '@/ui-kit/view/VariantView';
import { useCallContext } from '../call-context';
import {
  chatIcon,
  hangUpIcon,
  micOffIcon,
  micOnIcon,
  speakerIcon,
  videoOffIcon,
  videoOnIcon,
} from '../icons';

/** Backgrounds of the round buttons. */
const callButtonColors = { usual: '#A6A6A6', off: '#FFFFFF', hangUp: '#DB1818' };

/** What the patient does in a call. The buttons stand the same way round in both languages. */
export function ButtonsContainer() {
  const { mode, isFromAdmin, patientUid, endCall, ...devices } = useCallContext();
  const colors = useColors();
  const { bottom } = useCustomInsets();
  const [hint, setHint] = useHint();
  const { channelName } = useRouteParams<'call-screen'>();
  // A call that has yet to begin begins like this.
  const [isLoud, setIsLoud] = useState(() =>
    heldChannel() === channelName ? callEngine.isLoudspeakerOn() : !isFromAdmin,
  );
  const isHeard = patientUid?.hasAudio === true;
  const isSeen = patientUid?.hasVideo === true;

  const tell = (text: string, icon: string) => {
    vibrate();
    setHint({ text, icon });
  };
  const turnLoudspeaker = async () => {
    if (!(await callEngine.setLoudspeaker(!isLoud))) return;
    setIsLoud(!isLoud);
    tell(isLoud ? strings.speakerOffHint : strings.speakerOnHint, speakerIcon());
  };
  const turnMicrophone = async () => {
    if (!isHeard && !devices.micPermission) {
      if (!(await getAndRequestMicPermission())) return devices.askInSettings('mic');
      devices.setMicPermission(true);
    }
    if (!(await switchMicrophone(!isHeard))) return;
    if (isHeard) tell(strings.miceOffHint, micOffIcon());
    else tell(strings.miceOnHint, micOnIcon());
  };
  const turnCamera = async () => {
    if (!isSeen && !devices.cameraPermission) {
      if (!(await getAndRequestCameraPermission())) return devices.askInSettings('camera');
      devices.setCameraPermission(true);
    }
    if (!(await switchCamera(!isSeen))) return;
    if (isSeen) tell(strings.cameraOffHint, videoOffIcon());
    else tell(strings.cameraOnHint, videoOnIcon());
  };

  return (
    <View
      pointerEvents="box-none"
      style={[styles.place, { marginBottom: Math.max(bottom + height(2), down.edge) }]}
    >
      <AnimatedColorView
        state={mode === 'video'}
        colorRange={[colors.grayBackground, colors.white]}
        style={styles.row}
      >
        <HintBubble hint={hint} />
        {isFromAdmin ? null : <ChatButton />}
        <CallButton
          icon={speakerIcon(isLoud ? 'white' : undefined)}
          label={strings.loudspeaker}
          isOn={isLoud}
          onPress={() => void turnLoudspeaker()}
        />
        {isFromAdmin ? null : (
          <CallButton
            icon={isSeen ? videoOnIcon('white') : videoOffIcon()}
            label={strings.camera}
            isOn={isSeen}
            color={isSeen ? callButtonColors.usual : callButtonColors.off}
            onPress={() => void turnCamera()}
          />
        )}
        <CallButton
          icon={isHeard ? micOnIcon('white') : micOffIcon()}
          label={strings.microphone}
          isOn={isHeard}
          color={isHeard ? callButtonColors.usual : callButtonColors.off}
          onPress={() => void turnMicrophone()}
        />
        <CallButton
          icon={hangUpIcon}
          label={strings.hangUp}
          color={callButtonColors.hangUp}
          onPress={() => void endCall()}
        />
      </AnimatedColorView>
    </View>
  );
}

/** The call goes on meanwhile. A chat that is open further down comes back to the front. */
function ChatButton() {
  const appointment = useCallAppointment();
  const appointmentId = appointment?._id;
  const userId = useUserId();
  const [unread, setUnread] = useState(0);
  useFirebaseListener(() => {
    if (!isKey(userId) || !isKey(appointmentId)) return undefined;
    return onValue(`PatientChatCount/${userId}/${appointmentId}`, (count) => setUnread(Number(count) || 0));
  }, [appointmentId]);
  return (
    <CallButton
      icon={chatIcon}
      label={unread ? `${strings.conversation}, ${unread}` : strings.conversation}
      onPress={() => appointment && void openSessionChat(appointment, { pop: true })}
    >
      {unread ? <VariantView variant="RedBase" style={styles.unread} /> : null}
    </CallButton>
  );
}

interface CallButtonProps {
  icon: string;
  label: string;
  color?: string;
  /** Only for a button that switches something. */
  isOn?: boolean;
  onPress: () => void;
  children?: ReactNode;
}

function CallButton({
  icon,
  label,
  color = callButtonColors.usual,
  isOn,
  onPress,
  children,
}: CallButtonProps) {
  return (
    <Animated.View layout={LinearTransition}>
      <Touchable
        accessibilityRole={isOn === undefined ? 'button' : 'switch'}
        accessibilityLabel={label}
        aria-checked={isOn}
        activeOpacity={0.75}
        onPress={onPress}
        style={[styles.button, { backgroundColor: color }]}
      >
        <AppIcon icon={icon} size={24} />
        {children}
      </Touchable>
    </Animated.View>
  );
}

const side = width(53);

type Hint = { text: string; icon: string };

const SHOWN_FOR = 3000;

/** What the last button did. The newest hint stays its whole time. */
function useHint() {
  const [hint, setHint] = useState<Hint>();
  useAfter(hint && SHOWN_FOR, () => setHint(undefined), [hint]);
  return [hint, setHint] as const;
}

/** Stands over the row of buttons that it is drawn in. */
function HintBubble({ hint }: { hint: Hint | undefined }) {
  return (
    <LiveView pointerEvents="none" aria-live="polite" style={styles.hintPlace}>
      {hint ? (
        <Animated.View entering={FadeIn.duration(100)} exiting={FadeOut.duration(100)}>
          <VariantRow variant="WhiteBase" alignItems="center" style={styles.bubble}>
            <AppIcon icon={hint.icon} size={14} />
            <AppText look="badge">{hint.text}</AppText>
          </VariantRow>
        </Animated.View>
      ) : null}
    </LiveView>
  );
}

const styles = StyleSheet.create({
  place: { ...phoneWidth, paddingHorizontal: across.edge },
  row: {
    flexDirection: 'row',
    justifyContent: 'space-evenly',
    paddingVertical: across.near,
    borderRadius: width(84),
  },
  unread: {
    position: 'absolute',
    top: 0,
    right: 0,
    width: width(14),
    height: width(14),
    borderRadius: corner.round,
  },
  button: {
    width: side,
    height: side,
    borderRadius: corner.round,
    alignItems: 'center',
    justifyContent: 'center',
    boxShadow: '0 2px 6px rgba(10, 19, 38, 0.16)',
  },
  hintPlace: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: '100%',
    marginBottom: height(35),
    alignItems: 'center',
  },
  bubble: {
    gap: across.tight,
    paddingHorizontal: across.near,
    paddingVertical: down.tight,
    borderRadius: corner.round,
    ...lift.menu,
  },
});
