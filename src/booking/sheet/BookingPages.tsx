import { StyleSheet, View } from 'react-native';
import { ScrollView } from 'react-native-gesture-handler';
import { useConsultantProfileContext } from '@/consultant-profile';
import { useRtl } from '@/foundation/language';
import { across, corner, down, TOUCH } from '@/foundation/look';
import { height } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { sessionLength } from '@/foundation/text';
import { useColors } from '@/foundation/theme';
import { FadeIn } from '@/platform/motion';
import { getDiscountLabel, type SessionDuration, type SessionPackage } from '@/server/consultants';
import { ChoiceTile, TileGrid } from '@/shared/calendar/ChoiceTile';
import { ConsultantCalendar, ConsultantSlots } from '@/shared/calendar/ConsultantCalendar';
import { type FreeTimes } from '@/shared/calendar/free-times';
import { smallCrownIcon } from '@/shared/consultant-card/card-icons';
import { PaymentMethods } from '@/shared/payment-marks/PaymentMethods';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { outline, ring } from '@/ui-kit/icons/draw';
import { writtenBubble } from '@/ui-kit/icons/shapes';
import { informationIcon } from '@/ui-kit/icons/marks';
import { LoadProblem } from '@/ui-kit/lists/LoadProblem';
import { AppLoading } from '@/ui-kit/states/AppLoading';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { Touchable } from '@/ui-kit/view/Touchable';
import { type BookingKind, type useChoices } from './choices';

type Choices = ReturnType<typeof useChoices>;

/** Takes the place of a page as long as the lengths and packages are missing. */
function MissingChoices({ choices }: { choices: Choices }) {
  const { isFailed, isOffline, retry } = choices;
  return isFailed || isOffline ? <LoadProblem isOffline={isOffline} onRetry={retry} /> : <AppLoading />;
}

interface ChoicePageProps {
  choices: Choices;
  /** Packages aren't on offer. */
  isSingle: boolean;
}

/** How long the session lasts, and how many are bought together. */
export function ChoicePage({ choices, isSingle }: ChoicePageProps) {
  const { duration, setDuration, selectedPackage } = useConsultantProfileContext();
  if (choices.isLoading) return <MissingChoices choices={choices} />;
  return (
    <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.page}>
      <View style={styles.lists}>
        <DurationList durations={choices.durations} chosen={duration} onChoose={setDuration} />
        {isSingle ? null : <PackagesList {...choices} />}
      </View>
      {/* At the foot of a small phone these two would cover the package that was just chosen. */}
      {selectedPackage && selectedPackage.numberOfAppointments !== 1 ? <PaymentHint /> : null}
      <View style={styles.marks}>
        <PaymentMethods withTamara />
      </View>
    </ScrollView>
  );
}

/** Several sessions are paid for at once, which surprises at checkout. */
function PaymentHint() {
  const { Orange02 } = useColors();
  return (
    <FadeIn duration={500} style={[styles.box, { backgroundColor: Orange02 }]}>
      <Row alignItems="center" style={styles.row}>
        <AppIcon icon={informationIcon} size={20} variant="OrangeBase" variantType="stroke" />
        <AppText look="note" style={styles.text}>
          {strings.paymentHint}
        </AppText>
      </Row>
    </FadeIn>
  );
}

interface DurationListProps {
  durations: SessionDuration[];
  chosen: SessionDuration | undefined;
  onChoose: (duration: SessionDuration | undefined) => void;
}

/** A clock whose hand has gone so far round. */
const clock = (hand: string) => outline(`${ring}M12 12V6.75M12 12${hand}`);

const icon60Minutes = clock('V8.5');
const icon45Minutes = clock('H7.5');
const icon30Minutes = clock('V16.5');
const sessionsIcon = outline(writtenBubble);

const icons: Record<number, string> = { 15: icon45Minutes, 45: icon45Minutes, 60: icon60Minutes };
const RECOMMENDED = 45;

