/*
 * Puts the consultant list screens on a page of their own, steered by the address. The module body
 * reads the query string, hands the chosen language to the strings, the calendar and the store,
 * and configures the HTTP client before the root is registered. The registered tree then shares
 * one store, one query client and one navigation ref among its routes, and the address picks the
 * route that opens first.
 */
import '@/foundation/strings/feature-texts';
import { NavigationContainer } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { QueryClientProvider } from '@tanstack/react-query';
import { registerRootComponent } from 'expo';
import { lazy, Suspense, useState } from 'react';
import { Provider } from 'react-redux';
import { noSortChoice } from '@/server/consultants';
import { useConsultants } from '@/consultants/search/use-consultants';
import { ConsultantsHOC } from '@/consultants/tabs/ConsultantsHOC';
import { ConsultantsListWithCalender } from '@/consultants/tabs/ConsultantsListWithCalender';
import { useDayFilter } from '@/consultants/tabs/use-day-filter';
import { setCalendarLocale } from '@/foundation/calendar';
import { navigationRef } from '@/foundation/navigation';
import { store } from '@/foundation/store';
import { strings } from '@/foundation/strings';
import { loadFonts } from '@/platform/fonts';
import { configureAxios } from '@/server/client';
import { queryClient } from '@/server/query';
import { LaterScreen } from '@/ui-kit/states/LaterScreen';

// What opens the list goes with the address: ?params={"companyId":"1"}. Other lists: ?screen=tabs
const query = new URLSearchParams(location.search);
/**
 * Without params the routes get an empty object. Malformed JSON throws here, before the root is
 * registered, so nothing is drawn at all.
 */
const params = JSON.parse(query.get('params') ?? '{}') as object;
/**
 * The match is exact: lang=en gives English, while lang=EN, lang=fr or no value gives Arabic.
 */
const language = query.get('lang') === 'en' ? 'en' : 'ar';
// Not awaited, so the first render may come before the fonts are ready.
void loadFonts();
strings.setLanguage(language);
setCalendarLocale(language);
store.dispatch({ type: 'set-language-rtl', payload: language === 'ar' });
store.dispatch({ type: 'utils/setNoLoginUser', payload: true });
configureAxios();

const Stack = createStackNavigator();
/**
 * Static imports are evaluated before the setup above, but this module loads on its first render,
 * after the setup has run. Until it arrives, the Suspense below draws nothing.
 */
const ConsultantsScreen = lazy(() => import('@/consultants/ConsultantsScreen'));

/** The list that brings its own search and chips, as it stands on a page without tabs. */
function CouplesList() {
  const day = useDayFilter();
  const [name, setName] = useState('');
  const [sortBy, setSortBy] = useState(noSortChoice);
  const [subcategory, setSubcategory] = useState<string | null>(null);
  const [nearestIdleTimeStartDate, setNearestIdleTimeStartDate] = useState<number | null>(null);
  const [nearestIdleTimeEndDate, setNearestIdleTimeEndDate] = useState<number | null>(null);
  const opened = { isCoupleTherapyScreen: true };
  // Carries the choices made in the list back into the query: a setter below changes state, this
  // object is rebuilt and useConsultants gets the new values. A null start date means no day is
  // chosen, so hasDay is false.
  const search = { opened, name, sortBy, subcategory, nearestIdleTimeStartDate, nearestIdleTimeEndDate };
  return (
    <ConsultantsListWithCalender
      isAlone
      tab="therapists"
      opened={opened}
      narrowing={{ name, hasDay: Boolean(nearestIdleTimeStartDate), isFiltered: Boolean(subcategory) }}
      list={useConsultants('therapists', search)}
      day={day}
      handleInputChange={setName}
      coupleTherapy={{
        setCoupleTherapyNameSearch: setName,
        setSubcategoryCouple: setSubcategory,
        setSortCoupleBy: setSortBy,
      }}
      {...{ setNearestIdleTimeStartDate, setNearestIdleTimeEndDate }}
    />
  );
}

/** Couples have one list for all. Under any other name the same screen has its tabs. */
const TabbedLists = () => <ConsultantsHOC hasGradient />;

// With ?screen=tabs the tabbed lists open first; without it the full screen does. Both receive the
// params from the address, the couples route does not.
registerRootComponent(() => (
  <Provider store={store}>
    <QueryClientProvider client={queryClient}>
      <NavigationContainer ref={navigationRef as never}>
        <Suspense fallback={null}>
          <Stack.Navigator
            initialRouteName={query.get('screen') ?? 'new-consultants-screen'}
            screenOptions={{ headerShown: false, cardStyle: { flex: 1 } }}
          >
            <Stack.Screen
              name="new-consultants-screen"
              component={ConsultantsScreen}
              initialParams={params}
            />
            <Stack.Screen name="coupleTherapy-consultants" component={CouplesList} />
            <Stack.Screen name="tabs" component={TabbedLists} initialParams={params} />
            <Stack.Screen name="consultant-profile" component={LaterScreen} />
          </Stack.Navigator>
        </Suspense>
      </NavigationContainer>
    </QueryClientProvider>
  </Provider>
));
