import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { hiddenFromRecordings, recordedAs } from '@/foundation/analytics';
import { useUserId } from '@/foundation/here';
import { across, corner, down } from '@/foundation/look';
import { width } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { amountText, isHijriDOB } from '@/foundation/text';
import { type ColorName } from '@/foundation/theme';
import { useAppSettings } from '@/server/account';
import { asRecord } from '@/server/app-types';
import { type ConsultantProfile, type SessionDuration, useGetDurations } from '@/server/consultants';
import { errorText, replyOf } from '@/server/failures';
import {
  isComplete,
  useInsuranceEligibility,
  useInsuranceList,
  useInsuranceSuitableService,
} from '@/server/insurance';
import { useIsAdult, useOwnIdentity } from '@/shared/own-identity';
import { insuredShare, sessionPrice } from '@/shared/price/session-price';
import { ActionButton } from '@/ui-kit/button/ActionButton';
import { AppSpinner } from '@/ui-kit/button/AppSpinner';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { outline, shield } from '@/ui-kit/icons/draw';
import { clock } from '@/ui-kit/icons/shapes';
import { Sheet, type SheetState } from '@/ui-kit/sheets/Sheet';
import { type useSheet } from '@/ui-kit/sheets/use-sheet';
import { AppText } from '@/ui-kit/text/AppText';
import { LiveView } from '@/ui-kit/view/LiveView';
import { Row } from '@/ui-kit/view/Row';
import { Touchable } from '@/ui-kit/view/Touchable';

export enum BookMode {
  WithInsurance = 'WithInsurance',
  WithoutInsurance = 'WithoutInsurance',
}

interface ConfirmBookWithInsuranceModalProps {
  sheet: SheetState;
  /** The patient's share; missing while the insurer is asked. */
  insuranceCost: number | undefined;
  /** Without insurance. */
  appointment15MCost: number;
  /** Without insurance the membership pays. */
  isIncluded: boolean;
  /** Why the insurance can't be used. */
  errorMessage?: string;
  onConfirm: (mode: BookMode) => void;
}

/** Whether the insurer pays for the session. */
export function ConfirmBookWithInsuranceModal(props: ConfirmBookWithInsuranceModalProps) {
  const { sheet, insuranceCost, appointment15MCost, isIncluded, errorMessage, onConfirm } = props;
  const [chosen, setMode] = useState<BookMode>();
  const isKnown = insuranceCost !== undefined;
  const mode = errorMessage ? BookMode.WithoutInsurance : chosen;
  const priceOf = (text: string, amount: number) =>
    String(strings.formatString(text, { val: amountText(amount) }));
  const usualPrice = (text: string) =>
    isIncluded ? strings.includedInPlus : priceOf(text, appointment15MCost);

  return (
    <Sheet
      state={sheet}
      title={strings.BookMethod}
      action={
        <Row
          alignItems="center"
          justifyContent="space-between"
          style={styles.bar}
          {...recordedAs('Book_Now')}
        >
          <LiveView {...hiddenFromRecordings} aria-live="polite" style={styles.price}>
            {mode ? (
              <>
                <AppText look="note" variant="GrayBase">
                  {strings.price2}
                </AppText>
                <AppText look="text" strong>
                  {mode === BookMode.WithInsurance && isKnown
                    ? priceOf(strings.insuranceCost, insuranceCost)
                    : usualPrice(strings.insuranceCost)}
                </AppText>
              </>
            ) : null}
          </LiveView>
          <ActionButton
            btnText={strings.BookNow}
            enabled={Boolean(mode)}
            onPress={() => mode && onConfirm(mode)}
            btnStyle={styles.button}
          />
        </Row>
      }
    >
      <View
        {...hiddenFromRecordings}
        accessibilityRole="radiogroup"
        aria-label={strings.BookMethod}
        style={styles.options}
      >
        <OptionCard
          title={strings.GoWithOutInurance}
          isChosen={mode === BookMode.WithoutInsurance}
          onPress={() => setMode(BookMode.WithoutInsurance)}
          icon={<IconTile icon={clockIcon} variant="Orange02" />}
          price={usualPrice(strings.insuranceCostV2)}
        />
        {errorMessage ? (
          <AppText look="text" variant="GrayBase" textAlign="center">
            {errorMessage}
          </AppText>
        ) : (
          <OptionCard
            title={strings.GoWithInurance}
            description={isKnown ? strings.GoWithInuranceDesc : strings.askingInsurer}
            isChosen={mode === BookMode.WithInsurance}
            onPress={isKnown ? () => setMode(BookMode.WithInsurance) : undefined}
            icon={<IconTile icon={shieldIcon} variant="Blue03" />}
            price={isKnown ? priceOf(strings.insuranceCostV2, insuranceCost) : undefined}
          />
        )}
      </View>
    </Sheet>
  );
}

