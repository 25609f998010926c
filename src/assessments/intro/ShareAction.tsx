import { View } from 'react-native';
import { useRtl } from '@/foundation/language';
import { height } from '@/foundation/sizing';
import { AppToolTip } from '@/ui-kit/button/AppToolTip';
import { AppPressableIcon } from '@/ui-kit/icons/AppPressableIcon';
import { outline } from '@/ui-kit/icons/draw';
import { shareTray } from '@/ui-kit/icons/shapes';
import { useSharing } from '@/ui-kit/rows/CopyButton';

interface ShareActionProps {
  /** The text that is shared, with the link at its end. */
  message: string;
  /** What the button does, for those who hear it. */
  label: string;
}

const shareIcon = outline(shareTray);

/** Stands in a header. A browser that can't share copies the message and says so. */
export function ShareAction({ message, label }: ShareActionProps) {
  const rtl = useRtl();
  const [isCopied, share] = useSharing();
  return (
    <View>
      <AppPressableIcon
        icon={shareIcon}
        touchableProps={{ accessibilityLabel: label }}
        onPress={() => void share({ text: message })}
      />
      <AppToolTip show={isCopied} style={[{ top: height(32) }, rtl ? { left: 0, right: undefined } : null]} />
    </View>
  );
}
