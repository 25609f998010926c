import { StyleSheet, View } from 'react-native';
import { useRtl } from '@/foundation/language';
import { height, width } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { AppPressableIcon } from '@/ui-kit/icons/AppPressableIcon';
import { backArabicSvg, backEnglishSvg } from '@/ui-kit/icons/arrows';
import { HeaderRow } from './ModalHeader';

export interface HandelComponentProps {
  /** Called by the back arrow and by the close button. */
  onCloseBottomSheet: () => void;
  /** Shows the title. */
  showStepTwo?: boolean | string;
  /** "Verify the company code" when empty. */
  customTitleText?: string;
  noClose?: boolean;
  backArrow?: boolean;
  /** Leaves out the grab bar, for use as the header of another sheet. */
  hideArrow?: boolean;
}

/** The top of a sheet: grab bar, back arrow, title and close button. */
export function HandelComponent(props: HandelComponentProps) {
  const { onCloseBottomSheet, showStepTwo, noClose, backArrow, hideArrow = false } = props;
  const rtl = useRtl();
  const arrow = (
    <AppPressableIcon
      icon={rtl ? backArabicSvg : backEnglishSvg}
      size={20}
      onPress={onCloseBottomSheet}
      touchableProps={{ accessibilityLabel: strings.back }}
    />
  );
  return (
    <View>
      {hideArrow ? null : <View style={styles.bar} />}
      {showStepTwo || backArrow || !noClose ? (
        <HeaderRow
          back={backArrow ? arrow : null}
          title={showStepTwo ? props.customTitleText || strings.verifyCompanyCode : undefined}
          onClose={noClose ? undefined : onCloseBottomSheet}
        />
      ) : null}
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
});
