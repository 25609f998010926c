import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { report } from '@/foundation/analytics';
import { programEvents } from '@/foundation/analytics/events/programs';
import { useRtl } from '@/foundation/language';
import { across, corner, down, tall } from '@/foundation/look';
import { navigate } from '@/foundation/navigation';
import { height, useIsBigScreen, width } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { FadeIn } from '@/platform/motion';
import { FavItemTypes } from '@/server/app-types';
import { type ProgramCardItem } from '@/server/programs';
import { AddEventProgramToFavAction } from '@/shared/favourites/AddEventProgramToFavAction';
import { Fact } from '@/shared/card-facts';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { ImageWithBlurhash } from '@/ui-kit/images/ImageWithBlurhash';
import { ErrorWindow } from '@/ui-kit/sheets/ErrorWindow';
import { useSheet } from '@/ui-kit/sheets/use-sheet';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { Touchable } from '@/ui-kit/view/Touchable';
import { VariantView } from '@/ui-kit/view/VariantView';
import { mileStonesSVG, playIcon, usersIcon, discountIcon, meditationIcon } from './icons';
import { ShowVideoProgramCard } from './ShowVideoProgramCard';
import { getProgramUsersCountLabel } from './users-count';

interface ProgramCardProps {
  item: ProgramCardItem;
  /** The place in the list. */
  index?: number;
  noFavoriteButton?: boolean;
  /** Stands in the list of favourites. */
  fromFavorite?: boolean;
  /** It stands beside the result of a self-assessment, and has a colour of its own behind it. */
  fromMol?: boolean;
  /** Opens the program as one that isn't joined. */
  noProgramSubscription?: boolean;
  isHalvioPlusSubscribed?: boolean;
  /** The members' discount in percent. */
  halvioPlusSubscriptionPresentage?: number;
  isFromPlanBanner?: boolean;
  programTreatmentPlanId?: string;
  /** The family member whom it is recommended for; empty for the patient, missing if unknown. */
  familyMember?: string;
}

/** A program in a list: its subject, how long it takes, and how many have joined. */
export function ProgramCard(props: ProgramCardProps) {
  const { item, index = 0, isFromPlanBanner = false, fromMol = false } = props;
  const { isBigScreen } = useIsBigScreen();
  const problem = useSheet();
  const film = useSheet();
  const hasHeart = !item.programSubscriptionId && !props.noFavoriteButton;
  const isInFirstLine = index < (isBigScreen ? 2 : 1);

  const open = () => {
    report(programEvents.cardPressed, { _id: item._id, name: item.name, isFromPlanBanner });
    navigate('program-details', {
      programId: item.programId || item._id,
      programSubscriptionId: (!props.noProgramSubscription && item.programSubscriptionId) || undefined,
      programTreatmentPlanId: props.programTreatmentPlanId,
      familyMember: props.familyMember,
    });
  };

  return (
    <Surface isStill={isFromPlanBanner} marginTop={height(isInFirstLine ? 6 : 16)}>
      <VariantView variant="WhiteBase" borderVariant={fromMol ? 'Gray01' : 'Gray03'} style={styles.card}>
        <Touchable onPress={open} activeOpacity={0.9} style={styles.content}>
          <ImageWithBlurhash
            imageUri={item.image ?? undefined}
            blurhash={item.blurhash}
            resizeMode="cover"
            imageStyle={styles.picture}
          />
          <Title item={item} hasHeart={hasHeart} />
          {item.isMyProgram ? null : (
            <Row alignItems="center" justifyContent="space-between" style={styles.bottom}>
              <Fact look="text" icon={mileStonesSVG} text={item.mileStonesLabel} />
              <VariantView variant="BlueBase" style={styles.button}>
                <AppText look="note" strong variant="WhiteBase">
                  {isFromPlanBanner ? strings.viewContent : strings.seeMoreDetails}
                </AppText>
              </VariantView>
            </Row>
          )}
        </Touchable>
        {item.program.hasTivraContent ? <Ribbon /> : null}
        {props.isHalvioPlusSubscribed ? (
          <PlusBadge
            percentage={props.halvioPlusSubscriptionPresentage ?? 0}
            hasRibbon={item.program.hasTivraContent}
          />
        ) : null}
        {item.videoUri ? (
          <View pointerEvents="box-none" style={styles.playPlace}>
            <Touchable
              aria-label={strings.playVideo}
              activeOpacity={0.7}
              onPress={() => film.open()}
              style={styles.play}
            >
              <AppIcon icon={playIcon} size={56} />
            </Touchable>
          </View>
        ) : null}
        {hasHeart ? (
          <Corner>
            <AddEventProgramToFavAction
              id={item._id}
              isFav={item.isFav}
              type={FavItemTypes.program}
              program={item.program}
              fromFavorite={props.fromFavorite}
              onError={problem.open}
            />
          </Corner>
        ) : null}
      </VariantView>
      {item.videoUri ? <ShowVideoProgramCard {...film} videoUri={item.videoUri} /> : null}
      <ErrorWindow state={problem} message={strings.someThingWentWrong} />
    </Surface>
  );
}

