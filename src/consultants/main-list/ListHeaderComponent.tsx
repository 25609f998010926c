import { StyleSheet, View } from 'react-native';
import { RamadanGoldenWarrantyBanner } from '@/consultants/filters/guarantee/RamadanGoldenWarrantyBanner';
import { HeaderCalendar } from '@/consultants/filters/list-day/HeaderCalendar';
import { type Keyword } from '@/consultants/keywords/KeywordItem';
import { KeywordPanel } from '@/consultants/keywords/KeywordPanel';
import { type TimeWindow } from '@/consultants/search';
import { useRouteParams } from '@/foundation/navigation/hooks';
import { VariantView } from '@/ui-kit/view/VariantView';
import { VerticalSpacer } from '@/ui-kit/view/VerticalSpacer';
import { Hint } from './Hint';
import { type ConsultantKind } from './use-main-list';

interface ListHeaderComponentProps {
  selectedTimeSlots: TimeWindow;
  setSelectedTimeSlots: (slots: TimeWindow) => void;
  /** Nothing while they don't show. */
  keywords: Keyword[] | undefined;
  onPickKeyword: (value: string) => void;
  onCloseKeywords: () => void;
  type: ConsultantKind;
  hideHint: boolean;
}

/** Above the rows: the days, the guarantee, what others search for, and who these consultants are. */
export function ListHeaderComponent(props: ListHeaderComponentProps) {
  const { selectedTimeSlots, setSelectedTimeSlots, keywords, type, hideHint } = props;
  const { insuranceData } = useRouteParams<'new-consultants-screen'>();
  if (insuranceData) return <VerticalSpacer height={12} />;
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
