import { report } from '@/foundation/analytics';
import { appointmentEvents } from '@/foundation/analytics/events/appointments';
import { useClock } from '@/foundation/clock';
import { navigate } from '@/foundation/navigation';
import { type AppointmentRecord, store } from '@/foundation/store';
import { setCurrentAppointment } from '@/foundation/store/slices/current-appointment';
import { useInstantImagesSelector } from '@/foundation/store/slices/instant-images';
import { strings } from '@/foundation/strings';
import { capital, dayLabel, formatDate } from '@/foundation/text';
import { localText, textOf } from '@/server/app-types';
import { awaitsConsultant, lacksApproval, type SessionRecord, sessionStart } from '@/server/appointments';
import { pictureAddress } from '@/server/consultants';
import { Portrait } from '@/shared/consultant-card/Portrait';
import { InstanceRenderImages } from '@/shared/matching/InstanceRenderImages';
import { InstanceSvg } from '@/shared/matching/InstanceSvg';
import { RowIcon } from '@/ui-kit/icons/RowIcon';
import { PlainText, PlainView } from '@/ui-kit/view/Plain';
import { Touchable } from '@/ui-kit/view/Touchable';
import { isListInFront } from '../list/is-list-in-front';
import { AppointmentStatus } from './AppointmentStatus';
import { ButtonsView } from './ButtonsView';
import { matchingSizes, useCardStyles } from './card-styles';
import {
  calendarDateIcon,
  calendarTimeIcon,
  categoryIcon,
  durationIcon,
  locationIcon,
  packageIcon,
  programIcon,
  unknownIcon,
  UserSVGIcon,
} from './icons';

/** A second tap comes before the screen has covered the list. It would open the same, or another one, on top. */
function open(item: SessionRecord) {
  if (!isListInFront()) return;
  const { _id, consultant, duration, type } = item;
  const { insurancePreAuthRequestStatus, insurancePreAuthRequestRejectionReason } = item;
  const start = sessionStart(item);
  report(appointmentEvents.cardPressed, {
    ...item,
    consultantId: consultant?._id ?? '',
    consultantName: localText(consultant?.nameV2),
    consultantImage: consultant?.profile_image ?? '',
    start: start ?? NaN,
  });
  void store.dispatch(setCurrentAppointment(item));
  if (!lacksApproval(item) || type === 'instant') {
    return navigate('appointment-details', { appointmentId: _id, consultantId: consultant?._id });
  }
  navigate('insuranceRequestStatus', {
    appointmentId: _id,
    duration,
    date: start,
    insurancePreAuthRequestStatus,
    insurancePreAuthRequestRejectionReason,
  });
}

/** One session in the list: whom it is with, how far it is, when it takes place, and what can be done about it. */
export function AppointmentItem({ item }: { item: SessionRecord }) {
  const look = useCardStyles();
  const { status, isFollowUp } = item;
  const thisYear = useClock((now) => new Date(now).getFullYear());
  return (
    <PlainView style={look.card}>
      <PlainView style={look.header}>
        <Touchable activeOpacity={0.7} onPress={() => open(item)} style={look.person}>
          <Person item={item} />
        </Touchable>
        <AppointmentStatus status={status} isFollowUp={isFollowUp} appointment={item} />
      </PlainView>
      <PlainView style={look.line} />
      {/* For fingers only: keys and screen readers have the button above. */}
      <Touchable
        accessible={false}
        accessibilityRole={undefined}
        focusable={false}
        activeOpacity={0.7}
        onPress={() => open(item)}
        style={look.details}
      >
        {detailsOf(item, thisYear).map(({ icon, value }) => (
          <AppointmentDetailsItem key={value} svgIcon={icon} detailValue={value} />
        ))}
      </Touchable>
      <ProgramLine item={item} />
      <ButtonsView appointment={item} />
    </PlainView>
  );
}

