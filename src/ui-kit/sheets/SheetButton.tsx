import { StyleSheet } from 'react-native';
import { height, phoneWidth, width } from '@/foundation/sizing';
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
        <AppText variant="WhiteBase" size={17} weight="500" textAlign="center">
          {label}
        </AppText>
      </VariantView>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  box: {
    height: height(56),
    marginHorizontal: width(16),
    borderRadius: 8,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
