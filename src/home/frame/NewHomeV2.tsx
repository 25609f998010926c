import { useRef, useState } from 'react';
import { useSharedValue } from 'react-native-reanimated';
import { useAfter, useUserId } from '@/foundation/here';
import { lazy } from '@/foundation/lazy';
import { useStoredUtils } from '@/foundation/store/slices/utils';
import { useAppSettings } from '@/server/account';
import { useWindowTurn } from '@/shared/window-queue/window-queue';
import { type SidewaysRowHandle } from '@/ui-kit/lists/sideways-row-props';
import { NoInternetModal } from '@/ui-kit/sheets/NoInternetModal';
import { useToldOffline } from '@/ui-kit/sheets/use-told-offline';
import { NoInternet } from '@/ui-kit/states/NoInternet';
import { HomeHeaderV2 } from '../header/HomeHeaderV2';
import { HomePage } from './HomePage';
import { OptionalPart } from '@/ui-kit/states/OptionalPart';
import { type HomeSectionIndex, homeSections } from './sections';
import { SectionsComponent } from './SectionsComponent';
import { SectionsWrapper } from './SectionsWrapper';
import { SessionsSection } from './SessionsSection';

const HomeTour = lazy(async () => ({ default: (await import('./HomeTour')).HomeTour }));
const TivraFloatingComponentWrapper = lazy(async () => ({
  default: (await import('../offers/TivraFloatingComponent')).TivraFloatingComponentWrapper,
}));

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

/** The home in sections: header and sections stand still, and each section scrolls by itself. */
export default function NewHomeV2() {
  const isPatient = Boolean(useUserId());
  const { isFirstLogin } = useStoredUtils();
  const { selectedIndex, setSelectedIndex, isFirstRender } = useSection();
  const sectionsListRef = useRef<SidewaysRowHandle>(null);
  const startAnimation = useSharedValue(false);
  const translateYMoodSettingsModal = useSharedValue(0);
  const scrolled = useSharedValue(0);
  const { sayOffline, ...noConnection } = useNoConnection();
  const section = homeSections[selectedIndex];
  const header = (
    <>
      <HomeHeaderV2 {...{ translateYMoodSettingsModal, scrolled }} />
      <SectionsComponent {...{ selectedIndex, setSelectedIndex, sectionsListRef }} />
    </>
  );
  return (
    <HomePage header={header} sheets={[translateYMoodSettingsModal]} openSection={setSelectedIndex}>
      {({ bottomRoom }) => (
        <>
          <OptionalPart>{isPatient ? <TivraFloatingComponentWrapper /> : null}</OptionalPart>
          {'Section' in section ? (
            <SectionsWrapper key={selectedIndex}>
              <OptionalPart otherwise={<NoInternet />}>
                <section.Section bottomRoom={bottomRoom} sayOffline={sayOffline} />
              </OptionalPart>
            </SectionsWrapper>
          ) : (
            <SessionsSection {...{ isFirstRender, startAnimation, scrolled, bottomRoom, sayOffline }} />
          )}
          <OptionalPart>{isFirstLogin ? <HomeTour /> : null}</OptionalPart>
          <NoInternetModal {...noConnection} isGoBack={false} />
        </>
      )}
    </HomePage>
  );
}

/** Milliseconds: a connection that comes back sooner needs no notice. */
const PATIENCE = 1500;

/**
 * Says that there is no connection: at once after a press that needs one, by itself when the home waits for its
 * settings. It takes the word back when the connection returns.
 */
function useNoConnection() {
  const { isLoading, isPaused } = useAppSettings();
  const isWaiting = isLoading && isPaused;
  const [isTold, setIsTold] = useToldOffline();
  const [isLate, setLate] = useState(false);
  if (isLate && !isWaiting) setLate(false);
  const hasTurn = useWindowTurn(isLate);
  const onClose = () => {
    setIsTold(false);
    setLate(false);
  };
  useAfter(isWaiting ? PATIENCE : undefined, () => setLate(true));
  return { show: isTold || hasTurn, onClose, sayOffline: () => setIsTold(true) };
}
