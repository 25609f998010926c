import { createMaterialTopTabNavigator } from '@react-navigation/material-top-tabs';
import { useNavigation } from '@react-navigation/native';
import { useEffect } from 'react';
import { View } from 'react-native';
import { useRtl } from '@/foundation/language';
import { type OpenedList } from '@/consultants/search/use-consultants';
import { useCustomInsets } from '@/foundation/sizing';
import { clipped } from '@/ui-kit/view/clipped';
import {
  type CalenderHintProps,
  ConsultantsListWithCalender,
  type ConsultantsListWithCalenderProps,
} from './ConsultantsListWithCalender';
import { type TabbedLists, type TabbedListsProps } from './ConsultantsHOC';
import { tabsOf } from './tab-descriptors';
import { TabBar } from './TabBar';
import { useDayFilter } from './use-day-filter';

interface ConsultantsTapNavigatorProps
  extends
    Pick<TabbedListsProps, 'promotion' | 'hasGradient'>,
    Pick<CalenderHintProps, 'keywords' | 'handleInputChange'> {
  lists: TabbedLists;
  opened: OpenedList;
  /** Tells whether the list in front is that of the doctors. */
  onTabShown: (isDoctors: boolean) => void;
}

const Tab = createMaterialTopTabNavigator();

/** A page for each kind of consultants. While a search makes one list of all, the pages stay where they are. */
export function ConsultantsTapNavigator(props: ConsultantsTapNavigatorProps) {
  const { lists, opened, promotion, hasGradient, keywords, handleInputChange, onTabShown } = props;
  const rtl = useRtl();
  const { bottom } = useCustomInsets();
  const day = useDayFilter();
  const tabs = tabsOf(lists.routeTypes, rtl);

  const isLocked = Boolean(
    tabs.length < 2 ||
    opened.hideTabs ||
    lists.doctors.isIdle ||
    lists.therapists.isIdle ||
    lists.name ||
    day.selectedItems.nearestIdleTimeEndDate,
  );
  return (
    <Tab.Navigator
      style={clipped}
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
        <Tab.Screen key={name} name={name} options={{ title }}>
          {() => (
            <ConsultantsTabScreen
              tab={name}
              opened={opened}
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

/** The page of one tab. With a filter the other list shows the doctors too, and their own page gives way. */
function ConsultantsTabScreen(props: ConsultantsListWithCalenderProps) {
  const navigation = useNavigation<{ navigate: (tab: string) => void }>();
  const { isIdle } = props.list;
  const givesWay = isIdle && props.tab === 'doctors';
  useEffect(() => {
    if (givesWay) navigation.navigate('therapists');
  }, [givesWay, navigation]);
  return isIdle ? <View /> : <ConsultantsListWithCalender {...props} />;
}
