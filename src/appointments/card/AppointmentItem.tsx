import { StyleSheet, View } from 'react-native';
import { report } from '@/foundation/analytics';
import { appointmentEvents } from '@/foundation/analytics/events/appointments';
import { useClock } from '@/foundation/clock';
import { across, corner, down } from '@/foundation/look';
import { navigate } from '@/foundation/navigation';
import { useIsBigScreen, width } from '@/foundation/sizing';
import { type AppointmentRecord } from '@/foundation/store';
import { useInstantImagesSelector } from '@/foundation/store/slices/instant-images';
import { strings } from '@/foundation/strings';
import { capital, dayLabel, formatDate, sessionLength } from '@/foundation/text';
import { localText, textOf } from '@/server/app-types';
import {
  awaitsConsultant,
  lacksPayment,
  lacksRequest,
  type SessionRecord,
  sessionStart,
} from '@/server/appointments';
import { pictureAddress } from '@/server/consultants';
import { Portrait } from '@/shared/consultant-card/Portrait';
import { InstanceRenderImages } from '@/shared/matching/InstanceRenderImages';
import { InstanceSvg } from '@/shared/matching/InstanceSvg';
import { openSession } from '@/shared/sessions/open';
import { informationIcon } from '@/ui-kit/icons/marks';
import { readRowIcon, RowIcon } from '@/ui-kit/icons/RowIcon';
import { AppShimmerPlaceholder } from '@/ui-kit/states/AppShimmerPlaceholder';
import { StatusPill } from '@/ui-kit/states/StatusPill';
import { PlainText, PlainView } from '@/ui-kit/view/Plain';
import { Row } from '@/ui-kit/view/Row';
import { Touchable } from '@/ui-kit/view/Touchable';
import { VariantView } from '@/ui-kit/view/VariantView';
import { actionIcons, ButtonsView, iconColor } from './ButtonsView';
import { type CardAction } from './card-actions';
import { isListInFront, useMyAppointmentsContext } from './card-context';
import * as icons from './icons';
import { matchingSizes, useSessionCardStyles } from './session-card-styles';
import { statusLook, type StatusOf } from './status-look';

function open(item: SessionRecord) {
  if (!isListInFront()) return;
  const { consultant } = item;
  report(appointmentEvents.cardPressed, {
    ...item,
    consultantId: consultant?._id ?? '',
    consultantName: localText(consultant?.nameV2),
    consultantImage: consultant?.profile_image ?? '',
    start: sessionStart(item) ?? NaN,
  });
  openSession(item);
}

/** One session in the list: whom it is with, how far it is, when it takes place, and what can be done about it. */
export function AppointmentItem({ item }: { item: SessionRecord }) {
  const look = useSessionCardStyles();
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
  const look = useSessionCardStyles();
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
  const look = useSessionCardStyles();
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
  const look = useSessionCardStyles();
  return (
    <PlainView style={look.nobody}>
      <RowIcon icon={icons.unknownIcon} size={32} />
    </PlainView>
  );
}

/** The year is left out when it is the current one. */
const dayText = (start: number, thisYear: number) =>
  new Date(start).getFullYear() === thisYear ? dayLabel(start) : formatDate(start, 'D MMM YYYY');

function detailsOf(item: AppointmentRecord, thisYear: number) {
  const { type, duration, isInPersonSession, isVelmorAppointment, familyMember, isPackage } = item;
  const start = sessionStart(item);
  // A reassurance session has no hour: the consultant answers throughout the day.
  const hasHour = !isVelmorAppointment;
  const details = [
    start !== undefined && { icon: icons.calendarDateIcon, value: dayText(start, thisYear) },
    start !== undefined && hasHour && { icon: icons.calendarTimeIcon, value: formatDate(start, 'h:mm A') },
    Boolean(duration) && hasHour && { icon: icons.durationIcon, value: sessionLength(duration) },
    type === 'instant' && Boolean(item.consultant) && { icon: icons.categoryIcon, value: strings.instant },
    isInPersonSession && { icon: icons.locationIcon, value: strings.inPerson },
    Boolean(familyMember) && { icon: icons.UserSVGIcon, value: strings.forFamilyMember },
    isPackage && { icon: icons.packageIcon, value: strings.isPackage },
    lacksRequest(item) && { icon: icons.requestIcon, value: strings.insurerNotAsked },
    lacksPayment(item) && { icon: icons.paymentIcon, value: strings.notPaidYet },
  ];
  return details.filter((detail) => detail !== false && detail !== undefined);
}

