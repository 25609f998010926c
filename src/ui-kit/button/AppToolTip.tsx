import { StyleSheet, type StyleProp, type ViewStyle } from 'react-native';
import { FadeIn, FadeOut } from 'react-native-reanimated';
import { IsIos } from '@/foundation/constants';
import { corner } from '@/foundation/look';
import { height, width } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { AppText } from '@/ui-kit/text/AppText';
import { AnimatedVariantView } from '@/ui-kit/view/AnimatedVariantView';

interface AppToolTipProps {
  show: boolean;
  style?: StyleProp<ViewStyle>;
  /** The size of the copy icon that the label belongs to. It doesn't change the placement. */
  iconSize?: number;
}

/** The label that says "copied" above the button that copied something. */
export function AppToolTip({ show, style }: AppToolTipProps) {
  if (!show) return null;
  return (
    <AnimatedVariantView
      variant="BlackBase"
      entering={IsIos ? FadeIn : undefined}
      exiting={IsIos ? FadeOut : undefined}
      style={[styles.box, style]}
    >
      <AppText aria-live="polite" variant="WhiteBase" look="tiny" textAlign="center">
        {strings.copied}
      </AppText>
    </AnimatedVariantView>
  );
}

const styles = StyleSheet.create({
  box: {
    position: 'absolute',
    top: -height(30),
    right: 0,
    width: width(62),
    minHeight: height(29),
    borderRadius: corner.field,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
