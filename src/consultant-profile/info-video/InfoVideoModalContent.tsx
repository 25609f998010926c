import { LinearGradient } from 'expo-linear-gradient';
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { down } from '@/foundation/look';
import { envConfig } from '@/foundation/env-config';
import { strings } from '@/foundation/strings';
import { Video, type VideoHandle, type VideoProgress } from '@/platform/video';
import { type ConsultantProfile, pictureAddress } from '@/server/consultants';
import { AppSpinner } from '@/ui-kit/button/AppSpinner';
import { ImageWithBlurhash } from '@/ui-kit/images/ImageWithBlurhash';
import { AppText } from '@/ui-kit/text/AppText';
import { Touchable } from '@/ui-kit/view/Touchable';
import { FilmControls } from './FilmControls';
import { useFilmBar } from './use-film-bar';

interface InfoVideoModalContentProps {
  consultant: ConsultantProfile;
  paused: boolean;
  setPaused: (paused: boolean) => void;
}

type State = 'loading' | 'ready' | 'failed';

/** The film with its controls, which run from the left in both languages. */
export function InfoVideoModalContent({ consultant, paused, setPaused }: InfoVideoModalContentProps) {
  const film = useRef<VideoHandle>(null);
  const [attempt, setAttempt] = useState(0);
  const [state, setState] = useState<State>('loading');
  const [place, setPlace] = useState({ position: 0, duration: 0 });
  const [speed, setSpeed] = useState(1);
  const { fraction, aim } = useFilmBar();

  const follow = ({ position, duration, buffered }: VideoProgress) => {
    setPlace({ position, duration });
    // One that waits for the network stands still, and so does its bar.
    aim(position, duration, speed, !paused && buffered > position);
  };
  const seek = (to: number) => {
    const position = Math.min(Math.max(to, 0), place.duration);
    setPlace({ ...place, position });
    aim(position, place.duration, speed, false);
    film.current?.seek(position);
  };
  const retry = () => {
    setState('loading');
    setAttempt(attempt + 1);
  };

  return (
    <View style={styles.stage}>
      <Video
        key={attempt}
        ref={film}
        uri={`${envConfig.INFO_VIDEO_BASE_URL}/${consultant.infoVideo}`}
        isPlaying={!paused}
        speed={speed}
        style={StyleSheet.absoluteFill}
        onLoad={(progress) => {
          setState('ready');
          follow(progress);
        }}
        onProgress={follow}
        onEnd={() => setPaused(true)}
        onInterrupt={() => setPaused(true)}
        onFail={() => setState('failed')}
      />
      {state === 'ready' ? null : (
        <View style={styles.cover}>
          <ImageWithBlurhash
            imageUri={pictureAddress(consultant.infoVideoImage)}
            blurhash={consultant.infoVideoImageBlurHash}
            resizeMode="contain"
            imageStyle={StyleSheet.absoluteFill}
          />
          {state === 'failed' ? <Problem onRetry={retry} /> : <AppSpinner variant="white" />}
        </View>
      )}
      {state === 'ready' ? (
        <LinearGradient colors={['rgba(10, 19, 38, 0)', 'rgba(10, 19, 38, 0.8)']} style={styles.controls}>
          <FilmControls
            {...place}
            fraction={fraction}
            paused={paused}
            setPaused={(isPaused) => {
              setPaused(isPaused);
              aim(place.position, place.duration, speed, !isPaused);
            }}
            speed={speed}
            setSpeed={(next) => {
              setSpeed(next);
              aim(place.position, place.duration, next, !paused);
            }}
            onSeek={seek}
          />
        </LinearGradient>
      ) : null}
    </View>
  );
}

const Problem = ({ onRetry }: { onRetry: () => void }) => (
  <View style={styles.problem}>
    <AppText look="text" variant="white" textAlign="center">
      {strings.filmNotLoaded}
    </AppText>
    <Touchable activeOpacity={0.7} hitSlop={12} onPress={onRetry}>
      <AppText look="text" strong variant="white" style={styles.retry}>
        {strings.tryAgain}
      </AppText>
    </Touchable>
  </View>
);

const styles = StyleSheet.create({
  stage: { flex: 1, backgroundColor: 'black' },
  cover: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'black',
  },
  controls: { position: 'absolute', left: 0, right: 0, bottom: 0, paddingTop: down.far },
  problem: {
    alignItems: 'center',
    gap: down.near,
    padding: down.apart,
    borderRadius: 8,
    backgroundColor: 'rgba(10, 19, 38, 0.8)',
  },
  retry: { textDecorationLine: 'underline' },
});
