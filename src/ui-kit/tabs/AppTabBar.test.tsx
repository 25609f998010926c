import { createMaterialTopTabNavigator } from '@react-navigation/material-top-tabs';
import { NavigationContainer } from '@react-navigation/native';
import { fireEvent, screen } from '@testing-library/react';
import { Text } from 'react-native';
import { renderIn } from '@/ui-kit/testing';
import { AppTabBar } from './AppTabBar';

const Tabs = createMaterialTopTabNavigator<Record<string, undefined>>();

function renderTabs(onPress: (event: { preventDefault: () => void }) => void = () => {}) {
  renderIn(
    'en',
    <NavigationContainer>
      <Tabs.Navigator
        tabBarPosition="bottom"
        screenListeners={{ tabPress: onPress }}
        tabBar={(props) => <AppTabBar {...props} unreadMessagesCount={{ ongoing: 10, closed: 0 }} />}
      >
        <Tabs.Screen name="ongoing" options={{ title: 'Ongoing' }}>
          {() => <Text>first page</Text>}
        </Tabs.Screen>
        <Tabs.Screen name="closed" options={{ title: 'Closed' }}>
          {() => <Text>second page</Text>}
        </Tabs.Screen>
      </Tabs.Navigator>
    </NavigationContainer>,
  );
}

const chosen = () => screen.getByRole('tab', { selected: true }).getAttribute('aria-label');

test('a tap opens the other page, unless a listener keeps it', () => {
  const onPress = jest.fn();
  renderTabs(onPress);
  expect(chosen()).toBe('Ongoing (9+)');
  fireEvent.click(screen.getByRole('tab', { name: 'Ongoing (9+)' }));
  expect(onPress).toHaveBeenCalledTimes(1);
  onPress.mockImplementationOnce((event) => event.preventDefault());
  fireEvent.click(screen.getByRole('tab', { name: 'Closed' }));
  expect(chosen()).toBe('Ongoing (9+)');
  fireEvent.click(screen.getByRole('tab', { name: 'Closed' }));
  expect(chosen()).toBe('Closed');
});
