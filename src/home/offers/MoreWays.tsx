import { StyleSheet } from 'react-native';
import { report } from '@/foundation/analytics';
import { homeEvents } from '@/foundation/analytics/events/home';
import { corner } from '@/foundation/look';
import { useRootNavigation } from '@/foundation/navigation/hooks';
import { useAppDispatch } from '@/foundation/store';
import { type AppointmentTag, setAppointmentTag } from '@/foundation/store/slices/appointment-tag';
import { strings } from '@/foundation/strings';
import { useAppSettings, useUserId } from '@/server/account';
import { useMyAppointmentsCount } from '@/server/appointments';
import { gift, heart, outline } from '@/ui-kit/icons/draw';
import { marriageReadinessIcon, molIcon } from '@/ui-kit/icons/scales';
import { VariantView } from '@/ui-kit/view/VariantView';
import { CardPlace } from '../rows/CardPlace';
import { BookingOption, type BookingOptionProps, LoadingOptions } from './BookingOption';

export type Way = Omit<BookingOptionProps, 'onPress'> & {
  show?: boolean;
  /** For statistics. */
  type: string;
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
  const isWaiting = settings.isFetching && !settings.data;
  const isCounting = isPatient && count.isLoading && !count.isPaused;

  const ways: Way[] = [
    ...first,
    {
      show: settings.data?.freeScheduledEnabled === true && count.data === 0,
      icon: freeIcon,
      color: '#2F89F2',
      title: strings.freeSession,
      subTitle: strings.freeSessionSubtitle,
      type: 'Free session',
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
  const press = ({ type, open, tag }: Way) => {
    report(homeEvents.optionPressed, { type });
    open();
    if (tag) dispatch(setAppointmentTag({ appointmentTag: tag }));
  };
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

const freeIcon = outline(gift);
const growthIcon = outline(
  `${heart(12, 8, 0.55)}M12 21.25V14M12 18c-3.5 0-5.5-1.75-6-4.75 3 0 5.25 1.25 6 4.75`,
);

const styles = StyleSheet.create({
  box: { borderWidth: 1, borderRadius: corner.box },
});
