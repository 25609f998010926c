/*
 * Draws a policy as a card with its insurer, state, membership number and expiry date, and a
 * placeholder of the same shape for the time of loading. The card decides nothing itself: the
 * screen says whether it is selected, and gets the policy's id back when the patient chooses it or
 * wants it deleted. A lone policy is drawn as plain content, several as radio buttons. The menu
 * and the warning stay outside the radio, so pressing them doesn't change the choice.
 */
import { StyleSheet, View } from 'react-native';
import { hiddenFromRecordings } from '@/foundation/analytics';
import { useClock } from '@/foundation/clock';
import { across, corner, down } from '@/foundation/look';
import { height, width } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { formatDate } from '@/foundation/text';
import { asMoment } from '@/server/app-types';
import { type InsurancePolicyRecord } from '@/server/insurance';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { outline, red } from '@/ui-kit/icons/draw';
import { bin } from '@/ui-kit/icons/shapes';
import { moreDots } from '@/ui-kit/icons/marks';
import { Menu, MenuItem } from '@/ui-kit/menu/Menu';
import { AppShimmerPlaceholder } from '@/ui-kit/states/AppShimmerPlaceholder';
import { StatusPill } from '@/ui-kit/states/StatusPill';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { Touchable } from '@/ui-kit/view/Touchable';
import { VariantView } from '@/ui-kit/view/VariantView';
import { expireIcon, idIcon, orangeAlertIcon } from '../icons';
import { InsurerMark, insurerName } from '../insurers';

interface InsuranceItemProps {
  item: InsurancePolicyRecord;
  /**
   * Colours the border, also on a lone policy, and sets the checked state where the card is a
   * radio button.
   */
  isSelected: boolean;
  /** There is nothing to choose. */
  isOnlyOne: boolean;
  /**
   * Locks the choice alone. The menu and the warning can still be pressed while a check is
   * running.
   */
  disabled: boolean;
  setSelectedInsurance: (policyId: string) => void;
  /**
   * Only asks for the deletion: the screen opens a sheet that has to be confirmed first.
   */
  setSelectedInsuranceToDelete: (policyId: string) => void;
  /** Why the cover couldn't be checked. */
  errorMessage?: string;
  /**
   * Takes no id, because the screen checks the chosen policy again, whichever card the warning was
   * pressed on.
   */
  onCheckAgain: () => void;
}

/** A policy with what the patient needs when a clinic asks for it. */
export function InsuranceItem(props: InsuranceItemProps) {
  const { item, isSelected, isOnlyOne, disabled, errorMessage } = props;
  // Also part of the menu's label, so that a screen reader can tell the menus of several cards
  // apart.
  const name = insurerName(item.insuranceCompanyName);
  // Made once for both branches below, so a policy looks the same whether or not it can be chosen.
  const contents = <PolicyFacts item={item} name={name} />;
  return (
    <View {...hiddenFromRecordings} style={styles.block}>
      <VariantView borderVariant={isSelected ? 'BlueBase' : 'Gray03'} style={styles.card}>
        {isOnlyOne ? (
          contents
        ) : (
          <Touchable
            accessibilityRole="radio"
            aria-checked={isSelected}
            disabled={disabled}
            activeOpacity={0.7}
            onPress={() => props.setSelectedInsurance(item._id)}
            style={styles.target}
          >
            {contents}
          </Touchable>
        )}
        {/* Beside what is pressed, not in it. */}
        <Row style={styles.menu}>
          <Menu label={`${strings.policyMenu}: ${name}`} button={<AppIcon icon={moreDots} />}>
            <MenuItem
              label={strings.delete}
              variant="RedBase"
              icon={<AppIcon icon={deleteIcon} size={16} />}
              onPress={() => props.setSelectedInsuranceToDelete(item._id)}
            />
          </Menu>
        </Row>
      </VariantView>
      {errorMessage ? (
        <Touchable activeOpacity={0.7} onPress={props.onCheckAgain} style={styles.target}>
          <Row alignItems="center" variant="Orange02" style={styles.warning}>
            <AppIcon icon={orangeAlertIcon} size={16} />
            <AppText look="tiny" style={styles.reason}>
              {errorMessage}
            </AppText>
            <AppText look="note" strong variant="BlueBase">
              {strings.checkAgain}
            </AppText>
          </Row>
        </Touchable>
      ) : null}
    </View>
  );
}

/**
 * Made once for the module and not on each render. It may stand below the component, which reads
 * it only when drawn, after the module has loaded.
 */
const deleteIcon = outline(bin, { color: red });

