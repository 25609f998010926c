import { StyleSheet } from 'react-native';
import { across } from '@/foundation/look';
import { strings } from '@/foundation/strings';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { useCallContext } from '../call-context';
import { micOffGrayIcon } from '../icons';
import { useCallDuration, useIsCallLost } from './use-call-duration';

/** The line below the other side's name: awaited, muted, or how long the call has run. */
export function CallTimer() {
  const { isFromAdmin, adminUid, consultantUid, callStartTime } = useCallContext();
  const duration = useCallDuration(callStartTime);
  const isLost = useIsCallLost();
  const party = isFromAdmin ? adminUid : consultantUid;
  const isHere = party !== undefined && !party.isOffline;

  if (isHere && party.hasAudio === false) {
    return (
      <Row alignItems="center" accessibilityLiveRegion="polite" style={styles.muted}>
        <AppIcon icon={micOffGrayIcon} size={16} />
        <AppText look="text" variant="GrayBase">
          {isFromAdmin ? strings.muteMessage2 : strings.muteMessage}
        </AppText>
      </Row>
    );
  }
  const waiting = isFromAdmin ? strings.calling : strings.waitingForSpecialist;
  const text = isLost ? (duration ?? strings.downNetworkQuality) : (isHere && duration) || waiting;
  return (
    <AppText
      look="text"
      variant="GrayBase"
      textAlign="center"
      // Nobody wants to hear each second.
      accessibilityLiveRegion={isHere ? 'none' : 'polite'}
      style={styles.time}
    >
      {text}
    </AppText>
  );
}

const styles = StyleSheet.create({
  muted: { gap: across.tight },
  // The digits keep their places while they change.
  time: { fontVariant: ['tabular-nums'] },
});
