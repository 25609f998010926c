import '@/foundation/strings/feature-texts';
import { NavigationContainer, useNavigation, useRoute } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { QueryClientProvider } from '@tanstack/react-query';
import { registerRootComponent } from 'expo';
import { useState } from 'react';
import { Text, View } from 'react-native';
import { useSharedValue } from 'react-native-reanimated';
import { Provider } from 'react-redux';
import { ConsultModal, ProfileFooter, SelectBookModal } from '@/booking';
import { ConsultantProfileHOC } from '@/consultant-profile/profile/ConsultantProfileHOC';
import { setCalendarLocale } from '@/foundation/calendar';
import { useConsultantProfileContext } from '@/foundation/contexts';
import { navigationRef } from '@/foundation/navigation';
import { useRouteParams } from '@/foundation/navigation/hooks';
import { type AuthSession, store } from '@/foundation/store';
import { strings } from '@/foundation/strings';
import { loadFonts } from '@/platform/fonts';
import { configureAxios } from '@/server/client';
import { queryClient } from '@/server/query';
import { RecedingPage } from '@/ui-kit/screen/RecedingPage';
import { useSheet } from '@/ui-kit/sheets/use-sheet';

// The booking sheet over the state of a profile: ?lang=en&session={…}&route={"id":"…"}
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
Object.assign(window, { store, queryClient, navigationRef });

const Stack = createStackNavigator();

function Host() {
  const { consultant } = useConsultantProfileContext();
  const route = useRouteParams<'consultant-profile'>();
  const translateY = useSharedValue(0);
  const [show, setShow] = useState(false);
  const [isRefused, setRefused] = useState(false);
  const chooser = useSheet();
  const [chosen, setChosen] = useState('');
  return (
    <RecedingPage behind={translateY}>
      <View style={{ flex: 1, padding: 16 }}>
        <Text>{`${consultant?.name ?? ''} ${isRefused ? 'refused' : ''} ${chosen}`}</Text>
        <Text onPress={() => chooser.open()}>Chooser</Text>
      </View>
      {consultant ? (
        <ProfileFooter
          route={route}
          consultant={consultant}
          setShowConsultModal={setShow}
          setErrorModal={setRefused}
        />
      ) : null}
      <SelectBookModal
        sheet={chooser}
        onBookInstant={() => setChosen((before) => `${before} instant`)}
        onBookSchedule={() => setChosen((before) => `${before} schedule`)}
      />
      <ConsultModal {...{ route, show, setShow, translateY }} isTransferred={route.isTransferred} />
    </RecedingPage>
  );
}

const Profile = () => (
  <ConsultantProfileHOC>
    <Host />
  </ConsultantProfileHOC>
);

function Checkout() {
  const navigation = useNavigation();
  return (
    <View style={{ flex: 1, backgroundColor: 'white' }}>
      <Text onPress={() => navigation.goBack()}>Back</Text>
      <Text testID="params">{JSON.stringify(useRoute().params, null, 1)}</Text>
    </View>
  );
}

registerRootComponent(() => (
  <Provider store={store}>
    <QueryClientProvider client={queryClient}>
      <NavigationContainer ref={navigationRef as never}>
        <Stack.Navigator screenOptions={{ headerShown: false, cardStyle: { flex: 1 } }}>
          <Stack.Screen
            name="consultant-profile"
            component={Profile}
            initialParams={JSON.parse(query.get('route') ?? '{}') as object}
          />
          <Stack.Screen name="payment-screen" component={Checkout} />
        </Stack.Navigator>
      </NavigationContainer>
    </QueryClientProvider>
  </Provider>
));
