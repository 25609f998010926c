import { StyleSheet, View } from 'react-native';
import { type SharedValue } from 'react-native-reanimated';
import { hiddenFromRecordings, report } from '@/foundation/analytics';
import { homeEvents } from '@/foundation/analytics/events/home';
import { useRtl } from '@/foundation/language';
import { lazy } from '@/foundation/lazy';
import { across } from '@/foundation/look';
import { useAppSelector } from '@/foundation/store';
import { strings } from '@/foundation/strings';
import { useNoLoginUser } from '@/server/account';
import { arrowLeft, arrowRight } from '@/ui-kit/icons';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { useSheet } from '@/ui-kit/sheets/use-sheet';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { Touchable } from '@/ui-kit/view/Touchable';
import { AnimatedEmojis } from './AnimatedEmojis';
import { useTodaysMood } from './use-todays-mood';

const MoodSettingsModal = lazy(async () => ({
  default: (await import('@/mood/chat/MoodSettingsModal')).MoodSettingsModal,
}));

function Greeting() {
  const name = useAppSelector((state) => state.auth.user?.user?.name) ?? '';
  return (
    <AppText look="body" strong numberOfLines={1} accessibilityRole="header" {...hiddenFromRecordings}>
      {`${strings.hi2} ${name} 👋`}
    </AppText>
  );
}

/** Greets the patient, and asks for today's mood until it is there. */
export function MoodEntry({ translateYModal }: { translateYModal: SharedValue<number> }) {
  const rtl = useRtl();
  const isGuest = useNoLoginUser();
  const sheet = useSheet();
  const { isKnown, mood } = useTodaysMood();
  if (!isGuest && (!isKnown || mood)) {
    return (
      <View style={styles.texts}>
        <Greeting />
      </View>
    );
  }

  const open = () => {
    if (!isGuest) report(homeEvents.moodPressed);
    sheet.open();
  };
  return (
    <>
      <Touchable activeOpacity={0.7} aria-label={strings.howToFeelToday} onPress={open} style={styles.texts}>
        <Row alignItems="center" style={styles.entry}>
          <AnimatedEmojis />
          <View style={styles.texts}>
            <Greeting />
            <Row alignItems="center">
              <AppText look="note" variant="GrayBase" numberOfLines={1} style={styles.question}>
                {strings.howToFeelToday}
              </AppText>
              <AppIcon icon={rtl ? arrowLeft : arrowRight} size={16} />
            </Row>
          </View>
        </Row>
      </Touchable>
      {sheet.visible ? <MoodSettingsModal state={sheet} translateYModal={translateYModal} /> : null}
    </>
  );
}

const styles = StyleSheet.create({
  texts: { flex: 1 },
  entry: { gap: across.close },
  question: { flexShrink: 1 },
});
