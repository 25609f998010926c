import { useRoute } from '@react-navigation/native';
import { useState, type ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import Animated, { type SharedValue, css, useReducedMotion } from 'react-native-reanimated';
import { across, down, corner } from '@/foundation/look';
import { useRootNavigation } from '@/foundation/navigation/hooks';
import { type TabLabel, TabsLabel } from '@/foundation/navigation/tabs';
import { width } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { formatDate } from '@/foundation/text';
import { type ColorName, useColors } from '@/foundation/theme';
import { asMoment, localText } from '@/server/app-types';
import { useFindAppointmentById } from '@/server/appointments';
import { type WalletTransaction } from '@/server/wallet';
import { Amount } from '@/shared/price/Amount';
import { ActionButton } from '@/ui-kit/button/ActionButton';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { blue, picture } from '@/ui-kit/icons/draw';
import { SvgMarkup } from '@/ui-kit/icons/SvgMarkup';
import { errorIcon } from '@/ui-kit/icons/marks';
import { ErrorWindow } from '@/ui-kit/sheets/ErrorWindow';
import { Sheet, type SheetState } from '@/ui-kit/sheets/Sheet';
import { useSheet } from '@/ui-kit/sheets/use-sheet';
import { AppLoading } from '@/ui-kit/states/AppLoading';
import { AppText } from '@/ui-kit/text/AppText';
import { LiveView } from '@/ui-kit/view/LiveView';
import { readAsOne } from '@/ui-kit/view/read-aloud';
import { Row } from '@/ui-kit/view/Row';
import { VariantView } from '@/ui-kit/view/VariantView';
import { blueCoinsIcon, cardReturnIcon, moneyInIcon } from '../icons';
import { RiyalText } from '../RiyalText';
import { RestoreButton } from './RestoreButton';
import {
  lineOf,
  titleOf,
  refundOf,
  rowsOf,
  type SessionOfTransaction,
  getTopupValues,
  amountOf,
} from './what-happened';

interface WalletPaymentInfoModalProps {
  state: SheetState<WalletTransaction>;
  /** Receives how far the sheet is open, for the `RecedingPage` behind it. */
  translateYModal?: SharedValue<number>;
}

/** One movement of money: what happened, how much it was, and how to get back an expired amount. */
export function WalletPaymentInfoModal({ state, translateYModal }: WalletPaymentInfoModalProps) {
  const navigation = useRootNavigation();
  const { name } = useRoute();
  const leave = () => {
    state.onCloseAnimationFinished?.();
    // The money was paid on that screen, where there is nothing more to do.
    if (name === 'paymentWalletPage') navigation.goBack();
  };
  return (
    <Sheet
      state={{ ...state, onCloseAnimationFinished: leave }}
      title={strings.transactionsSummary}
      isTall
      animatedValue={translateYModal}
    >
      {(topupInfo) => <Details topupInfo={topupInfo} onClose={state.onClose} />}
    </Sheet>
  );
}

/** The changes by transaction, since a push can put another one into the open sheet. */
type Changes = Record<string, Partial<WalletTransaction>>;

function Details({ topupInfo, onClose }: { topupInfo: WalletTransaction; onClose: () => void }) {
  const [changes, setChanges] = useState<Changes>({});
  const failure = useSheet<string>();
  const id = topupInfo._id;
  const shown = { ...topupInfo, ...changes[id] };
  const appointment = useFindAppointmentById({ appointmentId: shown.appointment });
  if (shown.appointment && !appointment.data) {
    const { isError, isPaused, refetch } = appointment;
    return <AppointmentSection isLoading={!isError && !isPaused} refetch={() => void refetch()} />;
  }

  const line = lineOf(shown);
  const { isAppointmentBooking } = getTopupValues(shown);
  return (
    <>
      <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.contents}>
        <AnimatedSuccessStar />
        <View style={styles.title}>
          <AppText look="subject" textAlign="center" accessibilityRole="header">
            {titleOf(shown)}
          </AppText>
          {line ? <RiyalText {...line} look="text" variant="GrayBase" textAlign="center" /> : null}
        </View>
        <CardSection
          topupInfo={shown}
          appointmentData={appointment.data}
          restoreButton={
            <RestoreButton
              key={id}
              id={id}
              restoredAt={shown.restoredAt}
              setUpdatedItem={(change) => setChanges((before) => ({ ...before, [id]: change }))}
              onFail={failure.open}
            />
          }
        />
        {isAppointmentBooking || shown.refund ? <FooterSection onClose={onClose} /> : null}
      </ScrollView>
      <ErrorWindow state={failure} />
    </>
  );
}