function Person({ item }: { item: SessionRecord }) {
  const look = useCardStyles();
  const { consultant } = item;
  const isWaiting = awaitsConsultant(item);
  return (
    <>
      {consultant ? (
        <Portrait
          uri={pictureAddress(consultant.profile_image ?? '')}
          blurhash={consultant.profile_image_hash ?? ''}
        />
      ) : isWaiting ? (
        <Matching />
      ) : (
        <NoConsultantImage />
      )}
      <PlainView style={look.texts}>
        <PlainText style={look.name}>
          {localText(consultant?.nameV2) || consultant?.name || strings.instantAppointment}
        </PlainText>
        <PlainText style={look.field}>
          {isWaiting
            ? strings.AwaitingApprovalFromTheConsultant
            : capital(localText(consultant?.typeId.name))}
        </PlainText>
      </PlainView>
    </>
  );
}

/** The consultants who are online, as long as none of them has taken the session. */
function Matching() {
  const look = useCardStyles();
  const { images } = useInstantImagesSelector();
  const { ring, strokeWidth, picture } = matchingSizes;
  return (
    <PlainView style={look.matching}>
      <InstanceSvg showContent size={ring} strokeWidth={strokeWidth} />
      <InstanceRenderImages images={images} size={picture} />
    </PlainView>
  );
}

function NoConsultantImage() {
  const look = useCardStyles();
  return (
    <PlainView style={look.nobody}>
      <RowIcon icon={unknownIcon} size={32} />
    </PlainView>
  );
}

/** The year only where it isn't this one. */
const dayText = (start: number, thisYear: number) =>
  new Date(start).getFullYear() === thisYear ? dayLabel(start) : formatDate(start, 'D MMM YYYY');

function detailsOf(item: AppointmentRecord, thisYear: number) {
  const { type, duration, isInPersonSession, isVelmorAppointment, familyMember, isPackage } = item;
  const start = sessionStart(item);
  // A reassurance session has no hour: the consultant answers throughout the day.
  const hasHour = !isVelmorAppointment;
  const details = [
    start !== undefined && { icon: calendarDateIcon, value: dayText(start, thisYear) },
    start !== undefined && hasHour && { icon: calendarTimeIcon, value: formatDate(start, 'h:mm A') },
    Boolean(duration) && hasHour && { icon: durationIcon, value: `${duration} ${strings.minutes}` },
    type === 'instant' && Boolean(item.consultant) && { icon: categoryIcon, value: strings.instant },
    isInPersonSession && { icon: locationIcon, value: strings.inPerson },
    Boolean(familyMember) && { icon: UserSVGIcon, value: strings.forFamilyMember },
    isPackage && { icon: packageIcon, value: strings.isPackage },
  ];
  return details.filter((detail) => detail !== false && detail !== undefined);
}

interface AppointmentDetailsItemProps {
  svgIcon: string;
  detailValue: string;
}

function AppointmentDetailsItem({ svgIcon, detailValue }: AppointmentDetailsItemProps) {
  const look = useCardStyles();
  return (
    <PlainView style={look.detail}>
      <RowIcon icon={svgIcon} size={20} />
      <PlainText style={look.detailText}>{detailValue}</PlainText>
    </PlainView>
  );
}

/** Opens the program that a session belongs to. */
function ProgramLine({ item }: { item: SessionRecord }) {
  const look = useCardStyles();
  const { program, progSubscription, consultant } = item;
  if (!program) return null;
  const name = textOf(program.name);
  const openProgram = () => {
    if (!isListInFront()) return;
    report(appointmentEvents.programOpened, { name, consultantName: localText(consultant?.nameV2) });
    navigate('program-details', {
      programId: program._id,
      programSubscriptionId: progSubscription ?? undefined,
      consultant,
    });
  };
  return (
    <Touchable activeOpacity={0.7} onPress={openProgram} style={look.program}>
      <RowIcon icon={programIcon} size={20} />
      <PlainText style={look.programName}>{name}</PlainText>
    </Touchable>
  );
}
