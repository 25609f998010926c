import {
  createMaterialTopTabNavigator,
  type MaterialTopTabBarProps,
} from '@react-navigation/material-top-tabs';
import { useNavigation } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { View, Animated, StyleSheet } from 'react-native';
import { useRtl } from '@/foundation/language';
import { height, isIpad, width } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { PillTab } from '@/ui-kit/tabs/PillTab';
import { clipped } from '@/ui-kit/view/clipped';
import { VariantView } from '@/ui-kit/view/VariantView';
import { type TabbedLists } from '../CoupleTherapyScreen';
import { type TypeOption } from '../list/consultant-types';
import {
  ConsultantsListWithCalender,
  type ConsultantsListWithCalenderProps,
  noDayFilter,
} from './ConsultantsListWithCalender';

interface ConsultantsTapNavigatorProps extends Pick<
  ConsultantsListWithCalenderProps,
  'opened' | 'keywords' | 'handleInputChange'
> {
  lists: TabbedLists;
  /** Tells whether the list in front is that of the doctors. */
  onTabShown: (isDoctors: boolean) => void;
}

const Tab = createMaterialTopTabNavigator();

/** A page for each kind of consultants. While a search makes one list of all, the pages stay where they are. */
export function ConsultantsTapNavigator({ lists, onTabShown, ...page }: ConsultantsTapNavigatorProps) {
  const { choices, choose, doctors, therapists } = lists;
  const rtl = useRtl();
  const [day, setDay] = useState(noDayFilter);
  const tabs = tabsOf(lists.routeTypes, rtl);

  const disabledTabBar = Boolean(
    tabs.length < 2 ||
    page.opened.hideTabs ||
    doctors.isIdle ||
    therapists.isIdle ||
    choices.name ||
    choices.nearestIdleTimeEndDate,
  );
  return (
    <Tab.Navigator
      style={clipped}
      initialRouteName={tabs.at(rtl ? -1 : 0)?.name}
      backBehavior="initialRoute"
      // It floats at the bottom, but keyboards and screen readers come to it before the lists.
      tabBarPosition="top"
      screenOptions={{ swipeEnabled: !disabledTabBar, lazy: true }}
      screenListeners={({ route }) => ({ focus: () => onTabShown(route.name === 'doctors') })}
      tabBar={(bar) => (disabledTabBar ? null : <TabBar {...bar} />)}
    >
      {tabs.map(({ name, title }) => (
        <Tab.Screen key={name} name={name} options={{ title }}>
          {() => (
            <ConsultantsTabScreen
              {...page}
              tab={name}
              list={lists.getData(name)}
              choices={choices}
              choose={choose}
              day={day}
              setDay={setDay}
              isAlone={disabledTabBar}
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

type ConsultantsTab = {
  /** "doctors", "therapists" or the id of a consultant type. */
  name: string;
  title: string;
};

/** The pager runs from left to right in both languages, so Arabic has the first tab last. */
const inDirection = (tabs: ConsultantsTab[], rtl: boolean) => (rtl ? tabs.toReversed() : tabs);

const consultantsTopTabs = (rtl: boolean) =>
  inDirection(
    [
      { name: 'therapists', title: strings.therapist },
      { name: 'doctors', title: strings.doctor },
    ],
    rtl,
  );

/** One tab for each type that the route names. Types that the server doesn't know leave the usual pair. */
export function tabsOf(routeTypes: TypeOption[], rtl: boolean) {
  if (!routeTypes.length) return consultantsTopTabs(rtl);
  return inDirection(
    routeTypes.map(({ label, value }) => ({ name: value, title: label })),
    rtl,
  );
}

type TabBarProps = Pick<MaterialTopTabBarProps, 'state' | 'descriptors' | 'navigation' | 'position'>;

/** The switch between the lists: a pill whose light part follows the finger from page to page. */
function TabBar({ state, descriptors, navigation, position }: TabBarProps) {
  const { routes } = state;
  const pages = routes.map((_, at) => at);
  const shift = position.interpolate({ inputRange: pages, outputRange: pages.map((at) => at * segment) });
  return (
    <View pointerEvents="box-none" style={styles.place}>
      <VariantView
        accessibilityRole="tablist"
        variant="BlueBase"
        style={[styles.pill, { width: segment * routes.length + width(8) }]}
      >
        <Animated.View style={[styles.marker, { transform: [{ translateX: shift }] }]} />
        {routes.map(({ key, name }, index) => {
          const label = descriptors[key]?.options.title ?? name;
          return <PillTab key={key} {...{ state, navigation, position, index, label }} />;
        })}
      </VariantView>
    </View>
  );
}

const segment = width(115) * (isIpad ? 1.3 : 1);

const styles = StyleSheet.create({
  place: { position: 'absolute', bottom: 16, left: 0, right: 0, alignItems: 'center', zIndex: 1 },
  pill: { flexDirection: 'row', height: height(56), borderRadius: height(28), padding: width(4) },
  marker: {
    position: 'absolute',
    top: height(4),
    left: width(4),
    width: segment,
    height: height(48),
    borderRadius: height(24),
    backgroundColor: 'white',
  },
});
