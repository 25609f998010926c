import { useNavigation } from '@react-navigation/native';
import { useEffectEvent, useLayoutEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useAnimatedScrollHandler, useSharedValue } from 'react-native-reanimated';
import { TransferredConsultantActionHOC } from '@/appointments/transfer/TransferredConsultantActionHOC';
import { ConsultModal, ProfileFooter } from '@/booking';
import { recordPage } from '@/foundation/analytics';
import { consultantPage } from '@/foundation/analytics/events/consultant-profile';
import { usePatient } from '@/foundation/here';
import { across, corner, down, tall } from '@/foundation/look';
import { useRouteParams, useWhenInFront } from '@/foundation/navigation/hooks';
import { height, useIsBigScreen } from '@/foundation/sizing';
import { useOngoingAppointmentHeight } from '@/foundation/store/slices/snack-bar-status';
import { strings } from '@/foundation/strings';
import { useColors } from '@/foundation/theme';
import { MatchedConsultantsHOC } from '@/matching/look-alikes';
import { ProgramConsultantsHOC, ProgramReservationModal } from '@/programs/consultants';
import { localText } from '@/server/app-types';
import { type ConsultantProfile, useConsultantProfile } from '@/server/consultants';
import { ConsultantFacts } from '@/shared/consultant-facts/ConsultantFacts';
import { ageIcon, languageIcon, methodIcon, yearsOfExperienceSvg } from '@/shared/consultant-facts/icons';
import { BAR } from '@/shared/title-page/TitleHeader';
import { AppSpinner } from '@/ui-kit/button/AppSpinner';
import { PageScroller } from '@/ui-kit/collapsing/PageScroller';
import { AppHeader } from '@/ui-kit/header/AppHeader';
import { LoadProblem } from '@/ui-kit/lists/LoadProblem';
import { AppScreenContainer } from '@/ui-kit/screen/AppScreenContainer';
import { AppStatusBar } from '@/ui-kit/screen/AppStatusBar';
import { RecedingPage } from '@/ui-kit/screen/RecedingPage';
import { ErrorWindow } from '@/ui-kit/sheets/ErrorWindow';
import { useSheet } from '@/ui-kit/sheets/use-sheet';
import { AppText } from '@/ui-kit/text/AppText';
import { ShowMoreShowLess } from '@/ui-kit/text/ShowMoreShowLess';
import { Afterwards } from '@/ui-kit/view/Afterwards';
import { Row } from '@/ui-kit/view/Row';
import { VariantView } from '@/ui-kit/view/VariantView';
import { InfoVideoModal } from '../info-video/InfoVideoModal';
import {
  ConsultantProfileEventsListHOC,
  ConsultantProfileProgramsListHOC,
} from '../programs-events/ContentList';
import { ProfileConsultantQuestionController } from '../questions/ProfileConsultantQuestionController';
import { ProfileReviews } from '../reviews/ProfileReviews';
import { type ConsultantProfileParams } from '../routes';
import { ConsultantProfileScoreSectionHOC } from '../scores/ConsultantProfileScoreSection';
import { Highlights } from '../stories/Highlights';
import { consultantName } from './consultant-name';
import { ConsultantProfileHOC, useConsultantProfileContext } from './ConsultantProfileHOC';
import { ProfileHeader } from './ProfileHeader';
import { ProfileImageContainer } from './ProfileImageContainer';

/**
 * A link or a push can show another consultant in the open screen, or another appointment that moves here: nothing
 * chosen before may stay.
 */
export default function ConsultantProfileScreen() {
  const { id, consultantId = id, appointmentId } = useRouteParams<'consultant-profile'>();
  return (
    <ProgramConsultantsHOC key={`${consultantId} ${appointmentId}`}>
      <ConsultantProfileHOC>
        <ConsultantProfileComponent />
      </ConsultantProfileHOC>
    </ProgramConsultantsHOC>
  );
}

function ConsultantProfileComponent() {
  const { consultant } = useConsultantProfileContext();
  const route = useRouteParams<'consultant-profile'>();
  const { id, consultantId = id } = route;
  useCompany(consultant, route);
  return consultant ? <Profile consultant={consultant} /> : <MissingProfile consultantId={consultantId} />;
}

