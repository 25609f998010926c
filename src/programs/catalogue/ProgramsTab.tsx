/*
 * Puts the catalogue into a tab by giving ProgramsScreen a plain title as its header. The lists,
 * their queries and the rule for guests stay in ProgramsScreen.
 */
import { StyleSheet, View } from 'react-native';
import { across, down } from '@/foundation/look';
import { strings } from '@/foundation/strings';
import { AppText } from '@/ui-kit/text/AppText';
import ProgramsScreen from './ProgramsScreen';

/** The programs as one of the app's tabs, which has no way back. */
export default function ProgramsTab() {
  // The role and level make the title a heading for screen readers.
  return (
    <ProgramsScreen
      header={
        <View style={styles.header}>
          <AppText accessibilityRole="header" aria-level={1} look="title">
            {strings.programs}
          </AppText>
        </View>
      }
    />
  );
}

const styles = StyleSheet.create({
  header: { paddingHorizontal: across.edge, paddingTop: down.far, paddingBottom: down.close },
});
