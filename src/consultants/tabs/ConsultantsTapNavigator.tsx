import { createMaterialTopTabNavigator } from '@react-navigation/material-top-tabs';
import { useRoute } from '@react-navigation/native';
import { useRtl } from '@/foundation/language';
import { useRouteParams } from '@/foundation/navigation/hooks';
import { useCustomInsets } from '@/foundation/sizing';
import { type CalenderHintProps } from './CalenderHint';
import { ConsultantsTabScreen } from './ConsultantsTabScreen';
import { tabsOf } from './tab-descriptors';
import { TabBar } from './TabBar';
import { useDayFilter } from './use-day-filter';
import { type TabbedLists, type TabbedListsProps } from './use-tabbed-lists';

interface ConsultantsTapNavigatorProps
  extends
    Pick<TabbedListsProps, 'promotion' | 'hasGradient'>,
    Pick<CalenderHintProps, 'keywords' | 'handleInputChange'> {
  lists: TabbedLists;
  /** Tells whether the list in front is that of the doctors. */
  onTabShown: (isDoctors: boolean) => void;
}

const Tab = createMaterialTopTabNavigator();

/** A page for each kind of consultants. While a search makes one list of all, the pages stay where they are. */
export function ConsultantsTapNavigator(props: ConsultantsTapNavigatorProps) {
  const { lists, promotion, hasGradient, keywords, handleInputChange, onTabShown } = props;
  const rtl = useRtl();
  const { bottom } = useCustomInsets();
  const { params } = useRoute();
  const { hideTabs } = useRouteParams<'new-consultants-screen'>();
  const day = useDayFilter();
  const tabs = tabsOf(lists.routeTypes, rtl);

  const isLocked = Boolean(
    tabs.length < 2 ||
    hideTabs ||
    lists.doctors.isIdle ||
    lists.therapists.isIdle ||
    lists.name ||
    day.selectedItems.nearestIdleTimeEndDate,
  );
  return (
    <Tab.Navigator
      initialRouteName={tabs.at(rtl ? -1 : 0)?.name}
      backBehavior="initialRoute"
      // It floats at the bottom, but keyboards and screen readers come to it before the lists.
      tabBarPosition="top"
      screenOptions={{ swipeEnabled: !isLocked, lazy: true }}
      screenListeners={({ route }) => ({ focus: () => onTabShown(route.name === 'doctors') })}
      tabBar={(bar) => (
        <TabBar
          {...bar}
          hasGradient={hasGradient}
          bottom={bottom + 16}
          disabledTabBar={isLocked || Boolean(promotion?._id)}
        />
      )}
    >
      {tabs.map(({ name, title }) => (
        // What opened the screen is for the cards of every page too.
        <Tab.Screen key={name} name={name} options={{ title }} initialParams={params}>
          {() => (
            <ConsultantsTabScreen
              list={lists.getData(name)}
              day={day}
              setNearestIdleTimeStartDate={lists.setNearestIdleTimeStartDate}
              setNearestIdleTimeEndDate={lists.setNearestIdleTimeEndDate}
              keywords={keywords}
              handleInputChange={handleInputChange}
              isAlone={isLocked}
              narrowing={lists.narrowing}
            />
          )}
        </Tab.Screen>
      ))}
    </Tab.Navigator>
  );
}
