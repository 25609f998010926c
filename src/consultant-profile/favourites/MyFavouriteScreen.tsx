import { createMaterialTopTabNavigator } from '@react-navigation/material-top-tabs';
import { useIsFocused } from '@react-navigation/native';
import { type ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';
import { LoadingConsultants } from '@/consultants';
import { usePatient } from '@/foundation/here';
import { useRtl } from '@/foundation/language';
import { across, corner, down } from '@/foundation/look';
import { height, useCustomInsets } from '@/foundation/sizing';
import { useAppSelector } from '@/foundation/store';
import { strings } from '@/foundation/strings';
import { FavItemTypes } from '@/server/app-types';
import { readConsultant, useGetMyFavourites } from '@/server/consultants';
import { type EventRecord, readEvent } from '@/server/events';
import { type ProgramCardItem, programItem, readProgram } from '@/server/programs';
import { useFreshTimes } from '@/server/query';
import { asSearchItem, type ConsultantCardItem } from '@/shared/consultant-card/card-item';
import { ConsultantCard } from '@/shared/consultant-card/ConsultantCard';
import { EventItem } from '@/shared/event-card/EventItem';
import { LoadingCards } from '@/shared/event-card/EventItemShimmer';
import { tabOrderOf } from '@/shared/event-card/tab-order';
import { ProgramCard } from '@/shared/program-card/ProgramCard';
import { WalletDetailsHeader } from '@/ui-kit/header/WalletDetailsHeader';
import { PagedList } from '@/ui-kit/lists/PagedList';
import { Page } from '@/ui-kit/pages/PageRow';
import { AppStatusBar } from '@/ui-kit/screen/AppStatusBar';
import { ErrorWindow } from '@/ui-kit/sheets/ErrorWindow';
import { useSheet } from '@/ui-kit/sheets/use-sheet';
import { EmptyComponent } from '@/ui-kit/states/EmptyComponent';
import { NoInternet } from '@/ui-kit/states/NoInternet';
import { EventsTabBar } from '@/ui-kit/tabs/EventsTabBar';
import { clipped } from '@/ui-kit/view/clipped';
import { VariantView } from '@/ui-kit/view/VariantView';

/** What the patient wants to find again, on a white sheet below a large title. */
export default function MyFavouriteScreen() {
  const { top, ongoingCallHeaderHeight } = useCustomInsets();
  // The bar of a call lies on the dark ground above the page.
  const room = ongoingCallHeaderHeight > 0 ? { marginTop: top } : { paddingTop: top };
  return (
    <VariantView variant="BlackBase" style={styles.screen}>
      <AppStatusBar barStyle="light-content" />
      <VariantView variant="BlueBase" style={[styles.page, room]}>
        <WalletDetailsHeader headerTitle={strings.myFavourite} />
        <View style={styles.gap} />
        <VariantView variant="WhiteSurface" style={styles.sheet}>
          <MyFavouriteNavigator />
        </VariantView>
      </VariantView>
    </VariantView>
  );
}

const Tab = createMaterialTopTabNavigator();

const tabs = () => [
  { name: 'consultant', title: strings.consultants, type: FavItemTypes.consultant },
  { name: 'progarms', title: strings.programs, type: FavItemTypes.program },
  { name: 'events', title: strings.events, type: FavItemTypes.events },
];

/** A page for each kind of favourite. The first one stands where reading begins. */
function MyFavouriteNavigator() {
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

/** What the patient has marked of one kind. */
function MyFavourateTab({ type }: { type: FavItemTypes }) {
  const List = lists[type];
  return <List />;
}

const asConsultantItem = (record: unknown) =>
  asSearchItem({ ...readConsultant(record), indexForAnimation: 0 }, strings.getLanguage(), 'long');
// A record may have been loaded before it became a favourite.
const asProgramItem = (record: unknown) => ({ ...programItem(readProgram(record)), isFav: true });
const asEventItem = (record: unknown) => ({ ...readEvent(record), isFav: true });

function Consultants() {
  const company = usePatient()?.company ?? undefined;
  const problem = useSheet();
  return (
    <>
      <Favourites
        type={FavItemTypes.consultant}
        read={asConsultantItem}
        renderItem={({ item }: { item: ConsultantCardItem }) => (
          <ConsultantCard
            item={item}
            // Some can be booked by companies alone, which pay.
            companyId={item.isHalvioBusinessOnly ? company : undefined}
            setShowErrorModal={() => problem.open()}
          />
        )}
        placeholder={<LoadingConsultants />}
      />
      <ErrorWindow state={problem} message={strings.errorWhenLoadingConsultant} />
    </>
  );
}

const renderProgram = ({ item, index }: { item: ProgramCardItem; index: number }) => (
  <ProgramCard item={item} index={index} fromFavorite />
);

const Programs = () => (
  <Favourites
    type={FavItemTypes.program}
    read={asProgramItem}
    renderItem={renderProgram}
    placeholder={<LoadingCards isProgram />}
  />
);

const renderEvent = ({ item }: { item: EventRecord }) => (
  <EventItem item={item} tabOrder={tabOrderOf(item)} fromFavorite />
);

const Events = () => (
  <Favourites
    type={FavItemTypes.events}
    read={asEventItem}
    renderItem={renderEvent}
    placeholder={<LoadingCards />}
  />
);

const lists = {
  [FavItemTypes.consultant]: Consultants,
  [FavItemTypes.program]: Programs,
  [FavItemTypes.events]: Events,
};

interface FavouritesProps<Item> {
  type: FavItemTypes;
  read: (record: unknown) => Item;
  renderItem: (row: { item: Item; index: number }) => ReactElement;
  placeholder: ReactElement;
}

function Favourites<Item>({ type, read, renderItem, placeholder }: FavouritesProps<Item>) {
  const favourites = useGetMyFavourites(type, read);
  useFreshTimes(favourites);
  return (
    <PagedList
      pages={favourites}
      renderItem={renderItem}
      placeholder={placeholder}
      empty={<EmptyComponent allApointmentsEmpty descrption={strings.favouritesHint} />}
      inColumns
      hideIndicator
      room={96}
      contentContainerStyle={styles.list}
    />
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  page: { flex: 1, overflow: 'hidden' },
  gap: { height: height(20) },
  sheet: {
    flex: 1,
    borderTopLeftRadius: corner.sheet,
    borderTopRightRadius: corner.sheet,
    overflow: 'hidden',
  },
  list: { paddingHorizontal: across.edge, paddingTop: down.near },
});