const inOrder = (durations: SessionDuration[]) => durations.toSorted((a, b) => a.duration - b.duration);
const isSame = (one: SessionDuration | undefined, other: SessionDuration) => one?._id === other._id;
const textOf = ({ duration }: SessionDuration) => sessionLength(duration);

/** How long the session lasts. */
export function DurationList({ durations, chosen, onChoose }: DurationListProps) {
  return (
    <View style={styles.block}>
      <AppText look="body" strong accessibilityRole="header">
        {strings.appointmentDuration2}
      </AppText>
      <TileGrid label={strings.appointmentDuration2}>
        {inOrder(durations).map((duration) => {
          const isChosen = isSame(chosen, duration);
          return (
            <ChoiceTile
              key={duration._id}
              label={textOf(duration)}
              isChosen={isChosen}
              onPress={() => onChoose(isChosen ? undefined : duration)}
              icon={(color) => (
                <AppIcon
                  icon={icons[duration.duration] ?? icon30Minutes}
                  variant={color}
                  variantType="stroke"
                />
              )}
              badge={
                duration.duration === RECOMMENDED
                  ? { label: strings.recommended2, variant: 'BlueBase', ink: 'WhiteBase' }
                  : undefined
              }
            />
          );
        })}
      </TileGrid>
    </View>
  );
}

/** Changes the length while a time is being chosen. */
function DurationListInTheFly({ durations, chosen, onChoose }: DurationListProps) {
  return (
    <Row
      accessibilityRole="radiogroup"
      aria-label={strings.appointmentDuration2}
      borderVariant="Gray03"
      style={styles.switch}
    >
      {inOrder(durations).map((duration) => {
        const isChosen = isSame(chosen, duration);
        return (
          <Touchable
            key={duration._id}
            accessibilityRole="radio"
            aria-checked={isChosen}
            aria-label={textOf(duration)}
            activeOpacity={0.7}
            style={styles.target}
            onPress={() => {
              if (!isChosen) onChoose(duration);
            }}
          >
            <Row
              variant={isChosen ? 'Blue03' : 'WhiteBase'}
              borderVariant={isChosen ? 'Blue01' : 'Gray03'}
              style={styles.pill}
            >
              <AppText look="note" strong={isChosen} variant={isChosen ? 'BlueBase' : 'GrayBase'}>
                {textOf(duration)}
              </AppText>
            </Row>
          </Touchable>
        );
      })}
    </Row>
  );
}

type PackagesListProps = Pick<Choices, 'packages' | 'isFixed' | 'isOneFree'>;

/** One session, or several at a lower price. */
function PackagesList({ packages, isFixed, isOneFree }: PackagesListProps) {
  const { selectedPackage, setSelectedPackage } = useConsultantProfileContext();
  const discountOf = useDiscountLabel();
  return (
    <View style={styles.block}>
      <AppText look="body" strong accessibilityRole="header">
        {strings.theSessions2}
      </AppText>
      <TileGrid label={strings.theSessions2}>
        {packages.map((one) => {
          const isChosen = one.id === selectedPackage?.id;
          const isFree = isOneFree && one.numberOfAppointments === 1;
          const discount = isFree ? strings.free2 : discountOf(one);
          return (
            <ChoiceTile
              key={one.id}
              label={one.countLabel}
              isChosen={isChosen}
              onPress={isFixed ? undefined : () => setSelectedPackage(isChosen ? undefined : one)}
              icon={(color) => <AppIcon icon={sessionsIcon} variant={color} variantType="stroke" />}
              badge={
                discount
                  ? {
                      label: discount,
                      variant: isChosen ? 'Green02' : 'Gray01',
                      ink: isChosen ? 'GreenBase' : 'GrayBase',
                    }
                  : undefined
              }
            />
          );
        })}
      </TileGrid>
    </View>
  );
}

