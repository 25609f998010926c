import { useRef, useState } from 'react';
import { useSharedValue } from 'react-native-reanimated';
import { lazy } from '@/foundation/lazy';
import { useStoredUtils } from '@/foundation/store/slices/utils';
import { useUserId } from '@/server/account';
import { type SidewaysRowHandle } from '@/ui-kit/lists/sideways-row-props';
import { NoInternetModal } from '@/ui-kit/sheets/NoInternetModal';
import { LaterNotice } from '@/ui-kit/states/LaterNotice';
import { HomeHeaderV2 } from '../header/HomeHeaderV2';
import { HomePage } from './HomePage';
import { MyMoodsV2 } from './later-parts';
import { OptionalPart } from './OptionalPart';
import { type HomeSectionIndex } from './sections';
import { SectionsComponent } from './SectionsComponent';
import { SectionsWrapper } from './SectionsWrapper';
import { SessionsSection } from './SessionsSection';
import { useNoConnection } from './use-no-connection';

const HomeTour = lazy(async () => ({ default: (await import('./HomeTour')).HomeTour }));
const TivraFloatingComponentWrapper = lazy(async () => ({
  default: (await import('../offers/TivraFloatingComponentWrapper')).TivraFloatingComponentWrapper,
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
export function NewHomeV2() {
  const isPatient = Boolean(useUserId());
  const { isFirstLogin } = useStoredUtils();
  const { selectedIndex, setSelectedIndex, isFirstRender } = useSection();
  const sectionsListRef = useRef<SidewaysRowHandle>(null);
  const translateY = useSharedValue(0);
  const contentHeight = useSharedValue(0);
  const startAnimation = useSharedValue(false);
  const translateYMoodSettingsModal = useSharedValue(0);
  const { sayOffline, ...noConnection } = useNoConnection();
  const header = (
    <>
      <HomeHeaderV2 translateYMoodSettingsModal={translateYMoodSettingsModal} />
      <MyMoodsV2 />
      <SectionsComponent {...{ selectedIndex, setSelectedIndex, sectionsListRef }} />
    </>
  );
  return (
    <HomePage header={header} sheet={translateYMoodSettingsModal} openSection={setSelectedIndex}>
      {({ bottomRoom }) => (
        <>
          <OptionalPart>{isPatient ? <TivraFloatingComponentWrapper /> : null}</OptionalPart>
          {selectedIndex === 0 ? (
            <SessionsSection
              {...{ isFirstRender, translateY, contentHeight, startAnimation, bottomRoom, sayOffline }}
            />
          ) : (
            <SectionsWrapper key={selectedIndex}>
              <LaterNotice />
            </SectionsWrapper>
          )}
          <OptionalPart>{isFirstLogin ? <HomeTour /> : null}</OptionalPart>
          <NoInternetModal {...noConnection} isGoBack={false} />
        </>
      )}
    </HomePage>
  );
}
