import { StyleSheet, View } from 'react-native';
import { useTimer } from '@/foundation/here';
import { across, down } from '@/foundation/look';
import { strings } from '@/foundation/strings';
import { SortType } from '@/server/app-types/sort-type';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { outline } from '@/ui-kit/icons/draw';
import { star } from '@/ui-kit/icons/shapes';
import { sarIcon } from '@/ui-kit/icons/money';
import { ChoiceCard } from '@/ui-kit/inputs/ChoiceCard';
import { Sheet } from '@/ui-kit/sheets/Sheet';
import { type useSheet } from '@/ui-kit/sheets/use-sheet';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';

/** Lets the patient see what was chosen before the sheet goes. */
const PAUSE = 500;

const demandIcon = outline('M3.75 16.75l5.5-5.5 3.5 3.5 7.5-7.5M15 7.25h5.25v5.25');
const rateIcon = outline(star);

const groups = () => [
  {
    title: strings.courseDemand,
    choices: [{ value: SortType.SORT_BY_SUBSCRIPTIONS, label: strings.courseMostDemanded, icon: demandIcon }],
  },
  {
    title: strings.courseRating,
    choices: [{ value: SortType.SORT_BY_RATE, label: strings.courseRatingHighest, icon: rateIcon }],
  },
  {
    title: strings.coursePrice,
    choices: [
      { value: SortType.DESC_SORT_BY_PRICE, label: strings.coursePriceHighest, icon: sarIcon },
      { value: SortType.ASC_SORT_BY_PRICE, label: strings.coursePriceLowest, icon: sarIcon },
    ],
  },
];

interface SortBottomSheetProps {
  state: ReturnType<typeof useSheet>;
  /** What is shown as chosen. */
  sort: SortType;
  setSort: (sort: SortType) => void;
}

/** The orders in which courses and programs can stand. */
export function SortBottomSheet({ state, sort, setSort }: SortBottomSheetProps) {
  const timer = useTimer();
  const choose = (value: SortType) => {
    setSort(value);
    timer.start(state.onClose, PAUSE);
  };
  return (
    <Sheet state={state} title={strings.courseSortBy}>
      <View accessibilityRole="radiogroup" aria-label={strings.courseSortBy} style={styles.groups}>
        {groups().map((group) => (
          <SortCard key={group.title} {...group} selectedValue={sort} onSelectedValue={choose} />
        ))}
      </View>
    </Sheet>
  );
}

interface SortCardProps {
  title: string;
  choices: { value: SortType; label: string; icon: string }[];
  selectedValue: SortType;
  onSelectedValue: (value: SortType) => void;
}

const SortCard = ({ title, choices, selectedValue, onSelectedValue }: SortCardProps) => (
  <View style={styles.group}>
    <AppText look="text" strong>
      {title}
    </AppText>
    <Row style={styles.choices}>
      {choices.map(({ value, label, icon }) => (
        <ChoiceCard
          key={value}
          label={label}
          isChosen={value === selectedValue}
          onPress={() => onSelectedValue(value)}
          icon={
            <AppIcon
              icon={icon}
              variant={value === selectedValue ? 'BlueBase' : 'GrayBase'}
              variantType={icon === sarIcon ? 'fill' : 'stroke'}
            />
          }
          style={styles.choice}
        />
      ))}
    </Row>
  </View>
);

const styles = StyleSheet.create({
  groups: { gap: down.apart, paddingBottom: down.edge },
  group: { gap: down.near },
  choices: { gap: across.edge },
  choice: { flex: 1 },
});
