import { useIsFocused } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { ProfileFooter, type ProfileFooterProps } from '@/booking';
import { report } from '@/foundation/analytics';
import { profileEvents } from '@/foundation/analytics/events/consultant-profile';
import { consultantEvents } from '@/foundation/analytics/events/consultants';
import { envConfig } from '@/foundation/env-config';
import { across, down } from '@/foundation/look';
import { navigate } from '@/foundation/navigation';
import { width } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { localText } from '@/server/app-types';
import {
  consultantInCache,
  type ConsultantProfile,
  fetchConsultant,
  pictureAddress,
} from '@/server/consultants';
import { Film } from '@/shared/film/Film';
import { riyalsPerHalfHour } from '@/shared/price/half-hour';
import { ActionButton } from '@/ui-kit/button/ActionButton';
import { ImageWithBlurhash } from '@/ui-kit/images/ImageWithBlurhash';
import { Sheet } from '@/ui-kit/sheets/Sheet';
import { type useSheet } from '@/ui-kit/sheets/use-sheet';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { consultantName } from '../profile/consultant-name';

interface InfoVideoModalProps {
  state: ReturnType<typeof useSheet>;
  consultant: ConsultantProfile;
  route: ProfileFooterProps['route'];
  /** Opens the booking sheet; the video's has closed by then. */
  onBookAction: () => void;
  isBooking: boolean;
  /** Tells that the consultant takes former patients only, or couldn't be loaded. */
  setErrorModal: (show: boolean) => void;
  /** The footer leads to the profile, for a sheet that doesn't already stand on it. */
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
          isBooking={props.isBooking}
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

const InfoVideoModalContent = ({ consultant, paused, setPaused }: InfoVideoModalContentProps) => (
  <Film
    uri={`${envConfig.INFO_VIDEO_BASE_URL}/${consultant.infoVideo}`}
    paused={paused}
    setPaused={setPaused}
    onEnd={() => setPaused(true)}
    poster={
      <ImageWithBlurhash
        imageUri={pictureAddress(consultant.infoVideoImage)}
        blurhash={consultant.infoVideoImageBlurHash}
        resizeMode="contain"
        imageStyle={StyleSheet.absoluteFill}
      />
    }
  />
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
    <Row alignItems="center" justifyContent="space-between" borderVariant="Gray03" style={styles.footer}>
      <AppText look="text" strong>
        {cost ? `${cost} ${riyalsPerHalfHour()}` : ''}
      </AppText>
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
  footer: { gap: across.near, paddingHorizontal: across.edge, paddingVertical: down.near, borderTopWidth: 1 },
  button: { width: width(183) },
});
