import { StyleSheet, View } from 'react-native';
import Animated, { FadeIn } from 'react-native-reanimated';
import { height, width } from '@/foundation/sizing';
import { BackComponent } from '@/ui-kit/header/BackComponent';
import { AppPressableIcon } from '@/ui-kit/icons/AppPressableIcon';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';

interface SheetHeaderProps {
  title?: string;
  /** The title fades in anew with each step. */
  step?: number;
  onBack?: () => void;
  onClose: () => void;
}

export function SheetHeader({ title, step, onBack, onClose }: SheetHeaderProps) {
  return (
    <Row alignItems="center" justifyContent="space-between" style={styles.row}>
      {onBack ? <BackComponent onPress={onBack} /> : <View style={styles.end} />}
      {title ? (
        <Animated.View key={step} entering={FadeIn} style={styles.title}>
          <AppText accessibilityRole="header" size={17} weight="500" textAlign="center">
            {title}
          </AppText>
        </Animated.View>
      ) : null}
      <AppPressableIcon type="close" onPress={onClose} />
    </Row>
  );
}

const styles = StyleSheet.create({
  row: { minHeight: height(40), paddingHorizontal: width(16) },
  end: { width: height(24) },
  title: { flexShrink: 1 },
});
