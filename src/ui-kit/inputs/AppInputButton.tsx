import { StyleSheet, View, type GestureResponderEvent } from 'react-native';
import { useRtl } from '@/foundation/language';
import { across, corner, down } from '@/foundation/look';
import { useColors } from '@/foundation/theme';
import { SvgMarkup } from '@/ui-kit/icons/SvgMarkup';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { Touchable } from '@/ui-kit/view/Touchable';

interface AppInputButtonProps {
  titleText?: string;
  /** The current value. */
  dataText?: string;
  placeHolder?: string;
  /** Vector markup before the value. */
  svgIcon?: string;
  /** Vector markup at the far end, mostly a chevron. */
  clickSvgIcon?: string;
  onPress?: (event: GestureResponderEvent) => void;
}

/** Looks like a text field, but opens a list to choose from. */
export function AppInputButton(props: AppInputButtonProps) {
  const { titleText, dataText, placeHolder, svgIcon, clickSvgIcon, onPress } = props;
  const colors = useColors();
  const iconSide = useRtl() ? { marginLeft: 8 } : { marginRight: 8 };
  const value = dataText || placeHolder;

  return (
    <View style={styles.block}>
      <Row justifyContent="space-between" style={styles.title}>
        <AppText look="text" strong variant="fontDark">
          {titleText}
        </AppText>
      </Row>
      <Touchable
        activeOpacity={1}
        onPress={onPress}
        accessibilityLabel={[titleText, value].filter(Boolean).join(', ')}
        style={[styles.box, { backgroundColor: colors.greyBorder2 }]}
      >
        <Row alignItems="center" justifyContent="space-between">
          <Row alignItems="center" style={styles.value}>
            {svgIcon ? (
              <View style={iconSide}>
                <SvgMarkup xml={svgIcon} />
              </View>
            ) : null}
            <AppText look="body" strong variant="fontDark" numberOfLines={1} style={styles.text}>
              {value}
            </AppText>
          </Row>
          {clickSvgIcon ? (
            <View style={iconSide}>
              <SvgMarkup xml={clickSvgIcon} />
            </View>
          ) : null}
        </Row>
      </Touchable>
    </View>
  );
}

const styles = StyleSheet.create({
  block: { marginBottom: down.apart },
  title: { marginBottom: down.edge },
  box: { padding: across.edge, borderRadius: corner.box },
  value: { flexShrink: 1 },
  text: { flexShrink: 1 },
});
