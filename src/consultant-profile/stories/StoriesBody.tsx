import { Image } from 'expo-image';
import { LinearGradient } from 'expo-linear-gradient';
import { type ReactNode, useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { IsIos } from '@/foundation/constants';
import { useTimer } from '@/foundation/here';
import { down } from '@/foundation/look';
import { height, useCustomInsets } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { isInCall } from '@/platform/audio';
import { Video, type VideoHandle } from '@/platform/video';
import { type StoryRecord } from '@/server/consultants';
import { useViewer } from '@/shared/viewer/StoryPages';
import { AppSpinner } from '@/ui-kit/button/AppSpinner';
import { AppText } from '@/ui-kit/text/AppText';
import { Touchable } from '@/ui-kit/view/Touchable';

interface MediaProps {
  story: StoryRecord;
  /** Changes whenever the story begins. */
  showing: string;
  isPlaying: boolean;
  /** The picture or film isn't there yet. */
  loading: boolean;
  setLoading: (loading: boolean) => void;
  muted: boolean;
  setMuted: (muted: boolean) => void;
}

interface StoriesBodyProps extends MediaProps {
  /** Among the stories of its group. */
  place: number;
  /** The film waits for a call to end. */
  isCalling: boolean;
  /** A finger rests on the story, or has let go of it. */
  onHold: (isHeld: boolean) => void;
  onBack: () => void;
  onNext: () => void;
}

/** The story itself, with a side to tap for the one before and a side for the next. */
export function StoriesBody({ place, isCalling, onHold, onBack, onNext, ...media }: StoriesBodyProps) {
  const { bottom, top, ongoingCallHeaderHeight } = useCustomInsets();
  const [attempts, setAttempts] = useState(0);
  const showing = `${place} ${attempts}`;
  const [failed, setFailed] = useState('');
  const Media = media.story.type === 'image' ? ImageStory : VideoStory;
  const retry = () => {
    media.setLoading(true);
    setAttempts(attempts + 1);
  };
  return (
    <View style={styles.body}>
      <View
        style={[
          styles.media,
          { top: IsIos ? top : ongoingCallHeaderHeight, bottom },
          media.loading && styles.hidden,
        ]}
      >
        <Media key={showing} {...media} onFail={() => setFailed(showing)} />
      </View>
      <LinearGradient colors={['rgba(10, 19, 38, 0)', 'rgba(10, 19, 38, 0.5)']} style={styles.shade} />
      <View style={styles.zones}>
        <TapZone label={strings.previousStory} onTap={onBack} onHold={onHold} />
        <TapZone label={strings.nextStory} onTap={onNext} onHold={onHold} />
      </View>
      {isCalling ? (
        <Note>{strings.videoWaitsForCall}</Note>
      ) : failed === showing ? (
        <Note onRetry={retry}>{strings.storyNotLoaded}</Note>
      ) : media.loading ? (
        <View style={styles.middle}>
          <AppSpinner variant="white" />
        </View>
      ) : null}
    </View>
  );
}

type StoryMedia = MediaProps & { onFail: () => void };

/** One that can't be loaded takes its time like the others, and the group goes on. */
function ImageStory({ story, setLoading, onFail }: StoryMedia) {
  return (
    <Image
      source={story.url}
      cachePolicy="memory-disk"
      contentFit="contain"
      accessibilityLabel=""
      onError={onFail}
      onLoadEnd={() => setLoading(false)}
      style={StyleSheet.absoluteFill}
    />
  );
}

function VideoStory({ story, showing, isPlaying, setLoading, muted, setMuted, onFail }: StoryMedia) {
  const film = useRef<VideoHandle>(null);
  const [isSilenced, setIsSilenced] = useState(false);
  useEffect(() => film.current?.seek(0), [showing]);

  const goOnSilently = () => {
    // Browsers refuse sound before the first tap, and another sound may have its turn.
    if (muted || isInCall()) return;
    setMuted(true);
    setIsSilenced(true);
  };
  return (
    <Video
      // A player that the browser has stopped stays still, so another one begins without sound.
      key={String(isSilenced)}
      ref={film}
      uri={story.url}
      isPlaying={isPlaying}
      isMuted={muted}
      style={StyleSheet.absoluteFill}
      onLoad={() => {
        film.current?.seek(0);
        setLoading(false);
      }}
      onFail={onFail}
      onInterrupt={goOnSilently}
    />
  );
}

/** A press that rests for this long holds the story; one that rests longer than a tap leads nowhere else. */
const HOLD = 200;
const LONGEST_TAP = 600;

interface TapZoneProps {
  label: string;
  onTap: () => void;
  onHold: (isHeld: boolean) => void;
}

function TapZone({ label, onTap, onHold }: TapZoneProps) {
  const { isDragged } = useViewer();
  const timer = useTimer();
  const heldSince = useRef(0);
  const heldUntil = useRef(0);
  const press = () => {
    timer.start(() => {
      heldSince.current = Date.now();
      onHold(true);
    }, HOLD);
  };
  const release = () => {
    timer.stop();
    if (!heldSince.current) return;
    if (Date.now() - heldSince.current > LONGEST_TAP - HOLD) heldUntil.current = Date.now();
    heldSince.current = 0;
    onHold(false);
  };
  return (
    <Touchable
      activeOpacity={1}
      aria-label={label}
      delayPressIn={0}
      // Keeps the menu of a browser away from a finger that rests.
      onLongPress={() => {}}
      onPressIn={press}
      onPressOut={release}
      onPress={() => {
        // The end of a long hold or of a drag is no tap.
        if (!isDragged() && Date.now() - heldUntil.current > 50) onTap();
      }}
      style={styles.zone}
    />
  );
}

function Note({ onRetry, children }: { onRetry?: () => void; children: ReactNode }) {
  return (
    <View style={styles.middle}>
      <AppText look="text" variant="white" textAlign="center">
        {children}
      </AppText>
      {onRetry ? (
        <Touchable activeOpacity={0.7} hitSlop={12} onPress={onRetry}>
          <AppText look="text" strong variant="white" style={styles.retry}>
            {strings.tryAgain}
          </AppText>
        </Touchable>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  body: { flex: 1 },
  media: { position: 'absolute', left: 0, right: 0 },
  hidden: { opacity: 0 },
  shade: { position: 'absolute', left: 0, right: 0, bottom: 0, height: height(150) },
  zones: { position: 'absolute', top: height(120), bottom: 0, left: 0, right: 0, flexDirection: 'row' },
  zone: { flex: 1, outlineOffset: -4 },
  middle: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    gap: down.edge,
    padding: down.far,
    pointerEvents: 'box-none',
  },
  retry: { textDecorationLine: 'underline' },
});