interface SurfaceProps {
  isStill: boolean;
  marginTop: number;
  children: ReactNode;
}

const Surface = ({ isStill, marginTop, children }: SurfaceProps) =>
  isStill ? (
    <View style={{ marginTop }}>{children}</View>
  ) : (
    <FadeIn duration={300} style={{ marginTop }}>
      {children}
    </FadeIn>
  );

/** A joined program says how long it is below its name. The others say it beside their button. */
function Title({ item, hasHeart }: { item: ProgramCardItem; hasHeart: boolean }) {
  const users = getProgramUsersCountLabel(item.program.distinctSubscribersCount, useRtl());
  return (
    <VariantView borderVariant="Gray03" style={[styles.title, !item.isMyProgram && styles.line]}>
      <Row alignItems="center" style={styles.names}>
        <AppText look="body" strong style={styles.name}>
          {item.name}
        </AppText>
        {item.isMyProgram ? null : <Fact look="text" icon={usersIcon} text={users} />}
        {hasHeart ? <View style={styles.heartRoom} /> : null}
      </Row>
      {item.isMyProgram ? (
        <Row alignItems="center" style={styles.facts}>
          <Fact look="text" icon={mileStonesSVG} text={item.mileStonesLabel} />
          <Fact look="text" icon={usersIcon} text={users} />
        </Row>
      ) : null}
    </VariantView>
  );
}

/** The place of the heart, at the end of the name's line. It lies above the card's own touch area. */
function Corner({ children }: { children: ReactNode }) {
  const end = useRtl() ? { left: across.close } : { right: across.close };
  return <View style={[styles.heart, end]}>{children}</View>;
}

const PICTURE = height(200);
const LINE = Math.max(44, height(56));

/** Says that the program has recordings from the service's other app. */
function Ribbon() {
  const rtl = useRtl();
  return (
    <View pointerEvents="none" style={styles.ribbon}>
      <VariantView variant="GreenBase" style={styles.stripe} />
      <Row variant="GreenBase" alignItems="center" style={[styles.tag, rtl ? styles.atRight : styles.atLeft]}>
        <AppIcon icon={meditationIcon} size={16} />
        <AppText look="tiny">{strings.containMeditationSessions}</AppText>
      </Row>
    </View>
  );
}

/** The members' discount. It leaves room for the ribbon in the same corner. */
function PlusBadge({ percentage, hasRibbon }: { percentage: number; hasRibbon: boolean }) {
  const side = useRtl() ? { right: across.close } : { left: across.close };
  return (
    <Row variant="Support-1/Base" alignItems="center" style={[styles.badge, side, hasRibbon && styles.lower]}>
      <AppIcon icon={discountIcon} size={16} />
      <AppText look="tiny" strong>
        {String(strings.formatString(strings.discountPercentage, { number: percentage }))}
      </AppText>
    </Row>
  );
}

const styles = StyleSheet.create({
  card: { borderWidth: 1, borderRadius: 10 },
  content: { borderRadius: 9 },
  picture: { height: PICTURE, borderTopLeftRadius: 9, borderTopRightRadius: 9 },
  playPlace: { position: 'absolute', top: height(90), left: 0, right: 0, alignItems: 'center' },
  play: { borderRadius: corner.round },
  title: { paddingHorizontal: across.edge },
  line: { borderBottomWidth: 1 },
  names: { minHeight: LINE, gap: across.close, paddingVertical: down.close },
  name: { flex: 1 },
  facts: { gap: across.edge, paddingBottom: down.edge },
  heartRoom: { width: width(28) },
  heart: { position: 'absolute', top: PICTURE, height: LINE, justifyContent: 'center' },
  bottom: { paddingHorizontal: across.edge, paddingVertical: down.near },
  button: {
    minHeight: tall.chip,
    paddingHorizontal: across.near,
    justifyContent: 'center',
    borderRadius: corner.box,
  },
  ribbon: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    borderTopLeftRadius: 9,
    borderTopRightRadius: 9,
    overflow: 'hidden',
  },
  stripe: { height: 4 },
  tag: { paddingHorizontal: across.close, paddingVertical: 2, gap: 2 },
  atLeft: { alignSelf: 'flex-start', borderBottomRightRadius: 10 },
  atRight: { alignSelf: 'flex-end', borderBottomLeftRadius: 10 },
  badge: {
    position: 'absolute',
    top: down.close,
    gap: across.tight,
    paddingHorizontal: across.close,
    paddingVertical: 2,
    borderRadius: corner.round,
  },
  lower: { top: down.far },
});
