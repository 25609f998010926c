/*
 * Builds the list of ways to a session, leaves out those that settings or the patient's
 * appointments rule out, and shows the rest as rows of one box. Placeholders stand there while the
 * settings or the count are still loading. Each row's press goes through one handler, which
 * reports the type, opens the way's page and stores its appointment tag if it has one. Couple
 * therapy and self-development depend on no setting, so the loaded box is never empty.
 */
import { StyleSheet, View } from 'react-native';
import { recordedAs, report } from '@/foundation/analytics';
import { homeEvents } from '@/foundation/analytics/events/home';
import { useUserId } from '@/foundation/here';
import { useRtl } from '@/foundation/language';
import { across, corner, down, tall } from '@/foundation/look';
import { useRootNavigation } from '@/foundation/navigation/hooks';
import { width } from '@/foundation/sizing';
import { useAppDispatch } from '@/foundation/store';
import { type AppointmentTag, setAppointmentTag } from '@/foundation/store/slices/appointment-tag';
import { strings } from '@/foundation/strings';
import { useAppSettings } from '@/server/account';
import { useMyAppointmentsCount } from '@/server/appointments';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { arrowLeft, arrowRight } from '@/ui-kit/icons/arrows';
import { outline } from '@/ui-kit/icons/draw';
import { gift, heart } from '@/ui-kit/icons/shapes';
import { marriageReadinessIcon, molIcon } from '@/ui-kit/icons/scales';
import { AppShimmerPlaceholder } from '@/ui-kit/states/AppShimmerPlaceholder';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { Touchable } from '@/ui-kit/view/Touchable';
import { VariantView } from '@/ui-kit/view/VariantView';
import { CardPlace } from '../rows/CardPlace';

/**
 * What a caller may put first in the list. There is no onPress in it, because the component makes
 * that itself from the type, open and tag.
 */
export type Way = Omit<BookingOptionProps, 'onPress'> & {
  /**
   * Left out, it counts as true; only an explicit false hides the way.
   */
  show?: boolean;
  /** For statistics. */
  type: string;
  /**
   * Only has to open the page; the report and the tag are added around it.
   */
  open: () => void;
  tag?: AppointmentTag;
};

/** Ways to a session that no clinic stands for, after those that the page names itself. */
export function MoreWays({ first = [] }: { first?: Way[] }) {
  const navigation = useRootNavigation();
  const dispatch = useAppDispatch();
  const isPatient = Boolean(useUserId());
  const settings = useAppSettings();
  const count = useMyAppointmentsCount();
  // Settings that are there already keep the rows in place while they are fetched again. After a
  // failed first request this is false too, and the list appears without the ways that need a
  // setting.
  const isWaiting = settings.isFetching && !settings.data;
  // A guest has no count to wait for. A paused request, as when the device is offline, isn't
  // waited for either, or the placeholders would stay until the connection is back.
  const isCounting = isPatient && count.isLoading && !count.isPaused;

  // The order here is the order on the page. The type also serves as the row's key, so ways passed
  // in first need types that differ from these. The free session needs a count of exactly 0: a
  // count that is still undefined hides it, just like 1 or more.
  const ways: Way[] = [
    ...first,
    {
      show: settings.data?.freeScheduledEnabled === true && count.data === 0,
      icon: freeIcon,
      color: '#2F89F2',
      title: strings.freeSession,
      subTitle: strings.freeSessionSubtitle,
      type: 'Free session',
      // The same parameterised screen can list other consultants; the flag asks for the free ones.
      open: () => navigation.navigate('program-consultants', { isFreeConsultants: true }),
      tag: 'FREE_INSTANT',
    },
    {
      icon: marriageReadinessIcon,
      color: '#9C2FF2',
      title: strings.CoupleTherapy,
      subTitle: strings.CoupleTherapySubTitle,
      type: 'Couple therapy',
      open: () => navigation.navigate('coupleTherapy-consultants'),
      tag: 'COUPLE_THERAPY',
    },
    {
      show: settings.data?.allowGuidingConsultation === true,
      icon: molIcon,
      color: '#753BF1',
      title: strings.explorationSession,
      subTitle: strings.explorationSessionSubtitle,
      type: 'Guiding session',
      // This way has no tag, so a press on it dispatches nothing.
      open: () => navigation.navigate('help-filtration'),
    },
    {
      icon: growthIcon,
      color: '#13C16D',
      title: strings.selfDevelopment,
      subTitle: strings.selfDevelopmentSubtitle,
      type: 'Self dev session',
      open: () => navigation.navigate('new-consultants-screen', { selfDevelopment: true }),
      tag: 'SELF_DEV',
    },
  ];
  // One handler for all rows, so a way passed in by the page is reported and tagged like the
  // built-in ones.
  const press = ({ type, open, tag }: Way) => {
    report(homeEvents.optionPressed, { type });
    open();
    if (tag) dispatch(setAppointmentTag({ appointmentTag: tag }));
  };
  // Filtered before the rows are drawn, so that the index counts visible rows only. With 3 shown,
  // rows 0 and 1 get a line and row 2, the last, gets none.
  const shown = ways.filter(({ show = true }) => show);

  return (
    <CardPlace>
      <VariantView variant="WhiteBase" borderVariant="Gray03" style={styles.box}>
        {isWaiting || isCounting ? (
          <LoadingOptions />
        ) : (
          shown.map((way, at) => (
            <BookingOption
              key={way.type}
              {...way}
              showBottomBorder={at < shown.length - 1}
              onPress={() => press(way)}
            />
          ))
        )}
      </VariantView>
    </CardPlace>
  );
}