/** Shown if the transaction's session can't be loaded. */
function AppointmentSection({ isLoading, refetch }: { isLoading: boolean; refetch: () => void }) {
  if (isLoading) return <AppLoading />;
  return (
    <LiveView role="alert" style={styles.problem}>
      <AppIcon icon={errorIcon} size={64} />
      <AppText look="body" textAlign="center">
        {strings.someThingWentWrong}
      </AppText>
      <ActionButton btnText={strings.tryAgain} onPress={refetch} btnStyle={styles.wide} />
    </LiveView>
  );
}

function FooterSection({ onClose }: { onClose: () => void }) {
  const navigation = useRootNavigation();
  const open = (screen: TabLabel) => {
    onClose();
    navigation.popTo('home-bottom-tabs', { screen });
  };
  return (
    <Row style={styles.footer}>
      <View style={styles.half}>
        <ActionButton btnText={strings.myAppointmets} onPress={() => open(TabsLabel.APPOINTMENTS)} />
      </View>
      <View style={styles.half}>
        <ActionButton kind="secondary" btnText={strings.homePage} onPress={() => open(TabsLabel.HOME)} />
      </View>
    </Row>
  );
}

interface CardSectionProps {
  topupInfo: WalletTransaction;
  appointmentData: SessionOfTransaction | undefined;
  /** Stands after the last detail, or below it if that fills its line. */
  restoreButton: ReactNode;
}

/** The amount, and everything that is known about it. */
function CardSection({ topupInfo, appointmentData, restoreButton }: CardSectionProps) {
  const { isExpired } = getTopupValues(topupInfo);
  const rows = rowsOf(topupInfo, appointmentData);
  const isLost = isExpired && !topupInfo.restoredAt;
  const cells: ReactNode[] = rows.map(({ title, value }) => (
    <Detail key={title} title={title} value={value} isExpired={isLost && title === strings.validTo} />
  ));
  if (isExpired) {
    cells.push(
      <Row key="restore" alignItems="center" style={styles.button}>
        {restoreButton}
      </Row>,
    );
  }
  const lines = Array.from({ length: Math.ceil(cells.length / 2) }, (_, at) =>
    cells.slice(2 * at, 2 * at + 2),
  );

  return (
    <VariantView borderVariant="Gray01" style={styles.card}>
      <Head topupInfo={topupInfo} isLost={isLost} />
      <Highlight topupInfo={topupInfo} />
      {lines.map(([first, second], at) => (
        <Row key={at} borderVariant="Gray03" style={styles.line}>
          <View style={styles.cell}>{first}</View>
          <View style={styles.cell}>{second}</View>
        </Row>
      ))}
    </VariantView>
  );
}

function Head({ topupInfo, isLost }: { topupInfo: WalletTransaction; isLost: boolean }) {
  const { Blue03 } = useColors();
  const { isDeposit, isWalletTransaction, cashbackValue } = getTopupValues(topupInfo);
  const createdAt = asMoment(topupInfo.createdAt);
  const label = localText(topupInfo.reasonText) || (isWalletTransaction ? strings.topup : '');
  const amount = amountOf(topupInfo) || cashbackValue;
  const isIn = (isDeposit || isWalletTransaction) && !isLost;
  return (
    <Row {...readAsOne} alignItems="center" style={styles.head}>
      <View style={[styles.badge, { backgroundColor: Blue03 }]}>
        <AppIcon icon={moneyInIcon} size={24} />
      </View>
      <View style={styles.texts}>
        <AppText look="text" strong>
          {label}
        </AppText>
        {createdAt === undefined ? null : (
          <AppText look="note" variant="GrayBase">
            {formatDate(createdAt, 'DD MMM YYYY - h:mm a')}
          </AppText>
        )}
      </View>
      {amount ? (
        <Amount
          variant={isIn ? 'GreenBase' : 'RedBase'}
          weight="700"
        >{`${isIn ? '+' : '-'}${amount}`}</Amount>
      ) : null}
    </Row>
  );
}

