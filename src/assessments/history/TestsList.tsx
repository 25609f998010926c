import { StyleSheet, View } from 'react-native';
import { across, down } from '@/foundation/look';
import { navigate } from '@/foundation/navigation';
import { strings } from '@/foundation/strings';
import { type TestResultRecord } from '@/server/assessments';
import { useSheet } from '@/ui-kit/sheets/use-sheet';
import { AppText } from '@/ui-kit/text/AppText';
import { Touchable } from '@/ui-kit/view/Touchable';
import { LastTest } from './LastTest';
import { SectionTitle } from './SectionTitle';
import { TestItem } from './TestItem';
import { TestItemModal } from './TestItemModal';

interface TestsListProps {
  /** The newest comes first. */
  data: readonly TestResultRecord[] | undefined;
  isLoading: boolean;
  isError: boolean;
  isRefetching: boolean;
  /** The page has shown the latest result already. */
  hidesLastTest?: boolean;
}

/** The newest results of all measures, and the way to the others. */
export function TestsList({ hidesLastTest = false, ...results }: TestsListProps) {
  const { data = [], isLoading, isError, isRefetching } = results;
  const sheet = useSheet<TestResultRecord>();
  return (
    <>
      {hidesLastTest ? <View style={styles.gap} /> : <LastTest {...results} />}
      {isLoading || isError || !data.length ? null : (
        <View style={styles.list}>
          <SectionTitle title={strings.record} isRefetching={isRefetching}>
            <Touchable activeOpacity={0.7} hitSlop={12} onPress={() => navigate('tests-record-list')}>
              <AppText look="note" strong variant="BlueBase">
                {strings.seeAll}
              </AppText>
            </Touchable>
          </SectionTitle>
          {data.slice(0, 4).map((item) => (
            <TestItem key={item._id} item={item} onPress={() => sheet.open(item)} />
          ))}
        </View>
      )}
      <TestItemModal state={sheet} />
    </>
  );
}

const styles = StyleSheet.create({
  gap: { height: down.edge },
  list: { paddingHorizontal: across.edge },
});