function PolicyFacts({ item, name }: { item: InsurancePolicyRecord; name: string }) {
  // Undefined when there is no usable date. The policy then counts as not active and a dash stands
  // for the date.
  const expiresAt = asMoment(item.expiryDate);
  // Goes by the clock hook, not by a time read once, so the state can change while the card is
  // shown. The comparison is strict: a policy that expires at moment 1000 is active at 999 and no
  // longer at 1000.
  const isActive = useClock((now) => expiresAt !== undefined && expiresAt > now);
  return (
    <View style={styles.facts}>
      <Row alignItems="center" style={styles.top}>
        <InsurerMark companyName={item.insuranceCompanyName} />
        <View style={styles.name}>
          <AppText look="text" strong numberOfLines={2}>
            {name}
          </AppText>
          <Row>
            {isActive ? (
              <StatusPill look={{ ground: 'GreenBase', text: 'BlackBase' }}>
                {strings.policyActive}
              </StatusPill>
            ) : (
              <StatusPill look={{ ground: 'RedBase', text: 'WhiteBase' }}>{strings.notActive}</StatusPill>
            )}
          </Row>
        </View>
        {/* Below the menu. */}
        <View style={styles.menuRoom} />
      </Row>
      <Row style={styles.halves}>
        <Fact icon={idIcon} label={strings.membershipId} value={item.insurancePlan.memberCardId} />
        <Fact
          icon={expireIcon}
          label={strings.expire}
          value={expiresAt === undefined ? '' : formatDate(expiresAt, 'DD MMM YYYY')}
        />
      </Row>
    </View>
  );
}

/**
 * An empty value becomes a dash, so both halves keep their height and a gap is seen as one.
 */
const Fact = ({ icon, label, value }: { icon: string; label: string; value: string }) => (
  <View style={styles.half}>
    <Row alignItems="center" style={styles.label}>
      <AppIcon icon={icon} size={20} />
      <AppText look="note" variant="Black02">
        {label}
      </AppText>
    </Row>
    <AppText look="text" strong>
      {value || '–'}
    </AppText>
  </View>
);

/**
 * A bar in the scaled sizes of the layout. `round` replaces the usual corners and isn't added to
 * them. The circle for the insurer's mark doesn't use this helper, as it needs `width` for both
 * sides: scaled by height, it could turn into an oval.
 */
const bar = (barWidth: number, barHeight: number, round?: object) => (
  <AppShimmerPlaceholder width={width(barWidth)} height={height(barHeight)} style={round ?? styles.bar} />
);

/** Stands for a policy that is on its way. */
export const LoadingInsuranceItem = () => (
  <VariantView aria-busy borderVariant="Gray03" style={[styles.card, styles.facts]}>
    <Row alignItems="center" style={styles.top}>
      <AppShimmerPlaceholder width={width(54)} height={width(54)} style={styles.round} />
      <View style={styles.name}>
        {bar(120, 22)}
        {bar(45, 24, styles.round)}
      </View>
    </Row>
    <Row style={styles.halves}>
      {[0, 1].map((half) => (
        <View key={half} style={[styles.half, styles.label]}>
          {bar(90, 20)}
          {bar(100, 20)}
        </View>
      ))}
    </Row>
  </VariantView>
);

/**
 * `menu` lies over the card and takes no room in it, which is why `menuRoom` keeps 24 units free
 * at the end of the top row; without it a long name would run beneath the button. The menu's row
 * spans the card, and 'box-none' lets presses beside the button through to the radio below. The
 * placeholder uses `card`, `facts` and `halves` too, so changes to these reach both.
 */
const styles = StyleSheet.create({
  block: { gap: down.close, marginBottom: down.edge },
  card: { borderWidth: 1, borderRadius: corner.box },
  target: { borderRadius: corner.box },
  facts: { gap: down.edge, padding: across.edge },
  top: { gap: across.near },
  name: { flex: 1, gap: down.tight },
  menuRoom: { width: width(24) },
  halves: { gap: across.edge },
  half: { flex: 1 },
  label: { gap: across.tight },
  menu: {
    position: 'absolute',
    top: down.edge,
    left: across.edge,
    right: across.edge,
    justifyContent: 'flex-end',
    pointerEvents: 'box-none',
  },
  warning: {
    gap: across.close,
    minHeight: 44,
    paddingHorizontal: across.near,
    paddingVertical: down.close,
    borderRadius: corner.box,
  },
  reason: { flex: 1, color: '#9A5B00' },
  bar: { borderRadius: corner.field },
  round: { borderRadius: corner.round },
});
