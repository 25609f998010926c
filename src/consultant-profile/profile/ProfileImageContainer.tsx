import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, {
  Extrapolation,
  interpolate,
  type SharedValue,
  useAnimatedStyle,
} from 'react-native-reanimated';
import { across, corner, down } from '@/foundation/look';
import { heightForReAnimated, useCustomInsets, width } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { capital } from '@/foundation/text';
import { useColors } from '@/foundation/theme';
import { FavItemTypes, localText } from '@/server/app-types';
import { type ConsultantProfile, pictureAddress } from '@/server/consultants';
import { blueHeart } from '@/shared/favourites/icons';
import { useMark } from '@/shared/favourites/use-mark';
import { useGuestStep } from '@/shared/guest-step';
import { ActionButton } from '@/ui-kit/button/ActionButton';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { ImageWithBlurhash } from '@/ui-kit/images/ImageWithBlurhash';
import { ImageWrapper } from '@/ui-kit/images/ImageWrapper';
import { Sheet, type SheetState } from '@/ui-kit/sheets/Sheet';
import { useSheet } from '@/ui-kit/sheets/use-sheet';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { Touchable } from '@/ui-kit/view/Touchable';
import { VariantView } from '@/ui-kit/view/VariantView';
import { useConsultantProfileContext } from './ConsultantProfileHOC';
import { consultantName } from './consultant-name';
import { blueInfoIcon, grayInfoIcon, playFilmIcon, schsIcon } from './icons';
import { BANNER, PICTURE, useCollapse } from './ProfileHeader';

interface ProfileImageContainerProps {
  /** How far the page has been scrolled. */
  translationY: SharedValue<number>;
  fromHalvioBusiness: boolean | undefined;
  onOpenInfoVideoModal: () => void;
  onFavouriteError: () => void;
}

/** Who it is: the top of a consultant's profile. */
export function ProfileImageContainer(props: ProfileImageContainerProps) {
  const { translationY } = props;
  const { consultant } = useConsultantProfileContext();
  const { nameGap } = useCollapse();
  // Stays in its place while the page is pulled down.
  const pinned = useAnimatedStyle(() => ({
    transform: [{ translateY: interpolate(translationY.get(), [-1000, 0], [-1000, 0], Extrapolation.CLAMP) }],
  }));
  const shrinking = useAnimatedStyle(() => {
    const scale = interpolate(
      translationY.get(),
      [0, heightForReAnimated(30)],
      [1, 0.6],
      Extrapolation.CLAMP,
    );
    return { transform: [{ scale }] };
  });
  if (!consultant) return null;

  return (
    <Animated.View style={pinned}>
      <Banner onPress={props.onOpenInfoVideoModal} />
      <VariantView borderVariant="Gray03" style={styles.person}>
        <Row alignItems="center" justifyContent="space-between" style={styles.pictureRow}>
          <Animated.View style={shrinking}>
            <ImageWrapper imageUri={consultant.profile_image}>
              <ImageWithBlurhash
                imageUri={consultant.profile_image}
                blurhash={consultant.profile_image_hash}
                imageStyle={styles.picture}
              />
            </ImageWrapper>
          </Animated.View>
          <AddConsultantToFavAction consultant={consultant} onError={props.onFavouriteError} />
        </Row>
        <View style={[styles.texts, { paddingTop: nameGap }]}>
          {/* Keeps the place where the header's name rests. */}
          <AppText aria-hidden look="body" strong numberOfLines={2} style={styles.unseen}>
            {consultantName(consultant)}
          </AppText>
          <Field fromHalvioBusiness={props.fromHalvioBusiness} />
          {consultant.licensedBySCFHS ? <Licence /> : null}
        </View>
      </VariantView>
    </Animated.View>
  );
}

/** The picture of the film in which the consultant says hello, or a plain area. */
function Banner({ onPress }: { onPress: () => void }) {
  const { consultant } = useConsultantProfileContext();
  // The bar of a call covers the upper part.
  const { ongoingCallHeaderHeight: paddingTop } = useCustomInsets();
  const picture = (mark?: ReactNode) => (
    <VariantView variant="BlueBase" style={styles.banner}>
      {consultant?.infoVideoImage ? (
        <ImageWithBlurhash
          imageUri={pictureAddress(consultant.infoVideoImage)}
          blurhash={consultant.infoVideoImageBlurHash}
          resizeMode="cover"
          imageStyle={StyleSheet.absoluteFill}
        />
      ) : null}
      {mark}
    </VariantView>
  );
  if (!consultant?.infoVideoImage || !consultant.infoVideo) return picture();
  return (
    <Touchable activeOpacity={0.9} aria-label={strings.watchIntroduction} onPress={onPress}>
      {picture(
        <View style={[styles.veil, { paddingTop }]}>
          <AppIcon icon={playFilmIcon} size={56} />
        </View>,
      )}
    </Touchable>
  );
}

interface AddConsultantToFavActionProps {
  consultant: ConsultantProfile;
  /** The mark couldn't be saved and has gone back. */
  onError: () => void;
}

