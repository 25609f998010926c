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
  // A change of language has led back here, to the row that the patient pressed.
  const [index, setIndex] = useState(() =>
    storage.getString('navigateToMoreTab') === 'true' && !isGuest ? PREFERENCES : 0,
  );
  useEffect(() => {
    // The next start begins at home.
    storage.set('navigateToMoreTab', 'false');
  }, []);

  const position = useSharedValue(0);
  const front = useSharedValue(isGuest ? PREFERENCES : index);
  const pagePosition = useSharedValue(index);
  const [lists] = useState<readonly PageList[]>(() => MORE_PAGES.map(() => createRef()));

  /** Whichever page comes into sight now, it begins where the header ends. */
  const align = (y: number) => {
    lists.forEach((list) => list.current?.scrollTo({ y, animated: false }));
  };
  useAnimatedReaction(
    () => pagePosition.get(),
    (at, before) => {
      if (before !== null && Number.isInteger(before)) scheduleOnRN(align, position.get());
      if (Number.isInteger(at)) front.set(at);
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
            {/* First, as what has the focus comes to it before the lists below. */}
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
