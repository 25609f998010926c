import { type ReactNode } from 'react';
import { View } from 'react-native';
import Animated, { LinearTransition, type SharedValue } from 'react-native-reanimated';
import { across } from '@/foundation/look';
import { useAskAgain } from '@/foundation/navigation/hooks';
import { useAppSettings } from '@/server/account';
import { type BannerRecord, usePromotions } from '@/server/home';
import { SidewaysRow } from '@/ui-kit/lists/SidewaysRow';
import { CARD_HEIGHT, useBannerSizes } from './banner-sizes';
import { FirstTimeInHalvio } from './FirstTimeInHalvio';
import { articleKind } from './merge-home-banners';
import { Promotions } from './Promotions';

/** What the service promotes now, in a row of its own. */
export function PromotionsHOC({ velocity }: { velocity: SharedValue<number> }) {
  const asked = usePromotions();
  useAskAgain(asked);
  const { data, isLoading } = asked;
  const { data: settings } = useAppSettings();
  // An article among them has neither a title nor consultants.
  const promotions = data?.filter((entry) => !articleKind(entry));
  const header = settings?.showFirstTimeGuideBanner ? <FirstTimeInHalvio /> : null;
  return <PromotionsList {...{ velocity, isLoading }} data={promotions} ListHeaderComponent={header} />;
}

interface PromotionsListProps {
  /** How fast the page is being scrolled, downwards above 0. */
  velocity: SharedValue<number>;
  data: BannerRecord[] | undefined;
  isLoading: boolean;
  /** Before the first card. */
  ListHeaderComponent: ReactNode;
}

function PromotionsList({ velocity, data, isLoading, ListHeaderComponent }: PromotionsListProps) {
  if (isLoading) return <View aria-busy style={{ height: CARD_HEIGHT }} />;
  if (!data?.length) return null;
  return (
    <SidewaysRow contentContainerStyle={{ gap: across.edge, paddingHorizontal: across.edge }}>
      {ListHeaderComponent ? <Slot>{ListHeaderComponent}</Slot> : null}
      {data.map((item) => (
        <Slot key={item._id}>
          <Promotions {...{ item, velocity }} />
        </Slot>
      ))}
    </SidewaysRow>
  );
}

function Slot({ children }: { children: ReactNode }) {
  const { card } = useBannerSizes();
  return (
    <Animated.View layout={LinearTransition.duration(100)} style={{ width: card }}>
      {children}
    </Animated.View>
  );
}
