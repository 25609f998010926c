import { StyleSheet, View } from 'react-native';
import { height } from '@/foundation/sizing';
import { AppShimmerPlaceholder } from '@/ui-kit/states/AppShimmerPlaceholder';
import { clipped } from '@/ui-kit/view/clipped';
import { BANNER_ROOM, useBannerSizes } from './banner-sizes';

/** Stands for a banner with its neighbours peeking in. */
export function BannersShimmer() {
  const { card, gap } = useBannerSizes();
  const side = <AppShimmerPlaceholder width={card} height={height(108)} style={styles.block} />;
  return (
    <View aria-busy style={[styles.row, { gap }]}>
      {side}
      <AppShimmerPlaceholder width={card} height={height(136)} style={styles.block} />
      {side}
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    height: BANNER_ROOM,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    ...clipped,
  },
  block: { flexShrink: 0, borderRadius: 8 },
});
