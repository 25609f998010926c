import { lazy } from '@/foundation/lazy';
import { useAppDispatch, useAppSelector } from '@/foundation/store';
import { useWindowTurn } from '@/shared/window-queue/window-queue';
import { useDrawn } from '@/ui-kit/sheets/use-drawn';

const ChooseYourGenderModal = lazy(async () => ({
  default: (await import('@/sign-in/prompts/ChooseYourGenderModal')).ChooseYourGenderModal,
}));
const ChooseCommunicationMethods = lazy(async () => ({
  default: (await import('@/sign-in/prompts/ChooseCommunicationMethods')).ChooseCommunicationMethods,
}));

/** What the mood pages want to know afterwards, one question after the other. */
export function ProfilePrompts() {
  const dispatch = useAppDispatch();
  const { isSelectGenderShowen, isSelectCommunicationChannelShowen } = useAppSelector(
    ({ homeInstantModal }) => homeInstantModal,
  );
  const showsGender = useWindowTurn(isSelectGenderShowen);
  const showsChannels = useWindowTurn(isSelectCommunicationChannelShowen);
  // Once fetched they stay, to slide out by themselves.
  const [hasGender] = useDrawn(showsGender);
  const [hasChannels] = useDrawn(showsChannels);
  return (
    <>
      {hasGender ? (
        <ChooseYourGenderModal
          showModal={showsGender}
          setShowModal={(payload) => dispatch({ type: 'set-select-gender-modal-shown', payload })}
        />
      ) : null}
      {hasChannels ? (
        <ChooseCommunicationMethods
          show={showsChannels}
          onClose={() => dispatch({ type: 'set-select-communication-channel-modal-shown', payload: false })}
        />
      ) : null}
    </>
  );
}
