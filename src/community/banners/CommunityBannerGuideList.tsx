import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useIsInSaudiArabia } from '@/foundation/here';
import { useRtl } from '@/foundation/language';
import { across, down } from '@/foundation/look';
import { navigate } from '@/foundation/navigation';
import { width } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { countLabel } from '@/foundation/text';
import { useAppSettings } from '@/server/account';
import { BannersNavigationType, localText } from '@/server/app-types';
import { type CommunityBannerRecord } from '@/server/community';
import { pictureAddress } from '@/server/consultants';
import { getCourseCountLabel } from '@/server/courses';
import { Fact } from '@/shared/card-facts';
import { videosIcon } from '@/shared/course-card/CourseCard';
import { eventPicture } from '@/shared/event-card/event-picture';
import { numberOfSeatsGroupTherapy } from '@/shared/event-card/icons';
import { tabOrderOf } from '@/shared/event-card/tab-order';
import { mileStonesSVG, usersIcon } from '@/shared/program-card/icons';
import { useServiceTargets } from '@/shared/use-service-targets';
import { ratesIcon } from '@/ui-kit/icons';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { ImageWithBlurhash } from '@/ui-kit/images/ImageWithBlurhash';
import { SidewaysRow } from '@/ui-kit/lists/SidewaysRow';
import { AppShimmerPlaceholder } from '@/ui-kit/states/AppShimmerPlaceholder';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { Touchable } from '@/ui-kit/view/Touchable';
import { VariantView } from '@/ui-kit/view/VariantView';

interface CommunityBannerGuideListProps {
  data: CommunityBannerRecord[] | undefined;
  isLoading: boolean;
}

/** What the service offers to readers of the community. */
export function CommunityBannerGuideList({ data, isLoading }: CommunityBannerGuideListProps) {
  const { data: settings } = useAppSettings();
  const isInSaudiArabia = useIsInSaudiArabia();
  const { Insurance, Ziridu } = BannersNavigationType;
  const isOffered: Partial<Record<string, boolean>> = {
    [Insurance]: settings?.enableInsurance ?? false,
    [Ziridu]: isInSaudiArabia && (settings?.enableZiridu ?? false),
  };
  const banners = data?.filter(({ type }) => isOffered[type] ?? true) ?? [];
  // Keeps the place, or the posts below would jump when the banners come.
  if (isLoading) {
    return (
      <Row style={styles.loading}>
        <AppShimmerPlaceholder style={[styles.card, styles.waiting]} />
      </Row>
    );
  }
  if (!banners.length) return null;
  return (
    <SidewaysRow contentContainerStyle={{ gap: across.edge, paddingHorizontal: across.edge }}>
      {banners.map((banner) => (
        <CommunityBannerGuidCard key={banner._id} item={banner} />
      ))}
    </SidewaysRow>
  );
}

type Part<Name extends 'course' | 'event' | 'program'> = {
  item: NonNullable<CommunityBannerRecord[Name]>;
};

/** A banner of a kind that this app doesn't know isn't drawn. */
function CommunityBannerGuidCard({ item }: { item: CommunityBannerRecord }) {
  const { course, event, program } = item;
  if (course?._id) return <CommunityBannerGuidCorseCard item={course} />;
  if (event?._id) return <CommunityBannerGuidEventCard item={event} />;
  if (program?._id) return <CommunityBannerGuidProgramCard item={program} />;
  return <CommunityBannerGuidInstantCard item={item} />;
}

function CommunityBannerGuidCorseCard({ item }: Part<'course'>) {
  const { _id, title, imageUrl, imageBlurhash, videoCounts, subscriptionsCount } = item;
  const rtl = useRtl();
  return (
    <RecordCard
      image={imageUrl}
      blurhash={imageBlurhash}
      title={title}
      onPress={() => navigate('course-details', { _id })}
    >
      <Fact icon={videosIcon} text={countLabel(videoCounts, strings.videos)} />
      {subscriptionsCount ? (
        <Fact icon={usersIcon} text={getCourseCountLabel(subscriptionsCount, rtl)} />
      ) : null}
    </RecordCard>
  );
}

