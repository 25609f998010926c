import { useEffect, useEffectEvent } from 'react';
import {
  type SharedValue,
  useAnimatedReaction,
  useReducedMotion,
  useSharedValue,
  withDelay,
  withSequence,
  withSpring,
} from 'react-native-reanimated';
import { useLinkedClinic, useMainClinicChoice } from '@/booking/options/use-clinic-choice';
import { HalvioBusinessBanner } from '@/business/home';
import { recordedAs, report } from '@/foundation/analytics';
import { homeEvents } from '@/foundation/analytics/events/home';
import { useUserId } from '@/foundation/here';
import { lazy } from '@/foundation/lazy';
import { down } from '@/foundation/look';
import { navigate } from '@/foundation/navigation';
import { useRootNavigation } from '@/foundation/navigation/hooks';
import { height, width } from '@/foundation/sizing';
import { useAppDispatch } from '@/foundation/store';
import { setAppointmentTag } from '@/foundation/store/slices/appointment-tag';
import { strings } from '@/foundation/strings';
import { MoodsList } from '@/mood/home';
import { WordMark } from '@/platform/splash/WordMark';
import { magnifier, outline } from '@/ui-kit/icons/draw';
import { calendar, clock } from '@/ui-kit/icons/shapes';
import { NoInternet } from '@/ui-kit/states/NoInternet';
import { Row } from '@/ui-kit/view/Row';
import { FollowedLinks } from '../banners/FollowedLinks';
import { PromotionsHOC } from '../banners/PromotionsHOC';
import { HomePage } from '../frame/HomePage';
import { HomeScroller } from '../frame/HomeScroller';
import { OptionalPart } from '@/ui-kit/states/OptionalPart';
import {
  CoursesHorizontalList,
  EventsHorizontalList,
  HomeBanner,
  PrivacyCircles2,
  ProgramsHorizontalList,
  TestsSection,
} from '../frame/later-rows';
import { type HomeSectionIndex, homeSections } from '../frame/sections';
import { useHomeParams, useOpenInstant } from '../frame/links';
import { WhenNear } from '../frame/WhenNear';
import { HeaderIcon, HeaderRow } from '../header/HeaderRow';
import { NotificationComponent } from '../header/NotificationComponent';
import { MoreWays } from '../offers/MoreWays';
import { Offer50PercentDiscountBanner } from '../offers/Offer50PercentDiscountBanner';
import { useIsShown } from './use-is-shown';

/** The home as one long page, for builds that choose it. */
export default function HomeHOC() {
  const translateYGiftModal = useSharedValue(0);
  const translateYMoodSettingsModal = useSharedValue(0);
  const sheets = { translateYGiftModal, translateYMoodSettingsModal };
  return (
    <HomePage header={<HomeHeader />} sheets={Object.values(sheets)} openSection={openList}>
      {(page) => <NewHomeContents {...page} {...sheets} />}
    </HomePage>
  );
}

type Section = (typeof homeSections)[number]['name'];

const lists: Partial<Record<Section, () => void>> = {
  Programs: () => navigate('programs'),
  'Support Groups': () => navigate('events', { tabName: 'monitoring-events' }),
  Courses: () => navigate('courses-list'),
  Events: () => navigate('events', { tabName: 'upcoming-events' }),
};

/** Opens what another layout shows as a section. Sessions and measures stand on the page itself. */
const openList = (section: HomeSectionIndex) => lists[homeSections[section].name]?.();

const searchIcon = outline(magnifier);

/** The logo, then search and inbox. Guests have no inbox. */
function HomeHeader() {
  const navigation = useRootNavigation();
  const isPatient = Boolean(useUserId());
  const search = () => {
    report(homeEvents.searchPressed);
    navigation.navigate('new-consultants-screen');
  };
  return (
    <HeaderRow>
      <WordMark width={width(96)} />
      <Row>
        <HeaderIcon
          icon={searchIcon}
          name={strings.findConsultant}
          onPress={search}
          recorded={recordedAs('Services_Chosen_Home_screen')}
        />
        {isPatient ? <NotificationComponent /> : null}
      </Row>
    </HeaderRow>
  );
}