/** The heart on a consultant's profile. */
function AddConsultantToFavAction({ consultant, onError }: AddConsultantToFavActionProps) {
  const { Blue03 } = useColors();
  const { id: itemId, isFav } = consultant;
  const item = { itemType: FavItemTypes.consultant, itemId };
  const mark = useMark(item, { wait: 0, onError });
  const press = useGuestStep(mark);
  return (
    <Touchable activeOpacity={0.7} onPress={() => press(!isFav)} style={styles.place}>
      <Row alignItems="center" style={[styles.pill, { backgroundColor: Blue03 }]}>
        <AppIcon icon={isFav ? blueHeart.filled : blueHeart.empty} size={24} />
        <AppText look="note" strong variant="BlueBase">
          {isFav ? strings.removeFromFav : strings.addToFav}
        </AppText>
      </Row>
    </Touchable>
  );
}

/** What the consultant is, and what that means. Companies' own consultants are coaches and have neither. */
function Field({ fromHalvioBusiness }: Pick<ProfileImageContainerProps, 'fromHalvioBusiness'>) {
  const { consultant } = useConsultantProfileContext();
  const sheet = useSheet();
  if (!consultant || consultant.isHalvioBusinessOnly) return null;
  const subtype = localText(consultant.subTypeId.name);
  const isExplained = Boolean(localText(consultant.subTypeId.description));
  return (
    <>
      {fromHalvioBusiness ? null : (
        <AppText look="note" variant="GrayBase" style={styles.type}>
          {capital(consultant.typeIdName)}
        </AppText>
      )}
      {subtype ? (
        <Touchable
          disabled={!isExplained}
          activeOpacity={0.7}
          onPress={() => sheet.open()}
          style={styles.subtype}
        >
          <Row variant="Blue03" alignItems="center" style={styles.chip}>
            <AppIcon icon={blueInfoIcon} size={20} />
            <AppText look="note" variant="BlueBase" style={styles.words}>
              {subtype}
            </AppText>
          </Row>
        </Touchable>
      ) : null}
      <SubtypeDescriptionModal state={sheet} />
    </>
  );
}

/** Says in plain words what a consultant of this kind does. */
function SubtypeDescriptionModal({ state }: { state: SheetState }) {
  const { name, description } = useConsultantProfileContext().consultant?.subTypeId ?? {};
  return (
    <Sheet
      state={state}
      title={localText(name)}
      action={<ActionButton btnText={strings.ok} onPress={state.onClose} />}
    >
      <AppText look="text" variant="GrayBase">
        {localText(description)}
      </AppText>
    </Sheet>
  );
}

/** The consultant is licensed; a tap tells what that stands for. */
function Licence() {
  const sheet = useSheet();
  return (
    <>
      <Touchable activeOpacity={0.7} onPress={() => sheet.open()} style={styles.licence}>
        <Row alignItems="center" justifyContent="space-between" style={styles.line}>
          <Row alignItems="center" style={styles.certified}>
            <AppIcon icon={schsIcon} size={16} />
            <AppText look="note" style={styles.green}>
              {strings.certifiedBySaudiCommission}
            </AppText>
          </Row>
          <AppIcon icon={grayInfoIcon} size={16} />
        </Row>
      </Touchable>
      <SCHSModal state={sheet} />
    </>
  );
}

/** Explains what the licence of a consultant stands for. */
function SCHSModal({ state }: { state: SheetState }) {
  return (
    <Sheet
      state={state}
      title={strings.makeSureOfQuality}
      hidesTitle
      action={<ActionButton btnText={strings.understood} onPress={state.onClose} />}
    >
      <View style={styles.contents}>
        <AppText look="headline" textAlign="center" style={styles.title}>
          {strings.makeSureOfQuality}
        </AppText>
        <AppIcon icon={schsIcon} size={64} />
        <AppText look="text" variant="GrayBase" textAlign="center">
          {strings.certifiedMessage}
        </AppText>
      </View>
    </Sheet>
  );
}

const styles = StyleSheet.create({
  banner: { height: BANNER },
  veil: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(10, 19, 38, 0.32)',
  },
  person: { borderBottomWidth: 1 },
  pictureRow: { marginTop: -PICTURE / 2, paddingHorizontal: across.edge },
  picture: {
    width: PICTURE,
    height: PICTURE,
    borderRadius: PICTURE / 2,
    borderWidth: 2,
    borderColor: 'white',
  },
  texts: { paddingHorizontal: across.edge, paddingBottom: width(20) },
  unseen: { opacity: 0 },
  type: { marginTop: down.tight },
  subtype: { marginTop: down.edge },
  chip: {
    minHeight: width(40),
    padding: across.close,
    gap: across.close,
    borderRadius: corner.box,
  },
  words: { flexShrink: 1 },
  licence: { marginTop: down.apart },
  line: { gap: across.near },
  certified: { flexShrink: 1, gap: across.tight },
  green: { flexShrink: 1, color: '#0CA783' },
  // Below the banner, into which the picture beside it reaches.
  place: { alignSelf: 'flex-end', borderRadius: corner.round },
  pill: {
    minHeight: width(40),
    gap: across.close,
    paddingHorizontal: across.near,
    borderRadius: corner.round,
  },
  contents: { alignItems: 'center', gap: down.apart, paddingBottom: down.apart },
  title: { maxWidth: '80%' },
});