function CommunityBannerGuidEventCard({ item }: Part<'event'>) {
  const { GroupSessionDetails: seats, eventType, ratesCount } = item;
  const left = seats && seats.numberOfSeats - seats.currentSeatsCount;
  return (
    <RecordCard
      image={eventPicture(item.image)}
      blurhash={item.image_hash}
      title={localText(item.titleV2)}
      onPress={() => navigate('mettingdetails', { eventItem: item, eventType: tabOrderOf(item) })}
    >
      <Rates count={ratesCount} />
      {eventType === 'groupMonitoring' && left !== undefined ? (
        <Fact
          icon={numberOfSeatsGroupTherapy}
          text={left > 0 ? `${left} ${strings.seatsLeft}` : strings.noSeatsLeft}
        />
      ) : null}
    </RecordCard>
  );
}

function CommunityBannerGuidProgramCard({ item }: Part<'program'>) {
  const { _id, name, imageUri, blurhash, mileStonesLabel, ratesCount } = item;
  return (
    <RecordCard
      image={imageUri}
      blurhash={blurhash}
      title={name}
      onPress={() => navigate('program-details', { programId: _id })}
    >
      {mileStonesLabel ? <Fact icon={mileStonesSVG} text={mileStonesLabel} /> : null}
      <Rates count={ratesCount} />
    </RecordCard>
  );
}

/** An offer of the service. Its picture says all of it, to those who see it. */
function CommunityBannerGuidInstantCard({ item }: { item: CommunityBannerRecord }) {
  const open = useServiceTargets()[item.type];
  const labels: Partial<Record<string, string>> = {
    [BannersNavigationType.InstantAppointment]: strings.instantCounseling,
    [BannersNavigationType.PatientReferral]: strings.inviteFriendBanner,
    [BannersNavigationType.ConsultantPackadge]: strings.sessionPackages,
    [BannersNavigationType.Insurance]: strings.insuredSessions,
    [BannersNavigationType.Ziridu]: strings.laboratoryTests,
  };
  if (!open) return null;
  return (
    <Card label={labels[item.type]} onPress={open}>
      <ImageWithBlurhash
        imageUri={pictureAddress(item.image)}
        blurhash={item.blurHash}
        resizeMode="stretch"
        imageStyle={styles.whole}
      />
    </Card>
  );
}

interface RecordCardProps {
  image: string | null;
  blurhash: string;
  title: string;
  /** Figures. */
  children: ReactNode;
  onPress: () => void;
}

const RecordCard = ({ image, blurhash, title, children, onPress }: RecordCardProps) => (
  <Card onPress={onPress}>
    <ImageWithBlurhash
      imageUri={image ?? undefined}
      blurhash={blurhash}
      resizeMode="cover"
      imageStyle={styles.picture}
    />
    <View style={styles.texts}>
      <AppText look="text" strong numberOfLines={2}>
        {title}
      </AppText>
      <Row alignItems="center" style={styles.facts}>
        {children}
      </Row>
    </View>
  </Card>
);

interface CardProps {
  label?: string;
  children: ReactNode;
  onPress: () => void;
}

const Card = ({ label, children, onPress }: CardProps) => (
  <Touchable activeOpacity={0.9} aria-label={label} onPress={onPress}>
    <VariantView variant="WhiteBase" borderVariant="Gray03" style={styles.card}>
      {children}
    </VariantView>
  </Touchable>
);

const Rates = ({ count }: { count: number }) =>
  count ? (
    <Row alignItems="center" style={styles.fact}>
      <AppIcon icon={ratesIcon} size={20} />
      <AppText look="note" variant="BlueBase">
        {count}
      </AppText>
    </Row>
  ) : null;

const styles = StyleSheet.create({
  card: { width: width(350), height: width(222), borderWidth: 1, borderRadius: 10, overflow: 'hidden' },
  loading: { paddingHorizontal: across.edge },
  waiting: { borderWidth: 0 },
  whole: { flex: 1 },
  picture: { height: width(132) },
  texts: { flex: 1, justifyContent: 'space-between', padding: across.edge, paddingVertical: down.near },
  facts: { gap: across.apart },
  fact: { gap: across.tight },
});
