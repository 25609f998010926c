import { StyleSheet, View } from 'react-native';
import { HeaderCalendar } from '@/consultants/day-filter/HeaderCalendar';
import { type Keyword, KeywordPanel } from '@/consultants/name-search/Keywords';
import { KindHint } from '@/consultants/list/KindHint';
import { RamadanGoldenWarrantyBanner } from '@/consultants/list/RamadanGoldenWarrantyBanner';
import { type TimeWindow } from '@/server/consultants';
import { VariantView } from '@/ui-kit/view/VariantView';
import { VerticalSpacer } from '@/ui-kit/view/VerticalSpacer';
import { type ConsultantKind } from './ConsultantsV2HOC';

interface ListHeaderComponentProps {
  selectedTimeSlots: TimeWindow;
  setSelectedTimeSlots: (slots: TimeWindow) => void;
  /** Nothing while they don't show. */
  keywords: Keyword[] | undefined;
  onPickKeyword: (value: string) => void;
  onCloseKeywords: () => void;
  type: ConsultantKind;
  hideHint: boolean;
  /** The list was opened for a policy and shows only rows. */
  hideFilters: boolean;
}

/** Above the rows: the days, the guarantee, what others search for, and who these consultants are. */
export function ListHeaderComponent(props: ListHeaderComponentProps) {
  const { selectedTimeSlots, setSelectedTimeSlots, keywords, type, hideHint } = props;
  if (props.hideFilters) return <VerticalSpacer height={12} />;
  return (
    <View>
      <VariantView variant="WhiteBase">
        <HeaderCalendar selectedTimeSlots={selectedTimeSlots} setSelectedTimeSlots={setSelectedTimeSlots} />
        <RamadanGoldenWarrantyBanner />
        {keywords ? (
          <KeywordPanel keywords={keywords} onPick={props.onPickKeyword} onClose={props.onCloseKeywords} />
        ) : (
          <VerticalSpacer height={12} />
        )}
      </VariantView>
      {hideHint ? null : (
        <VariantView variant="WhiteSurface" style={styles.hint}>
          <Hint type={type} />
        </VariantView>
      )}
    </View>
  );
}

const styles = StyleSheet.create({ hint: { overflow: 'hidden' } });

/** Explains the consultants that the switch has brought up. */
export const Hint = ({ type }: { type: ConsultantKind }) => (
  <KindHint key={type} isDoctors={type === 'doctors'} />
);
