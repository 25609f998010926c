import { StyleSheet } from 'react-native';
import { across, down } from '@/foundation/look';
import { strings } from '@/foundation/strings';
import { helpLines } from '@/shared/help-lines';
import { NumberItem } from '@/ui-kit/button/NumberItem';
import { CollectionScreen } from '@/ui-kit/collapsing/CollectionScreen';
import { PagedList } from '@/ui-kit/lists/PagedList';

/** The numbers are built into the app, so that they work without a connection. */
const pages = {
  data: Object.values(helpLines),
  isError: false,
  isPaused: false,
  isRefetching: false,
  refetch() {},
};

/** Public help lines. A tap calls one. */
export default function ImportantNumbers() {
  return (
    <CollectionScreen title={strings.numbersImportant}>
      {(frame) => (
        <PagedList
          {...frame}
          noRefresh
          inColumns
          pages={pages}
          keyExtractor={({ number }) => number}
          renderItem={({ item }) => <NumberItem number={item} />}
          lineStyle={styles.line}
          contentContainerStyle={styles.list}
        />
      )}
    </CollectionScreen>
  );
}

const styles = StyleSheet.create({
  list: { paddingHorizontal: across.edge, paddingTop: down.close },
  line: { marginBottom: down.near },
});
