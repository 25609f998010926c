import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useAnimatedScrollHandler, useSharedValue } from 'react-native-reanimated';
import { ConsultModal, ProfileFooter } from '@/booking';
import { TransferredConsultantActionHOC } from '@/appointments/transfer/TransferredConsultantActionHOC';
import { recordPage } from '@/foundation/analytics';
import { consultantPage } from '@/foundation/analytics/events/consultant-profile';
import { useConsultantProfileContext } from '@/foundation/contexts';
import { across, down } from '@/foundation/look';
import { useRouteParams, useWhenInFront } from '@/foundation/navigation/hooks';
import { height } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { useColors } from '@/foundation/theme';
import { MatchedConsultantsHOC } from '@/matching/look-alikes';
import { ProgramReservationModal } from '@/programs/consultants';
import { type ConsultantProfile, useConsultantHighlights } from '@/server/consultants';
import { PageScroller } from '@/ui-kit/collapsing/PageScroller';
import { SidewaysRow } from '@/ui-kit/lists/SidewaysRow';
import { AppStatusBar } from '@/ui-kit/screen/AppStatusBar';
import { RecedingPage } from '@/ui-kit/screen/RecedingPage';
import { AppErrorModal } from '@/ui-kit/sheets/AppErrorModal';
import { useModalState } from '@/ui-kit/sheets/use-modal-state';
import { Afterwards } from '@/ui-kit/view/Afterwards';
import { ProfileAbout } from '../about/ProfileAbout';
import { ProfileServices } from '../about/ProfileServices';
import { ProfileSubspecialties } from '../about/ProfileSubspecialties';
import { type ConsultantProfileParams } from '../routes';
import { InfoVideoModal } from '../info-video/InfoVideoModal';
import { ConsultantProfileEventsListHOC } from '../programs-events/ConsultantProfileEventsListHOC';
import { ConsultantProfileProgramsListHOC } from '../programs-events/ConsultantProfileProgramsListHOC';
import { ProfileConsultantQuestionController } from '../questions/ProfileConsultantQuestionController';
import { ProfileReviews } from '../reviews/ProfileReviews';
import { ConsultantProfileScoreSectionHOC } from '../scores/ConsultantProfileScoreSection';
import { SCHSModal } from '../scores/SCHSModal';
import { HighlightCard, highlightHeight, HighlightPlaceholder } from '../stories/HighlightCard';
import { consultantName } from './consultant-name';
import { BAR } from './header-place';
import { MissingProfile } from './MissingProfile';
import { ProfileHeader } from './ProfileHeader';
import { ProfileImageContainer } from './ProfileImageContainer';

export function ConsultantProfileComponent() {
  const { consultant } = useConsultantProfileContext();
  const { id, consultantId = id } = useRouteParams<'consultant-profile'>();
  return consultant ? <Profile consultant={consultant} /> : <MissingProfile consultantId={consultantId} />;
}

/** The page of one consultant, and the sheets over it. */
function Profile({ consultant }: { consultant: ConsultantProfile }) {
  const route = useRouteParams<'consultant-profile'>();
  const { WhiteSurface } = useColors();
  const bookingSheet = useSharedValue(0);
  const programSheet = useSharedValue(0);
  const licence = useModalState();
  const film = useModalState();
  const [error, setError] = useState<string>();
  const [isBooking, setIsBooking] = useState(false);
  const tellRefusal = (isRefused: boolean) => setError(isRefused ? strings.onlyFormerPatients : undefined);
  // Asked once. Whoever has chosen this consultant needn't be asked.
  const [isAskedToMove, setIsAskedToMove] = useState(
    Boolean(route.isTransferred && !route.isTransferredOtherConsultant),
  );
  useRecordedVisit(consultant);

  // The chosen time was taken in the meantime: checkout leads back here, and the sheet goes on at its calendar.
  const isSentBack = Boolean(route.goToSchedulePageAndRefetch && !route.fromProgram);
  const [wasSentBack, setWasSentBack] = useState(false);
  if (isSentBack !== wasSentBack) {
    setWasSentBack(isSentBack);
    if (isSentBack) setIsBooking(true);
  }

  return (
    <View style={styles.screen}>
      <RecedingPage behind={[bookingSheet, programSheet]} style={{ backgroundColor: WhiteSurface }}>
        <AppStatusBar barStyle="light-content" translucent />
        <Page
          consultant={consultant}
          companyId={route.companyId}
          fromHalvioBusiness={route.fromHalvioBusiness}
          isForDeal={isForDeal(route)}
          onOpenLicence={licence.onShow}
          onOpenFilm={film.onShow}
          onFavouriteError={() => setError(strings.someThingWentWrong)}
        />
        <ProfileFooter
          route={route}
          consultant={consultant}
          setShowConsultModal={setIsBooking}
          setErrorModal={tellRefusal}
        />
      </RecedingPage>
      <ConsultModal
        route={route}
        show={isBooking}
        setShow={setIsBooking}
        translateY={bookingSheet}
        isTransferred={route.isTransferred}
      />
      <ProgramReservationModal translateY={programSheet} />
      <TransferredConsultantActionHOC
        setShowConsultModal={setIsBooking}
        isTransfareOptionVasible={isAskedToMove}
        setTransfareOptionVasible={setIsAskedToMove}
      />
      {film.visible ? (
        <InfoVideoModal
          route={route}
          show={film.show}
          onClose={film.onClose}
          onCloseAnimationFinished={film.onCloseAnimationFinished}
          consultant={consultant}
          onBookAction={() => setIsBooking(true)}
          setErrorModal={tellRefusal}
        />
      ) : null}
      {licence.visible ? <SCHSModal show={licence.show} setShow={licence.setModal} /> : null}
      <AppErrorModal show={Boolean(error)} message={error} onClose={() => setError(undefined)} />
    </View>
  );
}

