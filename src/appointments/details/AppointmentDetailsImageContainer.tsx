import { type ReactNode, useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, {
  Easing,
  Extrapolation,
  FadeIn,
  FadeOut,
  interpolate,
  type SharedValue,
  useAnimatedStyle,
  useReducedMotion,
  useSharedValue,
  withRepeat,
  withTiming,
} from 'react-native-reanimated';
import { rotationStyle } from '@/foundation/constants';
import { useRtl } from '@/foundation/language';
import { across, corner, down, looks } from '@/foundation/look';
import { useRootNavigation } from '@/foundation/navigation/hooks';
import { fontSize, heightForReAnimated, useIsBigScreen, width } from '@/foundation/sizing';
import { type CurrentAppointment } from '@/foundation/store';
import { useInstantImagesSelector } from '@/foundation/store/slices/instant-images';
import { strings } from '@/foundation/strings';
import { capital } from '@/foundation/text';
import { useColors } from '@/foundation/theme';
import { localText } from '@/server/app-types';
import { awaitsConsultant } from '@/server/appointments';
import { type ConsultantProfile, type useConsultantProfile } from '@/server/consultants';
import { useOpenProfile } from '@/shared/consultant-card/use-open-profile';
import { InstanceRenderImages } from '@/shared/matching/InstanceRenderImages';
import { InstanceSvg } from '@/shared/matching/InstanceSvg';
import { DontWait } from '@/shared/sessions/DontWait';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { ImageWithBlurhash } from '@/ui-kit/images/ImageWithBlurhash';
import { ImageWrapper } from '@/ui-kit/images/ImageWrapper';
import { AppText } from '@/ui-kit/text/AppText';
import { clipped } from '@/ui-kit/view/clipped';
import { Row } from '@/ui-kit/view/Row';
import { Touchable } from '@/ui-kit/view/Touchable';
import { VariantView } from '@/ui-kit/view/VariantView';
import { viewProfileIcon } from './icons';
import { StoryAnimation, type StoryRingHandle } from './StoryAnimation';

interface AppointmentDetailsImageContainerProps {
  appointment: CurrentAppointment;
  /** That the session doesn't take place. */
  news: ReactNode;
  /** Without data while an instant session waits for a consultant. */
  profile: ReturnType<typeof useConsultantProfile>;
  /** How far the page has been scrolled. */
  translationY: SharedValue<number>;
  /** The profile couldn't be opened. */
  setShowErrorModal: (show: boolean) => void;
}

/** Whom the session is with, or that a consultant is still being found for it. */
export function AppointmentDetailsImageContainer(props: AppointmentDetailsImageContainerProps) {
  const { appointment, profile, translationY } = props;
  const consultant = profile.data;
  const isInstant = appointment.type === 'instant';
  const isUnknown = (profile.isLoading && !profile.isPaused) || profile.isError;
  const isWaiting = !isUnknown && !consultant && isInstant && awaitsConsultant(appointment);
  const shrinking = useAnimatedStyle(() => {
    const points = [0, heightForReAnimated(30)];
    return { transform: [{ scale: interpolate(translationY.get(), points, [1, 0.6], Extrapolation.CLAMP) }] };
  });

  const news = props.news ? <View style={styles.calledOff}>{props.news}</View> : null;
  if (news && !appointment.consultant) {
    return (
      <VariantView variant="WhiteBase" style={styles.block}>
        {news}
      </VariantView>
    );
  }
  const name = localText(consultant?.nameV2) || consultant?.name;
  const kind = capital(consultant?.typeIdName ?? '');
  return (
    <VariantView variant="WhiteBase" style={styles.block}>
      <VariantView variant="BlueBase" style={styles.strip} />
      <Row alignItems="flex-end" justifyContent="space-between" style={styles.line}>
        <Animated.View style={[styles.place, shrinking]}>
          {consultant && !isUnknown ? <Picture consultant={consultant} /> : isWaiting ? <Matching /> : null}
        </Animated.View>
        {consultant ? (
          <ProfileLink
            consultantId={consultant.id}
            familyMember={appointment.familyMember ?? ''}
            fromHalvioBusiness={Boolean(appointment.companyId)}
            setShowErrorModal={props.setShowErrorModal}
          />
        ) : null}
      </Row>
      <View style={styles.texts}>
        <AppText look="body" strong accessibilityRole={name ? 'header' : undefined}>
          {isUnknown ? '' : name || (isWaiting ? strings.AwaitingApprovalFromTheConsultant : '')}
        </AppText>
        <AppText look="note" variant="GrayBase">
          {isUnknown ? '' : kind || (isInstant ? strings.instantAppointment : '')}
        </AppText>
      </View>
      {isWaiting ? (
        <View style={styles.progress}>
          <ProgressBar />
          <DontWait />
        </View>
      ) : null}
      {news}
    </VariantView>
  );
}

/** A tap enlarges it, or leads to the consultant's stories where these may be shown. */
function Picture({ consultant }: { consultant: ConsultantProfile }) {
  const navigation = useRootNavigation();
  const ring = useRef<StoryRingHandle>(null);
  const hasStories = consultant.showStory && consultant.stories.length > 0;
  const picture = (
    <ImageWithBlurhash
      imageUri={consultant.profile_image}
      blurhash={consultant.profile_image_hash}
      imageStyle={[styles.picture, round(hasStories ? PICTURE - 2 * RING : PICTURE)]}
    />
  );
  if (!hasStories) {
    return <ImageWrapper imageUri={consultant.profile_image}>{picture}</ImageWrapper>;
  }
  const openStories = () => {
    if (navigation.isFocused()) navigation.navigate('stories-screen', { id: consultant.id });
  };
  return (
    <Touchable
      activeOpacity={0.9}
      aria-label={`${localText(consultant.nameV2)}, ${strings.newStory}`}
      onPress={() => ring.current?.animate(openStories)}
      style={styles.ringed}
    >
      <StoryAnimation ref={ring} size={PICTURE} />
      {picture}
    </Touchable>
  );
}

/** The consultants who are online, as long as none of them has taken the session. */
function Matching() {
  const { images } = useInstantImagesSelector();
  return (
    <VariantView variant="WhiteBase" style={styles.matching}>
      <InstanceSvg showContent size={96} strokeWidth={3} />
      <InstanceRenderImages images={images} size={80} />
    </VariantView>
  );
}

const ProfileLink = (props: Parameters<typeof useOpenProfile>[0]) => {
  const { isOpening, open } = useOpenProfile(props);
  return (
    <Touchable disabled={isOpening} activeOpacity={0.7} onPress={() => void open()}>
      <Row variant="Blue03" alignItems="center" style={styles.link}>
        <AppIcon icon={viewProfileIcon} size={24} />
        <AppText look="note" strong variant="BlueBase">
          {strings.viewProfile2}
        </AppText>
      </Row>
    </Touchable>
  );
};

const SEGMENT = 100;
/** Milliseconds of one way along the bar. */
const PASS = 1200;

/** Shows that something is still going on, not how far it is. */
function ProgressBar() {
  const rtl = useRtl();
  const still = useReducedMotion();
  const { Blue03, BlueBase } = useColors();
  const { screenWidth, screenHeight } = useIsBigScreen();
  const short = Math.min(screenWidth, screenHeight);
  const place = useSharedValue(-SEGMENT);
  useEffect(() => {
    if (still) return place.set(short / 2 - SEGMENT);
    place.set(-SEGMENT);
    place.set(withRepeat(withTiming(short + 20, { duration: PASS, easing: Easing.inOut(Easing.quad) }), -1));
  }, [place, short, still]);
  const moving = useAnimatedStyle(() => ({ transform: [{ translateX: place.get() }] }));
  return (
    <Animated.View
      role="progressbar"
      aria-label={strings.AwaitingApprovalFromTheConsultant}
      entering={FadeIn.duration(100)}
      exiting={FadeOut.duration(100)}
      style={[styles.track, { width: short - 32, backgroundColor: Blue03 }, rotationStyle(rtl)]}
    >
      <Animated.View style={[styles.segment, { backgroundColor: BlueBase }, moving]} />
    </Animated.View>
  );
}

const PICTURE = width(102);
const RING = 3.5;
const round = (side: number) => ({ width: side, height: side, borderRadius: side / 2 });

const styles = StyleSheet.create({
  block: { paddingBottom: down.apart },
  // Goes on with the header's colour, so that the picture stands half on it.
  strip: { height: PICTURE / 2 },
  line: { marginTop: -PICTURE / 2, paddingHorizontal: across.edge },
  place: { minWidth: PICTURE, minHeight: PICTURE },
  picture: { borderWidth: 2, borderColor: 'white', backgroundColor: 'white' },
  ringed: { padding: RING },
  matching: { ...round(PICTURE), alignItems: 'center', justifyContent: 'center' },
  link: {
    minHeight: width(36),
    paddingHorizontal: across.near,
    gap: across.tight,
    borderRadius: corner.round,
  },
  // Keeps its height while the lines are empty, so that the page below doesn't jump.
  texts: {
    paddingHorizontal: across.edge,
    paddingTop: down.near,
    gap: 4,
    minHeight: down.near + 4 + 1.5 * fontSize(looks.body.size + looks.note.size),
  },
  calledOff: { paddingHorizontal: across.edge, paddingTop: down.apart },
  progress: { marginTop: 24, paddingHorizontal: across.edge, gap: down.near },
  track: { height: 4, borderRadius: 7, alignSelf: 'center', ...clipped },
  segment: { width: SEGMENT, height: 4, borderRadius: 7 },
});
