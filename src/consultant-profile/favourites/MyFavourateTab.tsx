import { type ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';
import { LoadingConsultants } from '@/consultants';
import { across, down } from '@/foundation/look';
import { useIsBigScreen } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { FavItemTypes } from '@/server/app-types';
import { readConsultant, useGetMyFavourites } from '@/server/consultants';
import { type EventRecord, readEvent } from '@/server/events';
import { type ProgramCardItem, programItem, readProgram } from '@/server/programs';
import { asSearchItem, type ConsultantCardItem } from '@/shared/consultant-card/card-item';
import { ConsultantCard } from '@/shared/consultant-card/ConsultantCard';
import { EventItem } from '@/shared/event-card/EventItem';
import { EventItemShimmer } from '@/shared/event-card/EventItemShimmer';
import { tabOrderOf } from '@/shared/event-card/tab-order';
import { ProgramCard } from '@/shared/program-card/ProgramCard';
import { PagedList } from '@/ui-kit/lists/PagedList';
import { ErrorWindow } from '@/ui-kit/sheets/ErrorWindow';
import { useModalState } from '@/ui-kit/sheets/use-modal-state';
import { EmptyComponent } from '@/ui-kit/states/EmptyComponent';
import { Row } from '@/ui-kit/view/Row';

/** What the patient has marked of one kind. */
export function MyFavourateTab({ type }: { type: FavItemTypes }) {
  const List = lists[type];
  return <List />;
}

const asConsultantItem = (record: unknown) =>
  asSearchItem({ ...readConsultant(record), indexForAnimation: 0 }, strings.getLanguage(), 'long');
// Whatever stands here is a favourite, also when a record was loaded before it became one.
const asProgramItem = (record: unknown) => ({ ...programItem(readProgram(record)), isFav: true });
const asEventItem = (record: unknown) => ({ ...readEvent(record), isFav: true });

function Consultants() {
  const { show, visible, onShow, onClose, onCloseAnimationFinished } = useModalState();
  const message = strings.errorWhenLoadingConsultant;
  return (
    <>
      <Favourites
        type={FavItemTypes.consultant}
        read={asConsultantItem}
        renderItem={({ item }: { item: ConsultantCardItem }) => (
          <ConsultantCard item={item} setShowErrorModal={onShow} />
        )}
        placeholder={<LoadingConsultants />}
      />
      {visible ? <ErrorWindow {...{ show, message, onClose, onCloseAnimationFinished }} /> : null}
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
  return (
    <PagedList
      pages={useGetMyFavourites(type, read)}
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

function LoadingCards({ isProgram }: { isProgram?: boolean }) {
  const { isBigScreen } = useIsBigScreen();
  return (
    <Row style={styles.cards}>
      {Array.from({ length: isBigScreen ? 4 : 2 }, (_, at) => (
        <View key={at} style={isBigScreen ? styles.half : styles.whole}>
          <EventItemShimmer isProgram={isProgram} />
        </View>
      ))}
    </Row>
  );
}

const styles = StyleSheet.create({
  list: { paddingHorizontal: across.edge, paddingTop: down.near },
  cards: { flexWrap: 'wrap', columnGap: across.edge },
  whole: { width: '100%' },
  half: { flexGrow: 1, flexBasis: '40%' },
});
