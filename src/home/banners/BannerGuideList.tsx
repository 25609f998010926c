import { useEffect, useEffectEvent, useState, useSyncExternalStore } from 'react';
import { StyleSheet, View } from 'react-native';
import {
  type SharedValue,
  useAnimatedReaction,
  useReducedMotion,
  useSharedValue,
} from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { useIsInFront } from '@/foundation/navigation/hooks';
import { lazy } from '@/foundation/lazy';
import { useStoredUtils } from '@/foundation/store/slices/utils';
import { strings } from '@/foundation/strings';
import { useUserId } from '@/server/account';
import { BannersTypes } from '@/server/app-types';
import { useHalvioPlusSubscription } from '@/server/membership';
import { TourStop } from '@/shared/tour/TourStop';
import { isWindowOpen, onWindowsChange } from '@/ui-kit/sheets/open-windows';
import { ArticleCard } from '../article/ArticleCard';
import { BANNER_ROOM, CARD_HEIGHT, useBannerSizes } from './banner-sizes';
import { BannerCarousel } from './BannerCarousel';
import { BannerGuidCard } from './BannerGuidCard';
import { BannersShimmer } from './BannersShimmer';
import { FirstTimeInHalvio } from './FirstTimeInHalvio';
import { HalvioPlusCard } from './HalvioPlusCard';
import { type HomeBanner } from './merge-home-banners';
import { Promotions } from './Promotions';

const ArticleBottomSheet = lazy(async () => ({
  default: (await import('../article/ArticleBottomSheet')).ArticleBottomSheet,
}));

interface CardProps {
  item: HomeBanner;
  /** While the carousel is dragged, a tap is none. */
  isScrollingActive: SharedValue<boolean>;
  onOpenModal: () => void;
}

function BannerCard({ item, isScrollingActive, onOpenModal }: CardProps) {
  const card = { item, isScrollingActive };
  if (item.isStatic) return <FirstTimeInHalvio {...card} />;
  if (item.bannerType === BannersTypes.BANNERS) return <BannerGuidCard {...card} />;
  if (item.bannerType === BannersTypes.PROMOTIONS) return <Promotions {...card} />;
  if (item.bannerType === BannersTypes.HALVIO_PLUS) return <HalvioPlusCard {...card} />;
  return <ArticleCard {...card} onOpenModal={onOpenModal} />;
}

/** Members are not offered what they have. They are asked for again with each return: it may have been bought elsewhere. */
function useForMembers(data: HomeBanner[], isFocused: boolean) {
  const isPatient = Boolean(useUserId());
  const { isHalvioPlusSubscribed, isFetching, isPaused, refetch } = useHalvioPlusSubscription();
  const refresh = useEffectEvent(() => {
    if (isPatient && !isFetching && !isPaused) void refetch();
  });
  useEffect(() => {
    if (isFocused) refresh();
  }, [isFocused]);
  return isHalvioPlusSubscribed
    ? data.filter(({ bannerType }) => bannerType !== BannersTypes.HALVIO_PLUS)
    : data;
}

interface BannerGuideListProps {
  data: HomeBanner[];
  isLoading: boolean;
  /** How far the page around it is scrolled. */
  translateY: SharedValue<number>;
}

/** One offer at a time, moving on by itself while somebody may see it. */
export function BannerGuideList({ data, isLoading, translateY }: BannerGuideListProps) {
  const isFocused = useIsInFront();
  const { isFirstLogin } = useStoredUtils();
  const isStill = useReducedMotion();
  const isCovered = useSyncExternalStore(onWindowsChange, isWindowOpen, isWindowOpen);
  const [isInSight, setIsInSight] = useState(true);
  /** Unknown until somebody asks for the article, which isn't fetched before. */
  const [isArticleOpen, setIsArticleOpen] = useState<boolean>();
  const isScrollingActive = useSharedValue(false);
  const pages = useForMembers(data, isFocused);
  useAnimatedReaction(
    () => translateY.get() < BANNER_ROOM,
    (isNow, before) => {
      if (isNow !== before) scheduleOnRN(setIsInSight, isNow);
    },
  );

  if (isLoading) return <BannersShimmer />;
  if (!pages.length) return null;
  return (
    <View>
      <BannerCarousel
        items={pages}
        idOf={({ _id }) => _id}
        isPlaying={isFocused && isInSight && !isStill && !isFirstLogin && !isCovered}
        isDragged={isScrollingActive}
        renderItem={(item) => (
          <BannerCard {...{ item, isScrollingActive }} onOpenModal={() => setIsArticleOpen(true)} />
        )}
      />
      {isFirstLogin ? <FirstStop /> : null}
      {isArticleOpen === undefined ? null : (
        <ArticleBottomSheet isOpenModal={isArticleOpen} onClose={() => setIsArticleOpen(false)} />
      )}
    </View>
  );
}

/** Where the tour of a new patient begins: around the card in the middle. */
function FirstStop() {
  const { card } = useBannerSizes();
  return (
    <View style={styles.middle}>
      <TourStop zone={1} text={strings.tourGuideMessage1} corner={12}>
        <View style={{ width: card, height: CARD_HEIGHT }} />
      </TourStop>
    </View>
  );
}

const styles = StyleSheet.create({
  middle: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    pointerEvents: 'none',
  },
});
