import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { across, corner, down } from '@/foundation/look';
import { AppSpinner } from '@/ui-kit/button/AppSpinner';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { Touchable } from '@/ui-kit/view/Touchable';

interface OptionCardProps {
  title: string;
  description?: string;
  isChosen: boolean;
  /** Missing while it can't be chosen yet. */
  onPress?: () => void;
  icon?: ReactNode;
  /** Stands at the end. */
  price?: string;
}

/** One of two ways to book. */
export function OptionCard({ title, description, isChosen, onPress, icon, price }: OptionCardProps) {
  const ink = isChosen ? 'BlueBase' : 'BlackBase';
  return (
    <Touchable
      accessibilityRole="radio"
      aria-checked={isChosen}
      aria-disabled={!onPress}
      activeOpacity={onPress ? 0.7 : 1}
      onPress={onPress}
      style={styles.target}
    >
      <Row
        alignItems="center"
        variant={isChosen ? 'Blue03' : 'WhiteBase'}
        borderVariant={isChosen ? 'BlueBase' : 'Gray03'}
        style={styles.card}
      >
        {icon}
        <View style={styles.texts}>
          <AppText look="text" strong variant={ink}>
            {title}
          </AppText>
          {description ? (
            <AppText look="note" variant={isChosen ? 'BlueBase' : 'GrayBase'}>
              {description}
            </AppText>
          ) : null}
        </View>
        {price ? (
          <AppText look="note" strong variant={ink}>
            {price}
          </AppText>
        ) : null}
        {onPress ? null : <AppSpinner size={24} />}
      </Row>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  target: { borderRadius: corner.box },
  card: { borderWidth: 1, borderRadius: corner.box, padding: across.edge, gap: across.near },
  texts: { flex: 1, gap: down.tight },
});
