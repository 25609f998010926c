import { LinearGradient } from 'expo-linear-gradient';
import { type ReactNode, useRef, useState } from 'react';
import { StyleSheet, type Text, View } from 'react-native';
import { hiddenFromRecordings, report } from '@/foundation/analytics';
import { assessmentEvents } from '@/foundation/analytics/events/assessments';
import { vibrate } from '@/foundation/constants';
import { across, down } from '@/foundation/look';
import { useNoSwipeBack, useRemoveScreen, useRootNavigation } from '@/foundation/navigation/hooks';
import { height, phoneWidth, useCustomInsets } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { useColors } from '@/foundation/theme';
import { showAlert } from '@/platform/alert';
import { useLiveWindow } from '@/platform/window';
import { localText } from '@/server/app-types';
import { BackComponent } from '@/ui-kit/header/BackComponent';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { Page, PageRow } from '@/ui-kit/pages/PageRow';
import { useTurning } from '@/ui-kit/pages/use-turning';
import { AppStatusBar } from '@/ui-kit/screen/AppStatusBar';
import { PageHeading } from '@/ui-kit/screen/PageHeading';
import { ErrorWindow } from '@/ui-kit/sheets/ErrorWindow';
import { useBackKey } from '@/ui-kit/sheets/use-back-key';
import { useSheet } from '@/ui-kit/sheets/use-sheet';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { type Choice, type Question, type ScaleContents } from '../scales/contents';
import { CloseButton } from './CloseButton';
import { QuestionPage } from './QuestionPage';
import { TestsProgressComponent } from './TestsProgressComponent';

/** What stands behind the questions. */
export interface QuestionGround {
  /** The colours of the gradient, from top to bottom. */
  ground: readonly [string, string];
  ink: 'WhiteBase' | 'BlackBase';
  icon?: string;
  iconSize?: number;
}

interface QuestionFrameProps {
  /** The name of the measure, for the window's title. */
  title: string;
  look: QuestionGround;
  contents: Pick<ScaleContents, 'questions' | 'heading' | 'lead'>;
  chosen: (question: Question) => Choice | undefined;
  /** After the last answer the host goes on; after any other one the next page comes by itself. */
  onChoose: (question: Question, choice: Choice, isLast: boolean) => void;
  /** The page that is shown first. */
  startAt?: number;
  /** What statistics call the measure when it is left half-way. */
  exitType: string;
  /** The answers are gone once the patient leaves; otherwise they stay until the app is closed. */
  losesAnswers?: boolean;
  /** While the answers are sent nothing can be changed. */
  isBusy?: boolean;
  /** For the host's own windows. */
  children?: ReactNode;
}

