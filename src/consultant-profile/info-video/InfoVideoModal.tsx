import { useIsFocused } from '@react-navigation/native';
import { LinearGradient } from 'expo-linear-gradient';
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ProfileFooter, type ProfileFooterProps } from '@/booking';
import { report } from '@/foundation/analytics';
import { profileEvents } from '@/foundation/analytics/events/consultant-profile';
import { consultantEvents } from '@/foundation/analytics/events/consultants';
import { envConfig } from '@/foundation/env-config';
import { across, down } from '@/foundation/look';
import { navigate } from '@/foundation/navigation';
import { useCustomInsets, width } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { Video, type VideoHandle, type VideoProgress } from '@/platform/video';
import { localText } from '@/server/app-types';
import {
  consultantInCache,
  type ConsultantProfile,
  fetchConsultant,
  pictureAddress,
} from '@/server/consultants';
import { ActionButton } from '@/ui-kit/button/ActionButton';
import { AppSpinner } from '@/ui-kit/button/AppSpinner';
import { ImageWithBlurhash } from '@/ui-kit/images/ImageWithBlurhash';
import { Sheet } from '@/ui-kit/sheets/Sheet';
import { type useSheet } from '@/ui-kit/sheets/use-sheet';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { Touchable } from '@/ui-kit/view/Touchable';
import { consultantName } from '../profile/consultant-name';
import { FilmControls, useFilmBar } from './FilmControls';

interface InfoVideoModalProps {
  state: ReturnType<typeof useSheet>;
  consultant: ConsultantProfile;
  route: ProfileFooterProps['route'];
  /** Opens the booking sheet; the video's has closed by then. */
  onBookAction: () => void;
  /** Tells that the consultant takes former patients only, or couldn't be loaded. */
  setErrorModal: (show: boolean) => void;
  /** The footer leads to the profile, where the sheet doesn't already stand on it. */
  shouldGoToProfile?: boolean;
}

/** The film in which a consultant says hello, and the way to a session with them. */
export const InfoVideoModal = (props: InfoVideoModalProps) =>
  props.state.visible ? <OpenedInfoVideoModal {...props} /> : null;

function OpenedInfoVideoModal(props: InfoVideoModalProps) {
  const { state, consultant, onBookAction, setErrorModal } = props;
  const [paused, setPaused] = useState(false);
  // Another screen in front stops the film for good: on the way back its voice would come as a surprise.
  const isFocused = useIsFocused();
  if (!isFocused && !paused) setPaused(true);
  return (
    <Sheet state={state} title={consultantName(consultant)} isTall>
      <InfoVideoModalContent consultant={consultant} paused={paused || !state.show} setPaused={setPaused} />
      {props.shouldGoToProfile ? (
        <InfoVideoModalFooter
          consultant={consultant}
          setErrorModal={setErrorModal}
          onCloseModal={state.close}
        />
      ) : (
        <ProfileFooter
          route={props.route}
          consultant={consultant}
          onClose={state.onClose}
          setPaused={setPaused}
          setErrorModal={setErrorModal}
          setShowConsultModal={() => onBookAction()}
        />
      )}
    </Sheet>
  );
}

interface InfoVideoModalContentProps {
  consultant: ConsultantProfile;
  paused: boolean;
  setPaused: (paused: boolean) => void;
}

type State = 'loading' | 'ready' | 'failed';

/** The film with its controls, which run from the left in both languages. */
function InfoVideoModalContent({ consultant, paused, setPaused }: InfoVideoModalContentProps) {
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

interface InfoVideoModalFooterProps {
  consultant: ConsultantProfile;
  /** Tells that the consultant couldn't be loaded. */
  setErrorModal: (show: boolean) => void;
  onCloseModal: (afterwards: () => void) => void;
}

/** For a film that is shown away from the profile: the price, and the way there. */
function InfoVideoModalFooter({ consultant, setErrorModal, onCloseModal }: InfoVideoModalFooterProps) {
  const { _id, cost, nearestIdleTime, typeId } = consultant;
  const { bottom } = useCustomInsets();
  const [isBusy, setIsBusy] = useState(false);

  const load = async () => {
    setIsBusy(true);
    try {
      await fetchConsultant(_id);
      report(consultantEvents.profileFetched);
      return true;
    } catch {
      setErrorModal(true);
      return false;
    } finally {
      setIsBusy(false);
    }
  };
  const goToProfile = async () => {
    report(profileEvents.openedFromVideo, { consultantId: _id, type: localText(typeId.name), price: cost });
    if (!consultantInCache(_id) && !(await load())) return;
    onCloseModal(() => navigate('consultant-profile', { id: _id, isBookAgain: true }));
  };
  return (
    <Row
      alignItems="center"
      justifyContent="space-between"
      borderVariant="Gray03"
      style={[styles.footer, { paddingBottom: bottom + down.near }]}
    >
      <AppText look="text" strong>{`${cost} ${strings.ryal} / 30 ${strings.min}`}</AppText>
      {nearestIdleTime ? (
        <ActionButton
          btnText={strings.BookNow}
          isLoading={isBusy}
          onPress={() => void goToProfile()}
          btnStyle={styles.button}
        />
      ) : null}
    </Row>
  );
}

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
  footer: { gap: across.near, paddingHorizontal: across.edge, paddingTop: down.near, borderTopWidth: 1 },
  button: { width: width(183) },
});