/** What a package saves this patient: a member gets the larger of two discounts. */
function useDiscountLabel() {
  const isArabic = useRtl();
  const host = useConsultantProfileContext();
  const percent = host.halvioPlusSubscriptionPresentage ?? 0;
  const isMember = host.isHalvioPlusSubscribed && !host.canOffer50PercentDiscount;
  return ({ discount = 0, discountLabel }: SessionPackage) => {
    if (!isMember) return discount > 0 ? discountLabel : undefined;
    return percent ? getDiscountLabel(Math.max(percent, discount), isArabic) : undefined;
  };
}

interface TimePageProps {
  kind: BookingKind;
  choices: ReturnType<typeof useChoices>;
  times: FreeTimes;
}

/** The day and the time of the session. */
export function TimePage({ kind, choices, times }: TimePageProps) {
  const { duration, setDuration, selectedPackage } = useConsultantProfileContext();
  if (kind !== 'program' && !(choices.hasLength && selectedPackage) && choices.isLoading) {
    return <MissingChoices choices={choices} />;
  }
  if (kind !== 'program' && !duration) {
    // This consultant doesn't offer the length that the patient came with.
    if (kind === 'usual') {
      return (
        <ScrollView contentContainerStyle={styles.lengths}>
          <DurationList durations={choices.durations} chosen={undefined} onChoose={setDuration} />
        </ScrollView>
      );
    }
    return (
      <LoadProblem
        isOffline={false}
        onRetry={choices.retry}
        title={strings.lengthNotFound}
        hint={strings.lengthNotFoundHint}
      />
    );
  }
  // Insurance pays for one length only, and a session that moves keeps its own.
  const durations = duration && (kind === 'insured' || kind === 'transfer') ? [duration] : choices.durations;
  return (
    <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.content}>
      <ConsultantCalendar times={times} />
      {kind === 'program' ? null : kind === 'freeWithPlus' ? (
        <View style={styles.free}>
          <FreeSession minutes={duration?.duration} />
        </View>
      ) : (
        <DurationListInTheFly durations={durations} chosen={duration} onChoose={setDuration} />
      )}
      <ConsultantSlots times={times} />
    </ScrollView>
  );
}

/** The membership gives a session of its own length, whatever the patient had chosen as a guest. */
export const FreeSession = ({ minutes }: { minutes: number | undefined }) => (
  <Row alignItems="center" style={styles.included}>
    <AppIcon icon={smallCrownIcon} size={20} />
    <AppText look="text" strong variant="BlueBase" style={styles.words}>
      {/* A number stays beside its unit. */}
      {[strings.includedInPlus, sessionLength(minutes).replaceAll(' ', '\u00a0')].filter(Boolean).join(' • ')}
    </AppText>
  </Row>
);

const styles = StyleSheet.create({
  page: { flexGrow: 1 },
  lists: { flexGrow: 1, paddingHorizontal: across.edge, paddingVertical: down.edge, gap: down.far },
  marks: { paddingVertical: down.near },
  box: { borderRadius: corner.box, marginHorizontal: across.edge, marginBottom: down.near },
  row: { gap: across.close, padding: across.near },
  text: { flex: 1 },
  block: { gap: down.apart },
  switch: {
    flexWrap: 'wrap',
    gap: across.close,
    borderTopWidth: 1,
    marginTop: down.close,
    marginHorizontal: across.edge,
    paddingTop: down.edge,
  },
  target: { borderRadius: corner.round },
  pill: {
    minHeight: Math.max(height(40), TOUCH - 4),
    borderWidth: 1,
    borderRadius: corner.round,
    paddingHorizontal: across.near,
    alignItems: 'center',
  },

  content: { paddingBottom: down.edge },
  free: { alignItems: 'center', paddingTop: down.close },
  included: { gap: across.close },
  words: { flexShrink: 1 },
  lengths: { paddingHorizontal: across.edge, paddingVertical: down.edge },
});
