import { useEffect } from 'react';
import { type View } from 'react-native';
import type Animated from 'react-native-reanimated';
import { type SharedValue, useAnimatedRef, useSharedValue } from 'react-native-reanimated';
import { BookingOptionsList } from '@/booking/options';
import { FamilyCodes, NewHalvioBusinessBannerHOC, OrganizationBanner } from '@/business/home';
import { useUserId } from '@/foundation/here';
import { lazy } from '@/foundation/lazy';
import { useRootNavigation, useAskAgain } from '@/foundation/navigation/hooks';
import { height, useIsBigScreen } from '@/foundation/sizing';
import { useAppSelector } from '@/foundation/store';
import { MyMoodsV2 } from '@/mood/home';
import { currentWindow } from '@/platform/window';
import { useMainClinics } from '@/server/consultants';
import { useBannersGuide } from '@/server/home';
import { TourScrollContext, useTour } from '@/shared/tour/tour';
import { WebengageComponent } from '@/shared/WebengageComponent';
import { BannersGuideHOC } from '../banners/BannersGuideHOC';
import { CardPlace } from '../rows/CardPlace';
import { HomeScroller } from './HomeScroller';
import {
  CoursesHorizontalList,
  EventsHorizontalList,
  HomeBanner,
  PrivacyCircles2,
  ProgramsHorizontalList,
  TestsSection,
} from './later-rows';
import { OptionalPart } from '@/ui-kit/states/OptionalPart';
import { SectionsWrapper } from './SectionsWrapper';
import { useHomeParams, useOpenInstant } from './links';
import { WhenNear } from './WhenNear';

const GiftInvitation = lazy(async () => ({ default: (await import('./GiftInvitation')).GiftInvitation }));
const HomeStories = lazy(() => import('@/consultant-profile/stories/HomeStories'));
const Offer50PercentDiscountBanner = lazy(async () => ({
  default: (await import('../offers/Offer50PercentDiscountBanner')).Offer50PercentDiscountBanner,
}));
const MoreWays = lazy(async () => ({ default: (await import('../offers/MoreWays')).MoreWays }));
const NewInviteFriendHomeBanner = lazy(async () => ({
  default: (await import('../offers/NewInviteFriendHomeBanner')).NewInviteFriendHomeBanner,
}));

interface SessionsSectionProps {
  isFirstRender: boolean;
  /** Whether the figures of the service have been in sight. */
  startAnimation: SharedValue<boolean>;
  /** Receives how far the section is scrolled. */
  scrolled: SharedValue<number>;
  /** Room that the card at the bottom takes. */
  bottomRoom: number;
  sayOffline: () => void;
}

/** The first section of home: ways to a session, then what else there is to discover. */
export function SessionsSection(props: SessionsSectionProps) {
  const { isFirstRender, startAnimation, scrolled: translateY, bottomRoom, sayOffline } = props;
  const isPatient = Boolean(useUserId());
  const hasFamilyCodes = useAppSelector(({ auth }) =>
    Boolean(auth.user?.user.company && auth.user.user.familyCodesMaster),
  );
  const { isBigScreen } = useIsBigScreen();
  const scroller = useAnimatedRef<Animated.ScrollView>();
  // How much of the section is in sight.
  const contentHeight = useSharedValue(0);
  // The answers are on their way while the header is still being drawn.
  useAskAgain(useBannersGuide());
  useAskAgain(useMainClinics());

  /** Brings a stop of the tour into the middle. */
  const reveal = (stop: View) =>
    stop.measureInWindow((_x, y, _width, stopHeight) => {
      const middle = currentWindow().height / 2;
      scroller.current?.scrollTo({ y: translateY.get() + y + stopHeight / 2 - middle, animated: false });
    });
  const { onStop } = useTour();
  useEffect(() => onStop(() => scroller.current?.scrollTo({ y: 0 })), [onStop, scroller]);

  const place = { translateY, contentHeight };
  return (
    <SectionsWrapper isFirstRender={isFirstRender}>
      <HomeScroller {...place} scroller={scroller} bottomRoom={bottomRoom}>
        <OptionalPart>
          <MyMoodsV2 />
        </OptionalPart>
        <TourScrollContext value={reveal}>
          <OptionalPart>
            <BannersGuideHOC translateY={translateY} />
          </OptionalPart>
          <CardPlace isWide={isBigScreen}>
            <BookingOptions sayOffline={sayOffline} />
          </CardPlace>
        </TourScrollContext>
        <WebengageComponent screenName="home-page" androidPropertyId="2" iosPropertyId={2} />
        {hasFamilyCodes ? (
          <OptionalPart>
            <FamilyCodes />
          </OptionalPart>
        ) : null}
        {isPatient ? (
          <>
            <OptionalPart>
              <OrganizationBanner />
            </OptionalPart>
            <OptionalPart>
              <NewHalvioBusinessBannerHOC />
            </OptionalPart>
            <WhenNear {...place} height={height(96)}>
              <CardPlace>
                <GiftInvitation {...{ translateY, sayOffline }} />
              </CardPlace>
            </WhenNear>
          </>
        ) : null}
        <WebengageComponent screenName="home-page" androidPropertyId="3" iosPropertyId={3} />
        <WhenNear {...place} height={height(640)}>
          <PrivacyCircles2 {...place} startAnimation={startAnimation} />
        </WhenNear>
        <WebengageComponent screenName="home-page" androidPropertyId="4" iosPropertyId={4} />
        <WhenNear {...place} height={height(320)}>
          <Offer50PercentDiscountBanner />
          <MoreWays />
        </WhenNear>
        <WhenNear {...place} height={height(160)}>
          <HomeStories />
        </WhenNear>
        <WhenNear {...place} height={height(240)}>
          <TestsSection />
        </WhenNear>
        <WhenNear {...place} height={height(240)}>
          <ProgramsHorizontalList />
        </WhenNear>
        <WhenNear {...place} height={height(240)}>
          <CoursesHorizontalList />
        </WhenNear>
        <WhenNear {...place} height={height(240)}>
          <EventsHorizontalList />
        </WhenNear>
        <WhenNear {...place} height={height(240)}>
          <HomeBanner />
          {isPatient ? <NewInviteFriendHomeBanner /> : null}
        </WhenNear>
      </HomeScroller>
    </SectionsWrapper>
  );
}

/** The ways into a booking. */
export function BookingOptions({ sayOffline }: { sayOffline: () => void }) {
  const navigation = useRootNavigation();
  const { showInstantConsultModal } = useHomeParams();
  return (
    <BookingOptionsList
      setErrorModal={sayOffline}
      setShowInstantConsultModal={useOpenInstant()}
      isInstantWanted={showInstantConsultModal}
      onInstantOpened={() => navigation.setParams({ showInstantConsultModal: false } as object)}
    />
  );
}
