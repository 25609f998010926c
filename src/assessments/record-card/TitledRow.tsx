import { type ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { across, down } from '@/foundation/look';
import { type ColorName } from '@/foundation/theme';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';

interface TitledRowProps {
  emblem: ReactNode;
  title: string;
  hint: string;
  hintVariant?: ColorName;
  /** At the reading end. */
  children: ReactNode;
  style?: StyleProp<ViewStyle>;
}

/** What a card below a result offers. */
export const TitledRow = ({ emblem, title, hint, hintVariant = 'Black02', ...props }: TitledRowProps) => (
  <Row alignItems="center" style={[styles.row, props.style]}>
    {emblem}
    <View style={styles.texts}>
      <AppText look="text" strong>
        {title}
      </AppText>
      <AppText look="note" variant={hintVariant}>
        {hint}
      </AppText>
    </View>
    {props.children}
  </Row>
);

const styles = StyleSheet.create({
  row: { gap: across.near },
  texts: { flex: 1, gap: down.tight },
});
