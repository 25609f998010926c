import { createMaterialTopTabNavigator } from '@react-navigation/material-top-tabs';
import { useIsFocused } from '@react-navigation/native';
import { useRtl } from '@/foundation/language';
import { useCustomInsets } from '@/foundation/sizing';
import { useAppSelector } from '@/foundation/store';
import { strings } from '@/foundation/strings';
import { FavItemTypes } from '@/server/app-types';
import { Page } from '@/ui-kit/pages/PageRow';
import { NoInternet } from '@/ui-kit/states/NoInternet';
import { EventsTabBar } from '@/ui-kit/tabs/EventsTabBar';
import { clipped } from '@/ui-kit/view/clipped';
import { MyFavourateTab } from './MyFavourateTab';

const Tab = createMaterialTopTabNavigator();

const tabs = () => [
  { name: 'consultant', title: strings.consultants, type: FavItemTypes.consultant },
  { name: 'progarms', title: strings.programs, type: FavItemTypes.program },
  { name: 'events', title: strings.events, type: FavItemTypes.events },
];

/** A page for each kind of favourite. The first one stands where reading begins. */
export function MyFavouriteNavigator() {
  const { bottom } = useCustomInsets();
  const ordered = useRtl() ? tabs().toReversed() : tabs();
  const isConnected = useAppSelector(({ network }) => network.isConnected);
  if (!isConnected) return <NoInternet />;
  return (
    <Tab.Navigator
      style={clipped}
      initialRouteName="consultant"
      backBehavior="initialRoute"
      // It floats at the bottom, but keyboards and screen readers come to it before the lists.
      tabBarPosition="top"
      screenOptions={{ lazy: true }}
      tabBar={(bar) => <EventsTabBar {...bar} bottomInset={bottom} />}
    >
      {ordered.map(({ name, title, type }) => (
        <Tab.Screen key={name} name={name} options={{ title }}>
          {() => <TabPage type={type} />}
        </Tab.Screen>
      ))}
    </Tab.Navigator>
  );
}

const TabPage = ({ type }: { type: FavItemTypes }) => (
  <Page isActive={useIsFocused()} isWide>
    <MyFavourateTab type={type} />
  </Page>
);
