import { StyleSheet, View } from 'react-native';
import { store } from '@/foundation/store';
import { strings } from '@/foundation/strings';
import { usePrograms } from '@/server/programs';
import { extendResult } from '@/server/query';
import { SortHeader } from '@/shared/list-tabs/SortHeader';
import { useSorting } from '@/shared/list-tabs/use-sorting';
import { ProgramCardList } from '@/shared/program-card/ProgramCardList';

interface ProgramsListProps {
  /** Only those that the patient has joined and not finished. The server keeps their order. */
  isMyProgram?: boolean;
  /** How much a card covers at the lower edge, in points of the device. */
  bottomRoom?: number;
  /** Called when the patient pulls the list down without a connection. */
  sayOffline?: () => void;
}

/** Programs on the home, in the order that the patient chooses. */
export function ProgramsList({ isMyProgram = false, bottomRoom, sayOffline }: ProgramsListProps) {
  const { querySort, ...sorting } = useSorting();
  const programs = usePrograms(isMyProgram, false, querySort);
  const refresh = async () => {
    if (!store.getState().network.isConnected) return sayOffline?.();
    await programs.refetch();
  };
  return (
    <View style={styles.whole}>
      <SortHeader
        {...sorting}
        total={programs.totalCount}
        isLoaded={Boolean(programs.data)}
        forms={strings.programsWithVal}
      />
      <ProgramCardList
        pages={extendResult(programs, { refresh })}
        kind={isMyProgram ? 'joined' : 'all'}
        bottomRoom={bottomRoom}
      />
    </View>
  );
}

const styles = StyleSheet.create({ whole: { flex: 1 } });
