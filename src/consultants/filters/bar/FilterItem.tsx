import { StyleSheet } from 'react-native';
import { width } from '@/foundation/sizing';
import { AppText } from '@/ui-kit/text/AppText';
import { Touchable } from '@/ui-kit/view/Touchable';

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
      hitSlop={hitSlop}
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

const hitSlop = { top: 6, bottom: 6 };

const styles = StyleSheet.create({
  chip: {
    height: width(32),
    paddingHorizontal: width(12),
    borderWidth: 1,
    borderColor: '#F2F3F4',
    borderRadius: 32,
    justifyContent: 'center',
  },
  label: { lineHeight: width(22) },
});
