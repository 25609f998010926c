import { type Dispatch, type SetStateAction } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { CalendarModal } from '@/consultants/day-filter/CalendarModal';
import { idleRange, type TimeRange } from '@/consultants/day-filter/time-windows';
import { FiltersList } from '@/consultants/filter-bar/FiltersList';
import { SortModal } from '@/consultants/filter-bar/SortModal';
import { ConsultantRows } from '@/consultants/list/ConsultantRows';
import { KindHint } from '@/consultants/list/KindHint';
import { type Keyword, KeywordList, ThinStrip } from '@/consultants/name-search/Keywords';
import { ConsultantSearchField } from '../name-search/ConsultantSearchField';
import { useSearchText } from '@/consultants/name-search/use-search-text';
import { type ConsultantsResult, type ListSearch } from '@/consultants/search/use-consultants';
import { report } from '@/foundation/analytics';
import { consultantEvents } from '@/foundation/analytics/events/consultants';
import { envConfig } from '@/foundation/env-config';
import { useTimer } from '@/foundation/here';
import { height, width } from '@/foundation/sizing';
import { addDays, dayKey, startOfDay } from '@/shared/calendar/days';
import { type DayChip, DayStrip } from '@/shared/calendar/DayStrip';
import { type OpenedList } from '@/shared/opened-list';
import { useLeavingHeader } from '@/ui-kit/lists/use-leaving-header';
import { useSheet } from '@/ui-kit/sheets/use-sheet';
import { VariantView } from '@/ui-kit/view/VariantView';

export interface ConsultantsListWithCalenderProps extends ListSearch, DayFilterProps {
  list: ConsultantsResult;
  /** The list's tab: the kind of its consultants, or the id of their type. */
  tab: string;
  opened: OpenedList;
  /** The only list there is at the moment: nothing floats over it, and no kind needs an explanation. */
  isAlone: boolean;
  /** What others search for; nothing until the patient has turned to the search field. */
  keywords?: { data?: Keyword[]; isLoading: boolean; isError: boolean };
  handleInputChange: (text: string) => void;
  /** The list stands by itself, with a search and chips of its own. */
  coupleTherapy?: boolean;
}

/** Consultants under a strip of days that leaves while the patient reads on and comes back on the way up. */
export function ConsultantsListWithCalender(props: ConsultantsListWithCalenderProps) {
  const { list, tab, opened, isAlone, choices, choose } = props;
  const header = useLeavingHeader();
  return (
    <VariantView variant="WhiteSurface" style={styles.page}>
      {props.coupleTherapy ? <CoupleTherapyTools opened={opened} choices={choices} choose={choose} /> : null}
      <ConsultantRows
        list={list}
        opened={opened}
        choices={choices}
        hideFooter={isAlone}
        header={
          <Animated.View onLayout={header.onLayout} style={header.style}>
            <CalenderHint {...props} />
            {isAlone ? null : (
              <VariantView variant="WhiteSurface">
                <KindHint isDoctors={tab === 'doctors' || tab === envConfig.TypesDoctorID} />
              </VariantView>
            )}
          </Animated.View>
        }
        headerFrame={header.list}
        headerRoom={header.height}
        onScroll={header.onScroll}
      />
    </VariantView>
  );
}

type CalenderHintProps = Pick<
  ConsultantsListWithCalenderProps,
  'opened' | 'choose' | 'day' | 'setDay' | 'keywords' | 'handleInputChange'
>;

/** The days, and below them what others search for. */
const CalenderHint = ({ opened, choose, day, setDay, keywords, handleInputChange }: CalenderHintProps) => (
  <VariantView variant="WhiteBase">
    {/* A company's list has no days. */}
    {opened.companyId ? null : <ConsultantsCalenderHeader day={day} setDay={setDay} choose={choose} />}
    {keywords ? (
      <KeywordList
        keywordsData={keywords.data}
        keywordsLoading={keywords.isLoading && !keywords.isError}
        setItem={handleInputChange}
      />
    ) : (
      <ThinStrip />
    )}
  </VariantView>
);

