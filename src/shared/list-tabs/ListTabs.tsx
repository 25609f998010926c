import { createMaterialTopTabNavigator } from '@react-navigation/material-top-tabs';
import { useIsFocused } from '@react-navigation/native';
import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useRtl } from '@/foundation/language';
import { useAppSelector } from '@/foundation/store';
import { AppHeader } from '@/ui-kit/header/AppHeader';
import { Page } from '@/ui-kit/pages/PageRow';
import { AppScreenContainer } from '@/ui-kit/screen/AppScreenContainer';
import { NoInternet } from '@/ui-kit/states/NoInternet';
import { AppTabBar } from '@/ui-kit/tabs/AppTabBar';
import { EventsTabBar } from '@/ui-kit/tabs/EventsTabBar';
import { clipped } from '@/ui-kit/view/clipped';

/** Room for the bar of tabs below a list's last row, in points of the design canvas. */
export const TABS_ROOM = 88;

type ListTab = {
  name: string;
  title: string;
  list: ReactNode;
};

interface ListTabsProps {
  /** Three at most. With one tab there is no bar. The first stands where reading begins. */
  tabs: ListTab[];
  /** The tab to begin with, which the way back also leads to. The first one if missing. */
  initial?: string;
  /** The titles are too long for the usual bar of two tabs. */
  hasLongTitles?: boolean;
  /** Room below the bar for a card at the lower edge, in points of the device. */
  bottomRoom?: number;
}

const Tab = createMaterialTopTabNavigator();

/** Lists side by side, with a bar of tabs that floats over their lower end. All lists load at once. */
export function ListTabs({ tabs, initial, hasLongTitles, bottomRoom = 0 }: ListTabsProps) {
  const ordered = useRtl() ? tabs.toReversed() : tabs;
  return (
    <Tab.Navigator
      style={clipped}
      initialRouteName={tabs.some(({ name }) => name === initial) ? initial : tabs[0]?.name}
      backBehavior="initialRoute"
      // The bar floats at the bottom, but keys and screen readers reach it before the lists.
      tabBarPosition="top"
      tabBar={(bar) =>
        tabs.length > 2 ? (
          <EventsTabBar {...bar} bottomInset={bottomRoom} />
        ) : tabs.length < 2 ? null : (
          <View pointerEvents="box-none" style={[styles.bar, { bottom: bottomRoom }]}>
            <AppTabBar {...bar} isWide={hasLongTitles} />
          </View>
        )
      }
      screenOptions={{ sceneStyle: styles.scene }}
    >
      {ordered.map(({ name, title, list }) => (
        <Tab.Screen key={name} name={name} options={{ title }}>
          {() => <ListPage>{list}</ListPage>}
        </Tab.Screen>
      ))}
    </Tab.Navigator>
  );
}

const ListPage = ({ children }: { children: ReactNode }) => (
  <Page isActive={useIsFocused()} isWide>
    {children}
  </Page>
);

interface ListTabsScreenProps extends ListTabsProps {
  title: string;
  /** Replaces the header with the way back. For the app's own tabs, whose bar covers the lower edge. */
  header?: ReactNode;
  /** Stands below the lists, and keeps the lower edge of the screen free by itself. */
  children?: ReactNode;
}

/** `ListTabs` as a screen of its own. */
export function ListTabsScreen({ title, header, children, ...tabs }: ListTabsScreenProps) {
  const isConnected = useAppSelector(({ network }) => network.isConnected);
  return (
    <AppScreenContainer bottomInsets={header || children ? 0 : undefined}>
      {header ?? <AppHeader title={title} />}
      <View style={styles.whole}>
        {/* The list stays below the notice, so that it is at the same place afterwards. */}
        <Page isActive={isConnected} isWide>
          <ListTabs {...tabs} />
        </Page>
        {isConnected ? null : (
          <View style={StyleSheet.absoluteFill}>
            <NoInternet />
          </View>
        )}
      </View>
      {children}
    </AppScreenContainer>
  );
}

const styles = StyleSheet.create({
  whole: { flex: 1 },
  scene: { backgroundColor: 'transparent' },
  bar: { position: 'absolute', left: 0, right: 0, zIndex: 1 },
});
