import { useIsFocused } from '@react-navigation/native';
import { useState } from 'react';
import { ProfileFooter, type ProfileFooterProps } from '@/booking';
import { type ConsultantProfile } from '@/server/consultants';
import { Sheet } from '@/ui-kit/sheets/Sheet';
import { consultantName } from '../profile/consultant-name';
import { InfoVideoModalContent } from './InfoVideoModalContent';
import { InfoVideoModalFooter } from './InfoVideoModalFooter';

export interface InfoVideoModalProps {
  show: boolean;
  onClose: () => void;
  onCloseAnimationFinished: () => void;
  consultant: ConsultantProfile;
  route: ProfileFooterProps['route'];
  /** Opens the booking sheet; the video's has closed by then. */
  onBookAction: () => void;
  /** Tells that the consultant takes former patients only, or couldn't be loaded. */
  setErrorModal: (show: boolean) => void;
  /** The footer leads to the profile, where the sheet doesn't already stand on it. */
  shouldGoToProfile?: boolean;
  /** The host stands in a window itself. Nothing changes: the sheet brings its own either way. */
  wrappedInModal?: boolean;
}

/** The film in which a consultant says hello, and the way to a session with them. */
export function InfoVideoModal(props: InfoVideoModalProps) {
  const { show, onClose, onCloseAnimationFinished, consultant, onBookAction, setErrorModal } = props;
  const [paused, setPaused] = useState(false);
  // Another screen in front stops the film for good: nobody wants to be surprised by a voice on the way back.
  const isFocused = useIsFocused();
  if (!isFocused && !paused) setPaused(true);
  return (
    <Sheet
      state={{ show, visible: true, onClose, onCloseAnimationFinished }}
      title={consultantName(consultant)}
      isTall
    >
      <InfoVideoModalContent consultant={consultant} paused={paused || !show} setPaused={setPaused} />
      {props.shouldGoToProfile ? (
        <InfoVideoModalFooter consultant={consultant} setErrorModal={setErrorModal} onCloseModal={onClose} />
      ) : (
        <ProfileFooter
          route={props.route}
          consultant={consultant}
          onClose={onClose}
          setPaused={setPaused}
          setErrorModal={setErrorModal}
          setShowConsultModal={() => onBookAction()}
        />
      )}
    </Sheet>
  );
}
