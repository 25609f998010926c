import { useEffect, useEffectEvent } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSharedValue } from 'react-native-reanimated';
import { hiddenFromRecordings, recordPage, report } from '@/foundation/analytics';
import { programEvents, programPage } from '@/foundation/analytics/events/programs';
import { down } from '@/foundation/look';
import { useRouteParams, useWhenInFront } from '@/foundation/navigation/hooks';
import { programLink } from '@/foundation/share-links';
import { useAppSelector } from '@/foundation/store';
import { useOngoingAppointmentHeight } from '@/foundation/store/slices/snack-bar-status';
import { strings } from '@/foundation/strings';
import { type ProgramDetails } from '@/server/programs';
import { ShowVideoProgramCard } from '@/shared/program-card/ShowVideoProgramCard';
import { ProgramFaq } from '@/shared/reviews/ProgramFaq';
import { ProgramReviewItem } from '@/shared/reviews/ProgramReviewItem';
import { ProgramOrEventRateModal, type Rated } from '@/shared/stars/ProgramOrEventRateModal';
import { PageSection } from '@/shared/title-page/PageSection';
import { TitlePage } from '@/shared/title-page/TitlePage';
import { useQueuedSheet } from '@/shared/window-queue/window-queue';
import { AppHeader } from '@/ui-kit/header/AppHeader';
import { LoadProblem } from '@/ui-kit/lists/LoadProblem';
import { PagedList } from '@/ui-kit/lists/PagedList';
import { AppScreenContainer } from '@/ui-kit/screen/AppScreenContainer';
import { RecedingPage } from '@/ui-kit/screen/RecedingPage';
import { ErrorWindow } from '@/ui-kit/sheets/ErrorWindow';
import { type SheetState, useOpenedSheet } from '@/ui-kit/sheets/sheet-state';
import { AppLoading } from '@/ui-kit/states/AppLoading';
import { NoInternet } from '@/ui-kit/states/NoInternet';
import { useOutOfReach } from '@/ui-kit/view/out-of-reach';
import { AudioComponentContainer } from '../audio/AudioComponentContainer';
import { ConsultantsSection } from '../consultants/ConsultantsSection';
import { useProgramDetailsContext } from '../contexts';
import { ProgramMileStones } from '../milestones/ProgramMileStones';
import { Goals, ProgramDescriptionComponent, ProgramIncludesComponent } from './Contents';
import { ProgramDetailsHOC } from './ProgramDetailsHOC';
import { ProgramPriceFooter } from './ProgramPriceFooter';
import { ProgramsHeaderComponent } from './ProgramsHeaderComponent';
import { ProgramTitleComponent } from './ProgramTitleComponent';

/** A link or a push can show another program in the open screen, where nothing of the first may stay. */
export default function ProgramDetailsScreen() {
  const { programId } = useRouteParams<'program-details'>();
  return (
    <ProgramDetailsHOC key={programId}>
      <ProgramPage />
    </ProgramDetailsHOC>
  );
}

type Waiting = { isLoading: boolean; isPaused: boolean; isIdle: boolean };
const isAwaited = ({ isLoading, isPaused, isIdle }: Waiting) => isLoading && !isPaused && !isIdle;

function ProgramPage() {
  const { programQuery, programSubscriptionQuery } = useProgramDetailsContext();
  const isConnected = useAppSelector((state) => state.network.isConnected);
  // The page stays as it is below: losing the connection costs neither the place in it nor an open sheet.
  const page = useOutOfReach(!isConnected);
  const program = programQuery.data;
  const isWaiting = isAwaited(programQuery) || isAwaited(programSubscriptionQuery);
  return (
    <View style={styles.screen}>
      <View ref={page} aria-hidden={!isConnected} style={styles.screen}>
        {program && !isWaiting ? <Program program={program} /> : <MissingProgram isWaiting={isWaiting} />}
      </View>
      {isConnected ? null : (
        <View style={styles.cover}>
          <AppScreenContainer>
            <AppHeader hideBorder />
            <NoInternet namesPage />
          </AppScreenContainer>
        </View>
      )}
    </View>
  );
}

