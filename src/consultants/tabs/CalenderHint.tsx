import { ConsultantsCalenderHeader } from '@/consultants/filters/tab-day/ConsultantsCalenderHeader';
import { type Keyword } from '@/consultants/keywords/KeywordItem';
import { KeywordList, ThinStrip } from '@/consultants/keywords/KeywordList';
import { VariantView } from '@/ui-kit/view/VariantView';
import { type DayFilter } from './use-day-filter';

export interface CalenderHintProps {
  day: DayFilter;
  setNearestIdleTimeStartDate: (start: number | null) => void;
  setNearestIdleTimeEndDate: (end: number | null) => void;
  /** What others search for; nothing until somebody has turned to the search field. */
  keywords?: { data?: Keyword[]; isLoading: boolean; isError: boolean };
  handleInputChange: (text: string) => void;
}

/** Above the rows of a tab: the days, and what others search for. */
export function CalenderHint({ day, keywords, handleInputChange, ...setters }: CalenderHintProps) {
  return (
    <VariantView variant="WhiteBase">
      <ConsultantsCalenderHeader {...day} {...setters} />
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
