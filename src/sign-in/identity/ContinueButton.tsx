import { StyleSheet } from 'react-native';
import { corner, tall } from '@/foundation/look';
import { width } from '@/foundation/sizing';
import { useColors } from '@/foundation/theme';
import { AppSpinner } from '@/ui-kit/button/AppSpinner';
import { AppText } from '@/ui-kit/text/AppText';
import { AnimatedColorView } from '@/ui-kit/view/AnimatedColorView';
import { Touchable } from '@/ui-kit/view/Touchable';

interface ContinueButtonProps {
  label: string;
  onPress: () => void;
  enabled: boolean;
  /** A request is running. The button shows it and can't be pressed again. */
  isLoading: boolean;
}

/** Leads to the next step. Its colour shows whether everything needed is there. */
export function ContinueButton({ label, onPress, enabled, isLoading }: ContinueButtonProps) {
  const colors = useColors();
  return (
    <Touchable
      aria-label={label}
      aria-busy={isLoading}
      disabled={!enabled || isLoading}
      activeOpacity={0.75}
      onPress={onPress}
    >
      <AnimatedColorView state={enabled} colorRange={[colors.Gray01, colors.BlueBase]} style={styles.button}>
        {isLoading ? (
          <AppSpinner variant="WhiteBase" size={24} />
        ) : (
          <AppText look="body" strong textAlign="center" variant={enabled ? 'WhiteBase' : 'GrayBase'}>
            {label}
          </AppText>
        )}
      </AnimatedColorView>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  button: {
    minWidth: width(183),
    height: tall.button,
    borderRadius: corner.box,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