/** What else the transaction has brought, such as cashback. */
function Highlight({ topupInfo }: { topupInfo: WalletTransaction }) {
  const { cashbackValue } = getTopupValues(topupInfo);
  const refund = refundOf(topupInfo);
  if (!refund && (!cashbackValue || topupInfo.refund)) return null;
  const earned = { template: strings.youEarned, values: { value: String(cashbackValue) } };
  const variant: ColorName = refund ? 'BlackBase' : 'BlueBase';
  return (
    <VariantView variant="Blue03">
      <Row alignItems="center" style={styles.highlight}>
        <AppIcon icon={refund ? cardReturnIcon : blueCoinsIcon} size={24} />
        <RiyalText {...(refund ?? earned)} look="note" strong variant={variant} style={styles.texts} />
      </Row>
    </VariantView>
  );
}

function Detail({ title, value, isExpired }: { title: string; value: string; isExpired: boolean }) {
  return (
    <>
      <AppText look="note" variant="GrayBase">
        {title}
      </AppText>
      <AppText look="text">
        {value}
        {isExpired ? (
          <AppText look="text" variant="RedBase">
            {` . ${strings.expired2}`}
          </AppText>
        ) : null}
      </AppText>
    </>
  );
}

const POINTS = 9;

/** Each point of the seal is an arc from one notch to the next. */
function sealOutline() {
  const at = (angle: number, radius: number) =>
    [50 + radius * Math.sin(angle), 50 - radius * Math.cos(angle)].map((value) => value.toFixed(2)).join(' ');
  const step = (2 * Math.PI) / POINTS;
  const bows = Array.from({ length: POINTS }, (_, point) => {
    const angle = point * step;
    return `Q${at(angle, 55)} ${at(angle + step / 2, 39)}`;
  });
  return `M${at(-step / 2, 39)}${bows.join('')}z`;
}

const seal = picture(
  100,
  100,
  `<path fill="${blue}" stroke="${blue}" stroke-width="5" d="${sealOutline()}"/>`,
);
const tick = picture(100, 100, '<path stroke="#FFFFFF" stroke-width="6" d="M35 51.5l10.5 10.5L66 40"/>');

/** A seal that turns around a tick. */
function AnimatedSuccessStar() {
  const still = useReducedMotion();
  const side = width(100);
  return (
    <View aria-hidden style={[styles.star, { width: side, height: side }]}>
      <Animated.View style={still ? null : turning.seal}>
        <SvgMarkup xml={seal} width={side} height={side} />
      </Animated.View>
      <View style={StyleSheet.absoluteFill}>
        <SvgMarkup xml={tick} width={side} height={side} />
      </View>
    </View>
  );
}

const turning = css.create({
  seal: {
    animationName: css.keyframes({
      from: { transform: [{ rotate: '0deg' }] },
      to: { transform: [{ rotate: '360deg' }] },
    }),
    animationDuration: '3.6s',
    animationTimingFunction: 'linear',
    animationIterationCount: 'infinite',
  },
});

const styles = StyleSheet.create({
  contents: { flexGrow: 1, gap: down.apart, paddingHorizontal: across.edge, paddingVertical: down.edge },
  title: { gap: down.close, alignSelf: 'center', maxWidth: 320 },
  problem: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: down.edge, padding: across.edge },
  wide: { width: '100%' },
  footer: { marginTop: 'auto', gap: across.edge },
  half: { flex: 1 },
  card: { borderWidth: 1, borderRadius: corner.box, overflow: 'hidden' },
  head: { gap: across.near, padding: across.edge },
  badge: {
    width: width(48),
    height: width(48),
    borderRadius: width(24),
    alignItems: 'center',
    justifyContent: 'center',
  },
  texts: { flex: 1 },
  highlight: { gap: across.close, paddingHorizontal: across.edge, paddingVertical: down.near },
  line: {
    borderTopWidth: 1,
    gap: across.near,
    marginHorizontal: across.edge,
    paddingVertical: down.near,
  },
  cell: { flex: 1 },
  button: { flexGrow: 1 },
  star: { alignSelf: 'center' },
});
