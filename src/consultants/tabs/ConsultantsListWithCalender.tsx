import { StyleSheet } from 'react-native';
import Animated from 'react-native-reanimated';
import { type Keyword, KeywordList, ThinStrip } from '@/consultants/name-search/Keywords';
import { ConsultantRows } from '@/consultants/list/ConsultantRows';
import { EmptyComponent, type Narrowing } from '@/consultants/list/EmptyComponent';
import { KindHint } from '@/consultants/list/KindHint';
import { type ConsultantsResult, type OpenedList } from '@/consultants/search/use-consultants';
import { envConfig } from '@/foundation/env-config';
import { useLeavingHeader } from '@/ui-kit/lists/use-leaving-header';
import { useReturnToTop } from '@/ui-kit/lists/use-return-to-top';
import { VariantView } from '@/ui-kit/view/VariantView';
import { ConsultantsCalenderHeader } from './ConsultantsCalenderHeader';
import { type CoupleTherapy, CoupleTherapyTools } from './CoupleTherapyTools';
import { type DayFilter } from './use-day-filter';

export interface ConsultantsListWithCalenderProps extends Omit<CalenderHintProps, 'hideDays'> {
  list: ConsultantsResult;
  /** The list's tab: the kind of its consultants, or the id of their type. */
  tab: string;
  opened: OpenedList;
  /** The only list there is at the moment: nothing floats over it, and no kind needs an explanation. */
  isAlone: boolean;
  narrowing: Narrowing;
  /** For a list of couples' consultants that stands by itself, with a search and chips of its own. */
  coupleTherapy?: CoupleTherapy;
}

/** Consultants under a strip of days that leaves while somebody reads on and comes back on the way up. */
export function ConsultantsListWithCalender(props: ConsultantsListWithCalenderProps) {
  const { list, tab, opened, isAlone, narrowing, coupleTherapy } = props;
  const { transferredAppointmentId, companyId, isOffer50Discount, organizationId } = opened;
  const header = useLeavingHeader();
  const rows = useReturnToTop(list.searchId);

  return (
    <VariantView variant="WhiteSurface" style={styles.page}>
      {coupleTherapy ? (
        <CoupleTherapyTools scrollY={header.scrollY} list={coupleTherapy} opened={opened} />
      ) : null}
      <ConsultantRows
        ref={rows}
        list={list}
        card={{ transferredAppointmentId, companyId, isOffer50Discount, organizationId }}
        hideFooter={isAlone}
        empty={<EmptyComponent {...narrowing} />}
        header={
          <Animated.View onLayout={header.onLayout} style={header.style}>
            <CalenderHint
              day={props.day}
              hideDays={Boolean(companyId)}
              setNearestIdleTimeStartDate={props.setNearestIdleTimeStartDate}
              setNearestIdleTimeEndDate={props.setNearestIdleTimeEndDate}
              keywords={props.keywords}
              handleInputChange={props.handleInputChange}
            />
            {isAlone ? null : (
              <VariantView variant="WhiteSurface">
                <Hint tab={tab} />
              </VariantView>
            )}
          </Animated.View>
        }
        headerFrameStyle={header.frameStyle}
        headerRoom={header.height}
        onScroll={header.onScroll}
      />
    </VariantView>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, overflow: 'hidden' } });

export interface CalenderHintProps {
  day: DayFilter;
  /** A company's list has no days. */
  hideDays: boolean;
  setNearestIdleTimeStartDate: (start: number | null) => void;
  setNearestIdleTimeEndDate: (end: number | null) => void;
  /** What others search for; nothing until somebody has turned to the search field. */
  keywords?: { data?: Keyword[]; isLoading: boolean; isError: boolean };
  handleInputChange: (text: string) => void;
}

/** Above the rows of a tab: the days, and what others search for. */
function CalenderHint({ day, hideDays, keywords, handleInputChange, ...setters }: CalenderHintProps) {
  return (
    <VariantView variant="WhiteBase">
      {hideDays ? null : <ConsultantsCalenderHeader {...day} {...setters} />}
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
}

const Hint = ({ tab }: { tab: string }) => (
  <KindHint isDoctors={tab === 'doctors' || tab === envConfig.TypesDoctorID} />
);
