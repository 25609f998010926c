import { StyleSheet } from 'react-native';
import { corner, down } from '@/foundation/look';
import { width } from '@/foundation/sizing';
import { useColors } from '@/foundation/theme';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { AppText } from '@/ui-kit/text/AppText';
import { Touchable } from '@/ui-kit/view/Touchable';

interface GenderOptionProps {
  face: string;
  label: string;
  onPress: () => void;
}

export function GenderOption({ face, label, onPress }: GenderOptionProps) {
  const colors = useColors();
  return (
    <Touchable activeOpacity={0.6} onPress={onPress} style={[styles.card, { borderColor: colors.Gray01 }]}>
      <AppIcon icon={face} size={40} />
      <AppText look="body" strong textAlign="center">
        {label}
      </AppText>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  card: {
    flex: 1,
    minWidth: width(150),
    alignItems: 'center',
    justifyContent: 'center',
    gap: down.close,
    borderWidth: 1,
    borderRadius: corner.box,
  },
});
