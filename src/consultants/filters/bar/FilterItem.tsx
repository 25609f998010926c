import { StyleSheet } from 'react-native';
import { width } from '@/foundation/sizing';
import { AppText } from '@/ui-kit/text/AppText';
import { Touchable } from '@/ui-kit/view/Touchable';
import { chipLook, chipSlop } from './chip-look';

export interface FilterItemProps {
  item: { name: string };
  isActive: boolean;
  setItem: () => void;
}

/** A filter of one tap. */
export function FilterItem({ item, isActive, setItem }: FilterItemProps) {
  return (
    <Touchable
      onPress={setItem}
      activeOpacity={0.7}
      aria-selected={isActive}
      hitSlop={chipSlop}
      style={styles.chip}
    >
      <AppText
        size={13}
        weight={isActive ? '500' : '400'}
        variant={isActive ? 'BlueBase' : 'BlackBase'}
        textAlign="center"
        style={styles.label}
      >
        {item.name}
      </AppText>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  chip: { ...chipLook, paddingHorizontal: width(12) },
  label: { lineHeight: width(22) },
});