/**
 * Some consultants can be booked by companies alone. Links, stories and chats know nothing of the patient's company, so it
 * is added here, before anything is drawn that would name a price.
 */
function useCompany(consultant: ConsultantProfile | undefined, route: ConsultantProfileParams) {
  const navigation = useNavigation();
  const company = usePatient()?.company;
  const isPaidOtherwise =
    route.companyId ||
    route.isTransferred ||
    route.fromProgram ||
    route.consultantTreatmentPlan ||
    route.programTreatmentPlanId ||
    route.organizationId ||
    // What a company pays for is the employee's own session.
    route.familyMember;
  const companyId = consultant?.isHalvioBusinessOnly && !isPaidOtherwise ? company : undefined;
  const add = useEffectEvent((id: string) => navigation.setParams({ companyId: id } as never));
  useLayoutEffect(() => {
    if (companyId) add(companyId);
  }, [companyId]);
}

/** Stands in until the consultant has loaded, with the way back and another try. */
function MissingProfile({ consultantId }: { consultantId: string | undefined }) {
  const { isLoading, isPaused, refetch } = useConsultantProfile(consultantId);
  return (
    <AppScreenContainer>
      <AppHeader hideBorder />
      <View style={styles.middle}>
        {isLoading && !isPaused ? (
          <AppSpinner />
        ) : (
          <LoadProblem
            namesPage
            isOffline={isPaused}
            title={strings.profileNotLoaded}
            hint={strings.listNotLoadedHint}
            onRetry={() => void refetch()}
          />
        )}
      </View>
    </AppScreenContainer>
  );
}

/** The page of one consultant, and the sheets over it. */
function Profile({ consultant }: { consultant: ConsultantProfile }) {
  const route = useRouteParams<'consultant-profile'>();
  const { WhiteSurface } = useColors();
  const bookingSheet = useSharedValue(0);
  const programSheet = useSharedValue(0);
  const film = useSheet();
  const problem = useSheet<string>();
  const [isBooking, setIsBooking] = useState(false);
  const tellRefusal = () => problem.open(strings.onlyFormerPatients);
  // Whether to move the session is asked once, and not where the patient has chosen this consultant for it.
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

  // A guest who signs in there may turn out to be an employee: the company's own sheet takes over.
  const isSheetOpen = isBooking && !route.companyId;
  return (
    <View style={styles.screen}>
      <RecedingPage behind={[bookingSheet, programSheet]} style={{ backgroundColor: WhiteSurface }}>
        <AppStatusBar barStyle="light-content" />
        <Page
          consultant={consultant}
          onOpenFilm={() => film.open()}
          onFavouriteError={() => problem.open(strings.someThingWentWrong)}
        />
        <ProfileFooter
          route={route}
          consultant={consultant}
          setShowConsultModal={setIsBooking}
          isBooking={isSheetOpen}
          setErrorModal={tellRefusal}
        />
      </RecedingPage>
      <ConsultModal
        route={route}
        show={isSheetOpen}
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
      <InfoVideoModal
        route={route}
        state={film}
        consultant={consultant}
        onBookAction={() => setIsBooking(true)}
        isBooking={isSheetOpen}
        setErrorModal={tellRefusal}
      />
      <ErrorWindow state={problem} />
    </View>
  );
}

/** Each time the profile comes to the front is a visit of its own. */
function useRecordedVisit(consultant: ConsultantProfile) {
  useWhenInFront(() => recordPage(consultantPage, { ...consultant, name: consultantName(consultant) }));
}

interface PageProps {
  consultant: ConsultantProfile;
  onOpenFilm: () => void;
  onFavouriteError: () => void;
}

