/*
 * Shows the permission text beside a check box, with the whole row as one button. The answer is
 * the caller's: a press reports the opposite of `isGiven`, and the box changes once the caller
 * passes that back.
 */
import { StyleSheet } from 'react-native';
import { across } from '@/foundation/look';
import { strings } from '@/foundation/strings';
import { CheckBox } from '@/ui-kit/inputs/CheckBox';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { Touchable } from '@/ui-kit/view/Touchable';

interface ConsentProps {
  isGiven: boolean;
  onChange: (isGiven: boolean) => void;
}

export function Consent({ isGiven, onChange }: ConsentProps) {
  return (
    <Touchable
      accessibilityRole="checkbox"
      aria-checked={isGiven}
      activeOpacity={0.7}
      onPress={() => onChange(!isGiven)}
    >
      <Row alignItems="center" style={styles.row}>
        <CheckBox isChecked={isGiven} size={24} />
        <AppText look="text" style={styles.text}>
          {strings.yaqeenPermissionMessage}
        </AppText>
      </Row>
    </Touchable>
  );
}

/**
 * `flex` gives the text the width that the box leaves, so a long message wraps inside the row.
 */
const styles = StyleSheet.create({ row: { gap: across.near, minHeight: 44 }, text: { flex: 1 } });
