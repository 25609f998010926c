import { StyleSheet, View } from 'react-native';
import { useRtl } from '@/foundation/language';
import { down } from '@/foundation/look';
import { useWhenInFront } from '@/foundation/navigation/hooks';
import { height, width } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { getDaysLabel } from '@/foundation/text';
import { FadeIn } from '@/platform/motion';
import { localText } from '@/server/app-types';
import { useGetMoodCounterSummary, useGetMoodRecords } from '@/server/mood';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { closeIcon } from '@/ui-kit/icons/marks';
import { ImageWithBlurhash } from '@/ui-kit/images/ImageWithBlurhash';
import { AppShimmerPlaceholder } from '@/ui-kit/states/AppShimmerPlaceholder';
import { AppText } from '@/ui-kit/text/AppText';
import { VariantView } from '@/ui-kit/view/VariantView';

/** The latest mood of all, and on how many days the patient felt so. */
export function Header() {
  const rtl = useRtl();
  const records = useGetMoodRecords(undefined, undefined, 'DESC');
  const mood = records.data?.[0]?.mood;
  const { data, isLoading, isPaused, refetch } = useGetMoodCounterSummary(mood?._id);
  // A mood that was added, changed or deleted meanwhile counts too.
  useWhenInFront(() => {
    if (mood) void refetch();
  }, [mood?._id]);

  const isComing = !records.data && !records.isError && !records.isPaused;
  if (isComing || (isLoading && !isPaused)) {
    return (
      <View aria-busy style={styles.header}>
        <AppShimmerPlaceholder style={styles.face} />
        <AppShimmerPlaceholder width={width(80)} height={height(23)} />
        <AppShimmerPlaceholder width={width(88)} height={height(26)} />
      </View>
    );
  }
  // Without the records it isn't known whether there is a mood, and "no mood yet" would be wrong.
  if (!records.data) return null;
  const days = getDaysLabel(data?.counter ?? 0, rtl);
  return (
    <View style={styles.header}>
      {mood ? (
        <ImageWithBlurhash imageUri={mood.imageUri} blurhash={mood.blurhash} imageStyle={styles.face} />
      ) : (
        <VariantView variant="Gray03" style={[styles.face, styles.missing]}>
          <AppIcon icon={closeIcon} size={20} />
        </VariantView>
      )}
      <AppText look="text" variant="Black02" textAlign="center">
        {mood ? localText(mood.name) : strings.noMoodRegistered}
      </AppText>
      {days ? (
        <FadeIn key={days} duration={300}>
          <AppText look="body" strong textAlign="center">
            {days}
          </AppText>
        </FadeIn>
      ) : null}
    </View>
  );
}

const FACE = width(64);

const styles = StyleSheet.create({
  header: { alignItems: 'center', gap: down.close, paddingTop: down.edge },
  face: { width: FACE, height: FACE, borderRadius: FACE / 2 },
  missing: { alignItems: 'center', justifyContent: 'center' },
});
