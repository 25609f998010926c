import { NavigationContainer } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { QueryClientProvider } from '@tanstack/react-query';
import { registerRootComponent } from 'expo';
import { lazy, Suspense } from 'react';
import { Provider } from 'react-redux';
import { setCalendarLocale } from '@/foundation/calendar';
import { navigationRef } from '@/foundation/navigation';
import { store } from '@/foundation/store';
import { strings } from '@/foundation/strings';
import { loadFonts } from '@/platform/fonts';
import { configureAxios } from '@/server/client';
import { queryClient } from '@/server/query';
import { LaterScreen } from '@/ui-kit/states/LaterScreen';

const query = new URLSearchParams(location.search);
const language = query.get('lang') === 'en' ? 'en' : 'ar';
void loadFonts();
strings.setLanguage(language);
setCalendarLocale(language);
store.dispatch({ type: 'set-language-rtl', payload: language === 'ar' });
store.dispatch({ type: 'utils/setNoLoginUser', payload: true });
configureAxios();

const Stack = createStackNavigator();
const ConsultantsScreen = lazy(() => import('@/consultants/ConsultantsScreen'));

registerRootComponent(() => (
  <Provider store={store}>
    <QueryClientProvider client={queryClient}>
      <NavigationContainer ref={navigationRef as never}>
        <Suspense fallback={null}>
          <Stack.Navigator screenOptions={{ headerShown: false, cardStyle: { flex: 1 } }}>
            <Stack.Screen name="new-consultants-screen" component={ConsultantsScreen} />
            <Stack.Screen name="consultant-profile" component={LaterScreen} />
          </Stack.Navigator>
        </Suspense>
      </NavigationContainer>
    </QueryClientProvider>
  </Provider>
));