const HomeGiftSection = lazy(async () => ({
  default: (await import('../rows/HomeGiftSection')).HomeGiftSection,
}));

interface NewHomeContentsProps {
  bottomRoom: number;
  showError: (message?: string) => void;
  /** Receive how far the sheets are open. */
  translateYGiftModal: SharedValue<number>;
  translateYMoodSettingsModal: SharedValue<number>;
}

/** Ways to a session, then what else there is to discover, on one page. */
function NewHomeContents(props: NewHomeContentsProps) {
  const { bottomRoom, showError, translateYGiftModal, translateYMoodSettingsModal } = props;
  const isShown = useIsShown();
  const translateY = useSharedValue(0);
  const contentHeight = useSharedValue(0);
  const startAnimation = useSharedValue(false);
  const velocity = useScrollDirection(translateY);
  if (!isShown) return <NoInternet />;

  const place = { translateY, contentHeight };
  return (
    <HomeScroller {...place} topRoom={down.edge} bottomRoom={bottomRoom}>
      <FollowedLinks />
      <MoodsList translateYMoodSettingsModal={translateYMoodSettingsModal} />
      <PromotionsHOC velocity={velocity} />
      <Offer50PercentDiscountBanner />
      <WaysToSession sayOffline={() => showError(strings.makeSureYourConnected)} />
      <OptionalPart>
        <HalvioBusinessBanner />
      </OptionalPart>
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
        <HomeGiftSection translateYGiftModal={translateYGiftModal} />
      </WhenNear>
      <WhenNear {...place} height={height(240)}>
        <EventsHorizontalList />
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

const scheduledIcon = outline(calendar);
const instantIcon = outline(clock);

/** Every way to a session, one below the other. */
function WaysToSession({ sayOffline }: { sayOffline: () => void }) {
  const navigation = useRootNavigation();
  const dispatch = useAppDispatch();
  const openInstant = useOpenInstant();
  const { showInstantConsultModal } = useHomeParams();
  // No clinic stands here, but links lead to them.
  useLinkedClinic(useMainClinicChoice('home').openClinic, sayOffline);

  /** Another screen has sent the patient here for an instant session. */
  const openWanted = useEffectEvent(() => {
    navigation.setParams({ showInstantConsultModal: false } as object);
    openInstant();
    dispatch(setAppointmentTag({ appointmentTag: 'INSTANT' }));
  });
  useEffect(() => {
    // The home forgets the last booking when it comes into view. This one begins after that.
    if (showInstantConsultModal) queueMicrotask(() => openWanted());
  }, [showInstantConsultModal]);

  return (
    <MoreWays
      first={[
        {
          icon: scheduledIcon,
          color: '#2DCAEC',
          title: strings.counselingSession,
          subTitle: strings.counselingSessionSubtitle,
          type: 'Scheduled',
          open: () => navigation.navigate('consultants-filter-screen'),
          tag: 'NORMAL_SCHEDULED',
        },
        {
          icon: instantIcon,
          color: '#F45843',
          title: strings.instantCounseling,
          subTitle: strings.instantCounselingSubtitle,
          type: 'Instant',
          open: openInstant,
          tag: 'INSTANT',
        },
      ]}
    />
  );
}

/** Milliseconds without a movement after which scrolling is over. */
const PAUSE = 300;

/** Which way the page is being scrolled, from -1 to 1, downwards above 0. It swings back when the page rests. */
function useScrollDirection(translateY: SharedValue<number>) {
  const velocity = useSharedValue(0);
  const still = useReducedMotion();
  useAnimatedReaction(
    () => translateY.get(),
    (now, before) => {
      if (still || before === null || now === before) return;
      velocity.set(withSequence(withSpring(Math.sign(now - before)), withDelay(PAUSE, withSpring(0))));
    },
  );
  return velocity;
}
