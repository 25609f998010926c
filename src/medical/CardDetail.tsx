import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { across, down } from '@/foundation/look';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';

interface CardDetailProps {
  icon: string;
  label: string;
  children: ReactNode;
}

/** One of the facts side by side on the card of an order or a prescription. */
export const CardDetail = ({ icon, label, children }: CardDetailProps) => (
  <Row style={styles.detail}>
    {/* Beside a long word a bare icon gives way. */}
    <View>
      <AppIcon icon={icon} size={20} />
    </View>
    <View style={styles.words}>
      <AppText look="note" variant="Black02">
        {label}
      </AppText>
      {children}
    </View>
  </Row>
);

/** Latin digits and "AM" run from the left. */
export const CardValue = ({ children }: { children: string }) => (
  <AppText look="note" strong style={styles.value}>
    {children}
  </AppText>
);

const styles = StyleSheet.create({
  detail: { flex: 1, gap: across.tight },
  words: { flexShrink: 1, gap: down.tight, alignItems: 'stretch' },
  value: { writingDirection: 'ltr' },
});
