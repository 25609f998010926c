import { useEffect, useRef } from 'react';
import { StyleSheet, type Text, View } from 'react-native';
import { type SharedValue } from 'react-native-reanimated';
import { hiddenFromRecordings } from '@/foundation/analytics';
import { useLang } from '@/foundation/language';
import { strings } from '@/foundation/strings';
import { FadeIn } from '@/platform/motion';
import { useGetMoodReasons } from '@/server/mood';
import { Page, PageRow } from '@/ui-kit/pages/PageRow';
import { Sheet } from '@/ui-kit/sheets/Sheet';
import { type useSheet } from '@/ui-kit/sheets/use-sheet';
import { FirstPage } from './FirstPage';
import { FourthPage } from './FourthPage';
import { type MoodPage } from './left-mood';
import { promptForGender } from './prompts';
import { RecommendationPage } from './RecommendationPage';
import { SecondPage } from './SecondPage';
import { ThirdPage } from './ThirdPage';
import { useMoodProgress } from './use-mood-progress';
import { useRecommendationsDue } from './use-recommendations-due';

interface MoodSettingsModalProps {
  /** Opened with the id of the face that was tapped, if any. Hosts draw the sheet while `visible` is set. */
  state: ReturnType<typeof useSheet<string | undefined>>;
  /** Receives how far the sheet is open, for the page behind it. */
  translateYModal?: SharedValue<number>;
  /** In the chat with a consultant no other consultants are recommended. */
  isInChat?: boolean;
}

/** Asks how the patient is, and notes it: the mood, a reason and some words. */
export function MoodSettingsModal({ state, translateYModal, isInChat = false }: MoodSettingsModalProps) {
  const progress = useMoodProgress(state.onClose);
  useEffect(() => () => void promptForGender(), []);
  return (
    <Sheet
      isTall
      hidesTitle
      state={state}
      title={strings.howAreYouToday}
      animatedValue={translateYModal}
      onBack={progress.back}
    >
      <Content progress={progress} selectedId={state.value} isInChat={isInChat} close={state.close} />
    </Sheet>
  );
}

interface ContentProps {
  progress: ReturnType<typeof useMoodProgress>;
  selectedId: string | undefined;
  isInChat: boolean;
  close: (afterwards?: () => void) => void;
}

function Content({ progress, selectedId, isInChat, close }: ContentProps) {
  const { page, isFirstTime, selectedMood, goOn, change } = progress;
  /** What is behind the mood. Above it stands the mood, which was read when it was chosen. */
  const asked = useRef<Text>(null);
  const due = useRecommendationsDue(isInChat ? undefined : selectedMood);
  // The reasons load now, and are there by the time the patient has chosen a face.
  useGetMoodReasons(useLang());

  const pages: MoodPage[] = isFirstTime
    ? ['welcome', 'mood', 'reason', 'recommendations', 'reminder']
    : ['mood', 'reason', 'recommendations'];
  const afterwards = isFirstTime ? 'reminder' : undefined;
  const drawn = {
    welcome: <FirstPage onPress={() => goOn('welcome', 'mood')} />,
    mood: (
      <SecondPage
        selectedId={selectedId}
        prevMood={selectedMood}
        onPress={(mood) => {
          change({ selectedMood: mood });
          goOn('mood', 'reason');
        }}
      />
    ),
    reason: selectedMood ? (
      <ThirdPage
        ref={asked}
        key={selectedMood.recordId}
        selectedMood={selectedMood}
        saved={progress.saved}
        change={change}
        onPress={async () => goOn('reason', (await due.ask()) ? 'recommendations' : afterwards)}
      />
    ) : null,
    // Its lists load while the patient is still writing.
    recommendations:
      selectedMood && (due.isDue || progress.way.includes('recommendations')) ? (
        <RecommendationPage
          key={selectedMood._id}
          selectedMood={selectedMood}
          counter={due.counter}
          onClose={close}
          onPress={() => goOn('recommendations', afterwards)}
        />
      ) : null,
    reminder: <FourthPage isActive={page === 'reminder'} onClose={close} />,
  };
  return (
    <FadeIn duration={700} style={styles.whole}>
      <View {...hiddenFromRecordings} style={styles.whole}>
        <PageRow index={pages.indexOf(page)}>
          {pages.map((name) => (
            <Page
              key={name}
              isActive={name === page}
              takesFocus
              beginsAt={name === 'reason' ? asked : undefined}
            >
              {drawn[name]}
            </Page>
          ))}
        </PageRow>
      </View>
    </FadeIn>
  );
}

const styles = StyleSheet.create({ whole: { flex: 1 } });