interface AppointmentDetailsItemProps {
  svgIcon: string;
  detailValue: string;
}

function AppointmentDetailsItem({ svgIcon, detailValue }: AppointmentDetailsItemProps) {
  const look = useSessionCardStyles();
  return (
    <PlainView style={look.detail}>
      <RowIcon icon={svgIcon} size={20} />
      <PlainText style={look.detailText}>{detailValue}</PlainText>
    </PlainView>
  );
}

/** Opens the program that a session belongs to. */
function ProgramLine({ item }: { item: SessionRecord }) {
  const look = useSessionCardStyles();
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
      <RowIcon icon={icons.programIcon} size={20} />
      <PlainText style={look.programName}>{name}</PlainText>
    </Touchable>
  );
}

/** How far a session is, in a word. A tap on one with an information mark tells more. */
function AppointmentStatus(props: StatusOf) {
  const list = useMyAppointmentsContext();
  const { text, background, color, mark, tells } = statusLook(props);
  const tell = {
    approval: () => list.current?.onPressPendingApproval(),
    followUp: () => list.current?.onPressFollowUp(),
  };
  return (
    <StatusPill look={{ ground: background, text: color }} mark={mark} onPress={tells && tell[tells]}>
      {text}
    </StatusPill>
  );
}

/** Lets the first cards of a list appear sooner. */
export function readAppointmentIcons() {
  for (const [action, icon] of Object.entries(actionIcons))
    readRowIcon(icon, iconColor(action as CardAction));
  for (const color of ['RedBase', 'BlueBase', 'WhiteBase'] as const) readRowIcon(informationIcon, color);
  const when = [icons.calendarDateIcon, icons.calendarTimeIcon, icons.durationIcon];
  const how = [
    icons.categoryIcon,
    icons.locationIcon,
    icons.UserSVGIcon,
    icons.packageIcon,
    icons.requestIcon,
    icons.paymentIcon,
  ];
  for (const icon of [...when, ...how, icons.programIcon, icons.unknownIcon]) readRowIcon(icon);
}

const bar = (length: number, thickness = 14) => (
  <AppShimmerPlaceholder width={width(length)} height={width(thickness)} style={styles.bar} />
);

/** The outlines of cards, drawn like the cards that take their place. */
export function MyAppointmentsLoading({ number = 6 }: { number?: number }) {
  const { isBigScreen } = useIsBigScreen();
  return (
    <Row aria-busy style={styles.cards}>
      {Array.from({ length: number }, (_, at) => (
        <View key={at} style={isBigScreen ? styles.half : styles.whole}>
          <VariantView variant="WhiteBase" borderVariant="Gray03" style={styles.card}>
            <Row style={styles.header}>
              <AppShimmerPlaceholder style={styles.face} />
              <View style={styles.lines}>
                <Row>{bar(130, 18)}</Row>
                <Row>{bar(90)}</Row>
              </View>
              {bar(64, 24)}
            </Row>
            <VariantView variant="Gray03" style={styles.divider} />
            <Row style={styles.details}>
              {[90, 70, 80].map((length) => (
                <Row key={length} style={styles.detail}>
                  {bar(length)}
                </Row>
              ))}
            </Row>
            <VariantView variant="Gray03" style={styles.divider} />
            <AppShimmerPlaceholder height={44} style={styles.button} />
          </VariantView>
        </View>
      ))}
    </Row>
  );
}

const styles = StyleSheet.create({
  cards: { flexWrap: 'wrap', columnGap: across.edge, rowGap: down.edge },
  whole: { width: '100%' },
  half: { flexGrow: 1, flexBasis: '40%' },
  card: { borderWidth: 1, borderRadius: corner.box, padding: across.edge },
  header: { gap: across.near },
  face: { width: width(56), height: width(56), borderRadius: width(28) },
  lines: { flex: 1, gap: down.close, paddingVertical: down.tight },
  bar: { borderRadius: 6 },
  divider: { height: 1, marginVertical: down.near },
  details: { flexWrap: 'wrap', rowGap: down.close },
  detail: { width: '50%' },
  button: { width: '100%', borderRadius: corner.box },
});