/**
 * These icons stand below the component that uses them, which works because they are read only
 * when it renders, after the module has run.
 */
const freeIcon = outline(gift);
const growthIcon = outline(
  `${heart(12, 8, 0.55)}M12 21.25V14M12 18c-3.5 0-5.5-1.75-6-4.75 3 0 5.25 1.25 6 4.75`,
);

/**
 * The row's own needs; a way adds its type, open, tag and show to them.
 */
interface BookingOptionProps {
  icon: string;
  /** The colour of the tile. */
  color: string;
  title: string;
  subTitle: string;
  showBottomBorder?: boolean;
  onPress: () => void;
}

/**
 * Asks for the direction itself, so rows and placeholders can use it without passing anything.
 */
const Chevron = () => <AppIcon icon={useRtl() ? arrowLeft : arrowRight} />;

/** A way to a session, as one row of a box. */
function BookingOption(props: BookingOptionProps) {
  // A way is spread into the props whole. Picking the fields by name keeps type, open, tag and
  // show from reaching the touchable.
  const { icon, color, title, subTitle, showBottomBorder = true, onPress } = props;
  return (
    <Touchable
      {...recordedAs('Services_Chosen_Home_screen')}
      activeOpacity={0.7}
      aria-label={`${title}. ${subTitle}`}
      onPress={onPress}
    >
      <Row alignItems="center" style={styles.row}>
        <View style={[styles.tile, { backgroundColor: color }]}>
          <AppIcon icon={icon} size={24} variant="WhiteBase" variantType="stroke" />
        </View>
        <VariantView borderVariant="Gray01" style={[styles.texts, showBottomBorder && styles.line]}>
          <AppText look="text" strong>
            {title}
          </AppText>
          <AppText look="note" variant="GrayBase">
            {subTitle}
          </AppText>
        </VariantView>
        <Chevron />
      </Row>
    </Touchable>
  );
}

/**
 * Shares the row, tile and text styles with the real row. There is no default for the line here,
 * so the last placeholder has none.
 */
const LoadingOption = ({ showBottomBorder }: Pick<BookingOptionProps, 'showBottomBorder'>) => (
  <Row alignItems="center" style={styles.row}>
    <AppShimmerPlaceholder width={width(40)} height={width(40)} style={styles.tile} />
    <VariantView borderVariant="Gray01" style={[styles.texts, showBottomBorder && styles.line]}>
      <Row>
        <AppShimmerPlaceholder width="50%" style={styles.bar} />
      </Row>
      <Row>
        <AppShimmerPlaceholder width="80%" height={13} style={styles.bar} />
      </Row>
    </VariantView>
    <Chevron />
  </Row>
);

/** Until it is known which ways there are. */
const LoadingOptions = () => (
  <View aria-busy>
    <LoadingOption showBottomBorder />
    <LoadingOption showBottomBorder />
    <LoadingOption />
  </View>
);

/**
 * The box draws the outer border, and each row but the last draws a line under its texts only,
 * beginning after the tile.
 */
const styles = StyleSheet.create({
  box: { borderWidth: 1, borderRadius: corner.box },
  row: { gap: across.near, paddingHorizontal: across.edge },
  tile: {
    width: width(40),
    height: width(40),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: corner.box,
  },
  texts: {
    flex: 1,
    minHeight: tall.row,
    justifyContent: 'center',
    gap: down.tight,
    paddingVertical: down.near,
  },
  line: { borderBottomWidth: 1 },
  bar: { borderRadius: corner.field },
});
