import { LinearGradient } from 'expo-linear-gradient';
import { type ReactNode, useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useClock } from '@/foundation/clock';
import { IsIos } from '@/foundation/constants';
import { across, down } from '@/foundation/look';
import { height, useCustomInsets, width } from '@/foundation/sizing';
import { shareLink } from '@/foundation/share-links';
import { strings } from '@/foundation/strings';
import { convertArNumbersToEn, timeAgo } from '@/foundation/text';
import { share } from '@/platform/share';
import { type StoryRecord } from '@/server/consultants';
import { useOpenProfile } from '@/shared/consultant-card/use-open-profile';
import { AppSpinner } from '@/ui-kit/button/AppSpinner';
import { AppToolTip } from '@/ui-kit/button/AppToolTip';
import { AppPressableIcon } from '@/ui-kit/icons/AppPressableIcon';
import { ImageWithBlurhash } from '@/ui-kit/images/ImageWithBlurhash';
import { ErrorWindow } from '@/ui-kit/sheets/ErrorWindow';
import { useModalState } from '@/ui-kit/sheets/use-modal-state';
import { AppText } from '@/ui-kit/text/AppText';
import { Touchable } from '@/ui-kit/view/Touchable';
import { closeIcon, muteIcon, shareStoryIcon, soundIcon } from './icons';
import { useViewer } from './viewer-context';

interface StoriesHeaderProps {
  story: StoryRecord;
  name: string;
  image: string;
  imageHash?: string;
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
        <HeaderIcon
          icon={muted ? muteIcon : soundIcon}
          label={muted ? strings.unmuteStory : strings.muteStory}
          onPress={() => setMuted(!muted)}
        />
        <HeaderIcon icon={closeIcon} label={strings.close} onPress={close} />
      </View>
    </StoryShade>
  );
}

/** Keeps white icons readable on a light picture. */
export function StoryShade({ children }: { children: ReactNode }) {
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
  const age = useClock((now) => convertArNumbersToEn(timeAgo(story.createdAt, now)));
  const problem = useModalState();
  const { isOpening, open } = useOpenProfile({
    consultantId,
    onPress: leave,
    setShowErrorModal: problem.onShow,
  });
  return (
    <>
      <Touchable
        activeOpacity={0.7}
        aria-label={name}
        disabled={!consultantId || isOpening}
        onPress={() => {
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
      {problem.visible ? (
        <ErrorWindow
          show={problem.show}
          message={strings.errorWhenLoadingConsultant}
          onClose={problem.onClose}
          onCloseAnimationFinished={() => {
            problem.onCloseAnimationFinished();
            setPaused(false);
          }}
        />
      ) : null}
    </>
  );
}

/** A story of a highlight leads to the whole highlight. */
const storyLink = ({ _id, highlight }: StoryRecord) =>
  shareLink(highlight ? `highlights/${encodeURIComponent(highlight)}` : `stories/${encodeURIComponent(_id)}`);

function ShareStory({ story, setPaused }: Pick<StoriesHeaderProps, 'story' | 'setPaused'>) {
  const [isCopied, setIsCopied] = useState(false);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);
  const giveAway = async () => {
    setPaused(true);
    try {
      const { copied } = await share({ link: storyLink(story) });
      setIsCopied(copied);
      clearTimeout(timer.current);
      timer.current = setTimeout(setIsCopied, 2000, false);
    } catch {
      // The patient sees that nothing was shared, and can press again.
    }
    setPaused(false);
  };
  return (
    <View>
      <HeaderIcon icon={shareStoryIcon} label={strings.shareStory} onPress={() => void giveAway()} />
      <AppToolTip show={isCopied} style={styles.tip} />
    </View>
  );
}

export const HeaderIcon = ({
  icon,
  label,
  onPress,
}: {
  icon: string;
  label: string;
  onPress: () => void;
}) => (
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
});