/** Insurers pay for sessions of this length. */
const MINUTES = 15;

/** A session that the insurer pays a part of. */
export type InsuredSession = {
  cchi: string;
  duration: SessionDuration;
  /** The patient's share. */
  insuranceCost: number;
  hijriBirthDate?: string;
};

type InsuranceOffer = {
  /** Without insurance, for this patient. */
  price: number;
  /** Absent while the insurer is asked, and when the insurance can't be used. */
  session?: InsuredSession;
  errorMessage?: string;
  /** The insurer doesn't pay for this consultant, so there is nothing to choose between. */
  isExcluded: boolean;
  /** Asks again where no answer arrived. */
  ask: () => void;
};

/**
 * What a patient with a policy pays here. The insurer may take minutes to answer, so the offer is shown
 * before that.
 */
export function useInsuranceOffer(
  consultant: ConsultantProfile,
  isWanted: boolean,
  /** What a member pays less without the insurance. */
  memberPercent = 0,
): {
  offer?: InsuranceOffer;
  /** It isn't known yet whether there is a policy that pays for this consultant. */
  isAsked: boolean;
} {
  const isPatient = Boolean(useUserId());
  const { data: settings } = useAppSettings();
  const isEnabled = isWanted && isPatient && Boolean(settings?.enableInsurance);
  const birthDate = useOwnIdentity()?.date_of_birth;
  const policies = useInsuranceList({ enabled: isEnabled, retryOnMount: false });
  const policy = policies.data?.[0];
  const isInsured = isEnabled && policy !== undefined;

  const isAdult = useIsAdult();
  const services = useInsuranceSuitableService(isInsured ? consultant.id : undefined, isAdult);
  const eligibility = useInsuranceEligibility(isInsured ? policy._id : undefined, false);
  const lengths = useGetDurations(isInsured);
  const duration = lengths.data?.find((one) => one.duration === MINUTES);
  const isAsked = isEnabled && [policies, services].some(({ data, isFetching }) => !data && isFetching);
  if (!isInsured) return { isAsked };

  // The reply is the list itself, or holds it as `data`. Any other reply excludes nobody.
  const list = asRecord(services.data).data ?? services.data;
  const hasNoService = Array.isArray(list) && !list.length;
  const price = sessionPrice(consultant.costValue, MINUTES);
  const isExcluded = hasNoService || (lengths.data !== undefined && !duration) || Number.isNaN(price);
  const cover = isComplete(eligibility.data) ? eligibility.data : undefined;
  const isUnanswered = Boolean(eligibility.data) && !cover;
  const missing = [services, eligibility, lengths].filter(({ data }) => !data);
  const failure = missing.find(({ isError }) => isError)?.error;
  const problem = () => {
    if (isExcluded) return strings.notWithInsurance;
    if (missing.some(({ isPaused }) => isPaused)) return strings.makeSureYourConnected;
    if (isUnanswered && !eligibility.isFetching) return strings.someThingWentWrong;
    return failure ? errorText(failure) : undefined;
  };
  const offer: InsuranceOffer = {
    price: sessionPrice(consultant.costValue, MINUTES, memberPercent),
    session:
      duration && cover && !isExcluded && !missing.length
        ? {
            cchi: policy._id,
            duration,
            insuranceCost: insuredShare(price, cover),
            hijriBirthDate: isHijriDOB(birthDate) ? birthDate : undefined,
          }
        : undefined,
    errorMessage: problem(),
    isExcluded,
    ask() {
      missing.forEach(({ error, refetch }) => error && !replyOf(error) && void refetch());
      if (isUnanswered) void eligibility.refetch();
    },
  };
  return { isAsked, offer };
}

