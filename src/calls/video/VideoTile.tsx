import { StyleSheet, View } from 'react-native';
import Animated, {
  css,
  FadeIn,
  FadeOut,
  SlideInLeft,
  SlideInRight,
  SlideOutLeft,
  SlideOutRight,
  useReducedMotion,
  type SharedValue,
} from 'react-native-reanimated';
import { across, corner } from '@/foundation/look';
import { height, width } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { useColors } from '@/foundation/theme';
import { PartyVideo } from '@/platform/call-engine';
import { AppSpinner } from '@/ui-kit/button/AppSpinner';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { AppText } from '@/ui-kit/text/AppText';
import { LiveView } from '@/ui-kit/view/LiveView';
import { Touchable } from '@/ui-kit/view/Touchable';
import { VariantView } from '@/ui-kit/view/VariantView';
import { OtherSidePicture, useOtherSide } from '../audio/OtherSide';
import { SoundLevelComponent, SpeakingHalo } from '../audio/SoundLevelComponent';
import { useCallContext } from '../call-context';
import { halvioIcon, micOffBlackIcon, micOffWhiteIcon } from '../icons';
import { Shade, VEIL } from './Shade';
import { type frameOf, type TileType } from './tiles';
import { type Tile } from './use-tiles';

interface VideoTileProps {
  tile: Tile;
  frame: ReturnType<typeof frameOf>;
  selected: TileType;
  isFramed: boolean;
  isWaiting: boolean;
  /** The patient wants to see the consultant alone. */
  isHidden: boolean;
  /** Everybody was there when the pictures came up. */
  isFirst: boolean;
  onPress: () => void;
}

/** One party of a video call. */
export function VideoTile(props: VideoTileProps) {
  const { tile, frame, selected, isHidden, isFirst, onPress } = props;
  const still = useReducedMotion();
  const isLarge = tile.type === selected;
  const hasVideo = tile.party?.hasVideo === true;
  const [entering, exiting] = motionOf(tile.type, isFirst ? tile.type : selected);
  return (
    <Animated.View
      entering={entering}
      exiting={exiting}
      // An empty place must not take taps.
      pointerEvents={isHidden && !isLarge ? 'none' : 'auto'}
      aria-hidden={isHidden && !isLarge}
      style={[styles.tile, frame, !still && motion.gliding, (hasVideo || !isLarge) && styles.clipped]}
    >
      <Touchable
        activeOpacity={1}
        hitSlop={0}
        accessibilityLabel={tile.label}
        accessibilityState={{ selected: isLarge }}
        onPress={onPress}
        style={StyleSheet.absoluteFill}
      >
        {isHidden ? null : <Contents {...props} />}
      </Touchable>
    </Animated.View>
  );
}

/** A guest comes from the side where the small tile will stand. */
function motionOf(type: TileType, selected: TileType) {
  if (type !== 'guest' || selected === 'guest') return [FadeIn, FadeOut] as const;
  return selected === 'patient'
    ? ([SlideInLeft, SlideOutLeft] as const)
    : ([SlideInRight, SlideOutRight] as const);
}

function Contents({ tile, selected, isFramed, isWaiting }: VideoTileProps) {
  const { type, party, label, level } = tile;
  const isLarge = type === selected;
  const hasVideo = party?.hasVideo === true;
  const isPicture = hasVideo || type === 'consultant';
  return (
    <>
      {hasVideo ? (
        <Animated.View entering={FadeIn.delay(500)} style={StyleSheet.absoluteFill}>
          <PartyVideo
            uid={type === 'patient' ? undefined : party.uid}
            fit={isFramed && isLarge ? 'contain' : 'cover'}
            isAbove={!isLarge}
            style={StyleSheet.absoluteFill}
          />
          {isLarge && !isFramed ? <Shade /> : null}
        </Animated.View>
      ) : type === 'consultant' ? (
        <ConsultantInfoDetails selected={selected} consultantAnimation={level} loading={isWaiting} />
      ) : (
        <VariantView variant="lighterBlueBackground" style={styles.box}>
          <AppIcon icon={halvioIcon} size={72} />
        </VariantView>
      )}
      {type !== 'consultant' && !(isLarge && hasVideo) ? (
        <AppText
          look="text"
          strong
          variant={hasVideo ? 'WhiteBase' : 'BlueBase'}
          numberOfLines={1}
          style={[styles.label, hasVideo && styles.veil]}
        >
          {label}
        </AppText>
      ) : null}
      {isLarge ? null : party?.hasAudio ? (
        <SoundLevelComponent animationValue={level} />
      ) : (
        <View style={[styles.muted, isPicture && styles.veil]}>
          <AppIcon icon={isPicture ? micOffWhiteIcon : micOffBlackIcon} size={20} />
        </View>
      )}
    </>
  );
}

const motion = css.create({
  gliding: {
    transitionProperty: ['left', 'top', 'width', 'height', 'borderRadius'],
    transitionDuration: '300ms',
  },
});

interface ConsultantInfoDetailsProps {
  /** Whose tile is the large one. */
  selected: TileType;
  consultantAnimation: SharedValue<number>;
  /** The consultant hasn't joined. */
  loading: boolean;
}

/** The consultant while no picture comes from there. */
function ConsultantInfoDetails({ selected, consultantAnimation, loading }: ConsultantInfoDetailsProps) {
  const colors = useColors();
  const { name } = useOtherSide();
  const { isFromAdmin } = useCallContext();
  const isLarge = selected === 'consultant';
  return (
    <Animated.View entering={FadeIn.delay(500)} style={StyleSheet.absoluteFill}>
      {isLarge ? (
        <SpeakingHalo
          level={consultantAnimation}
          largest={1.2}
          style={[styles.round, { backgroundColor: colors.lighterBlueBackground }]}
        />
      ) : null}
      <OtherSidePicture style={[StyleSheet.absoluteFill, styles.round]} />
      {loading ? (
        <View style={[StyleSheet.absoluteFill, styles.round, styles.dim]}>
          <AppSpinner size={56} variant="WhiteBase" />
        </View>
      ) : null}
      {loading && isLarge ? (
        <LiveView aria-live="polite" style={styles.texts}>
          <AppText look="title" variant="WhiteBase" textAlign="center" numberOfLines={2}>
            {name}
          </AppText>
          <AppText look="text" variant="Blue03" textAlign="center">
            {isFromAdmin ? strings.calling : strings.waitingForSpecialist}
          </AppText>
        </LiveView>
      ) : null}
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  tile: { position: 'absolute' },
  clipped: { overflow: 'hidden' },
  box: { ...StyleSheet.absoluteFill, borderRadius: 10, alignItems: 'center', justifyContent: 'center' },
  label: { position: 'absolute', left: width(12), bottom: height(12) },
  // Keeps white readable over whatever the camera shows.
  veil: {
    backgroundColor: VEIL,
    borderRadius: corner.box,
    paddingHorizontal: across.close,
    marginHorizontal: -across.tight,
  },
  muted: { position: 'absolute', top: height(8), right: width(8) },
  round: { borderRadius: 10 },
  dim: { backgroundColor: '#00000033', justifyContent: 'center' },
  // Wider than the picture, so that a long name has room.
  texts: {
    position: 'absolute',
    top: '100%',
    left: -width(90),
    right: -width(90),
    marginTop: height(16),
    gap: height(12),
  },
});
