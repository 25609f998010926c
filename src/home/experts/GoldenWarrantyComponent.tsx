import { StyleSheet, View } from 'react-native';
import { type SharedValue, useSharedValue } from 'react-native-reanimated';
import { useConsultants } from '@/consultants';
import { report, sessionRecorder, useRecordAction } from '@/foundation/analytics';
import { homeEvents } from '@/foundation/analytics/events/home';
import { signedInPatient } from '@/foundation/here';
import { across, corner, down } from '@/foundation/look';
import { phoneWidth } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { goldenWarrantyIcon } from '@/matching/golden-warranty/icons';
import { useAppSettings } from '@/server/account';
import { useFreshTimes } from '@/server/query';
import { type ConsultantCardItem } from '@/shared/consultant-card/card-item';
import { useCardStyles } from '@/shared/consultant-card/card-styles';
import { CardFrame } from '@/shared/consultant-card/CardFrame';
import { FreeTime } from '@/shared/consultant-card/ConsultantCard';
import { Person } from '@/shared/consultant-card/Person';
import { PriceLine } from '@/shared/consultant-card/PriceLine';
import { useOpenProfile } from '@/shared/consultant-card/use-open-profile';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { ErrorWindow } from '@/ui-kit/sheets/ErrorWindow';
import { useSheet } from '@/ui-kit/sheets/use-sheet';
import { AppText } from '@/ui-kit/text/AppText';
import { PlainView } from '@/ui-kit/view/Plain';
import { Row } from '@/ui-kit/view/Row';
import { BannerCarousel } from '../banners/BannerCarousel';
import { ROOM, SuggestionsFrame } from './SuggestionsFrame';

/** One consultant, or a few to choose from. */
export function GoldenWarrantyComponent({ autoMatchFlow }: { autoMatchFlow: string }) {
  const isOne = autoMatchFlow === 'ONE_CONSULTANT';
  const consultants = useConsultants('', {}, { limit: isOne ? 1 : 3 });
  // The home stays open on a phone that sleeps overnight.
  useFreshTimes(consultants);
  const { data, isError, isPaused, isLoading } = consultants;
  const [first, ...others] = data ?? [];
  if (!first) return isError || isPaused || !isLoading ? null : <SuggestionsFrame />;
  return (
    <SuggestionsFrame>
      {isOne || !others.length ? (
        <View style={styles.single}>
          <GoldenWarrantyConsultantCard item={first} autoMatchFlow={autoMatchFlow} />
        </View>
      ) : (
        <GoldenWarrantyConsultantsList data={[first, ...others]} autoMatchFlow={autoMatchFlow} />
      )}
    </SuggestionsFrame>
  );
}

interface GoldenWarrantyConsultantsListProps {
  data: SuggestedConsultantProps['item'][];
  autoMatchFlow: string;
}

/** Consultants to choose from, one in the middle and its neighbours in sight. */
function GoldenWarrantyConsultantsList({ data, autoMatchFlow }: GoldenWarrantyConsultantsListProps) {
  const isScrollingActive = useSharedValue(false);
  return (
    <BannerCarousel
      items={data}
      idOf={({ _id }) => _id}
      renderItem={(item) => <GoldenWarrantyConsultantCard {...{ item, autoMatchFlow, isScrollingActive }} />}
      isPlaying={false}
      isDragged={isScrollingActive}
      room={ROOM}
    />
  );
}

interface SuggestedConsultantProps {
  item: ConsultantCardItem;
  autoMatchFlow: string;
  /** While the carousel is dragged, a tap doesn't count. */
  isScrollingActive?: SharedValue<boolean>;
}

/** A suggested consultant, whose session the patient can give back. */
function GoldenWarrantyConsultantCard(props: SuggestedConsultantProps) {
  const { item, autoMatchFlow, isScrollingActive } = props;
  const look = useCardStyles();
  const { data: settings } = useAppSettings();
  const problem = useSheet();
  const recordAction = useRecordAction();
  const record = () => {
    const patient = signedInPatient();
    if (!settings?.enableFullStory || !patient) return;
    recordAction(patient, () => report(homeEvents.warrantyCardRecorded, { autoMatchFlow }));
  };
  const { isOpening, open } = useOpenProfile({
    consultantId: item._id,
    isGoldenWarranty: true,
    onPress: record,
    setShowErrorModal() {
      problem.open();
      // The recording would only end with the profile, which doesn't open.
      sessionRecorder.shutdown();
    },
  });
  const press = () => {
    if (!isScrollingActive?.get()) void open();
  };
  return (
    <>
      <CardFrame onPress={press} isBusy={isOpening}>
        <Person item={item} />
        <PlainView style={look.bottom}>
          {/* The guarantee is for a session that is paid for, also by members. */}
          <PriceLine item={item} />
          <FreeTime item={item} />
        </PlainView>
        <MoneyBack />
      </CardFrame>
      <ErrorWindow state={problem} message={strings.errorWhenLoadingConsultant} />
    </>
  );
}

const MoneyBack = () => (
  <Row variant="Orange02" alignItems="center" style={styles.promise}>
    <AppIcon icon={goldenWarrantyIcon} size={20} />
    <AppText look="tiny" style={styles.text}>
      {strings.moneyBackPromise}
    </AppText>
  </Row>
);

const styles = StyleSheet.create({
  single: { ...phoneWidth, paddingHorizontal: across.edge },
  promise: {
    gap: across.close,
    marginTop: down.near,
    paddingHorizontal: across.close,
    paddingVertical: down.close,
    borderRadius: corner.box,
  },
  text: { flex: 1 },
});
