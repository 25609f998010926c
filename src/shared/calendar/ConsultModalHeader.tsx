import { StyleSheet } from 'react-native';
import Animated, { FadeIn } from 'react-native-reanimated';
import { height, width } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { BackComponent } from '@/ui-kit/header/BackComponent';
import { AppPressableIcon } from '@/ui-kit/icons/AppPressableIcon';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { Spacer } from '@/ui-kit/view/Spacer';

export interface ConsultModalHeaderProps {
  onClose: () => void;
  onBack?: () => void;
  /** The sheet's page. Without one the sheet asks for a day and a time and nothing else. */
  page?: number;
}

/** The header of the sheets in which a session's day and time are chosen. */
export function ConsultModalHeader({ onClose, onBack, page }: ConsultModalHeaderProps) {
  const isHidden = page !== undefined && page >= 2;
  return (
    <Row alignItems="center" justifyContent="space-between" style={styles.row}>
      {onBack ? <BackComponent onPress={onBack} /> : <Spacer width={24} />}
      <Animated.View key={page} entering={FadeIn} aria-hidden={isHidden} style={isHidden && styles.hidden}>
        <AppText accessibilityRole="header" size={17} weight="500" textAlign="center">
          {page === 0 ? strings.newConsultation2 : strings.selectDate2}
        </AppText>
      </Animated.View>
      <AppPressableIcon type="close" onPress={onClose} />
    </Row>
  );
}

const styles = StyleSheet.create({
  row: { minHeight: height(24), marginBottom: height(16), paddingHorizontal: width(16) },
  hidden: { opacity: 0 },
});
