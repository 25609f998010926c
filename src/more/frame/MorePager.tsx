import { createRef, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useAnimatedReaction, useSharedValue } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { useNoLoginUser } from '@/foundation/here';
import { storage } from '@/foundation/storage';
import { Page, PageRow } from '@/ui-kit/pages/PageRow';
import { HealthTrackerPage } from '../pages/HealthTrackerPage';
import { PreferencesPage } from '../pages/PreferencesPage';
import { ProfilePage } from '../pages/ProfilePage';
import { WellnessServicesPage } from '../pages/WellnessServicesPage';
import { CollapsibleTabViewProvider, type PageList } from './collapsing';
import { MoreTabBar, MoreTabHeader } from './MoreTabBarHeader';

/** In the order of the bar, whose names stand in `strings.moreTabsTitle`. */
const MORE_PAGES = [ProfilePage, HealthTrackerPage, WellnessServicesPage, PreferencesPage];
const PREFERENCES = 3;

/** The pages of the menu side by side, under one header. Guests get the last one alone. */
export function MorePager() {
  const isGuest = useNoLoginUser();
  // A change of language builds the app again, and leads back to the page with the row that was pressed.
  const [index, setIndex] = useState(() =>
    storage.getString('navigateToMoreTab') === 'true' && !isGuest ? PREFERENCES : 0,
  );
  useEffect(() => {
    // The next start begins at home.
    storage.set('navigateToMoreTab', 'false');
  }, []);

  const position = useSharedValue(0);
  const chosen = isGuest ? PREFERENCES : index;
  const front = useSharedValue(chosen);
  // From the tap on, or the header wouldn't follow a patient who scrolls while the page is still arriving.
  useEffect(() => front.set(chosen), [front, chosen]);
  const pagePosition = useSharedValue(index);
  const [lists] = useState<readonly PageList[]>(() => MORE_PAGES.map(() => createRef()));

  /** Puts all lists to the height of the header: the page that comes into view begins where it ends. */
  const align = (y: number) => {
    lists.forEach((list) => list.current?.scrollTo({ y, animated: false }));
  };
  useAnimatedReaction(
    () => pagePosition.get(),
    (_at, before) => {
      if (before !== null && Number.isInteger(before)) scheduleOnRN(align, position.get());
    },
  );
  return (
    <CollapsibleTabViewProvider value={{ position, front, lists }}>
      <View style={styles.whole}>
        <MoreTabHeader />
        {isGuest ? (
          <PreferencesPage index={PREFERENCES} />
        ) : (
          <>
            {/* The bar comes first, so that keys and screen readers reach it before the lists below. */}
            <MoreTabBar selectedIndex={index} onChoose={setIndex} pagePosition={pagePosition} />
            <PageRow index={index} onSwipe={setIndex} position={pagePosition}>
              {MORE_PAGES.map((MorePage, at) => (
                <Page key={at} isActive={at === index}>
                  <MorePage index={at} />
                </Page>
              ))}
            </PageRow>
          </>
        )}
      </View>
    </CollapsibleTabViewProvider>
  );
}

const styles = StyleSheet.create({ whole: { flex: 1 } });
