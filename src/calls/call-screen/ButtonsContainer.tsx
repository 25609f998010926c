import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useCallAppointment } from '@/calls/held-call/use-call-appointment';
import { heldChannel, switchCamera, switchMicrophone } from '@/calls/session';
import { vibrate } from '@/foundation/constants';
import { across, corner, down } from '@/foundation/look';
import { useRouteParams } from '@/foundation/navigation/hooks';
import { getAndRequestCameraPermission, getAndRequestMicPermission } from '@/foundation/permissions';
import { height, phoneWidth, useCustomInsets, width } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { useColors } from '@/foundation/theme';
import { isKey } from '@/foundation/text';
import { callEngine } from '@/platform/call-engine';
import { isIos } from '@/platform/device';
import { onValue } from '@/platform/realtime';
import { useUserId } from '@/server/account';
import { useFirebaseListener } from '@/server/realtime';
import { AnimatedColorView } from '@/ui-kit/view/AnimatedColorView';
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
import { CallButton, callButtonColors } from './CallButton';
import { HintBubble, useHint } from './Hint';
import { useOpenChat } from './use-open-chat';

const { usual, off, hangUp } = callButtonColors;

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
      style={[styles.place, { marginBottom: isIos && bottom ? bottom + height(2) : down.edge }]}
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
            color={isSeen ? usual : off}
            onPress={() => void turnCamera()}
          />
        )}
        <CallButton
          icon={isHeard ? micOnIcon('white') : micOffIcon()}
          label={strings.microphone}
          isOn={isHeard}
          color={isHeard ? usual : off}
          onPress={() => void turnMicrophone()}
        />
        <CallButton icon={hangUpIcon} label={strings.hangUp} color={hangUp} onPress={() => void endCall()} />
      </AnimatedColorView>
    </View>
  );
}

function ChatButton() {
  const appointmentId = useCallAppointment()?._id;
  const userId = useUserId();
  const [unread, setUnread] = useState(0);
  useFirebaseListener(() => {
    if (!isKey(userId) || !isKey(appointmentId)) return undefined;
    return onValue(`PatientChatCount/${userId}/${appointmentId}`, (count) => setUnread(Number(count) || 0));
  }, [appointmentId]);
  const open = useOpenChat();
  return (
    <CallButton
      icon={chatIcon}
      label={unread ? `${strings.conversation}, ${unread}` : strings.conversation}
      onPress={() => void open()}
    >
      {unread ? <VariantView variant="RedBase" style={styles.unread} /> : null}
    </CallButton>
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
});
