import { StyleSheet } from 'react-native';
import { across, corner } from '@/foundation/look';
import { height, width } from '@/foundation/sizing';
import { useColors } from '@/foundation/theme';
import { AppSpinner } from '@/ui-kit/button/AppSpinner';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { networkQualityIcon } from '../icons';
import { type ShownQuality } from './quality';

export function QualityCapsule({ quality, variant, textVariant, iconColor, text }: ShownQuality) {
  const colors = useColors();
  return (
    <Row
      variant={variant}
      alignItems="center"
      justifyContent="center"
      accessibilityLiveRegion="polite"
      style={styles.capsule}
    >
      {quality === 0 ? <AppSpinner size={20} /> : null}
      {typeof quality === 'number' && iconColor && text ? (
        <AppIcon icon={networkQualityIcon(colors[iconColor])} size={20} />
      ) : null}
      {text ? (
        <AppText look="text" variant={textVariant}>
          {text}
        </AppText>
      ) : null}
    </Row>
  );
}

const styles = StyleSheet.create({
  capsule: {
    height: height(40),
    minWidth: width(120),
    paddingHorizontal: width(16),
    borderRadius: corner.round,
    gap: across.tight,
  },
});
