import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSharedValue } from 'react-native-reanimated';
import { lazy, PlaceholderContext } from '@/foundation/lazy';
import { useCustomInsets } from '@/foundation/sizing';
import { useAppDispatch } from '@/foundation/store';
import { resetAppointmentTag } from '@/foundation/store/slices/appointment-tag';
import { resetClinic } from '@/foundation/store/slices/current-clinic';
import { useStoredUtils } from '@/foundation/store/slices/utils';
import { useColors } from '@/foundation/theme';
import { useUserId } from '@/server/account';
import { type SidewaysRowHandle } from '@/ui-kit/lists/sideways-row-props';
import { RecedingPage } from '@/ui-kit/screen/RecedingPage';
import { ErrorWindow } from '@/ui-kit/sheets/ErrorWindow';
import { NoInternetModal } from '@/ui-kit/sheets/NoInternetModal';
import { useSheet } from '@/ui-kit/sheets/use-sheet';
import { AppLoading } from '@/ui-kit/states/AppLoading';
import { LaterNotice } from '@/ui-kit/states/LaterNotice';
import { HomeHeaderV2 } from '../header/HomeHeaderV2';
import { ProfilePrompts } from './ProfilePrompts';
import { type HomeSectionIndex } from './sections';
import { SectionsComponent } from './SectionsComponent';
import { SectionsWrapper } from './SectionsWrapper';
import { SessionsSection } from './SessionsSection';
import { useEmployeeLink } from './use-employee-link';
import { useLinkTargets } from './use-link-targets';
import { useNoConnection } from './use-no-connection';

const HomeBottom = lazy(async () => ({ default: (await import('../bottom/HomeBottom')).HomeBottom }));
const HomeTour = lazy(async () => ({ default: (await import('./HomeTour')).HomeTour }));
const TivraFloatingComponentWrapper = lazy(async () => ({
  default: (await import('../offers/TivraFloatingComponentWrapper')).TivraFloatingComponentWrapper,
}));
const ChatAccessModal = lazy(async () => {
  const { ChatAccessModal: Modal } = await import('@/chat/access/ChatAccessModal');
  return { default: Modal };
});

/** A booking that was left behind here says nothing about the next one. */
function useFreshBooking() {
  const dispatch = useAppDispatch();
  useFocusEffect(
    useCallback(() => {
      dispatch(resetAppointmentTag());
      dispatch(resetClinic());
    }, [dispatch]),
  );
}

/** The chosen section. Only the one that the home opens with is there at once. */
function useSection() {
  const [selectedIndex, setIndex] = useState<HomeSectionIndex>(0);
  const [isFirstRender, setFirstRender] = useState(true);
  const setSelectedIndex = (index: HomeSectionIndex) => {
    if (index !== selectedIndex) setFirstRender(false);
    setIndex(index);
  };
  return { selectedIndex, setSelectedIndex, isFirstRender };
}

/** The home of the app: header and sections stand still, and each section scrolls by itself. */
export function NewHomeV2() {
  useFreshBooking();
  const { top } = useCustomInsets();
  const { WhiteBase } = useColors();
  const isPatient = Boolean(useUserId());
  const { isFirstLogin } = useStoredUtils();
  const { selectedIndex, setSelectedIndex, isFirstRender } = useSection();
  const sectionsListRef = useRef<SidewaysRowHandle>(null);
  const [bottomRoom, setBottomRoom] = useState(0);
  const translateY = useSharedValue(0);
  const contentHeight = useSharedValue(0);
  const startAnimation = useSharedValue(false);
  const translateYChatAccessModal = useSharedValue(0);
  const translateYMoodSettingsModal = useSharedValue(0);

  const failure = useSheet<string | undefined>();
  const { sayOffline, ...noConnection } = useNoConnection();
  useLinkTargets(setSelectedIndex);
  const isBusy = useEmployeeLink(failure.open);
  return (
    <RecedingPage
      behind={[translateYChatAccessModal, translateYMoodSettingsModal]}
      style={[styles.page, { paddingTop: top, backgroundColor: WhiteBase }]}
    >
      <HomeHeaderV2 translateYMoodSettingsModal={translateYMoodSettingsModal} />
      <SectionsComponent {...{ selectedIndex, setSelectedIndex, sectionsListRef }} />
      <PlaceholderContext value={null}>
        <HomeBottom setRoom={setBottomRoom} />
      </PlaceholderContext>
      {selectedIndex === 0 ? (
        <SessionsSection
          {...{ isFirstRender, translateY, contentHeight, startAnimation, bottomRoom, sayOffline }}
        />
      ) : (
        <SectionsWrapper key={selectedIndex}>
          <LaterNotice />
        </SectionsWrapper>
      )}
      <PlaceholderContext value={null}>
        {isPatient ? <TivraFloatingComponentWrapper /> : null}
        {isFirstLogin ? <HomeTour /> : null}
        {isPatient ? <ChatAccessModal translateYModal={translateYChatAccessModal} /> : null}
        <ProfilePrompts />
      </PlaceholderContext>
      {isBusy ? (
        <View style={[StyleSheet.absoluteFill, styles.busy]}>
          <AppLoading />
        </View>
      ) : null}
      <NoInternetModal {...noConnection} isGoBack={false} />
      {failure.visible ? (
        <ErrorWindow
          show={failure.show}
          message={failure.value}
          onClose={() => failure.close()}
          onCloseAnimationFinished={failure.onCloseAnimationFinished}
        />
      ) : null}
    </RecedingPage>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  busy: { backgroundColor: 'rgba(255, 255, 255, 0.7)' },
});
