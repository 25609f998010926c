/*
 * Shows either a question for today's mood or a plain greeting, and owns the sheet in which the
 * mood is noted. A press on the question and a choice in the strip of faces both go through one
 * guarded step, which opens the sheet with or without a mood id. The sheet is rendered beside the
 * two views, not inside the question, so it stays when a new mood makes the question disappear. On
 * mount the sheet may also open by itself, if a mood was left.
 */
import { useEffect, useEffectEvent } from 'react';
import { StyleSheet, View } from 'react-native';
import { type SharedValue } from 'react-native-reanimated';
import { hiddenFromRecordings, report } from '@/foundation/analytics';
import { homeEvents } from '@/foundation/analytics/events/home';
import { IsIos } from '@/foundation/constants';
import { useRtl } from '@/foundation/language';
import { lazy, lazySheet } from '@/foundation/lazy';
import { across } from '@/foundation/look';
import { useAppSelector } from '@/foundation/store';
import { strings } from '@/foundation/strings';
import { useWeekOfMoods } from '@/mood/home';
import { leftMood } from '@/mood/sheet/left-mood';
import { isPhoneApp } from '@/platform/device';
import { useNoLoginUser } from '@/server/account';
import { useGuestStep } from '@/shared/guest-step';
import { arrowLeft, arrowRight } from '@/ui-kit/icons';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { useSheet } from '@/ui-kit/sheets/use-sheet';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { Touchable } from '@/ui-kit/view/Touchable';
import { SheetPart } from '@/ui-kit/states/SheetPart';
import { AnimatedEmojis } from './AnimatedEmojis';

/**
 * The module has a named export, so it is wrapped as the default that lazy loading expects.
 */
const MoodSettingsModal = lazySheet(async () => ({
  default: (await import('@/mood/sheet/MoodSettingsModal')).MoodSettingsModal,
}));

/**
 * Rendered only where pages can be pulled; elsewhere this import isn't asked for.
 */
const FaceStrip = lazy(async () => ({ default: (await import('./FaceStrip')).FaceStrip }));

/** Only iPhones let a page be pulled past its top. */
const pullsPages = IsIos && isPhoneApp;

function Greeting() {
  // Without a signed-in user the name is empty, and its text is left out of the row below.
  const name = useAppSelector((state) => state.auth.user?.user?.name) ?? '';
  return (
    <Row accessible accessibilityRole="header" style={styles.greeting} {...hiddenFromRecordings}>
      <AppText look="body" strong>
        {strings.hi2}
      </AppText>
      {/* In one text with a greeting in another script, a long name would lose its beginning. */}
      {name ? (
        <AppText look="body" strong numberOfLines={1} style={styles.name}>
          {name}
        </AppText>
      ) : null}
      <AppText look="body">👋</AppText>
    </Row>
  );
}

interface MoodEntryProps {
  /** Receives how far the sheet is open. */
  translateYModal: SharedValue<number>;
  /** How far the page below is scrolled. */
  scrolled: SharedValue<number>;
}

/** Greets the patient, and asks for today's mood until it is there. */
export function MoodEntry({ translateYModal, scrolled }: MoodEntryProps) {
  const isGuest = useNoLoginUser();
  const sheet = useSheet<string | undefined>();
  // Until the week is known, a signed-in patient sees the plain greeting, so the question doesn't
  // flash up for someone who has answered already. Guests get the question without waiting.
  const { isKnown, mood } = useWeekOfMoods();
  // The question calls this without an id, the strip of faces with the id of the chosen mood.
  const answer = useGuestStep((moodId?: string) => {
    // A guest who has just signed in may have answered already.
    if (mood) return;
    // Only a press on the question is reported here; a choice that brings an id is not.
    if (!moodId) report(homeEvents.moodPressed);
    sheet.open(moodId);
  });
  // As an effect event it reads the current sheet, although the effect below has no dependencies.
  const goOn = useEffectEvent(() => {
    // This opens the sheet directly: no press is reported, and the guest step is not asked.
    if (leftMood()) sheet.open();
  });
  useEffect(() => goOn(), []);
  return (
    <>
      {isGuest || (isKnown && !mood) ? (
        <>
          <Question onPress={() => answer()} />
          {pullsPages ? <FaceStrip scrolled={scrolled} onChoose={answer} /> : null}
        </>
      ) : (
        <View style={styles.texts}>
          <Greeting />
        </View>
      )}
      {/* It goes on after the mood has been noted. */}
      {sheet.visible ? (
        <SheetPart state={sheet}>
          <MoodSettingsModal state={sheet} translateYModal={translateYModal} />
        </SheetPart>
      ) : null}
    </>
  );
}

/**
 * The whole greeting is part of the button, and its label is the question alone. The arrow follows
 * the reading direction.
 */
function Question({ onPress }: { onPress: () => void }) {
  const rtl = useRtl();
  return (
    <Touchable activeOpacity={0.7} aria-label={strings.howToFeelToday} onPress={onPress} style={styles.texts}>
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
  );
}

const styles = StyleSheet.create({
  texts: { flex: 1 },
  entry: { gap: across.close },
  greeting: { gap: across.tight },
  name: { flexShrink: 1 },
  question: { flexShrink: 1 },
});
