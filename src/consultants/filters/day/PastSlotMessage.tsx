/*
 * Shows the earliest possible time and, below it, an underlined link to an instant session. The
 * host decides when the message is drawn and supplies the time as finished text. A tap on the link
 * runs the host's onLeave, then sets the home tab flag in the store, and last navigates to the
 * home screen with a parameter that asks for the instant consult modal.
 */
import { StyleSheet, View } from 'react-native';
import { navigate } from '@/foundation/navigation';
import { height, width } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { useAppDispatch } from '@/foundation/store';
import { setHomeTabClicked } from '@/foundation/store/slices/utils';
import { AppText } from '@/ui-kit/text/AppText';
import { Touchable } from '@/ui-kit/view/Touchable';

interface PastSlotMessageProps {
  /** The earliest one: "11:00 am". */
  time: string;
  /**
   * Runs before the store and the navigation are touched, so the host can put away what it has
   * open first.
   */
  onLeave: () => void;
}

/** Says when a session can begin, and where somebody is found who can't wait for it. */
export function PastSlotMessage({ time, onLeave }: PastSlotMessageProps) {
  const dispatch = useAppDispatch();
  const goToInstantSession = () => {
    onLeave();
    dispatch(setHomeTabClicked(true));
    navigate('home-bottom-tabs', { screen: 'home', params: { showInstantConsultModal: true } });
  };
  return (
    <View aria-live="polite" style={styles.block}>
      <AppText variant="GrayBase" size={13} textAlign="center">
        {strings.formatString(strings.pastSlotMessage, { time })}
      </AppText>
      <Touchable onPress={goToInstantSession} activeOpacity={0.7} hitSlop={14}>
        <AppText variant="BlueBase" size={13} weight="500" textAlign="center" style={styles.link}>
          {strings.bookInstantSession3}
        </AppText>
      </Touchable>
    </View>
  );
}

const styles = StyleSheet.create({
  block: { alignItems: 'center', gap: height(8), marginTop: height(8), paddingHorizontal: width(16) },
  link: { textDecorationLine: 'underline' },
});
