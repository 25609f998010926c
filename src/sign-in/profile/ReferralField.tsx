import { type Ref, useEffect, useState } from 'react';
import { AppState, type TextInput } from 'react-native';
import { hiddenFromRecordings } from '@/foundation/analytics';
import { width } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { getText, hasText } from '@/platform/clipboard';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { AppPressableIcon } from '@/ui-kit/icons/AppPressableIcon';
import { blue, box, outline } from '@/ui-kit/icons/draw';
import { refrealCodeSVG } from '@/ui-kit/icons/money';
import { AppInput } from '@/ui-kit/inputs/AppInput';

const clipboard = outline(
  `${box(8.25, 2.75, 7.5, 4, 1.5)}M8.25 4.75h-.5a3 3 0 0 0-3 3v10.5a3 3 0 0 0 3 3h8.5a3 3 0 0 0 3-3V7.75a3 3 0 0 0-3-3h-.5M8.75 12h6.5M8.75 16h4`,
  { color: blue },
);

interface ReferralFieldProps {
  isActive: boolean;
  value: string;
  onChangeText: (code: string) => void;
  ref?: Ref<TextInput>;
}

/** The code of the friend who has invited the new patient. */
export function ReferralField({ isActive, value, onChangeText, ref }: ReferralFieldProps) {
  const canPaste = useClipboardHasText(isActive);
  const paste = async () => {
    const text = await getText();
    if (text) onChangeText(text.trim());
  };
  return (
    <AppInput
      ref={ref}
      label={strings.ReferralCode}
      required
      placeholder={strings.enterCode}
      value={value}
      onChangeText={onChangeText}
      autoCapitalize="characters"
      autoComplete="off"
      leftItemSpace={width(12)}
      leftItem={<AppIcon icon={refrealCodeSVG} />}
      rightItem={
        canPaste ? (
          <AppPressableIcon
            icon={clipboard}
            touchableProps={{ accessibilityLabel: strings.signInPaste, hitSlop: 12 }}
            onPress={() => void paste()}
          />
        ) : null
      }
      {...hiddenFromRecordings}
    />
  );
}

/** People leave the app to copy a code, so this is found out again when they are back. */
function useClipboardHasText(isActive: boolean): boolean {
  const [has, setHas] = useState(false);
  useEffect(() => {
    if (!isActive) return;
    const look = () => void hasText().then(setHas);
    look();
    const returning = AppState.addEventListener('change', (state) => {
      if (state === 'active') look();
    });
    return () => returning.remove();
  }, [isActive]);
  return has;
}
