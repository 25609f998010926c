import { StyleSheet } from 'react-native';
import { across, corner, tall } from '@/foundation/look';
import { phoneWidth } from '@/foundation/sizing';
import { AppText } from '@/ui-kit/text/AppText';
import { Touchable } from '@/ui-kit/view/Touchable';
import { VariantView } from '@/ui-kit/view/VariantView';

interface SheetButtonProps {
  label: string;
  onPress: () => void;
}

/** The one button of a small sheet. */
export function SheetButton({ label, onPress }: SheetButtonProps) {
  return (
    <Touchable gestureHandler activeOpacity={0.7} onPress={onPress} style={phoneWidth}>
      <VariantView variant="BlueBase" style={styles.box}>
        <AppText variant="WhiteBase" look="body" strong textAlign="center">
          {label}
        </AppText>
      </VariantView>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  box: {
    height: tall.button,
    marginHorizontal: across.edge,
    borderRadius: corner.box,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
