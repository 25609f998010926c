import '@/foundation/strings/feature-texts';
import { NavigationContainer, useNavigation, useRoute } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { QueryClientProvider } from '@tanstack/react-query';
import { registerRootComponent } from 'expo';
import { Text, View } from 'react-native';
import { Provider } from 'react-redux';
import PaymentScreen from '@/checkout/screen/PaymentScreen';
import { setCalendarLocale } from '@/foundation/calendar';
import { navigationRef } from '@/foundation/navigation';
import { type AuthSession, store } from '@/foundation/store';
import { strings } from '@/foundation/strings';
import { loadFonts } from '@/platform/fonts';
import { configureAxios } from '@/server/client';
import { queryClient } from '@/server/query';

// The payment of anything, from the local service's address: ?lang=en&session={…}&route={"price":100,"course":{…}}
const query = new URLSearchParams(location.search);
const language = query.get('lang') === 'en' ? 'en' : 'ar';
const session = query.get('session');
void loadFonts();
strings.setLanguage(language);
setCalendarLocale(language);
store.dispatch({ type: 'set-language-rtl', payload: language === 'ar' });
if (session) store.dispatch({ type: 'auth-user', payload: JSON.parse(session) as AuthSession });
else store.dispatch({ type: 'utils/setNoLoginUser', payload: true });
configureAxios();

const Stack = createStackNavigator();

/** Stands for the screens around checkout, and says what they were given. */
function Neighbour() {
  const navigation = useNavigation();
  const { name, params } = useRoute();
  return (
    <View style={{ flex: 1, backgroundColor: 'white' }}>
      <Text onPress={() => navigation.navigate('payment-screen' as never)}>{name}</Text>
      <Text testID="params">{JSON.stringify(params, null, 1)}</Text>
    </View>
  );
}

const purchase = { name: 'payment-screen', params: JSON.parse(query.get('route') ?? '{}') as object };

registerRootComponent(() => (
  <Provider store={store}>
    <QueryClientProvider client={queryClient}>
      <NavigationContainer
        ref={navigationRef as never}
        initialState={{ index: 1, routes: [{ name: 'consultant-profile' }, purchase] }}
      >
        <Stack.Navigator screenOptions={{ headerShown: false, cardStyle: { flex: 1 } }}>
          <Stack.Screen name="consultant-profile" component={Neighbour} />
          <Stack.Screen name="payment-screen" component={PaymentScreen} />
          <Stack.Screen name="booking-success-screen" component={Neighbour} />
          <Stack.Screen name="home-bottom-tabs" component={Neighbour} />
          <Stack.Screen name="new-consultants-screen" component={Neighbour} />
        </Stack.Navigator>
      </NavigationContainer>
    </QueryClientProvider>
  </Provider>
));
