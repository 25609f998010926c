import { StyleSheet, View } from 'react-native';
import { AppSpinner } from '@/ui-kit/button/AppSpinner';
import { ConsultantsComponent } from './ConsultantsComponent';
import { type TabbedListsProps, useTabbedLists } from './use-tabbed-lists';

/** Lists of consultants in tabs. Which tabs there are may have to be asked first. */
export function ConsultantsHOC(props: TabbedListsProps) {
  const lists = useTabbedLists(props);
  if (!lists.isWaiting) return <ConsultantsComponent lists={lists} {...props} />;
  return (
    <View style={styles.waiting}>
      <AppSpinner size={40} />
    </View>
  );
}

const styles = StyleSheet.create({ waiting: { flex: 1, justifyContent: 'center' } });