/** All about the consultant, down to what others say. Sections without anything to show leave no gap. */
function Page({ consultant, onOpenFilm, onFavouriteError }: PageProps) {
  const route = useRouteParams<'consultant-profile'>();
  const translationY = useSharedValue(0);
  const onScroll = useAnimatedScrollHandler((event) => {
    translationY.set(event.contentOffset.y);
  });
  const { id } = consultant;
  // The card of a running session lies over the end of the page, and shrinks less than all else. Nothing may stay under it.
  const paddingBottom = Math.max(height(136), useOngoingAppointmentHeight() + height(64));
  return (
    <View style={styles.screen}>
      <ProfileHeader consultant={consultant} translationY={translationY} />
      <PageScroller
        onScroll={onScroll}
        scrollEventThrottle={16}
        showsVerticalScrollIndicator={false}
        style={[styles.screen, styles.scroller]}
      >
        <ProfileImageContainer
          translationY={translationY}
          fromHalvioBusiness={route.fromHalvioBusiness}
          onOpenInfoVideoModal={onOpenFilm}
          onFavouriteError={onFavouriteError}
        />
        <Highlights consultant={consultant} />
        <View style={[styles.sections, { paddingBottom }]}>
          <ProfileAbout />
          <ProfileServices companyId={route.companyId} />
          <ProfileSubspecialties />
          <Afterwards>
            <ConsultantProfileScoreSectionHOC consultantId={id} />
            <ProfileReviews />
            <ProfileConsultantQuestionController consultantId={id} />
            <ConsultantProfileProgramsListHOC consultantId={id} />
            <ConsultantProfileEventsListHOC consultantId={id} />
            {isForDeal(route) ? null : (
              <MatchedConsultantsHOC consultant={consultant} familyMember={route.familyMember} />
            )}
          </Afterwards>
        </View>
      </PageScroller>
    </View>
  );
}

/** An appointment that moves, an offer, the guarantee or a company's price is for this consultant alone. */
const isForDeal = (route: ConsultantProfileParams) =>
  Boolean(
    route.isTransferred ||
    route.fromProgram ||
    route.consultantTreatmentPlan ||
    route.programTreatmentPlanId ||
    route.companyId ||
    route.organizationId ||
    route.isOffer50Discount ||
    route.isGoldenWarranty,
  );

/** What specialists say of themselves. */
function ProfileAbout() {
  const { consultant } = useConsultantProfileContext();
  const text = (localText(consultant?.aboutMeV2) || (consultant?.about_me ?? '')).trim();
  return text ? <ShowMoreShowLess text={text} numberOfLine={3} /> : null;
}

/** For whom the consultant is there, and how. A company's employees see no years of experience. */
function ProfileServices({ companyId }: { companyId: string | undefined }) {
  const { consultant } = useConsultantProfileContext();
  const { isBigScreen } = useIsBigScreen();
  return (
    <ConsultantFacts
      isWide={isBigScreen}
      facts={[
        {
          icon: yearsOfExperienceSvg,
          title: strings.experience,
          value: companyId ? '' : consultant?.experience,
        },
        { icon: methodIcon, title: strings.consultationMethod, value: consultant?.acceptedMethodLabel },
        { icon: languageIcon, title: strings.language, value: consultant?.acceptedLanguageLabel },
        { icon: ageIcon, title: strings.consultationAge, value: consultant?.acceptedAgeLabel },
      ]}
    />
  );
}

/** What the consultant can help with. */
function ProfileSubspecialties() {
  const names = useConsultantProfileContext().consultant?.subspecialties;
  if (!names) return null;
  return (
    <View>
      <AppText accessibilityRole="header" look="body" strong>
        {strings.subspecialties}
      </AppText>
      <Row style={styles.chips}>
        {names.map((name) => (
          <VariantView key={name} variant="Gray02" style={styles.chip}>
            <AppText look="note">{name}</AppText>
          </VariantView>
        ))}
      </Row>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  // A browser that brings what has the focus into sight doesn't leave it behind the header.
  scroller: { scrollPaddingTop: BAR, scrollPaddingBottom: down.edge } as object,
  sections: { padding: across.edge, paddingTop: down.apart, gap: down.far },
  middle: { flex: 1, justifyContent: 'center' },
  chips: { flexWrap: 'wrap', gap: across.close, marginTop: down.near },
  chip: {
    minHeight: tall.chip,
    maxWidth: '100%',
    paddingHorizontal: across.near,
    borderRadius: corner.round,
    justifyContent: 'center',
  },
});
