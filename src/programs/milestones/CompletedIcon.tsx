import { StyleSheet } from 'react-native';
import { width } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { useColors } from '@/foundation/theme';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { readAs } from '@/ui-kit/view/read-aloud';
import { VariantView } from '@/ui-kit/view/VariantView';
import { checkIcon } from './icons';

const SIDE = width(24);

/** Whether the patient has done something of a stage. */
export function CompletedIcon({ completed }: { completed: boolean }) {
  const { GreenBase, GrayBase } = useColors();
  return (
    <VariantView
      {...readAs(completed ? strings.done : strings.notDoneYet)}
      variant={completed ? 'Green02' : 'Gray02'}
      borderVariant={completed ? 'GreenBase' : 'GrayBase'}
      style={styles.disc}
    >
      <AppIcon icon={checkIcon(completed ? GreenBase : GrayBase)} width={width(14)} height={width(10.5)} />
    </VariantView>
  );
}

const styles = StyleSheet.create({
  disc: {
    width: SIDE,
    height: SIDE,
    borderRadius: SIDE / 2,
    borderWidth: 1.5,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
