import { useRoute } from '@react-navigation/native';
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, {
  interpolate,
  type SharedValue,
  useAnimatedStyle,
  useSharedValue,
} from 'react-native-reanimated';
import { report } from '@/foundation/analytics';
import { matchingEvents } from '@/foundation/analytics/events/matching';
import { useAfter, useTimer } from '@/foundation/here';
import { across, down } from '@/foundation/look';
import { useRootNavigation, useRouteParams } from '@/foundation/navigation/hooks';
import { phoneWidth, width, height } from '@/foundation/sizing';
import { store, useAppDispatch } from '@/foundation/store';
import { setAppointmentTag } from '@/foundation/store/slices/appointment-tag';
import { resetFilter } from '@/foundation/store/slices/filtration-questions';
import { strings } from '@/foundation/strings';
import { useColors } from '@/foundation/theme';
import { FadeIn } from '@/platform/motion';
import { useLiveWindow } from '@/platform/window';
import { type GuideAnswers, useFindConsultantsGuide, type ConsultantRecord } from '@/server/consultants';
import { useCardItems } from '@/shared/consultant-card/use-card-items';
import { useOpenProfile } from '@/shared/consultant-card/use-open-profile';
import { type ClinicOfList } from '@/shared/opened-list';
import { ActionButton } from '@/ui-kit/button/ActionButton';
import { AppSpinner } from '@/ui-kit/button/AppSpinner';
import { AppHeader } from '@/ui-kit/header/AppHeader';
import { LoadProblem } from '@/ui-kit/lists/LoadProblem';
import { Page, PageRow } from '@/ui-kit/pages/PageRow';
import { AppScreenContainer } from '@/ui-kit/screen/AppScreenContainer';
import { ErrorWindow } from '@/ui-kit/sheets/ErrorWindow';
import { useBackKey } from '@/ui-kit/sheets/use-back-key';
import { useSheet } from '@/ui-kit/sheets/use-sheet';
import { AppText } from '@/ui-kit/text/AppText';
import { LiveView } from '@/ui-kit/view/LiveView';
import { useKeptAnswers } from '../kept-answers';
import { ConsultantGuideCard } from './ConsultantGuideCard';
import { ConsultantGuideContentsIndicator } from './ConsultantGuideContentsIndicator';
import { NoConsultantGuideCard } from './NoConsultantGuideCard';

/** Whom the answers lead to. The questions are over: the way back passes them by. */
export default function ConsultantGuide() {
  const navigation = useRootNavigation();
  const leave = () => navigation.popToTop();
  useBackKey(true, leave);
  return (
    <AppScreenContainer>
      <AppHeader title={strings.consultantGuide} action={leave} />
      <ConsultantGuideHOC />
    </AppScreenContainer>
  );
}

/** Milliseconds. Suggestions that came at once would look as if the answers hadn't counted. */
const LAST_LOOK = 400;

function ConsultantGuideHOC() {
  const { key } = useRoute();
  const params = useRouteParams<'consultant-guide'>();
  // Starting over empties the store while this guide still stands behind the questions.
  const [answers] = useState<GuideAnswers>(() => {
    if (params.isFromSessionsFlowB) return params;
    const { mainClinics, subClinics } = params;
    return { ...store.getState().filtrationQuestions, mainClinics, subClinics };
  });
  // A patient who comes back another day goes through the questions from the first one.
  useKeptAnswers({ answers, index: 0 }, params.isFromSessionsFlowB ? params : undefined);
  const { data: consultants, isError, isPaused, refetch } = useFindConsultantsGuide(key, answers);

  const [isReady, setIsReady] = useState(false);
  useAfter(consultants && LAST_LOOK, () => setIsReady(true));

  if (consultants && isReady) return <ConsultantGuideContents consultants={consultants} {...params} />;
  if (isError || isPaused) {
    return (
      <LoadProblem
        isOffline={isPaused}
        onRetry={() => void refetch()}
        title={strings.guideNotLoaded}
        hint={strings.guideNotLoadedHint}
      />
    );
  }
  return <ConsultantGuidLoading />;
}

function ConsultantGuidLoading() {
  return (
    <LiveView aria-live="polite" style={styles.search}>
      <View style={styles.pulse}>
        <AppSpinner size={122} />
      </View>
      <AppText look="headline" weight="700" textAlign="center">
        {strings.consultantSearchTitle}
      </AppText>
      <AppText look="text" variant="GrayBase" textAlign="center" style={styles.details}>
        {strings.consultantSearchDetails}
      </AppText>
    </LiveView>
  );
}

interface ConsultantGuideContentsProps extends ClinicOfList {
  consultants: ConsultantRecord[];
  isFromSessionsFlowB?: boolean;
}

/** Lower than this, as on a phone held sideways, a card and a button of its own don't fit. */
const LEAST_HEIGHT = 480;

