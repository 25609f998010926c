import { useEventMeetingContext } from '@/calls/meeting/event-meeting-context';
import { type ReactNode, useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet } from 'react-native';
import { useRtl } from '@/foundation/language';
import { across, corner, down } from '@/foundation/look';
import { useRootNavigation } from '@/foundation/navigation/hooks';
import { phoneWidth, width } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { type ColorName } from '@/foundation/theme';
import { callEngine } from '@/platform/call-engine';
import { softTap } from '@/platform/device';
import { useResetUnReadEventChatCount, useUnreadEventMessages } from '@/server/events';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { Touchable } from '@/ui-kit/view/Touchable';
import { VariantView } from '@/ui-kit/view/VariantView';
import {
  chatIcon,
  hangUpIcon,
  micOffIcon,
  micOnIcon,
  speakerIcon,
  videoOffIcon,
  videoOnIcon,
} from '../icons';
import { endCall, heldChannel } from '../session';

/** What the patient does in a meeting. */
export function MeetingButtons() {
  const { own, eventId, switchDevice } = useEventMeetingContext();
  // A meeting that has yet to begin begins loud, whatever the last call was like.
  const [isLoud, setLoud] = useState(() => heldChannel() !== eventId || callEngine.isLoudspeakerOn());
  const isLive = own?.hasAudio === true;
  const isSeen = own?.hasVideo === true;

  const switchSpeaker = async () => {
    if (!(await callEngine.setLoudspeaker(!isLoud))) return;
    softTap();
    setLoud(!isLoud);
  };
  return (
    <VariantView variant="grayBackground" style={styles.panel}>
      <Row justifyContent="space-between" style={styles.buttons}>
        <ChatButton />
        <Switch
          isOn={isLoud}
          icon={speakerIcon}
          label={strings.loudspeaker}
          onPress={() => void switchSpeaker()}
        />
        <Switch
          isOn={isSeen}
          icon={isSeen ? videoOnIcon : videoOffIcon}
          label={strings.camera}
          onPress={() => void switchDevice('camera', !isSeen)}
        />
        <Switch
          isOn={isLive}
          icon={isLive ? micOnIcon : micOffIcon}
          label={strings.microphone}
          onPress={() => void switchDevice('microphone', !isLive)}
        />
        <RoundButton
          variant="RedBase"
          icon={hangUpIcon}
          label={strings.hangUp}
          onPress={() => void endCall()}
        />
      </Row>
    </VariantView>
  );
}

/** The meeting goes on while the patient writes. */
function ChatButton() {
  const { eventId, status } = useEventMeetingContext();
  const navigation = useRootNavigation();
  const rtl = useRtl();
  const unread = useUnreadEventMessages(eventId);
  const { mutate } = useResetUnReadEventChatCount(eventId);
  const reset = useEffectEvent(() => mutate());
  useEffect(() => reset(), [eventId]);

  const open = () => {
    mutate();
    const { routes, index } = navigation.getState();
    const chat = routes.findLastIndex(
      ({ name, params = {} }) => name === 'event-chat' && 'eventId' in params && params.eventId === eventId,
    );
    // One that is open already still holds what the patient has begun to write.
    if (chat >= 0) navigation.pop(index - chat);
    else navigation.navigate('event-chat', { eventId, initialStatus: status });
  };
  return (
    <RoundButton variant="BlueBase" icon={chatIcon} label={strings.groupChat} onPress={open}>
      {unread > 0 ? (
        <VariantView
          variant="RedBase"
          borderVariant="WhiteBase"
          style={[styles.badge, { [rtl ? 'right' : 'left']: width(10) }]}
        >
          <AppText size={10} weight="500" variant="WhiteBase">
            {unread > 99 ? '99+' : unread}
          </AppText>
        </VariantView>
      ) : null}
    </RoundButton>
  );
}

interface SwitchProps {
  isOn: boolean;
  icon: (color?: string) => string;
  label: string;
  onPress: () => void;
}

const Switch = ({ isOn, icon, ...rest }: SwitchProps) => (
  <RoundButton
    variant={isOn ? 'WhiteBase' : 'GrayBase'}
    icon={icon(isOn ? undefined : 'white')}
    isOn={isOn}
    {...rest}
  />
);

interface RoundButtonProps {
  variant: ColorName;
  icon: string;
  label: string;
  /** Only for a button that switches something. */
  isOn?: boolean;
  onPress: () => void;
  children?: ReactNode;
}

const RoundButton = ({ variant, icon, label, isOn, onPress, children }: RoundButtonProps) => (
  <Touchable
    accessibilityRole={isOn === undefined ? 'button' : 'switch'}
    accessibilityLabel={label}
    aria-checked={isOn}
    onPress={onPress}
  >
    <VariantView variant={variant} style={styles.button}>
      <AppIcon icon={icon} />
    </VariantView>
    {children}
  </Touchable>
);

const SIDE = width(56);

const styles = StyleSheet.create({
  panel: {
    paddingHorizontal: across.edge,
    paddingVertical: down.apart,
    borderTopLeftRadius: corner.sheet,
    borderTopRightRadius: corner.sheet,
  },
  buttons: phoneWidth,
  button: {
    width: SIDE,
    height: SIDE,
    borderRadius: corner.round,
    alignItems: 'center',
    justifyContent: 'center',
  },
  badge: {
    position: 'absolute',
    top: 3,
    minWidth: width(19),
    height: width(19),
    paddingHorizontal: 2,
    borderWidth: 1,
    borderRadius: corner.round,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
