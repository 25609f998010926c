import { StyleSheet } from 'react-native';
import { across, corner, TOUCH } from '@/foundation/look';
import { height, isIpad, width } from '@/foundation/sizing';
import { SvgMarkup } from '@/ui-kit/icons/SvgMarkup';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { Touchable } from '@/ui-kit/view/Touchable';

export interface LanguageMenuItemProps {
  /** The flag as vector markup. */
  svgIcon: string;
  LangText: string;
  onPress: () => void;
}

/** One entry of the open menu. */
export function LanguageMenuItem({ svgIcon, LangText, onPress }: LanguageMenuItemProps) {
  return (
    <Touchable accessibilityRole="menuitem" activeOpacity={0.7} onPress={onPress} style={styles.item}>
      <Row alignItems="center" style={styles.row}>
        <SvgMarkup xml={svgIcon} width={width(24)} height={width(16)} />
        <AppText look="body" style={styles.name}>
          {LangText}
        </AppText>
      </Row>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  item: { borderRadius: corner.field, outlineOffset: -4 },
  row: {
    height: Math.max(TOUCH, height(44) * (isIpad ? 1.15 : 1)),
    width: '100%',
    paddingHorizontal: across.edge,
    gap: 16,
  },
  name: { lineHeight: height(24) },
});
