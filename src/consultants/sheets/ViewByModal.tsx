/*
 * Offers two sheets that limit a list, one by insurance and one by Plus, both drawn by
 * `ViewByModal` as a pair of radio options. The sheets keep no choice themselves: `isLimited`
 * comes from the caller's state, and a tap writes back to it. For Plus that state is a plain
 * boolean. For insurance it is a field inside the list's order, so `OpenModal` translates between
 * the two.
 */
import { StyleSheet, View } from 'react-native';
import { useInsuranceList, useIsAdult } from '@/consultants/search/insurance';
import { across, corner, down } from '@/foundation/look';
import { height } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { useColors } from '@/foundation/theme';
import { type SortChoice } from '@/server/consultants';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { outline } from '@/ui-kit/icons/draw';
import { Sheet, type SheetState } from '@/ui-kit/sheets/Sheet';
import { AppText } from '@/ui-kit/text/AppText';
import { AnimatedScalableButton } from '@/ui-kit/view/AnimatedScalableButton';
import { Row } from '@/ui-kit/view/Row';

interface InsuranceConsultantsModalProps {
  insuranceConsultantsModal: SheetState;
  sortBy: SortChoice;
  /**
   * Called with an updater only, so the setter behind it must accept a function.
   */
  setSortBy: (change: (sortBy: SortChoice) => SortChoice) => void;
}

/** Limits a list to the consultants whom the patient's insurance pays for. */
export function InsuranceConsultantsModal(props: InsuranceConsultantsModalProps) {
  // The check sits outside `OpenModal` because hooks can't be called conditionally: this way they
  // run only while the sheet is visible.
  return props.insuranceConsultantsModal.visible ? <OpenModal {...props} /> : null;
}

/** The policies are read anew whenever the sheet opens. */
function OpenModal({ insuranceConsultantsModal, sortBy, setSortBy }: InsuranceConsultantsModalProps) {
  // The default stands in until there is data, so that `policies[0]` can be read at any time.
  const { data: policies = [] } = useInsuranceList();
  const adult = useIsAdult();
  // Changes one field and keeps the rest of the latest order. With `cost` at 'ASC', choosing the
  // limit leaves 'ASC' and stores the id of the first policy along with `adult`; choosing all
  // consultants stores false, which `Boolean` below reads as not limited.
  const choose = (isLimited: boolean) =>
    setSortBy((before) => ({
      ...before,
      insuranceConsultants: isLimited && { cchi: policies[0]?._id, adult },
    }));
  return (
    <ViewByModal
      modal={insuranceConsultantsModal}
      title={strings.insurance}
      only={strings.viewInsuranceConsultants}
      isLimited={Boolean(sortBy.insuranceConsultants)}
      setIsLimited={choose}
    />
  );
}

interface HalvioPlusConsultantsFilterModalProps {
  halvioPlusConsultantsModal: SheetState;
  isHalvioPlusConsultants: boolean;
  setIsHalvioPlusConsultants: (isHalvioPlusConsultants: boolean) => void;
}

/** Limits a list to the consultants whom the membership includes. */
export function HalvioPlusConsultantsFilterModal(props: HalvioPlusConsultantsFilterModalProps) {
  // Nothing has to be loaded for this sheet, so it passes its state straight on without a mounting
  // step of its own.
  return (
    <ViewByModal
      modal={props.halvioPlusConsultantsModal}
      title={strings.halvioPlus}
      only={strings.showHalvioPlusConsultants}
      isLimited={props.isHalvioPlusConsultants}
      setIsLimited={props.setIsHalvioPlusConsultants}
    />
  );
}

interface ViewByModalProps {
  modal: SheetState;
  title: string;
  /** Names the consultants that the list can be limited to. */
  only: string;
  isLimited: boolean;
  setIsLimited: (isLimited: boolean) => void;
}

/** All consultants, or only those of one kind. A choice counts at once and closes the sheet. */
export function ViewByModal({ modal, title, only, isLimited, setIsLimited }: ViewByModalProps) {
  // Called during render with the limit and returns the handler for the tap. Passing `choose`
  // itself to `onPress` would change nothing, as it would only return another function.
  const choose = (limit: boolean) => () => {
    setIsLimited(limit);
    modal.onClose();
  };
  // The options are exact opposites of `isLimited`, so one of them is always marked. A tap on the
  // marked one sets the same value again and still closes the sheet.
  return (
    <Sheet state={modal} title={title}>
      <View accessibilityRole="radiogroup" aria-label={strings.viewBy} style={styles.content}>
        <AppText look="body" strong textAlign="center">
          {strings.viewBy}
        </AppText>
        <Option
          icon={allIcon}
          label={strings.viewAllConsultants}
          isChosen={!isLimited}
          onPress={choose(false)}
        />
        <Option icon={onlyIcon} label={only} isChosen={isLimited} onPress={choose(true)} />
      </View>
    </Sheet>
  );
}

interface OptionProps {
  icon: string;
  label: string;
  isChosen: boolean;
  onPress: () => void;
}

function Option({ icon, label, isChosen, onPress }: OptionProps) {
  const colors = useColors();
  // An option that isn't chosen has a border in its background colour, so it looks borderless but
  // keeps the same size.
  const look = isChosen
    ? { backgroundColor: colors.Blue03, borderColor: colors.Blue01 }
    : { backgroundColor: colors.Gray03, borderColor: colors.Gray03 };
  return (
    <AnimatedScalableButton
      accessibilityRole="radio"
      aria-checked={isChosen}
      aria-label={label}
      onPress={onPress}
    >
      <Row alignItems="center" style={[styles.option, look]}>
        <AppIcon icon={icon} variant={isChosen ? 'BlueBase' : 'GrayBase'} variantType="stroke" />
        <AppText look="text" variant={isChosen ? 'BlueBase' : 'BlackBase'} style={styles.label}>
          {label}
        </AppText>
      </Row>
    </AnimatedScalableButton>
  );
}

/**
 * `minHeight` lets an option grow with a label that wraps, and `flexShrink` makes a long label
 * wrap beside the icon.
 */
const styles = StyleSheet.create({
  content: { paddingVertical: down.close, gap: down.edge },
  option: {
    minHeight: height(48),
    paddingHorizontal: across.edge,
    borderWidth: 1,
    borderRadius: corner.box,
    gap: across.close,
  },
  label: { flexShrink: 1 },
});

// A card, and in front of its lower corner the shield of what is covered.
const card = 'M21.25 9.5V7.75a3 3 0 0 0-3-3H5.75a3 3 0 0 0-3 3v7.5a3 3 0 0 0 3 3h5.5M2.75 9h18.5';
const shield =
  'M17.5 11.75c1.1.75 2.35 1.2 3.75 1.3v2.95c0 2.35-1.45 4.15-3.75 5.25-2.3-1.1-3.75-2.9-3.75-5.25v-2.95c1.4-.1 2.65-.55 3.75-1.3z';

/**
 * The pieces can be joined without a separator because each begins with an absolute `M`, which
 * starts a new stroke at its own point. Both icons are built once, when the module loads.
 */
const allIcon = outline(`${card}${shield}`);
const onlyIcon = outline(`${card}${shield}M15.9 16.4l1.2 1.2 2-2.2M6 14.25h4`);
