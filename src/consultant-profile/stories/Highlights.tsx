import { StyleSheet, View } from 'react-native';
import { across, corner, down, looks } from '@/foundation/look';
import { useRootNavigation } from '@/foundation/navigation/hooks';
import { fontSize, width } from '@/foundation/sizing';
import { type ConsultantProfile, useConsultantHighlights } from '@/server/consultants';
import { SidewaysRow } from '@/ui-kit/lists/SidewaysRow';
import { AppShimmerPlaceholder } from '@/ui-kit/states/AppShimmerPlaceholder';
import { AppText } from '@/ui-kit/text/AppText';
import { RingCard, ringCard } from './RingCard';

/** A consultant's highlights, on the profile. */
export function Highlights({ consultant }: { consultant: ConsultantProfile }) {
  const { data, count, isLoading } = useConsultantHighlights(consultant.id, consultant);
  // Most consultants have none, and those who have tell stories at other times too.
  const isExpected = isLoading && Boolean(count ?? consultant.stories.length);
  if (!data.length && !isExpected) return null;
  return (
    <SidewaysRow contentContainerStyle={styles.highlights}>
      {/* Without their room the description would move away while it is being read. */}
      {data.length ? null : <HighlightPlaceholder />}
      {data.map((highlight, at) => (
        <HighlightCard key={highlight._id} item={highlight} index={at} consultant={consultant} />
      ))}
    </SidewaysRow>
  );
}

const SIZE = 58;

/** A ring with a name of two lines: the first such name would otherwise push down what stands below. */
const highlightHeight = width(SIZE) + down.tight + 2 * Math.round(1.5 * fontSize(looks.tiny.size));

/** Keeps the place of a highlight that is still on its way. */
const HighlightPlaceholder = () => (
  <View style={ringCard(SIZE)}>
    <AppShimmerPlaceholder width={width(SIZE)} height={width(SIZE)} style={styles.round} />
    <AppText look="tiny"> </AppText>
  </View>
);

interface HighlightCardProps {
  item: ReturnType<typeof useConsultantHighlights<ConsultantProfile>>['data'][number];
  /** Its place among the consultant's highlights. */
  index: number;
  consultant: ConsultantProfile;
}

/** The way into one highlight. */
function HighlightCard({ item, index, consultant }: HighlightCardProps) {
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

const styles = StyleSheet.create({
  highlights: {
    minHeight: down.edge + highlightHeight,
    paddingTop: down.edge,
    paddingHorizontal: across.edge,
    gap: across.near,
  },
  round: { borderRadius: corner.round },
});
