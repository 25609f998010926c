import { StyleSheet, View } from 'react-native';
import { hiddenFromRecordings } from '@/foundation/analytics';
import { across } from '@/foundation/look';
import { phoneWidth } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { type TestResultRecord, useGetTests } from '@/server/assessments';
import { AppHeader } from '@/ui-kit/header/AppHeader';
import { ListNote } from '@/ui-kit/lists/ListNote';
import { emptyIcon } from '@/ui-kit/lists/note-icons';
import { PagedList } from '@/ui-kit/lists/PagedList';
import { AppScreenContainer } from '@/ui-kit/screen/AppScreenContainer';
import { useSheet } from '@/ui-kit/sheets/use-sheet';
import { TestItem } from './TestItem';
import { TestItemModal } from './TestItemModal';

/** All results that the patient has saved. */
export default function TestsRecordList() {
  const tests = useGetTests();
  const sheet = useSheet<TestResultRecord>();
  return (
    <AppScreenContainer>
      <AppHeader title={strings.record} />
      <View {...hiddenFromRecordings} style={styles.list}>
        <PagedList
          pages={tests}
          renderItem={({ item }) => <TestItem item={item} onPress={() => sheet.open(item)} />}
          problem={{ title: strings.resultsNotLoaded, hint: strings.resultsNotLoadedHint }}
          empty={<ListNote icon={emptyIcon} title={strings.didNotMakeMeasure} />}
          onEndReachedThreshold={0.2}
          contentContainerStyle={styles.rows}
        />
      </View>
      <TestItemModal state={sheet} />
    </AppScreenContainer>
  );
}

const styles = StyleSheet.create({
  list: { flex: 1 },
  rows: { ...phoneWidth, flexGrow: 1, paddingHorizontal: across.edge },
});
