import { type ReactNode, useState, useSyncExternalStore } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, {
  Extrapolation,
  FadeOut,
  interpolate,
  type SharedValue,
  useAnimatedReaction,
  useAnimatedScrollHandler,
  useAnimatedStyle,
  useSharedValue,
} from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { across, corner, down, lift, tall } from '@/foundation/look';
import { height, useCustomInsets, useHeight, useIsBigScreen, width } from '@/foundation/sizing';
import { useAudioData } from '@/foundation/store/slices/audio';
import { useOngoingAppointmentHeight } from '@/foundation/store/slices/snack-bar-status';
import { strings } from '@/foundation/strings';
import { isInCall, watchInCall } from '@/platform/audio';
import { isIos } from '@/platform/device';
import { Video } from '@/platform/video';
import { AppSpinner } from '@/ui-kit/button/AppSpinner';
import { PageScroller } from '@/ui-kit/collapsing/PageScroller';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { ImageWithBlurhash } from '@/ui-kit/images/ImageWithBlurhash';
import { AppStatusBar } from '@/ui-kit/screen/AppStatusBar';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { Touchable } from '@/ui-kit/view/Touchable';
import { VariantView } from '@/ui-kit/view/VariantView';
import { pageWidth, usePageWidth } from '../page-width';
import { lightPlayIcon } from '../program-card/icons';
import { BAR, type Sharing, TITLE_TOP, TitleHeader } from './TitleHeader';

/** The picture or film on top. */
const VIDEO_HEIGHT = height(339);
/** The height of the title's card until it is measured. */
const USUAL_TITLE = height(120);
/** After this much scrolling the page is behind the status bar. */
const PAGE_ABOVE = 200;
/** Some support groups have long names, which say whom they are for. */
const TITLE_LINES = 3;

interface TitlePageProps extends BandProps {
  title: string;
  /** Says beside the title that the patient takes part. */
  badge?: string;
  /** Stands below the title on its card. */
  details: ReactNode;
  share: Sharing;
  /** Stands beside the share button, such as a heart. */
  beside?: ReactNode;
  /** Called instead of going back. */
  onBack?: () => void;
  /** Stays in sight below the page, for instance the price with its button. */
  footer?: ReactNode;
  children: ReactNode;
}

/**
 * The page of a program, a course or an event. Its title stands on a card that half covers a picture or film,
 * and moves into the header on scrolling. A `PagedList` among the children loads more near the page's end.
 */
export function TitlePage(props: TitlePageProps) {
  const { title, badge, details, share, beside, onBack, footer, children, ...band } = props;
  const { top, ongoingCallHeaderHeight } = useCustomInsets();
  const sessionCard = useOngoingAppointmentHeight();
  const { screenHeight } = useIsBigScreen();
  const { beside: margin } = usePageWidth();
  const translationY = useSharedValue(0);
  const onScroll = useAnimatedScrollHandler((event) => {
    translationY.set(event.contentOffset.y);
  });
  const [titleHeight, setTitleHeight] = useState(0);
  const measureTitle = useHeight(setTitleHeight);
  const [titleWidth, setTitleWidth] = useState<number>();
  // During a call its bar takes the place above the page.
  const hidden = ongoingCallHeaderHeight > 0 ? 0 : top;
  const distance = titleHeight ? VIDEO_HEIGHT - hidden - titleHeight / 2 : undefined;

  return (
    <VariantView variant="WhiteBase" style={[styles.page, { paddingTop: top - hidden }]}>
      <TitleStatusBar translationY={translationY} />
      {/* Stands first in the code, so that the keyboard reaches it before the contents of the page. */}
      {footer}
      <View style={styles.screen}>
        <TitleHeader
          title={title}
          top={hidden}
          translationY={translationY}
          distance={distance}
          ground="WhiteBase"
          look="subject"
          titleStart={width(32) + margin}
          titleWidth={titleWidth}
          titleLines={TITLE_LINES}
          share={share}
          beside={beside}
          onBack={onBack}
        />
        <PageScroller
          onScroll={onScroll}
          scrollEventThrottle={16}
          showsVerticalScrollIndicator={false}
          // Keeps focused parts clear of the header and of the card of a running session.
          style={[
            styles.screen,
            { scrollPaddingTop: BAR, scrollPaddingBottom: down.edge + sessionCard } as object,
          ]}
        >
          <Band {...band} translationY={translationY} />
          {/* Even a short page has to scroll until its title is in the header. */}
          <View
            style={[pageWidth, { minHeight: screenHeight, marginTop: -(titleHeight || USUAL_TITLE) / 2 }]}
          >
            <VariantView variant="WhiteBase" onLayout={measureTitle} style={styles.card}>
              <Row justifyContent="space-between" style={styles.titleRow}>
                {/* Keeps the place free where the title from the header lies at first. */}
                <View
                  aria-hidden
                  onLayout={({ nativeEvent }) => setTitleWidth(nativeEvent.layout.width)}
                  style={styles.title}
                >
                  <AppText look="subject" strong numberOfLines={TITLE_LINES} style={styles.unseen}>
                    {title}
                  </AppText>
                </View>
                {badge ? <Badge translationY={translationY} distance={distance} label={badge} /> : null}
              </Row>
              <VariantView variant="Gray02" style={styles.line} />
              {details}
            </VariantView>
            {children}
          </View>
        </PageScroller>
      </View>
    </VariantView>
  );
}

