import { LinearGradient } from 'expo-linear-gradient';
import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { recordedAs, report } from '@/foundation/analytics';
import { programEvents } from '@/foundation/analytics/events/programs';
import { rememberPlace, useNoLoginUser } from '@/foundation/here';
import { useRtl } from '@/foundation/language';
import { locked, useLocked } from '@/foundation/locked';
import { across, corner, down, TOUCH } from '@/foundation/look';
import { navigate } from '@/foundation/navigation';
import { useRouteParams } from '@/foundation/navigation/hooks';
import { useCustomInsets, width } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { portionOf } from '@/foundation/text';
import { HalvioPlusSubscriptionModal } from '@/membership/usage';
import { useHalvioPlusSubscription } from '@/server/membership';
import { findRunningProgram, type ProgramDetails } from '@/server/programs';
import { Amount } from '@/shared/price/Amount';
import { pageWidth } from '@/shared/page-width';
import { ActionButton } from '@/ui-kit/button/ActionButton';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { information, outline } from '@/ui-kit/icons/draw';
import { crown } from '@/ui-kit/icons/shapes';
import { useSheet } from '@/ui-kit/sheets/use-sheet';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { Touchable } from '@/ui-kit/view/Touchable';
import { VariantView } from '@/ui-kit/view/VariantView';
import { useHasBand } from '../audio/use-has-band';
import { useProgramDetailsContext } from '../contexts';
import { type AlreadyJoined, AlreadyJoinedSheet } from './AlreadyJoinedSheet';

/** What the program costs, and the way to join it. Patients who have joined see neither. */
export function ProgramPriceFooter() {
  const { programSubscriptionId, programQuery } = useProgramDetailsContext();
  const program = programQuery.data;
  const { data: membership, isHalvioPlusSubscribed } = useHalvioPlusSubscription();
  const hasBand = useHasBand(program?._id);
  const { bottom } = useCustomInsets();
  // The player's band keeps the lower edge of the screen free by itself.
  const edge = hasBand ? 0 : bottom;
  // Only the route counts here: the patient's record may fail to load, and nobody must be asked to pay twice.
  if (programSubscriptionId || !program) return <View style={{ height: edge }} />;

  const amount = membership?.amount ?? 0;
  const bar = (
    <PriceBar
      program={program}
      discount={isHalvioPlusSubscribed ? amount : undefined}
      paddingBottom={edge + down.edge}
    />
  );
  return isHalvioPlusSubscribed ? <MemberFrame discountAmount={amount}>{bar}</MemberFrame> : bar;
}

interface PriceBarProps {
  program: ProgramDetails;
  /** The discount for members, in percent. */
  discount: number | undefined;
  paddingBottom: number;
}

function PriceBar({ program, discount, paddingBottom }: PriceBarProps) {
  const { price, oldPrice } = program;
  const isMember = discount !== undefined;
  return (
    <VariantView
      variant="WhiteBase"
      borderVariant="Gray03"
      style={[styles.bar, isMember && styles.rounded, { paddingBottom }]}
    >
      <Row alignItems="center" justifyContent="space-between" style={styles.contents}>
        <View style={styles.prices}>
          <Row alignItems="center" style={styles.label}>
            <AppText look="note" variant="Black02">
              {strings.priceBeforeVat}
            </AppText>
            {discount ? (
              <Row variant="Blue03" style={styles.pill}>
                <AppText look="badge" weight="700" variant="BlueBase">
                  {`-${discount}%`}
                </AppText>
              </Row>
            ) : null}
          </Row>
          <Row alignItems="center" style={styles.sums}>
            <Amount weight="700">{String(isMember ? portionOf(price, 100 - discount) : price)}</Amount>
            {oldPrice ? (
              <Amount isFormer look="note" weight="400" variant="GrayBase">
                {String(oldPrice)}
              </Amount>
            ) : null}
          </Row>
        </View>
        <JoinButton program={program} />
      </Row>
    </VariantView>
  );
}

const JOINING = 'join a program';

function JoinButton({ program }: { program: ProgramDetails }) {
  const { _id, name, price, duration } = program;
  const { programTreatmentPlanId, familyMember } = useRouteParams<'program-details'>();
  const isArabic = useRtl();
  const isGuest = useNoLoginUser();
  const already = useSheet<AlreadyJoined>();
  const choose = (isBoughtAgain?: boolean) =>
    navigate('program-consultants', {
      programId: _id,
      programDuration: duration,
      program,
      programTreatmentPlanId,
      familyMember,
      isBoughtAgain,
    });
  const join = async () => {
    report(programEvents.joinPressed, { _id, name, price, duration, isArabic });
    if (isGuest) return choose();
    const isStillHere = rememberPlace();
    const programSubscriptionId = await findRunningProgram(_id);
    if (!isStillHere()) return undefined;
    if (!programSubscriptionId) return choose();
    return already.open({ programId: _id, programSubscriptionId, onBuyAgain: () => choose(true) });
  };
  return (
    <View {...recordedAs('Program_Join_Now')} style={styles.button}>
      <ActionButton
        btnText={strings.joinNow}
        isLoading={useLocked(JOINING)}
        onPress={() => void locked(JOINING, join)}
      />
      <AlreadyJoinedSheet state={already} />
    </View>
  );
}

const white = { color: '#FFFFFF' };
const crownIcon = outline(crown, white);
const infoIcon = outline(information, white);
const frameColors = ['#2970FF', '#29CDFF'] as const;

/** Shows members that the price is theirs, and tells what the membership takes off. */
function MemberFrame({ discountAmount, children }: { discountAmount: number; children: ReactNode }) {
  const sheet = useSheet();
  const rtl = useRtl();
  return (
    <LinearGradient
      colors={rtl ? [frameColors[1], frameColors[0]] : frameColors}
      start={{ x: 0.05, y: 0.5 }}
      end={{ x: 1.2, y: 0.5 }}
      style={[styles.frame, styles.rounded]}
    >
      <Touchable activeOpacity={0.7} onPress={() => sheet.open()}>
        <Row alignItems="center" style={styles.strip}>
          <AppIcon icon={crownIcon} size={16} />
          <AppText look="note" strong variant="white" style={styles.plus}>
            {strings.halvioPlus}
          </AppText>
          <AppIcon icon={infoIcon} size={16} />
        </Row>
      </Touchable>
      {children}
      <HalvioPlusSubscriptionModal state={sheet} discountAmount={discountAmount} />
    </LinearGradient>
  );
}

const styles = StyleSheet.create({
  bar: { borderTopWidth: 1, paddingTop: down.near },
  contents: { ...pageWidth, paddingHorizontal: across.edge, gap: across.near },
  rounded: { borderTopLeftRadius: corner.box, borderTopRightRadius: corner.box },
  prices: { gap: down.tight, flexShrink: 1 },
  label: { gap: across.tight },
  pill: { borderRadius: corner.round, paddingHorizontal: across.close, paddingVertical: 2 },
  sums: { gap: across.close, flexWrap: 'wrap' },
  button: { flex: 1, maxWidth: width(183) },
  frame: { paddingHorizontal: 2 },
  strip: { ...pageWidth, minHeight: TOUCH, paddingHorizontal: across.near, gap: across.tight },
  plus: { flex: 1 },
});
