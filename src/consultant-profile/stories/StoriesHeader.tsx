import { LinearGradient } from 'expo-linear-gradient';
import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useClock } from '@/foundation/clock';
import { IsIos } from '@/foundation/constants';
import { across, down } from '@/foundation/look';
import { shareLink } from '@/foundation/share-links';
import { height, useCustomInsets, width } from '@/foundation/sizing';
import { useAppSelector } from '@/foundation/store';
import { strings } from '@/foundation/strings';
import { convertArNumbersToEn, timeAgo } from '@/foundation/text';
import { type StoryRecord } from '@/server/consultants';
import { useOpenProfile } from '@/shared/consultant-card/use-open-profile';
import { useViewer } from '@/shared/viewer/StoryPages';
import { AppSpinner } from '@/ui-kit/button/AppSpinner';
import { AppToolTip } from '@/ui-kit/button/AppToolTip';
import { AppPressableIcon } from '@/ui-kit/icons/AppPressableIcon';
import { ImageWithBlurhash } from '@/ui-kit/images/ImageWithBlurhash';
import { useSharing } from '@/ui-kit/rows/CopyButton';
import { ErrorWindow } from '@/ui-kit/sheets/ErrorWindow';
import { useSheet } from '@/ui-kit/sheets/use-sheet';
import { AppText } from '@/ui-kit/text/AppText';
import { Touchable } from '@/ui-kit/view/Touchable';
import { closeStoryIcon, muteIcon, shareStoryIcon, soundIcon } from './icons';

interface StoriesHeaderProps {
  story: StoryRecord;
  name: string;
  image: string;
  imageHash?: string;
  /**
   * Without it the picture and name are still drawn, but pressing them does nothing.
   */
  consultantId?: string;
  muted: boolean;
  setMuted: (muted: boolean) => void;
  setPaused: (paused: boolean) => void;
  /** Above the header. */
  children: ReactNode;
}

/** Whose story it is, and what can be done with it. Like the taps below, it is the same in both languages. */
export function StoriesHeader(props: StoriesHeaderProps) {
  const { story, muted, setMuted, setPaused } = props;
  const { close } = useViewer();
  return (
    <StoryShade>
      {props.children}
      <View style={styles.header}>
        <Consultant {...props} />
        <ShareStory story={story} setPaused={setPaused} />
        <StoryButton
          icon={muted ? muteIcon : soundIcon}
          label={muted ? strings.unmuteStory : strings.muteStory}
          onPress={() => setMuted(!muted)}
        />
        <StoryButton icon={closeStoryIcon} label={strings.close} onPress={close} />
      </View>
    </StoryShade>
  );
}

/** Keeps white icons readable on a light picture. */
function StoryShade({ children }: { children: ReactNode }) {
  // On iOS the padding is the top inset alone; elsewhere height(16) is added to it. The gradient
  // comes before the children so that it is painted behind them.
  const { top } = useCustomInsets();
  return (
    <View style={[styles.top, { paddingTop: IsIos ? top : top + height(16) }]}>
      <LinearGradient colors={['rgba(10, 19, 38, 0.8)', 'rgba(10, 19, 38, 0)']} style={styles.shade} />
      {children}
    </View>
  );
}

function Consultant({ name, image, imageHash, story, consultantId = '', setPaused }: StoriesHeaderProps) {
  const { leave } = useViewer();
  // The age is worked out from the clock's time rather than once at mounting, and its digits pass
  // through convertArNumbersToEn before they are shown.
  const age = useClock((now) => convertArNumbersToEn(timeAgo(story.createdAt, now)));
  const problem = useSheet();
  // The hook gets two ways to end: leave from the viewer as onPress, and the error window when the
  // profile can't be opened. While isOpening is true the button is disabled, so a second tap can't
  // start another opening.
  const { isOpening, open } = useOpenProfile({
    consultantId,
    onPress: leave,
    setShowErrorModal: () => problem.open(),
  });
  return (
    <>
      <Touchable
        activeOpacity={0.7}
        aria-label={name}
        disabled={!consultantId || isOpening}
        onPress={() => {
          // Pausing comes first, so the story doesn't run on while the profile loads. In this
          // component only the closing of the error window lifts the pause again.
          setPaused(true);
          void open();
        }}
        style={styles.consultant}
      >
        <ImageWithBlurhash imageUri={image} blurhash={imageHash} imageStyle={styles.picture} />
        <View style={styles.texts}>
          <AppText look="text" strong variant="white" textAlign="left" numberOfLines={1}>
            {name}
          </AppText>
          <AppText look="tiny" variant="white" textAlign="left">
            {age}
          </AppText>
        </View>
        {isOpening ? <AppSpinner variant="white" size={20} /> : null}
      </Touchable>
      <ErrorWindow
        state={{
          ...problem,
          // Replaces the handler that the spread brought in, so it has to call that one itself for
          // the sheet to finish its own closing. The story goes on only after the animation, not
          // while the window still covers it.
          onCloseAnimationFinished() {
            problem.onCloseAnimationFinished();
            setPaused(false);
          },
        }}
        message={strings.errorWhenLoadingConsultant}
      />
    </>
  );
}