/** Stands there until the program has loaded. */
function MissingProgram({ isWaiting }: { isWaiting: boolean }) {
  const { isPaused, refetch } = useProgramDetailsContext().programQuery;
  if (isWaiting) {
    return (
      <AppScreenContainer>
        <AppHeader hideBorder />
        <AppLoading />
      </AppScreenContainer>
    );
  }
  return (
    <View style={styles.missing}>
      <ProgramsHeaderComponent />
      <LoadProblem
        isOffline={isPaused}
        title={strings.programNotLoaded}
        hint={strings.listNotLoadedHint}
        onRetry={() => void refetch()}
      />
    </View>
  );
}

/** The page of a program that has loaded, and the sheets over it. */
function Program({ program }: { program: ProgramDetails }) {
  const { programSubscriptionId, showVideo, setShowVideo, showErrorModal, setShowErrorModal } =
    useProgramDetailsContext();
  const { _id, name, price, duration, videoUri } = program;
  const rating = useRating(_id);
  const ratingSheet = useSharedValue(0);
  useWhenInFront(() => recordPage(programPage, { _id, name, price, duration }), [_id, name, price, duration]);

  return (
    <View style={styles.screen}>
      <RecedingPage behind={ratingSheet}>
        <TitlePage
          title={name}
          badge={programSubscriptionId ? strings.joind2 : undefined}
          imageUri={program.imageUri ?? undefined}
          blurhash={program.blurhash}
          film={videoUri ? { uri: videoUri, onOpen: () => setShowVideo(true) } : undefined}
          share={{
            link: programLink(_id),
            label: strings.shareProgram,
            onPress: () => report(programEvents.shared, { name, price }),
          }}
          details={<ProgramTitleComponent />}
          footer={<ProgramPriceFooter />}
        >
          <ProgramDescriptionComponent />
          <ProgramIncludesComponent />
          <ProgramMileStones />
          <ConsultantsSection />
          <Goals />
          <View style={styles.questions}>
            <ProgramFaq programId={_id} />
          </View>
          <Reviews />
        </TitlePage>
      </RecedingPage>
      {/* Stands outside the page, which becomes small behind a sheet. */}
      <AudioComponentContainer programId={_id} />
      {videoUri ? (
        <Film videoUri={videoUri} state={{ show: showVideo, onClose: () => setShowVideo(false) }} />
      ) : null}
      <ProgramOrEventRateModal state={rating} animatedValue={ratingSheet} />
      <ErrorWindow
        state={{ show: showErrorModal, onClose: () => setShowErrorModal(false) }}
        message={strings.someThingWentWrong}
      />
    </View>
  );
}

function Film({ videoUri, state }: { videoUri: string; state: SheetState }) {
  const sheet = useOpenedSheet(state);
  return sheet ? <ShowVideoProgramCard {...sheet} visible videoUri={videoUri} /> : null;
}

/** Asks for an opinion once all sessions are over, and again when the record of the program has changed. */
function useRating(programId: string) {
  const sheet = useQueuedSheet<Rated>();
  const { data: subscription } = useProgramDetailsContext().programSubscriptionQuery;
  const ask = useEffectEvent(() => {
    // The chat of the last session asks as well, while this sheet waits for the patient to come back.
    if (subscription?.rate) return sheet.close();
    if (!subscription || sheet.visible) return;
    const { _id: programSubscriptionId, consultant, ...counts } = subscription;
    if (counts.totalAppointmentsCount !== counts.finishedAppointmentsCount) return;
    sheet.open({ programId, programSubscriptionId, consultantId: consultant?._id });
  });
  useEffect(() => ask(), [subscription]);
  return sheet;
}

/** What others say about the program. */
function Reviews() {
  const { programReviewsQuery } = useProgramDetailsContext();
  const sessionCard = useOngoingAppointmentHeight();
  // Only a list keeps room for the card of a running session by itself.
  if (!programReviewsQuery.data?.length) return <View style={{ height: down.apart + sessionCard }} />;
  return (
    <PageSection title={strings.reviews}>
      <View {...hiddenFromRecordings}>
        <PagedList
          pages={programReviewsQuery}
          renderItem={({ item, index }) => <ProgramReviewItem item={item} index={index} />}
          noRefresh
        />
      </View>
    </PageSection>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  // Has to lie above the header, which itself lies over the page.
  cover: { ...StyleSheet.absoluteFill, zIndex: 2 },
  missing: { flex: 1, backgroundColor: 'white' },
  questions: { marginTop: down.edge },
});
