import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { across, down, TOUCH } from '@/foundation/look';
import { height } from '@/foundation/sizing';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { Row } from '@/ui-kit/view/Row';
import { Touchable } from '@/ui-kit/view/Touchable';

/** Stands still above the home. */
export const HeaderRow = ({ children }: { children: ReactNode }) => (
  <Row alignItems="center" justifyContent="space-between" variant="WhiteBase" style={styles.header}>
    {children}
  </Row>
);

interface HeaderIconProps {
  icon: string;
  name: string;
  onPress: () => void;
  /** What `recordedAs` gives. */
  recorded: object;
  /** Lies on the icon. */
  children?: ReactNode;
}

/** What can be opened from the home's header. */
export function HeaderIcon({ icon, name, onPress, recorded, children }: HeaderIconProps) {
  return (
    <Touchable activeOpacity={0.7} aria-label={name} onPress={onPress} style={styles.target} {...recorded}>
      <View>
        <AppIcon icon={icon} />
        {children}
      </View>
    </Touchable>
  );
}

/** Icons grow with the window. */
const SIDE = Math.max(TOUCH, height(TOUCH));

const styles = StyleSheet.create({
  header: {
    // The same whatever stands in it.
    height: height(64),
    paddingTop: down.tight,
    gap: across.close,
    paddingHorizontal: across.edge,
    zIndex: 1,
  },
  target: { width: SIDE, height: SIDE, alignItems: 'center', justifyContent: 'center' },
});
