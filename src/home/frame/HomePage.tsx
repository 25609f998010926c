import { useFocusEffect } from '@react-navigation/native';
import { type ReactNode, useCallback, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { type SharedValue, useSharedValue } from 'react-native-reanimated';
import { useUserId } from '@/foundation/here';
import { lazy } from '@/foundation/lazy';
import { useCustomInsets } from '@/foundation/sizing';
import { useAppDispatch, useAppSelector } from '@/foundation/store';
import { resetAppointmentTag } from '@/foundation/store/slices/appointment-tag';
import { resetClinic } from '@/foundation/store/slices/current-clinic';
import { useColors } from '@/foundation/theme';
import { MoodRecommendationModalWrapper } from '@/mood/home';
import { useChannelPrompt } from '@/mood/sheet/prompts';
import { useWindowTurn } from '@/shared/window-queue/window-queue';
import { RecedingPage } from '@/ui-kit/screen/RecedingPage';
import { ErrorWindow } from '@/ui-kit/sheets/ErrorWindow';
import { useSheet } from '@/ui-kit/sheets/use-sheet';
import { AppLoading } from '@/ui-kit/states/AppLoading';
import { OptionalPart } from '@/ui-kit/states/OptionalPart';
import { type HomeSectionIndex } from './sections';
import { useEmployeeLink, useLinkTargets } from './links';

const HomeBottom = lazy(async () => ({ default: (await import('../bottom/HomeBottom')).HomeBottom }));
const ChatAccessModal = lazy(async () => {
  const { ChatAccessModal: Modal } = await import('@/chat/access/ChatAccessModal');
  return { default: Modal };
});

const HalvioPlusOfferModalHOC = lazy(() => import('@/membership/offer/HalvioPlusOfferModalHOC'));

interface HomePageProps {
  /** Stands still above the contents. */
  header: ReactNode;
  /** How far the layout's own tall sheets are open. */
  sheets: SharedValue<number>[];
  /** Shows what a link to one of the sections means. */
  openSection: (section: HomeSectionIndex) => void;
  children: (page: {
    /** Room that the card at the bottom takes. */
    bottomRoom: number;
    showError: (message?: string) => void;
  }) => ReactNode;
}

/** What every layout of the home has around its contents: the links, the card at the bottom, what opens by itself. */
export function HomePage({ header, sheets, openSection, children }: HomePageProps) {
  useFreshBooking();
  const { top } = useCustomInsets();
  const { WhiteBase } = useColors();
  const isPatient = Boolean(useUserId());
  const [bottomRoom, setBottomRoom] = useState(0);
  const translateYChatAccessModal = useSharedValue(0);
  const translateYRecommendationModal = useSharedValue(0);
  const failure = useSheet<string | undefined>();
  useLinkTargets(openSection);
  const isBusy = useEmployeeLink(failure.open, failure.onClose);
  return (
    <RecedingPage
      behind={[translateYChatAccessModal, translateYRecommendationModal, ...sheets]}
      style={[styles.page, { paddingTop: top, backgroundColor: WhiteBase }]}
    >
      {header}
      <OptionalPart>
        <HomeBottom setRoom={setBottomRoom} />
      </OptionalPart>
      {children({ bottomRoom, showError: failure.open })}
      <OptionalPart>
        {isPatient ? <ChatAccessModal translateYModal={translateYChatAccessModal} /> : null}
      </OptionalPart>
      <OptionalPart>
        <MoodRecommendationModalWrapper translateYRecommendationModal={translateYRecommendationModal} />
        <ProfilePrompts />
      </OptionalPart>
      <OptionalPart>
        <HalvioPlusOfferModalHOC />
      </OptionalPart>
      {isBusy ? (
        <View style={[StyleSheet.absoluteFill, styles.busy]}>
          <AppLoading />
        </View>
      ) : null}
      <ErrorWindow state={failure} />
    </RecedingPage>
  );
}

const ChooseYourGenderModal = lazy(async () => ({
  default: (await import('@/sign-in/prompts/ChooseYourGenderModal')).ChooseYourGenderModal,
}));
const ChooseCommunicationMethods = lazy(async () => ({
  default: (await import('@/sign-in/prompts/ChooseCommunicationMethods')).ChooseCommunicationMethods,
}));

/** What the mood pages want to know afterwards, one question after the other. */
function ProfilePrompts() {
  useChannelPrompt();
  const dispatch = useAppDispatch();
  const { isSelectGenderShowen, isSelectCommunicationChannelShowen } = useAppSelector(
    ({ homeInstantModal }) => homeInstantModal,
  );
  const showsGender = useWindowTurn(isSelectGenderShowen);
  const showsChannels = useWindowTurn(isSelectCommunicationChannelShowen);
  // Neither is fetched before it is needed. Once fetched they stay, to slide out by themselves.
  const hasGender = useEver(showsGender);
  const hasChannels = useEver(showsChannels);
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

/** Whether something has been so at least once. */
function useEver(isNow: boolean) {
  const [wasSo, setWasSo] = useState(isNow);
  if (isNow && !wasSo) setWasSo(true);
  return wasSo;
}

/** A booking that was left behind here says nothing about the next one. */
export function useFreshBooking() {
  const dispatch = useAppDispatch();
  useFocusEffect(
    useCallback(() => {
      dispatch(resetAppointmentTag());
      dispatch(resetClinic());
    }, [dispatch]),
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  busy: { backgroundColor: 'rgba(255, 255, 255, 0.7)' },
});