/** An appointment that moves, an offer or a company's price is for this consultant alone: others would lose it. */
const isForDeal = (route: ConsultantProfileParams) =>
  Boolean(
    route.isTransferred ||
    route.fromProgram ||
    route.consultantTreatmentPlan ||
    route.programTreatmentPlanId ||
    route.companyId ||
    route.organizationId ||
    route.isOffer50Discount,
  );

interface PageProps extends Pick<ConsultantProfileParams, 'companyId' | 'fromHalvioBusiness'> {
  consultant: ConsultantProfile;
  isForDeal: boolean;
  onOpenLicence: () => void;
  onOpenFilm: () => void;
  onFavouriteError: () => void;
}

/** From who it is to what others say. Sections without anything to show leave no gap. */
function Page(props: PageProps) {
  const { consultant, companyId, fromHalvioBusiness, isForDeal } = props;
  const { onOpenLicence, onOpenFilm, onFavouriteError } = props;
  const translationY = useSharedValue(0);
  const onScroll = useAnimatedScrollHandler((event) => {
    translationY.set(event.contentOffset.y);
  });
  const { id } = consultant;
  return (
    <View style={styles.screen}>
      <ProfileHeader translationY={translationY} />
      <PageScroller
        onScroll={onScroll}
        scrollEventThrottle={16}
        showsVerticalScrollIndicator={false}
        style={[styles.screen, styles.scroller]}
      >
        <ProfileImageContainer
          translationY={translationY}
          fromHalvioBusiness={fromHalvioBusiness}
          setShowSCHSModal={onOpenLicence}
          onOpenInfoVideoModal={onOpenFilm}
          onFavouriteError={onFavouriteError}
        />
        <Highlights consultant={consultant} />
        <View style={styles.sections}>
          <ProfileAbout />
          <ProfileServices companyId={companyId} />
          <ProfileSubspecialties />
          <Afterwards>
            <ConsultantProfileScoreSectionHOC consultantId={id} />
            <ProfileReviews />
            <ProfileConsultantQuestionController consultantId={id} />
            <ConsultantProfileProgramsListHOC consultantId={id} />
            <ConsultantProfileEventsListHOC consultantId={id} />
            {isForDeal ? null : <MatchedConsultantsHOC consultant={consultant} />}
          </Afterwards>
        </View>
      </PageScroller>
    </View>
  );
}

function Highlights({ consultant }: { consultant: ConsultantProfile }) {
  const { data, count, isLoading } = useConsultantHighlights(consultant.id, consultant);
  // Most consultants have none, and those who have tell stories at other times too.
  const isExpected = isLoading && Boolean(count ?? consultant.stories.length);
  if (!data.length && !isExpected) return null;
  return (
    <SidewaysRow contentContainerStyle={styles.highlights}>
      {/* Without their room the description would move away from whoever has begun to read it. */}
      {data.length ? null : <HighlightPlaceholder />}
      {data.map((highlight, at) => (
        <HighlightCard key={highlight._id} item={highlight} index={at} consultant={consultant} />
      ))}
    </SidewaysRow>
  );
}

/** Each time the profile comes to the front is a visit of its own. */
function useRecordedVisit(consultant: ConsultantProfile) {
  useWhenInFront(() => recordPage(consultantPage, { ...consultant, name: consultantName(consultant) }));
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  // A browser that brings what has the focus into sight doesn't leave it behind the header.
  scroller: { scrollPaddingTop: BAR, scrollPaddingBottom: down.edge } as object,
  highlights: {
    minHeight: down.edge + highlightHeight,
    paddingTop: down.edge,
    paddingHorizontal: across.edge,
    gap: across.near,
  },
  // The card of a running session lies over the end of the page. Nothing may stay under it.
  sections: { padding: across.edge, paddingTop: down.apart, paddingBottom: height(136), gap: down.far },
});