const clockIcon = outline(clock);
const shieldIcon = outline(shield);

const IconTile = ({ icon, variant }: { icon: string; variant: ColorName }) => (
  <Row variant={variant} alignItems="center" justifyContent="center" style={styles.tile}>
    <AppIcon icon={icon} />
  </Row>
);

export interface SelectBookModalProps {
  sheet: ReturnType<typeof useSheet>;
  /** Both are called once the sheet has gone. */
  onBookInstant: () => void;
  onBookSchedule: () => void;
}

const kinds = ['instant', 'schedule'] as const;

/**
 * Whether a session begins now, with a specialist who is free, or at a chosen time.
 * @deprecated Nothing uses it; take `ConsultModal`.
 */
export function SelectBookModal({ sheet, onBookInstant, onBookSchedule }: SelectBookModalProps) {
  const [chosen, setChosen] = useState<(typeof kinds)[number]>();
  const book = () => sheet.close(chosen === 'instant' ? onBookInstant : onBookSchedule);
  return (
    <Sheet
      state={sheet}
      title={strings.BookMethod}
      action={
        <View {...recordedAs('Book_Now')}>
          <ActionButton btnText={strings.BookNow} enabled={Boolean(chosen)} onPress={book} />
        </View>
      }
    >
      <View accessibilityRole="radiogroup" aria-label={strings.BookMethod} style={styles.kinds}>
        {kinds.map((kind) => (
          <OptionCard
            key={kind}
            title={strings.BookSelect[kind]}
            description={strings.BookSelect[`${kind}_desc`]}
            isChosen={kind === chosen}
            onPress={() => setChosen(kind)}
          />
        ))}
      </View>
    </Sheet>
  );
}

interface OptionCardProps {
  title: string;
  description?: string;
  isChosen: boolean;
  /** Missing while it can't be chosen yet. */
  onPress?: () => void;
  icon?: ReactNode;
  /** Stands at the end. */
  price?: string;
}

/** One of two ways to book. */
function OptionCard({ title, description, isChosen, onPress, icon, price }: OptionCardProps) {
  const ink = isChosen ? 'BlueBase' : 'BlackBase';
  return (
    <Touchable
      accessibilityRole="radio"
      aria-checked={isChosen}
      aria-disabled={!onPress}
      activeOpacity={onPress ? 0.7 : 1}
      onPress={onPress}
      style={styles.target}
    >
      <Row
        alignItems="center"
        variant={isChosen ? 'Blue03' : 'WhiteBase'}
        borderVariant={isChosen ? 'BlueBase' : 'Gray03'}
        style={styles.card}
      >
        {icon}
        <View style={styles.texts}>
          <AppText look="text" strong variant={ink}>
            {title}
          </AppText>
          {description ? (
            <AppText look="note" variant={isChosen ? 'BlueBase' : 'GrayBase'}>
              {description}
            </AppText>
          ) : null}
        </View>
        {price ? (
          <AppText look="note" strong variant={ink}>
            {price}
          </AppText>
        ) : null}
        {onPress ? null : <AppSpinner size={24} />}
      </Row>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  options: { gap: down.edge },
  tile: { width: width(45), height: width(45), borderRadius: corner.box },
  bar: { gap: across.near },
  price: { flex: 1 },
  button: { width: width(183) },
  kinds: { gap: down.near },
  target: { borderRadius: corner.box },
  card: { borderWidth: 1, borderRadius: corner.box, padding: across.edge, gap: across.near },
  texts: { flex: 1, gap: down.tight },
});
