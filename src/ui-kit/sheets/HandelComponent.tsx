import { StyleSheet, View } from 'react-native';
import { useRtl } from '@/foundation/language';
import { height, width } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { AppPressableIcon } from '@/ui-kit/icons/AppPressableIcon';
import { backArabicSvg, backEnglishSvg } from '@/ui-kit/icons/arrows';
import { AppText } from '@/ui-kit/text/AppText';

export interface HandelComponentProps {
  /** Called by the back arrow and by the close button. */
  onCloseBottomSheet: () => void;
  /** Shows the title. */
  showStepTwo?: boolean | string;
  customTitleText?: string;
  noClose?: boolean;
  backArrow?: boolean;
  /** Leaves out the grab bar, for use as the header of another sheet. */
  hideArrow?: boolean;
}

/** The top of a snapping sheet: grab bar, back arrow, title and close button. */
export function HandelComponent(props: HandelComponentProps) {
  const { onCloseBottomSheet, hideArrow = false } = props;
  const rtl = useRtl();
  const hasContent = props.showStepTwo || props.backArrow;
  return (
    <View>
      {hideArrow ? null : <View style={styles.bar} />}
      <View style={[styles.strip, hasContent && styles.full, { flexDirection: rtl ? 'row' : 'row-reverse' }]}>
        {props.showStepTwo ? (
          <View style={[styles.title, { flexDirection: rtl ? 'row-reverse' : 'row' }]}>
            <AppText
              accessibilityRole="header"
              size={17}
              weight="500"
              textAlign="center"
              numberOfLines={1}
              style={styles.titleText}
            >
              {props.customTitleText || strings.verifyCompanyCode}
            </AppText>
          </View>
        ) : null}
        {props.noClose ? null : <AppPressableIcon type="close" onPress={onCloseBottomSheet} />}
        {props.backArrow ? (
          <View style={[styles.back, rtl ? { right: 0 } : { left: 0 }]}>
            <AppPressableIcon
              icon={rtl ? backArabicSvg : backEnglishSvg}
              size={20}
              onPress={onCloseBottomSheet}
              touchableProps={{ accessibilityLabel: strings.back }}
              viewProps={{ style: styles.backFrame }}
            />
          </View>
        ) : null}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    width: width(48),
    height: height(5),
    borderRadius: width(48),
    marginVertical: height(18),
    alignSelf: 'center',
    backgroundColor: '#CACDD3',
  },
  strip: { alignItems: 'center', marginHorizontal: width(16) },
  full: { minHeight: height(24) },
  title: { position: 'absolute', left: 0, right: 0, alignItems: 'center', justifyContent: 'center' },
  // Clear of the buttons at both ends.
  titleText: { flexShrink: 1, marginHorizontal: width(32) },
  back: { position: 'absolute', top: height(2) },
  backFrame: { height: height(24), aspectRatio: 1, alignItems: 'center', justifyContent: 'center' },
});
