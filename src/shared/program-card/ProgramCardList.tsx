import { type ReactElement } from 'react';
import { StyleSheet } from 'react-native';
import { across, down } from '@/foundation/look';
import { strings } from '@/foundation/strings';
import { useHalvioPlusSubscription } from '@/server/membership';
import { type ProgramCardItem } from '@/server/programs';
import { LoadingCards } from '@/shared/event-card/EventItemShimmer';
import { ListNote } from '@/ui-kit/lists/ListNote';
import { emptyIcon } from '@/ui-kit/lists/note-icons';
import { PagedList, type Pages } from '@/ui-kit/lists/PagedList';
import { ProgramCard } from './ProgramCard';

const emptyTexts = {
  all: () => strings.noProgramsAvailable,
  joined: () => strings.noJoinedProgramsAvailable,
  running: () => strings.noUpcomingProgramsAvailable,
  finished: () => strings.noClosedProgramsAvailable,
};

interface ProgramCardListProps {
  /** From `usePrograms`. */
  pages: Pages<ProgramCardItem>;
  /** Which programs these are. An empty list has its own words for each kind. */
  kind: keyof typeof emptyTexts;
  /** Stands above the cards, for instance to choose their order. */
  head?: ReactElement;
  /** The height of a card that covers the lower edge, in points of the device. */
  bottomRoom?: number;
}

/** Programs as cards, in two columns where there is room. */
export function ProgramCardList({ pages, kind, head, bottomRoom }: ProgramCardListProps) {
  const { data: membership, isHalvioPlusSubscribed } = useHalvioPlusSubscription();
  return (
    <PagedList
      pages={pages}
      renderItem={({ item, index }) => (
        <ProgramCard
          item={item}
          index={index}
          noFavoriteButton
          isHalvioPlusSubscribed={isHalvioPlusSubscribed}
          halvioPlusSubscriptionPresentage={membership?.amount ?? 0}
        />
      )}
      ListHeaderComponent={head}
      placeholder={<LoadingCards isProgram />}
      empty={<ListNote icon={emptyIcon} title={emptyTexts[kind]()} />}
      problem={{ title: strings.loadingProgramsError }}
      inColumns
      hideIndicator
      room={96}
      endingStyle={bottomRoom === undefined ? undefined : { paddingBottom: bottomRoom }}
      contentContainerStyle={styles.list}
    />
  );
}

const styles = StyleSheet.create({ list: { paddingHorizontal: across.edge, paddingTop: down.near } });
