import { NavigationContainer } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { screen } from '@testing-library/react';
import { envConfig } from '@/foundation/env-config';
import { navigationRef } from '@/foundation/navigation';
import { signedInService } from '@/server/testing';
import { HomeTab } from '@/shell/routes';
import { renderIn } from '@/ui-kit/testing';

signedInService();
const Stack = createStackNavigator();

test.each([
  ['sections', false, 'tab', 'Assessments'],
  ['one long page', true, 'button', /^Book a session/],
] as const)('the home has %s when the build says so', async (_layout, hasOnePageHome, role, name) => {
  jest.replaceProperty(envConfig, 'hasOnePageHome', hasOnePageHome);
  const { default: Home } = await HomeTab.fetch();
  renderIn(
    'en',
    <NavigationContainer ref={navigationRef}>
      <Stack.Navigator screenOptions={{ headerShown: false }}>
        <Stack.Screen name="home" component={Home} />
      </Stack.Navigator>
    </NavigationContainer>,
  );
  await screen.findByRole(role, { name });
});