/** One page for each consultant, and a last one with other ways. */
function ConsultantGuideContents({ consultants, ...route }: ConsultantGuideContentsProps) {
  const { isFromSessionsFlowB = false } = route;
  const { subCategories, subClinics, mainClinics, consultantTypeIds, clinicName, clinicColor } = route;
  const clinic = isFromSessionsFlowB
    ? { subCategories, subClinics, mainClinics, consultantTypeIds, clinicName, clinicColor }
    : undefined;
  const dispatch = useAppDispatch();
  const startOver = useStartOver(clinic);
  const problem = useSheet();
  const isLow = useLiveWindow().height < LEAST_HEIGHT;

  const [index, setIndex] = useState(0);
  const position = useSharedValue(0);
  const count = consultants.length;
  const items = useCardItems(consultants);
  const current = items[Math.min(index, count - 1)];
  const opening = {
    // A clinic has named the booking already.
    onPress: clinic ? undefined : () => dispatch(setAppointmentTag({ appointmentTag: 'FLOW_A' })),
    onFailure: () => problem.open(),
  };

  return (
    <>
      {count && !clinic ? (
        <ConsultantGuideTitleHeader
          length={count}
          position={position}
          isHidden={index === count}
          onPress={() => startOver()}
        />
      ) : null}
      <FadeIn duration={300} style={styles.pager}>
        <PageRow index={index} onSwipe={setIndex} position={position}>
          {items.map((item, at) => (
            <Page key={item._id} isActive={at === index}>
              <ConsultantGuideCard item={item} hasButton={!isLow} {...opening} />
            </Page>
          ))}
          <Page isActive={index === count}>
            <NoConsultantGuideCard isEmpty={!count} clinic={clinic} onPress={() => startOver('told')} />
          </Page>
        </PageRow>
      </FadeIn>
      {isLow && current ? (
        <ConsultantGuideContentsFooter
          key={current._id}
          consultantId={current._id}
          length={count}
          position={position}
          isHidden={index === count}
          {...opening}
        />
      ) : null}
      {count ? (
        <ConsultantGuideContentsIndicator
          labels={[...items.map(({ displayName }) => displayName), strings.noMatchConsultant]}
          index={index}
          onPress={setIndex}
          position={position}
        />
      ) : null}
      <ErrorWindow state={problem} message={strings.errorWhenLoadingConsultant} />
    </>
  );
}

interface BesideConsultants {
  /** How many consultants there are. */
  length: number;
  position: SharedValue<number>;
  isHidden: boolean;
}

/** What belongs to the consultants is gone as soon as the last of them begins to leave. */
function useFade({ length, position }: BesideConsultants) {
  return useAnimatedStyle(() => ({
    opacity: interpolate(position.get(), [length - 1, length - 1 + 0.01], [1, 0], 'clamp'),
  }));
}

const hidden = { 'aria-hidden': true, pointerEvents: 'none' } as const;

function ConsultantGuideTitleHeader({ onPress, ...place }: BesideConsultants & { onPress: () => void }) {
  const { Blue03 } = useColors();
  const fade = useFade(place);
  return (
    <Animated.View {...(place.isHidden && hidden)} style={[styles.band, { backgroundColor: Blue03 }, fade]}>
      <AppText look="note">
        {strings.consultantGuideTitle}{' '}
        <AppText
          accessibilityRole="link"
          look="note"
          variant="BlueBase"
          onPress={place.isHidden ? undefined : onPress}
          style={styles.link}
        >
          {strings.press_here}
        </AppText>
      </AppText>
    </Animated.View>
  );
}

interface FooterProps extends BesideConsultants {
  consultantId: string;
  onPress?: () => void;
  onFailure: () => void;
}

/** Stays in its place while the pages turn, and books with the consultant in view. */
function ConsultantGuideContentsFooter({ consultantId, onPress, onFailure, ...place }: FooterProps) {
  const fade = useFade(place);
  const { isOpening, open } = useOpenProfile({
    consultantId,
    onPress,
    isBookAgain: true,
    setShowErrorModal: onFailure,
  });
  return (
    <Animated.View {...(place.isHidden && hidden)} style={[styles.footer, fade]}>
      <ActionButton
        btnText={strings.BookNow}
        enabled={!place.isHidden}
        isLoading={isOpening}
        onPress={() => void open()}
      />
    </Animated.View>
  );
}

const PAUSE = 300;

/** Asks the questions again: those of the clinic, where the patient came from one. */
function useStartOver(clinic?: ClinicOfList) {
  const navigation = useRootNavigation();
  const dispatch = useAppDispatch();
  const isLeaving = useRef(false);
  const timer = useTimer();

  return (isTold?: 'told') => {
    // A second tap of a hasty finger.
    if (isLeaving.current) return;
    isLeaving.current = true;
    if (isTold) report(matchingEvents.startedOver);
    dispatch(resetFilter());
    timer.start(() => {
      isLeaving.current = false;
      // The patient may have gone on to something else meanwhile.
      if (!navigation.isFocused()) return;
      if (clinic) navigation.navigate('sessions-flow-b', clinic);
      else navigation.navigate('help-filtration');
    }, PAUSE);
  };
}

const styles = StyleSheet.create({
  search: {
    ...phoneWidth,
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: width(52),
  },
  pulse: { width: width(122), height: width(122), justifyContent: 'center', marginBottom: down.edge },
  details: { marginTop: down.close, paddingHorizontal: across.tight },
  pager: { flex: 1 },
  band: { paddingHorizontal: across.edge, paddingVertical: height(13.5) },
  link: { textDecorationLine: 'underline' },
  footer: { ...phoneWidth, paddingHorizontal: across.edge, paddingTop: down.close },
});
