import { StyleSheet, View } from 'react-native';
import { corner, down, looks } from '@/foundation/look';
import { useRootNavigation } from '@/foundation/navigation/hooks';
import { fontSize, width } from '@/foundation/sizing';
import { type ConsultantProfile, type useConsultantHighlights } from '@/server/consultants';
import { AppShimmerPlaceholder } from '@/ui-kit/states/AppShimmerPlaceholder';
import { AppText } from '@/ui-kit/text/AppText';
import { RingCard, ringCard } from './RingCard';

export type HighlightItem = ReturnType<typeof useConsultantHighlights<ConsultantProfile>>['data'][number];

const SIZE = 58;

/** A ring with a name of two lines: the first such name would otherwise push down what stands below. */
export const highlightHeight = width(SIZE) + down.tight + 2 * Math.round(1.5 * fontSize(looks.tiny.size));

/** Keeps the place of a highlight that is still on its way. */
export const HighlightPlaceholder = () => (
  <View style={ringCard(SIZE)}>
    <AppShimmerPlaceholder width={width(SIZE)} height={width(SIZE)} style={styles.round} />
    <AppText look="tiny"> </AppText>
  </View>
);

const styles = StyleSheet.create({ round: { borderRadius: corner.round } });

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
      size={SIZE}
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
