import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSharedValue } from 'react-native-reanimated';
import { hiddenFromRecordings } from '@/foundation/analytics';
import { envConfig } from '@/foundation/env-config';
import { down } from '@/foundation/look';
import { lazy } from '@/foundation/lazy';
import { navigate } from '@/foundation/navigation';
import { useRouteParams } from '@/foundation/navigation/hooks';
import { shareLink } from '@/foundation/share-links';
import { height } from '@/foundation/sizing';
import { useAppSelector } from '@/foundation/store';
import { useOngoingAppointmentHeight } from '@/foundation/store/slices/snack-bar-status';
import { strings } from '@/foundation/strings';
import { countLabel } from '@/foundation/text';
import {
  type ShownCourse,
  shynessTestsInCache,
  useCourseReviews,
  useCourseSubscription,
  useGetCourseById,
} from '@/server/courses';
import { Fact } from '@/shared/card-facts';
import { videosIcon } from '@/shared/course-card/CourseCard';
import { ProgramReviewItem } from '@/shared/reviews/ProgramReviewItem';
import { ReviewLoadingComponent } from '@/shared/reviews/ReviewLoadingComponent';
import { GoalItem } from '@/shared/title-page/GoalItem';
import { PageSection } from '@/shared/title-page/PageSection';
import { TitlePage } from '@/shared/title-page/TitlePage';
import { useQueuedSheet } from '@/shared/window-queue/window-queue';
import { AppHeader } from '@/ui-kit/header/AppHeader';
import { LoadProblem } from '@/ui-kit/lists/LoadProblem';
import { AppScreenContainer } from '@/ui-kit/screen/AppScreenContainer';
import { RecedingPage } from '@/ui-kit/screen/RecedingPage';
import { ErrorWindow } from '@/ui-kit/sheets/ErrorWindow';
import { useSheet } from '@/ui-kit/sheets/use-sheet';
import { AppLoading } from '@/ui-kit/states/AppLoading';
import { AppText } from '@/ui-kit/text/AppText';
import { CourseRateModal } from '../reviews/CourseRateModal';
import { CourseReviewsButton } from '../reviews/CourseReviewsButton';
import { allRates, CourseReviewsHeader } from '../reviews/CourseReviewsHeader';
import { joinedAt } from '../shyness/joined-at';
import { ShynessScaleModal } from '../shyness/ShynessScaleModal';
import { CourseConsultantsSection } from './CourseConsultantsSection';
import { CourseContentComponent } from './CourseContentComponent';
import { CoursePriceFooter } from './CoursePriceFooter';
import { useOpenFilm } from './use-open-film';
import { type CourseVideoStatus } from './video-status';

// It brings the words of all measures along, and only one course has it. Where it can't be fetched, the page does without.
const ShynessScaleSection = lazy(() =>
  import('../shyness/ShynessScaleSection').catch(() => ({ default: () => null })),
);

/** A recorded course. A link can show another one in the open page: nothing of the first may stay. */
export default function CourseDetails() {
  const { _id } = useRouteParams<'course-details'>();
  return <CoursePage key={_id} courseId={_id} />;
}

function CoursePage({ courseId }: { courseId: string | undefined }) {
  const { data: course, isError, isPaused, isIdle, refetch } = useGetCourseById(courseId);
  if (course) return <Course course={course} />;
  return (
    <AppScreenContainer>
      <AppHeader hideBorder />
      {isError || isPaused || isIdle ? (
        <LoadProblem
          namesPage
          isOffline={isPaused}
          title={strings.courseNotLoaded}
          hint={strings.listNotLoadedHint}
          onRetry={() => void refetch()}
        />
      ) : (
        <AppLoading />
      )}
    </AppScreenContainer>
  );
}

/** Where the card of a running session lies on this screen: clear of the price, which those who have joined don't see. */
const CARD_AT = 96;

