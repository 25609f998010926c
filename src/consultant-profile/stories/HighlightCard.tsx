import { useRootNavigation } from '@/foundation/navigation/hooks';
import { type ConsultantProfile, type useConsultantHighlights } from '@/server/consultants';
import { RingCard } from './RingCard';

export type HighlightItem = ReturnType<typeof useConsultantHighlights<ConsultantProfile>>['data'][number];

export interface HighlightCardProps {
  item: HighlightItem;
  /** Its place among the consultant's highlights. */
  index: number;
  consultant: ConsultantProfile;
}

/** The way into one highlight, on a consultant's profile. */
export function HighlightCard({ item, index, consultant }: HighlightCardProps) {
  const navigation = useRootNavigation();
  if (!item.stories.length) return null;
  return (
    <RingCard
      size={58}
      imageUri={item.coverUrl}
      name={item.name}
      onPress={() =>
        navigation.navigate('highlights-screen', {
          id: consultant.id,
          pageNumber: index,
          groupId: item._id,
          consultant,
        })
      }
    />
  );
}
