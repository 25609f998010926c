import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useTimer } from '@/foundation/here';
import { strings } from '@/foundation/strings';
import { setText } from '@/platform/clipboard';
import { share, type Shareable } from '@/platform/share';
import { AppToolTip } from '@/ui-kit/button/AppToolTip';
import { AppPressableIcon } from '@/ui-kit/icons/AppPressableIcon';
import { copyIcon } from '@/ui-kit/icons/rows';

/** Says "copied" for two seconds. */
function useCopied() {
  const [isCopied, setIsCopied] = useState(false);
  const timer = useTimer();
  const sayCopied = () => {
    setIsCopied(true);
    timer.start(() => setIsCopied(false), 2000);
  };
  return [isCopied, sayCopied] as const;
}

/** Whether the text has just been copied, and a function for it. If a browser refuses, nothing shows. */
export function useCopying(text: string) {
  const [isCopied, sayCopied] = useCopied();
  const isCopying = useRef(false);
  const copy = async () => {
    if (isCopied || isCopying.current) return;
    isCopying.current = true;
    if (await setText(text)) sayCopied();
    isCopying.current = false;
  };
  return [isCopied, () => void copy()] as const;
}

/** A function that shares something, and whether the browser has copied it instead because it can't share. */
export function useSharing() {
  const [isCopied, sayCopied] = useCopied();
  const giveAway = async (content: Shareable) => {
    try {
      const { copied } = await share(content);
      if (copied) sayCopied();
    } catch {
      // The patient sees that nothing was shared, and can try again.
    }
  };
  return [isCopied, giveAway] as const;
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
