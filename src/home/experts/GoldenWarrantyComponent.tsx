import { StyleSheet, View } from 'react-native';
import { useConsultants } from '@/consultants';
import { across } from '@/foundation/look';
import { phoneWidth } from '@/foundation/sizing';
import { GoldenWarrantyConsultantCard } from './GoldenWarrantyConsultantCard';
import { GoldenWarrantyConsultantsList } from './GoldenWarrantyConsultantsList';
import { SuggestionsFrame } from './SuggestionsFrame';

/** One consultant, or a few to choose from. */
export function GoldenWarrantyComponent({ autoMatchFlow }: { autoMatchFlow: string }) {
  const isOne = autoMatchFlow === 'ONE_CONSULTANT';
  const { data, isError, isPaused, isLoading } = useConsultants('', {}, { limit: isOne ? 1 : 3 });
  const [first, ...others] = data ?? [];
  if (!first) return isError || isPaused || !isLoading ? null : <SuggestionsFrame />;
  return (
    <SuggestionsFrame>
      {isOne || !others.length ? (
        <View style={styles.single}>
          <GoldenWarrantyConsultantCard item={first} autoMatchFlow={autoMatchFlow} />
        </View>
      ) : (
        <GoldenWarrantyConsultantsList data={[first, ...others]} autoMatchFlow={autoMatchFlow} />
      )}
    </SuggestionsFrame>
  );
}

const styles = StyleSheet.create({
  single: { ...phoneWidth, paddingHorizontal: across.edge },
});