/** Search, chips and order of a list that has no screen header to hold them. */
function CoupleTherapyTools({ opened, choices, choose }: ListSearch & { opened: OpenedList }) {
  const sort = useSheet();
  return (
    <>
      <SearchBar setName={(name) => choose({ name })} />
      <FiltersList opened={opened} choices={choices} choose={choose} handlePresentModalPress={sort.open} />
      <SortModal
        state={sort}
        setSortBy={(sortBy) => choose({ sortBy })}
        isCompanyConsultants={opened.isCompanyConsultants}
      />
    </>
  );
}

function SearchBar({ setName }: { setName: (name: string) => void }) {
  const search = useSearchText(setName);
  return (
    <VariantView variant="WhiteSurface" style={styles.search}>
      <ConsultantSearchField text={search.text} onChangeText={search.change} />
    </VariantView>
  );
}

/** What the days and their sheet show as chosen. The tabs share it: a day that was chosen in one holds in the others. */
export type DayFilter = {
  /** The day chip that applies, or -1. */
  selectedIndex: number;
  /** The day of the first chip when it was chosen. At midnight the chips move on, and the choice stays. */
  firstDay: string;
  /** The sheet's window applies. */
  isFromSheet: boolean;
  /** "YYYY-MM-DD" */
  selectedDay: string;
  timeRange: TimeRange;
};

export const noDayFilter = (): DayFilter => ({
  selectedIndex: -1,
  firstDay: dayKey(new Date()),
  isFromSheet: false,
  selectedDay: dayKey(new Date()),
  timeRange: idleRange,
});

interface DayFilterProps {
  day: DayFilter;
  setDay: Dispatch<SetStateAction<DayFilter>>;
}

/** A chip lights up first, because then the lists of all tabs load again. */
const LIGHT_FIRST = 200;

/** The moment that a clock here shows so many minutes after a day's midnight. */
function momentOf(day: string, minutes: number) {
  const date = startOfDay(day);
  date.setMinutes(minutes);
  return date.getTime();
}

/** The days above the tabbed lists, with the sheet for any other day and time. */
export function ConsultantsCalenderHeader({
  day,
  setDay,
  choose,
}: DayFilterProps & Pick<ListSearch, 'choose'>) {
  const sheet = useSheet();
  const timer = useTimer();
  const apply = (start: number | null, end: number | null) =>
    choose({ nearestIdleTimeStartDate: start, nearestIdleTimeEndDate: end });

  const isChosen = day.selectedIndex >= 0;
  const isLit = (chip: DayChip) => isChosen && chip.day === dayKey(addDays(day.firstDay, day.selectedIndex));

  const pressDay = (chip: DayChip, at: number) => {
    if (isLit(chip)) {
      setDay(noDayFilter());
      return timer.start(() => apply(null, null), LIGHT_FIRST);
    }
    report(consultantEvents.filteredByDay, { day: startOfDay(chip.day) });
    setDay({ ...noDayFilter(), selectedIndex: at });
    // What is left of the day, down to its last millisecond.
    const start = chip.day === dayKey(new Date()) ? Date.now() : momentOf(chip.day, 0);
    timer.start(() => apply(start, momentOf(chip.day, 1440) - 1), LIGHT_FIRST);
  };

  return (
    <View style={styles.days}>
      <DayStrip
        isLit={isLit}
        isApplied={day.isFromSheet || isChosen}
        onDayPress={pressDay}
        onCalendarPress={sheet.open}
      />
      {sheet.visible ? (
        <CalendarModal
          state={sheet}
          selectedDay={day.selectedDay}
          setSelectedDay={(selectedDay) => setDay((before) => ({ ...before, selectedDay }))}
          timeRange={day.timeRange}
          setTimeRange={(timeRange) => setDay((before) => ({ ...before, timeRange }))}
          onSearch={(selectedDay, timeRange) => {
            setDay({ ...noDayFilter(), isFromSheet: true, selectedDay, timeRange });
            apply(momentOf(selectedDay, timeRange[0]), momentOf(selectedDay, timeRange[1]));
          }}
          onClear={() => {
            setDay((before) => ({ ...before, selectedIndex: -1, isFromSheet: false }));
            apply(null, null);
          }}
        />
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, overflow: 'hidden' },
  search: {
    flexDirection: 'row',
    paddingTop: height(16),
    paddingBottom: height(8),
    paddingHorizontal: width(16),
    zIndex: 1,
  },
  days: { paddingHorizontal: width(16), paddingVertical: height(12) },
});
