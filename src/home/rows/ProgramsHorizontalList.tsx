import { report } from '@/foundation/analytics';
import { homeEvents } from '@/foundation/analytics/events/home';
import { useRootNavigation } from '@/foundation/navigation/hooks';
import { strings } from '@/foundation/strings';
import { type ProgramCardItem, usePrograms } from '@/server/programs';
import { AppText } from '@/ui-kit/text/AppText';
import { HomeRow } from './HomeRow';
import { ComingCards, PictureCard, SeeMoreCard } from '@/shared/PictureCard';
import { shownInRow } from './shown-in-row';

/** Programs to begin. Nothing where there are none. */
export function ProgramsHorizontalList() {
  const navigation = useRootNavigation();
  const { cards, hasMore, isComing } = shownInRow(usePrograms(false));
  if (!cards.length && !isComing) return null;
  const openAll = () => navigation.navigate('programs');
  const openFromHead = () => {
    report(homeEvents.serviceOpened, { type: 'Program' });
    openAll();
  };
  return (
    <HomeRow title={strings.treatmentPrograms} onSeeAll={hasMore ? openFromHead : undefined}>
      {isComing ? <ComingCards size="program" /> : null}
      {cards.map((program) => (
        <ProgramCard key={program._id} program={program} />
      ))}
      {hasMore ? <SeeMoreCard size="program" onPress={openAll} /> : null}
    </HomeRow>
  );
}

function ProgramCard({ program }: { program: ProgramCardItem }) {
  const navigation = useRootNavigation();
  const { _id, name, image, blurhash, mileStonesLabel } = program;
  const open = () => {
    report(homeEvents.programPressed, { name });
    navigation.navigate('program-details', { programId: _id });
  };
  return (
    <PictureCard
      size="program"
      image={image}
      blurhash={blurhash}
      onPress={open}
      foot={
        <AppText look="note" weight="600" variant="WhiteBase">
          {strings.joinNow}
        </AppText>
      }
    >
      <AppText look="body" strong variant="WhiteBase" numberOfLines={4}>
        {name}
      </AppText>
      {mileStonesLabel ? (
        <AppText look="tiny" variant="WhiteBase">
          {mileStonesLabel}
        </AppText>
      ) : null}
    </PictureCard>
  );
}