/** A story of a highlight leads to the whole highlight. */
const storyLink = ({ _id, highlight }: StoryRecord) =>
  shareLink(highlight ? `highlights/${encodeURIComponent(highlight)}` : `stories/${encodeURIComponent(_id)}`);

function ShareStory({ story, setPaused }: Pick<StoriesHeaderProps, 'story' | 'setPaused'>) {
  const [isCopied, share] = useSharing();
  // The story stands still from the tap until share resolves. A story with the highlight "a b"
  // gives the path highlights/a%20b; one without a highlight gives stories/ and its own encoded
  // _id.
  const giveAway = async () => {
    setPaused(true);
    await share({ link: storyLink(story) });
    setPaused(false);
  };
  return (
    <View>
      <StoryButton icon={shareStoryIcon} label={strings.shareStory} onPress={() => void giveAway()} />
      <AppToolTip show={isCopied} style={styles.tip} />
    </View>
  );
}

/**
 * The hit area reaches 8 to each side, so two neighbours in the header take 16 of the width(18)
 * gap between them. A larger slop or a smaller gap could make their areas overlap.
 */
const StoryButton = ({ icon, label, onPress }: { icon: string; label: string; onPress: () => void }) => (
  <AppPressableIcon
    icon={icon}
    onPress={onPress}
    touchableOpacity
    touchableProps={{
      'aria-label': label,
      activeOpacity: 0.7,
      hitSlop: { top: 10, bottom: 10, left: 8, right: 8 },
    }}
  />
);

/** Stands where a story will be: black, and never without the way out. */
export function EmptyStory({ children }: { children?: ReactNode }) {
  // The middle fills the whole page, so it is drawn before the shade; in the other order it would
  // lie over the close button and take its taps.
  const { close } = useViewer();
  return (
    <View style={styles.page}>
      <View style={styles.middle}>{children}</View>
      <StoryShade>
        <View style={styles.end}>
          <StoryButton icon={closeStoryIcon} label={strings.close} onPress={close} />
        </View>
      </StoryShade>
    </View>
  );
}

export const WaitingStory = () => (
  <EmptyStory>
    <AppSpinner variant="WhiteBase" />
  </EmptyStory>
);

/** For a group that couldn't be loaded, or that is no longer there. */
export function StoryProblem() {
  const { close } = useViewer();
  const isConnected = useAppSelector((state) => state.network.isConnected);
  // Starts as true, so the error window is there from the first render.
  const [isTold, setIsTold] = useState(true);
  return (
    <EmptyStory>
      <ErrorWindow
        state={{
          show: isTold,
          // Closing the window closes the viewer too, as there is no story behind it to go back
          // to.
          onClose() {
            setIsTold(false);
            close();
          },
        }}
        message={isConnected ? strings.someThingWentWrong : strings.makeSureYourConnected}
      />
    </EmptyStory>
  );
}

/**
 * The strip is at least height(184) tall, while the tap zones of StoriesBody begin at height(120),
 * so the two can overlap. With box-none on the strip and the header, and none on the gradient,
 * touches beside the buttons pass through to what lies beneath.
 */
const styles = StyleSheet.create({
  top: { minHeight: height(184), pointerEvents: 'box-none' },
  shade: { ...StyleSheet.absoluteFill, pointerEvents: 'none' },
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: width(18),
    paddingHorizontal: across.edge,
    paddingTop: down.near,
    pointerEvents: 'box-none',
  },
  consultant: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: across.close },
  picture: { width: width(40), height: width(40), borderRadius: width(20) },
  texts: { flexShrink: 1 },
  tip: { top: height(36), right: -width(19) },
  page: { flex: 1 },
  middle: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  end: {
    flexDirection: 'row',
    justifyContent: 'flex-end',
    paddingHorizontal: across.edge,
    paddingTop: down.edge,
  },
});