function Course({ course }: { course: ShownCourse }) {
  const { _id, title, description, goals, bannerVideoUrl } = course;
  const { data: subscription } = useCourseSubscription(_id, course.hasJoined);
  const isConnected = useAppSelector((state) => state.network.isConnected);
  const sessionCard = useOngoingAppointmentHeight();
  const belowCard = course.hasJoined && sessionCard > 0 ? height(CARD_AT) : 0;
  const [videoStatus, setVideoStatus] = useState<CourseVideoStatus>({});
  const problem = useSheet<string>();
  const scaleSheet = useQueuedSheet();
  const ratingSheet = useSharedValue(0);
  const isAboutShyness = _id === envConfig.SHYNESS_COURSE_ID;
  const films = useOpenFilm({
    courseId: _id,
    isPaused: !isConnected,
    setVideoStatus,
    onRefuse: problem.open,
  });

  /** The course is over: the scale shows what it has changed, unless the patient knows it already. */
  const offerScale = () => {
    if (isAboutShyness && !shynessTestsInCache(joinedAt(subscription))?.progress.after) scaleSheet.open();
  };
  return (
    <View style={styles.page}>
      <RecedingPage behind={ratingSheet}>
        <TitlePage
          title={title}
          badge={course.hasJoined ? strings.joind2 : undefined}
          imageUri={course.bannerImageUrl ?? undefined}
          blurhash={course.bannerImageBlurhash}
          film={
            bannerVideoUrl
              ? {
                  uri: bannerVideoUrl,
                  onOpen: (duration) =>
                    navigate('display-video', { title, duration, _id: null, uri: bannerVideoUrl }),
                }
              : undefined
          }
          share={{ link: shareLink(`courses/${encodeURIComponent(_id)}`), label: strings.shareCourse }}
          details={<Fact icon={videosIcon} text={countLabel(course.videoCounts, strings.videos)} />}
          footer={<CoursePriceFooter course={course} videoStatus={videoStatus} />}
        >
          {description ? (
            <PageSection title={strings.courseDescription}>
              <AppText look="text" variant="Black02">
                {description}
              </AppText>
            </PageSection>
          ) : null}
          <CourseContentComponent course={course} subscription={subscription} films={films} />
          <CourseGoals goals={goals} />
          <CourseConsultantsSection consultants={course.consultants} />
          {/* The date of joining tells which result is from before the course. */}
          {isAboutShyness && (subscription || !course.hasJoined) ? (
            <ShynessScaleSection subscription={subscription} />
          ) : null}
          <FirstReviews course={course} />
          <View style={{ height: down.far + sessionCard + belowCard }} />
        </TitlePage>
      </RecedingPage>
      <CourseRateModal
        course={course}
        subscription={subscription}
        translateYModal={ratingSheet}
        onCloseModal={offerScale}
      />
      <ShynessScaleModal state={scaleSheet} />
      <ErrorWindow state={problem} />
    </View>
  );
}

/** What the patient gains from the course. */
const CourseGoals = ({ goals }: Pick<ShownCourse, 'goals'>) =>
  goals.length ? (
    <PageSection title={strings.courseGoals}>
      <View style={styles.goals}>
        {goals.map((item, at) => (
          <GoalItem key={at} item={item} />
        ))}
      </View>
    </PageSection>
  ) : null;

const SHOWN = 3;

function FirstReviews({ course }: { course: ShownCourse }) {
  const [ratesFilter, setRatesFilter] = useState(allRates);
  const { data, isError, isPaused } = useCourseReviews(course._id, ratesFilter, course.ratesCounts > 0);
  return (
    <PageSection title={strings.reviews}>
      <CourseReviewsHeader course={course} ratesFilter={ratesFilter} setRatesFilter={setRatesFilter} />
      <View {...hiddenFromRecordings}>
        {data?.slice(0, SHOWN).map((item, index) => (
          <ProgramReviewItem key={index} item={item} index={index} />
        ))}
        {data || isError || isPaused || !course.ratesCounts ? null : <ReviewLoadingComponent count={SHOWN} />}
      </View>
      <CourseReviewsButton course={course} />
    </PageSection>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  // The first goal has its distance above already.
  goals: { marginTop: -down.far },
});
