/*
 * Shows the pause after the last code and two ways to get another. While seconds remain, the first
 * line is grey text with the time left; at 0 it becomes a link. The second link offers the other
 * channel. Nothing is requested here: both presses go to the host, which restarts the countdown by
 * passing a new `timerStartTime`.
 */
import { StyleSheet, View } from 'react-native';
import { across } from '@/foundation/look';
import { useSecondsLeft } from '@/foundation/seconds-left';
import { height } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { getDurationLabel } from '@/foundation/text/duration-label';
import { AppSpinner } from '@/ui-kit/button/AppSpinner';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { smsVerifySvg, whatsappVerifySvg } from '@/ui-kit/icons/contact';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { Touchable } from '@/ui-kit/view/Touchable';
import { VariantView } from '@/ui-kit/view/VariantView';

/** Seconds after the last code until a new one can be asked for. */
const PAUSE = 60;

interface TimerProps {
  /** When the last code was asked for. */
  timerStartTime?: number;
  /**
   * The channel in use now; the second link names the opposite one. With text messages that link
   * is there at once, with WhatsApp only when the pause is over.
   */
  isWhatsapp: boolean;
  /**
   * Covers both links with a spinner. The cover comes last in the view, so it lies on top of them.
   */
  isLoading?: boolean;
  handleResndCode: () => void;
  /**
   * Gets no channel, so the host has to work out which one is the other.
   */
  changeVerificationMethod: () => void;
}

/** Says when a new code can be asked for, and offers the other channel. */
export function Timer(props: TimerProps) {
  const { timerStartTime, isWhatsapp, isLoading = false } = props;
  const seconds = useSecondsLeft(timerStartTime, PAUSE);
  // Only exactly 0 counts as over, so the countdown must stop there and never go below it.
  const isOver = seconds === 0;
  return (
    <View>
      <Touchable disabled={!isOver} activeOpacity={0.6} onPress={props.handleResndCode} style={styles.link}>
        <AppText look="text" weight={isOver ? '500' : '400'} variant={isOver ? 'BlueBase' : 'fontGrey'}>
          {isOver ? strings.resend : `${strings.youcanSendAfter} ${getDurationLabel(seconds)}`}
        </AppText>
      </Touchable>
      {isOver || !isWhatsapp ? (
        <Touchable activeOpacity={0.6} onPress={props.changeVerificationMethod} style={styles.link}>
          <Row alignItems="center" style={styles.channel}>
            <AppIcon icon={isWhatsapp ? smsVerifySvg : whatsappVerifySvg} size={20} />
            <AppText look="text" strong>
              {isWhatsapp ? strings.verifyViaSMS2 : strings.VerificationViaWhatsapp}
            </AppText>
          </Row>
        </Touchable>
      ) : null}
      {isLoading ? (
        <VariantView variant="WhiteBase" style={styles.cover}>
          <AppSpinner size={24} />
        </VariantView>
      ) : null}
    </View>
  );
}

/**
 * `minHeight` keeps a short link easy to hit and still lets a longer text grow.
 */
const styles = StyleSheet.create({
  link: { minHeight: height(44), justifyContent: 'center' },
  channel: { gap: across.close },
  cover: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
});
