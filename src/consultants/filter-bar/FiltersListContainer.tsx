import { StyleSheet, View } from 'react-native';
import { usePolicies } from '@/consultants/search/use-policies';
import { type ListSearch } from '../search/use-consultants';
import { across, corner, down } from '@/foundation/look';
import { height } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { useColors } from '@/foundation/theme';
import { type SortChoice } from '@/server/consultants';
import { type OpenedList } from '@/shared/opened-list';
import { useIsAdult } from '@/shared/own-identity';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { outline } from '@/ui-kit/icons/draw';
import { Sheet, type SheetState } from '@/ui-kit/sheets/Sheet';
import { useSheet } from '@/ui-kit/sheets/use-sheet';
import { AppText } from '@/ui-kit/text/AppText';
import { AnimatedScalableButton } from '@/ui-kit/view/AnimatedScalableButton';
import { Row } from '@/ui-kit/view/Row';
import { FiltersList } from './FiltersList';
import { SortModal } from './SortModal';

interface FiltersListContainerProps extends ListSearch {
  opened: OpenedList;
}

/** The chips above a list with the three sheets that they open: its order, the patient's insurance, and Plus. */
export function FiltersListContainer({ opened, choices, choose }: FiltersListContainerProps) {
  const sort = useSheet();
  const insuranceConsultantsModal = useSheet();
  const halvioPlusConsultantsModal = useSheet();
  const setSortBy = (sortBy: SortChoice) => choose({ sortBy });
  return (
    <>
      <FiltersList
        opened={opened}
        choices={choices}
        choose={choose}
        isHalvioPlusScreen={Boolean(opened.companyId)}
        handlePresentModalPress={sort.open}
        showInsuranceConsultantsModal={insuranceConsultantsModal.open}
        showHalvioPlusConsultantsModal={halvioPlusConsultantsModal.open}
      />
      {/* Made afresh each time, so that it opens with the list's order. */}
      {sort.visible ? (
        <SortModal
          state={sort}
          isCompanyConsultants={opened.isCompanyConsultants}
          sortBy={choices.sortBy}
          setSortBy={setSortBy}
        />
      ) : null}
      {/* The policies are read again whenever it opens. */}
      {insuranceConsultantsModal.visible ? (
        <InsuranceConsultantsModal
          state={insuranceConsultantsModal}
          sortBy={choices.sortBy}
          setSortBy={setSortBy}
        />
      ) : null}
      <HalvioPlusConsultantsFilterModal
        state={halvioPlusConsultantsModal}
        isHalvioPlusConsultants={choices.isHalvioPlusConsultants}
        setIsHalvioPlusConsultants={(isHalvioPlusConsultants) => choose({ isHalvioPlusConsultants })}
      />
    </>
  );
}

interface InsuranceConsultantsModalProps {
  state: SheetState;
  sortBy: SortChoice;
  setSortBy: (sortBy: SortChoice) => void;
}

/** Limits a list to the consultants whom the patient's insurance pays for. */
export function InsuranceConsultantsModal({ state, sortBy, setSortBy }: InsuranceConsultantsModalProps) {
  const { data: policies = [] } = usePolicies();
  const adult = useIsAdult();
  return (
    <ViewByModal
      state={state}
      title={strings.insurance}
      only={strings.viewInsuranceConsultants}
      isLimited={Boolean(sortBy.insuranceConsultants)}
      setIsLimited={(isLimited) =>
        setSortBy({ ...sortBy, insuranceConsultants: isLimited && { cchi: policies[0]?._id, adult } })
      }
    />
  );
}

interface HalvioPlusConsultantsFilterModalProps {
  state: SheetState;
  isHalvioPlusConsultants: boolean;
  setIsHalvioPlusConsultants: (isHalvioPlusConsultants: boolean) => void;
}

/** Limits a list to the consultants of the Plus membership. */
const HalvioPlusConsultantsFilterModal = (props: HalvioPlusConsultantsFilterModalProps) => (
  <ViewByModal
    state={props.state}
    title={strings.halvioPlus}
    only={strings.showHalvioPlusConsultants}
    isLimited={props.isHalvioPlusConsultants}
    setIsLimited={props.setIsHalvioPlusConsultants}
  />
);

interface ViewByModalProps {
  state: SheetState;
  title: string;
  /** Names the consultants that the list can be limited to. */
  only: string;
  isLimited: boolean;
  setIsLimited: (isLimited: boolean) => void;
}

/** All consultants, or only those of one kind. A choice counts at once and closes the sheet. */
function ViewByModal({ state, title, only, isLimited, setIsLimited }: ViewByModalProps) {
  const choose = (limit: boolean) => () => {
    setIsLimited(limit);
    state.onClose();
  };
  return (
    <Sheet state={state} title={title}>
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

const allIcon = outline(`${card}${shield}`);
const onlyIcon = outline(`${card}${shield}M15.9 16.4l1.2 1.2 2-2.2M6 14.25h4`);
