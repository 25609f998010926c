import { useEffect, useEffectEvent, useState, useSyncExternalStore } from 'react';
import { StyleSheet, View } from 'react-native';
import {
  type SharedValue,
  useAnimatedReaction,
  useReducedMotion,
  useSharedValue,
} from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { useUserId } from '@/foundation/here';
import { lazySheet } from '@/foundation/lazy';
import { useIsInFront, useAskAgain } from '@/foundation/navigation/hooks';
import { isWindowOpen, onWindowsChange } from '@/foundation/navigation/open-windows';
import { height } from '@/foundation/sizing';
import { useAppSelector } from '@/foundation/store';
import { useStoredUtils } from '@/foundation/store/slices/utils';
import { strings } from '@/foundation/strings';
import { fetchAndActivate, getBoolean, setDefaults } from '@/platform/remote-config';
import { useAppSettings, useNoLoginUser } from '@/server/account';
import { BannersTypes } from '@/server/app-types';
import { useBannersGuide, usePromotions } from '@/server/home';
import { useHalvioPlusSubscription } from '@/server/membership';
import { TourStop } from '@/shared/tour/TourStop';
import { useSheet } from '@/ui-kit/sheets/use-sheet';
import { AppShimmerPlaceholder } from '@/ui-kit/states/AppShimmerPlaceholder';
import { clipped } from '@/ui-kit/view/clipped';
import { ArticleCard } from '../article/ArticleCard';
import { GoldenWarranty } from '../experts/GoldenWarranty';
import { SheetPart } from '@/ui-kit/states/SheetPart';
import { VelmorCard } from '../reassurance/VelmorCard';
import { BANNER_ROOM, CARD_HEIGHT, useBannerSizes } from './banner-sizes';
import { BannerCarousel } from './BannerCarousel';
import { BannerGuidCard } from './BannerGuidCard';
import { FirstTimeInHalvio } from './FirstTimeInHalvio';
import { FollowedLinks } from './FollowedLinks';
import { HalvioPlusCard } from './HalvioPlusCard';
import { type BannerEntry, mergeHomeBanners } from './merge-home-banners';
import { Promotions } from './Promotions';
import { useOpenReassurance } from './use-open-reassurance';

const INSURANCE_FLAG = 'show_ins_banner';

/** Whether banners about insurance may show. The flag may arrive after the banners. */
function useInsuranceFlag() {
  const [isOn, setIsOn] = useState(() => getBoolean(INSURANCE_FLAG));
  useEffect(() => {
    setDefaults({ [INSURANCE_FLAG]: 'false' });
    void fetchAndActivate().then(() => setIsOn(getBoolean(INSURANCE_FLAG)));
  }, []);
  return isOn;
}

interface BannersGuideHOCProps {
  /** How far the page around it is scrolled. */
  translateY: SharedValue<number>;
}

/** What matters most comes first on the home: an open reassurance session, otherwise what the service offers. */
export function BannersGuideHOC({ translateY }: BannersGuideHOCProps) {
  const isGuest = useNoLoginUser();
  const countryCode = useAppSelector((state) => state.auth.user?.user?.countryCode);
  const { data: settings } = useAppSettings();
  const promotions = usePromotions();
  useAskAgain(promotions);
  const { data: banners, isLoading, isPaused } = useBannersGuide();
  const showsInsurance = useInsuranceFlag();
  const reassurance = useOpenReassurance();
  // The tour of a new patient begins at the banners.
  const { isFirstLogin } = useStoredUtils();
  const isUndecided = reassurance === undefined && !isFirstLogin;
  // Without a connection placeholders could stay for good.
  const isComing = isLoading && !isPaused;
  const data = mergeHomeBanners({
    promotions: promotions.data,
    banners,
    settings,
    isGuest,
    countryCode,
    showsInsurance,
  });
  return (
    <>
      <FollowedLinks />
      {reassurance ? (
        <VelmorCard velmorAppointment={reassurance} />
      ) : (
        <>
          <BannerGuideList {...{ data, translateY }} isLoading={isComing || isUndecided} />
          {isGuest ? null : <GoldenWarranty />}
        </>
      )}
    </>
  );
}

const ArticleBottomSheet = lazySheet(async () => ({
  default: (await import('../article/ArticleBottomSheet')).ArticleBottomSheet,
}));

interface CardProps {
  item: BannerEntry;
  /** While the carousel is dragged, a tap doesn't count. */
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
function useForMembers(data: BannerEntry[], isFocused: boolean) {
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
  data: BannerEntry[];
  isLoading: boolean;
  /** How far the page around it is scrolled. */
  translateY: SharedValue<number>;
}

/** One offer at a time, moving on by itself while it is in sight. */
function BannerGuideList({ data, isLoading, translateY }: BannerGuideListProps) {
  const isFocused = useIsInFront();
  const { isFirstLogin } = useStoredUtils();
  const isStill = useReducedMotion();
  const isCovered = useSyncExternalStore(onWindowsChange, isWindowOpen, isWindowOpen);
  const [isInSight, setIsInSight] = useState(true);
  const article = useSheet();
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
          <BannerCard {...{ item, isScrollingActive }} onOpenModal={() => article.open()} />
        )}
      />
      {isFirstLogin ? <FirstStop /> : null}
      {/* The article isn't fetched before it is wanted. */}
      {article.visible ? (
        <SheetPart state={article}>
          <ArticleBottomSheet state={article} />
        </SheetPart>
      ) : null}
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

/** Stands for a banner with its neighbours peeking in. */
function BannersShimmer() {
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
  middle: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    pointerEvents: 'none',
  },
  row: {
    height: BANNER_ROOM,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    ...clipped,
  },
  block: { flexShrink: 0, borderRadius: 8 },
});
