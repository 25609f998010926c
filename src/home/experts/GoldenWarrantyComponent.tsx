import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useConsultants } from '@/consultants';
import { hiddenFromRecordings } from '@/foundation/analytics';
import { across } from '@/foundation/look';
import { phoneWidth } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { AppText } from '@/ui-kit/text/AppText';
import { ROOM } from './card-room';
import { GoldenWarrantyConsultantCard } from './GoldenWarrantyConsultantCard';
import { GoldenWarrantyConsultantsList } from './GoldenWarrantyConsultantsList';
import { GoldenWarrantyShimmer } from './GoldenWarrantyShimmer';

interface GoldenWarrantyComponentProps {
  /** Missing as long as it isn't known. */
  autoMatchFlow: string | undefined;
}

/** One consultant, or a few to choose from. The place keeps its height while they are on their way. */
export function GoldenWarrantyComponent({ autoMatchFlow }: GoldenWarrantyComponentProps) {
  return autoMatchFlow ? (
    <Suggestions autoMatchFlow={autoMatchFlow} />
  ) : (
    <Frame>
      <GoldenWarrantyShimmer />
    </Frame>
  );
}

function Suggestions({ autoMatchFlow }: { autoMatchFlow: string }) {
  const isOne = autoMatchFlow === 'ONE_CONSULTANT';
  const { data, isError, isPaused, isLoading } = useConsultants('', {}, { limit: isOne ? 1 : 3 });
  const [first, ...others] = data ?? [];
  if (!first && (isError || isPaused || !isLoading)) return null;
  return (
    <Frame>
      {!first ? (
        <GoldenWarrantyShimmer />
      ) : isOne || !others.length ? (
        <View style={styles.single}>
          <GoldenWarrantyConsultantCard item={first} autoMatchFlow={autoMatchFlow} />
        </View>
      ) : (
        <GoldenWarrantyConsultantsList data={[first, ...others]} autoMatchFlow={autoMatchFlow} />
      )}
    </Frame>
  );
}

const Frame = ({ children }: { children: ReactNode }) => (
  <View {...hiddenFromRecordings}>
    <AppText accessibilityRole="header" look="text" strong style={styles.title}>
      {strings.expertsHere}
    </AppText>
    <View style={styles.room}>{children}</View>
  </View>
);

const styles = StyleSheet.create({
  title: { ...phoneWidth, paddingHorizontal: across.edge },
  room: { minHeight: ROOM, justifyContent: 'center' },
  single: { ...phoneWidth, paddingHorizontal: across.edge },
});