/** White signs over the picture, and dark ones over the white page. */
function TitleStatusBar({ translationY }: { translationY: SharedValue<number> }) {
  const [isLight, setIsLight] = useState(true);
  useAnimatedReaction(
    () => translationY.get() <= PAGE_ABOVE,
    (isAbove, wasAbove) => {
      if (isAbove !== wasAbove) scheduleOnRN(setIsLight, isAbove);
    },
  );
  return <AppStatusBar barStyle={isLight ? 'light-content' : 'dark-content'} />;
}

interface BadgeProps {
  translationY: SharedValue<number>;
  distance: number | undefined;
  label: string;
}

/** Moves with the title, but fades on the way, since the header has no room for it. */
function Badge({ translationY, distance = 1000, label }: BadgeProps) {
  const fading = useAnimatedStyle(
    () => ({
      opacity: interpolate(translationY.get(), [0, distance / 1.5], [1, 0], Extrapolation.CLAMP),
    }),
    [distance],
  );
  return (
    <Animated.View style={fading}>
      <Row variant="Green02" alignItems="center" style={styles.badge}>
        <AppText look="note">{label}</AppText>
      </Row>
    </Animated.View>
  );
}

interface BandProps {
  imageUri: string | undefined;
  blurhash?: string;
  film?: {
    uri: string;
    /** Opens the film with sound and controls. Gets its length in seconds. */
    onOpen: (duration: number) => void;
  };
}

/** Stays at the top while the page is pulled down, and fades to white while it scrolls away. */
function Band({ translationY, imageUri, blurhash, film }: BandProps & { translationY: SharedValue<number> }) {
  const still = (
    <ImageWithBlurhash
      imageUri={imageUri}
      blurhash={blurhash}
      resizeMode="cover"
      imageStyle={StyleSheet.absoluteFill}
    />
  );
  const [failed, setFailed] = useState<string>();
  const isCalling = useSyncExternalStore(watchInCall, isInCall);
  const pinned = useAnimatedStyle(() => ({
    transform: [{ translateY: Math.min(translationY.get(), 0) }],
  }));
  const whitening = useAnimatedStyle(() => ({
    opacity: interpolate(translationY.get(), [VIDEO_HEIGHT / 4, VIDEO_HEIGHT], [0, 1], Extrapolation.CLAMP),
  }));
  const canPlay = film && failed !== film.uri && !isCalling;
  return (
    <Animated.View style={[styles.band, pinned]}>
      {canPlay ? (
        <FirstPicture key={film.uri} {...film} onFail={() => setFailed(film.uri)}>
          {still}
        </FirstPicture>
      ) : (
        still
      )}
      <Animated.View style={[styles.white, whitening]} />
    </Animated.View>
  );
}

interface FirstPictureProps extends NonNullable<BandProps['film']> {
  onFail: () => void;
  /** Shown until the film's picture is there. It is the picture that the list has just shown. */
  children: ReactNode;
}

/** The film, stopped at its beginning. It starts silently, since some players show no picture before. */
function FirstPicture({ uri, onOpen, onFail, children }: FirstPictureProps) {
  const [duration, setDuration] = useState<number>();
  const [isStill, setIsStill] = useState(false);
  const { audioItem } = useAudioData();
  // On iPhones even a silent film that begins takes the controls of a program's track off the locked phone.
  const hasFilm = !isIos || !audioItem || duration !== undefined;
  return (
    <>
      {hasFilm ? (
        <Video
          uri={uri}
          isPlaying={!isStill}
          isMuted
          fit="cover"
          style={StyleSheet.absoluteFill}
          onLoad={(progress) => {
            setDuration(progress.duration);
            setIsStill(true);
          }}
          onInterrupt={() => setIsStill(true)}
          onFail={onFail}
        />
      ) : null}
      {/* If a browser refuses to start the film, it may not load it either. It can still be played. */}
      <View style={StyleSheet.absoluteFill}>
        {duration === undefined ? (
          <Animated.View exiting={FadeOut.delay(500).duration(700)} style={styles.still}>
            {children}
          </Animated.View>
        ) : null}
      </View>
      <View style={styles.veil}>
        {isStill || !hasFilm ? (
          <Touchable activeOpacity={0.7} aria-label={strings.playVideo} onPress={() => onOpen(duration ?? 0)}>
            <AppIcon icon={lightPlayIcon} size={56} />
          </Touchable>
        ) : (
          <AppSpinner size={56} variant="white" />
        )}
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, flexDirection: 'column-reverse' },
  screen: { flex: 1 },
  band: { height: VIDEO_HEIGHT, overflow: 'hidden' },
  white: { ...StyleSheet.absoluteFill, backgroundColor: 'white', pointerEvents: 'none' },
  veil: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    paddingTop: height(136),
    backgroundColor: 'rgba(10, 19, 38, 0.32)',
  },
  still: { ...StyleSheet.absoluteFill, backgroundColor: 'white' },
  card: {
    marginHorizontal: across.edge,
    paddingHorizontal: across.edge,
    paddingTop: TITLE_TOP,
    paddingBottom: down.edge,
    gap: down.near,
    borderRadius: corner.box,
    ...lift.menu,
  },
  titleRow: { gap: across.close },
  title: { flex: 1 },
  unseen: { opacity: 0 },
  badge: {
    height: tall.chip * 0.75,
    borderRadius: corner.round,
    paddingHorizontal: across.near,
    marginTop: 2,
  },
  line: { height: 1 },
});
