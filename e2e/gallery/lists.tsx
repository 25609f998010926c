/*
 * Mounts the home tab and the consultants screens in a stack navigator of their own, opened at the
 * route that the query names. The modules' shared store is prepared first: language, then a
 * session or the no-login flag, then axios, and only after that is the root registered. The
 * navigator gets its starting routes as ready state, so nothing has to navigate after the first
 * render.
 */
import { NavigationContainer } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { registerRootComponent } from 'expo';
import { type ComponentType } from 'react';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';
import { consultantsScreens } from '@/consultants/routes';
import { SafeAreaContext } from '@/foundation/contexts';
import { navigationRef } from '@/foundation/navigation';
import { store } from '@/foundation/store';
import { type AuthSession } from '@/foundation/store/types';
import { strings } from '@/foundation/strings';
import { setNoLoginUser } from '@/foundation/store/slices/utils';
import { lightTheme } from '@/foundation/theme';
import HomeTab from '@/home/HomeTab';
import { loadFonts } from '@/platform/fonts';
import { AlertHost } from '@/platform/alert';
import { configureAxios } from '@/server/client';
import { LaterScreen } from '@/ui-kit/states/LaterScreen';

// The consultants lists without the rest of the app: ?lang=en&route=new-consultants-screen&params={...}
const query = new URLSearchParams(location.search);
const language = query.get('lang') === 'en' ? 'en' : 'ar';
/**
 * The session is expected as a global on `window`, put there before this module runs, since it is
 * read just once. Without it the lists are shown as to somebody who isn't logged in.
 */
const { session } = window as unknown as { session?: AuthSession };
void loadFonts();
strings.setLanguage(language);
store.dispatch({ type: 'set-language-rtl', payload: language === 'ar' });
if (session) store.dispatch({ type: 'auth-user', payload: session });
else store.dispatch(setNoLoginUser(true));
// Done before the root is registered, so that requests made by the first render find the client
// configured.
configureAxios();

const Stack = createStackNavigator();
/**
 * Later keys win: the two LaterScreen entries replace screens of the same names from
 * `consultantsScreens`, which in turn would replace `home`. Every key becomes a Stack.Screen
 * below.
 */
const screens: Record<string, ComponentType> = {
  home: HomeTab,
  ...consultantsScreens,
  'consultant-profile': LaterScreen,
  'help-filtration': LaterScreen,
};
/**
 * `||` rather than `??` makes an empty `params=` count as none, as JSON.parse throws on an empty
 * string. The value must be valid JSON.
 */
const opened = {
  name: query.get('route') ?? 'home',
  params: JSON.parse(query.get('params') || '{}') as object,
};
/**
 * Home is put under any other route, so that going back has somewhere to go:
 * `route=new-consultants-screen` gives the stack home, new-consultants-screen, with the last one
 * in front. Home itself isn't stacked twice.
 */
const routes = opened.name === 'home' ? [opened] : [{ name: 'home' }, opened];

registerRootComponent(() => (
  <Provider store={store}>
    <SafeAreaProvider>
      <GestureHandlerRootView style={{ flex: 1 }}>
        <NavigationContainer ref={navigationRef} theme={lightTheme} initialState={{ routes }}>
          <SafeAreaContext.Provider value={{ top: 0, bottom: 0, left: 0, right: 0 }}>
            <Stack.Navigator screenOptions={{ headerShown: false, cardStyle: { flex: 1 } }}>
              {Object.entries(screens).map(([name, component]) => (
                <Stack.Screen key={name} name={name} component={component} />
              ))}
            </Stack.Navigator>
          </SafeAreaContext.Provider>
        </NavigationContainer>
        <AlertHost />
      </GestureHandlerRootView>
    </SafeAreaProvider>
  </Provider>
));