/** The questions of a measure, one on each page, with the answers on a white sheet below. */
export function QuestionFrame({ contents, look, chosen, isBusy = false, ...props }: QuestionFrameProps) {
  const { questions, heading } = contents;
  const navigation = useRootNavigation();
  const removeScreen = useRemoveScreen();
  const { top, bottom } = useCustomInsets();
  const [activeIndex, setActiveIndex] = useState(props.startAt ?? 0);
  const isTurning = useTurning(activeIndex);
  const mustSelect = useSheet();
  /** What is asked now. Every page has the same lead above it. */
  const asked = useRef<Text>(null);

  const handlePrevPress = () => setActiveIndex(activeIndex - 1);
  const swipe = (to: number) => {
    if (isBusy) return;
    // A question that was passed over would count as "never", and a hard time would read as an easy one.
    if (to > activeIndex && !chosen(questions[activeIndex]!)) mustSelect.open();
    else setActiveIndex(to);
  };
  const choose = (question: Question, choice: Choice) => {
    // The second tap of two quick ones would answer the question that is only just sliding in.
    if (isBusy || isTurning) return;
    vibrate();
    const isLast = activeIndex === questions.length - 1;
    props.onChoose(question, choice, isLast);
    if (!isLast) setActiveIndex(activeIndex + 1);
  };

  const backAction = () => {
    if (isBusy) return;
    showAlert(strings.exit, props.losesAnswers ? strings.doYoWantClose : strings.doYoWantCloseExam, [
      { text: strings.no, style: 'cancel' },
      {
        text: strings.yes,
        onPress: () => {
          report(assessmentEvents.left, { type: props.exitType });
          removeScreen();
        },
      },
    ]);
  };
  useBackKey(true, backAction);
  useNoSwipeBack(activeIndex > 0 || isBusy);
  const back = () => {
    if (isBusy) return;
    if (activeIndex) handlePrevPress();
    else navigation.goBack();
  };

  const colors = useColors();
  const room = useRoom();
  const { ink, icon, iconSize = 138 } = look;
  const emblem = icon ? (
    <View
      aria-hidden
      style={[
        styles.emblem,
        !heading && { height: room.height },
        // White words would be lost on its white lines.
        ink === 'WhiteBase' && !heading && styles.faint,
      ]}
    >
      <AppIcon icon={icon} size={iconSize} />
    </View>
  ) : null;

  return (
    <View style={[styles.whole, { backgroundColor: colors.WhiteBase }]}>
      <AppStatusBar barStyle={ink === 'WhiteBase' ? 'light-content' : 'dark-content'} />
      <PageHeading>{props.title}</PageHeading>
      <LinearGradient colors={look.ground} style={[styles.ground, { bottom }]} />
      <View style={[styles.top, { paddingTop: top + height(8) }]}>
        <TestsProgressComponent data={questions} activeIndex={activeIndex} variant={ink} />
        <Row alignItems="center" justifyContent="space-between">
          <BackComponent colorFont={colors[ink]} onPress={back} />
          <CloseButton variant={ink} onPress={backAction} />
        </Row>
      </View>
      <View {...hiddenFromRecordings} style={[styles.whole, { paddingBottom: bottom }]}>
        {heading ? (
          <View style={styles.upperHalf}>
            {emblem}
            <AppText accessibilityRole="header" size={28} weight="500" variant={ink}>
              {localText(heading)}
            </AppText>
          </View>
        ) : (
          emblem
        )}
        <View style={styles.whole}>
          <PageRow index={activeIndex} onSwipe={swipe}>
            {questions.map((question, at) => (
              <Page key={question.key} isWide takesFocus beginsAt={asked} isActive={at === activeIndex}>
                {Math.abs(at - activeIndex) > 2 ? null : (
                  <QuestionPage
                    ref={at === activeIndex ? asked : undefined}
                    question={question}
                    heading={localText(heading)}
                    lead={localText(contents.lead)}
                    ink={ink}
                    chosen={chosen(question)}
                    onChoose={(choice) => choose(question, choice)}
                    onRoom={room.note}
                  />
                )}
              </Page>
            ))}
          </PageRow>
        </View>
      </View>
      <ErrorWindow state={mustSelect} message={strings.mustSelectAnswer} />
      {props.children}
    </View>
  );
}

/** The least height that any question has above its answers, in the window as it is. */
function useRoom() {
  const { height: inWindow } = useLiveWindow();
  const [least, setLeast] = useState({ inWindow, height: 0 });
  return {
    height: least.inWindow === inWindow ? least.height : 0,
    note: (room: number) =>
      setLeast((before) => {
        const isFirst = before.inWindow !== inWindow || !before.height;
        return isFirst || room < before.height ? { inWindow, height: room } : before;
      }),
  };
}

const styles = StyleSheet.create({
  whole: { flex: 1 },
  ground: { position: 'absolute', top: 0, left: 0, right: 0 },
  top: { paddingHorizontal: across.edge, paddingBottom: down.close, zIndex: 1 },
  emblem: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    alignItems: 'center',
    justifyContent: 'center',
    opacity: 0.25,
    overflow: 'hidden',
  },
  faint: { opacity: 0.15 },
  upperHalf: { ...phoneWidth, flex: 1, justifyContent: 'flex-end', padding: across.edge },
});
