import { type SharedValue, useSharedValue } from 'react-native-reanimated';
import { lazy } from '@/foundation/lazy';
import { down } from '@/foundation/look';
import { height } from '@/foundation/sizing';
import { useAppSelector } from '@/foundation/store';
import { strings } from '@/foundation/strings';
import { NoInternet } from '@/ui-kit/states/NoInternet';
import { FollowedLinks } from '../banners/FollowedLinks';
import { PromotionsHOC } from '../banners/PromotionsHOC';
import { HomeScroller } from '../frame/HomeScroller';
import { HalvioBusinessBanner, MoodsList } from '../frame/later-parts';
import {
  CoursesHorizontalList,
  EventsList,
  HomeBanner,
  PrivacyCircles2,
  ProgramsList,
  TestsSection,
} from '../frame/later-rows';
import { WhenNear } from '../frame/WhenNear';
import { Offer50PercentDiscountBanner } from '../offers/Offer50PercentDiscountBanner';
import { BookingOptions } from './BookingOptions';
import { useScrollDirection } from './use-scroll-direction';

const HomeGiftSection = lazy(async () => ({
  default: (await import('../rows/HomeGiftSection')).HomeGiftSection,
}));

interface NewHomeContentsProps {
  bottomRoom: number;
  showError: (message?: string) => void;
  translateYGiftModal: SharedValue<number>;
}

/** Ways to a session, then what else there is to discover, on one page. */
export function NewHomeContents({ bottomRoom, showError, translateYGiftModal }: NewHomeContentsProps) {
  const isConnected = useAppSelector(({ network }) => network.isConnected);
  const translateY = useSharedValue(0);
  const contentHeight = useSharedValue(0);
  const startAnimation = useSharedValue(false);
  const velocity = useScrollDirection(translateY);
  if (!isConnected) return <NoInternet />;

  const place = { translateY, contentHeight };
  return (
    <HomeScroller {...place} topRoom={down.edge} bottomRoom={bottomRoom}>
      <FollowedLinks />
      <MoodsList />
      <PromotionsHOC velocity={velocity} />
      <Offer50PercentDiscountBanner />
      <BookingOptions sayOffline={() => showError(strings.makeSureYourConnected)} />
      <HalvioBusinessBanner />
      <WhenNear {...place} height={height(240)}>
        <TestsSection />
      </WhenNear>
      <WhenNear {...place} height={height(240)}>
        <ProgramsList />
      </WhenNear>
      <WhenNear {...place} height={height(240)}>
        <CoursesHorizontalList />
      </WhenNear>
      <WhenNear {...place} height={height(240)}>
        <HomeGiftSection translateYGiftModal={translateYGiftModal} />
      </WhenNear>
      <WhenNear {...place} height={height(240)}>
        <EventsList />
      </WhenNear>
      <WhenNear {...place} height={height(160)}>
        <HomeBanner />
      </WhenNear>
      <WhenNear {...place} height={height(640)}>
        <PrivacyCircles2 {...place} startAnimation={startAnimation} />
      </WhenNear>
    </HomeScroller>
  );
}
