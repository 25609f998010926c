import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { strings } from '@/foundation/strings';
import { setText } from '@/platform/clipboard';
import { AppToolTip } from '@/ui-kit/button/AppToolTip';
import { AppPressableIcon } from '@/ui-kit/icons/AppPressableIcon';
import { copyIcon } from '@/ui-kit/icons/rows';

/** Whether the text has just been copied, for two seconds, and what copies it. */
export function useCopying(text: string) {
  const [isCopied, setIsCopied] = useState(false);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);
  const copy = () => {
    if (isCopied) return;
    void setText(text);
    setIsCopied(true);
    timer.current = setTimeout(setIsCopied, 2000, false);
  };
  return [isCopied, copy] as const;
}

interface CopyButtonProps {
  text: string;
  size?: number;
  onCopy?: () => void;
}

/** Copies a text, and says so for two seconds. */
export function CopyButton({ text, size = 18, onCopy }: CopyButtonProps) {
  const [isCopied, copy] = useCopying(text);
  return (
    <View>
      <AppPressableIcon
        icon={copyIcon}
        size={size}
        touchableProps={{ accessibilityLabel: strings.copy }}
        onPress={() => {
          onCopy?.();
          copy();
        }}
      />
      <View style={styles.tip}>
        <AppToolTip show={isCopied} style={styles.box} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  tip: { position: 'absolute', top: 0, left: '50%', width: 0, alignItems: 'center', pointerEvents: 'none' },
  box: { right: undefined },
});
