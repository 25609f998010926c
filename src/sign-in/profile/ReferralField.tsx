import { hiddenFromRecordings } from '@/foundation/analytics';
import { width } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { getText } from '@/platform/clipboard';
import { AppInput } from '@/ui-kit/inputs/AppInput';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { refrealCodeSVG } from '@/ui-kit/icons/money';
import { AppText } from '@/ui-kit/text/AppText';
import { Touchable } from '@/ui-kit/view/Touchable';
import { useClipboardHasText } from './use-clipboard-has-text';

interface ReferralFieldProps {
  isActive: boolean;
  value: string;
  onChangeText: (code: string) => void;
}

/** The code of the friend who has invited the new patient. */
export function ReferralField({ isActive, value, onChangeText }: ReferralFieldProps) {
  const canPaste = useClipboardHasText(isActive);
  const paste = async () => {
    const text = await getText();
    if (text) onChangeText(text.trim());
  };
  return (
    <AppInput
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
          <Touchable hitSlop={12} activeOpacity={0.6} onPress={() => void paste()}>
            <AppText size={13} weight="500" variant="BlueBase">
              {strings.signInPaste}
            </AppText>
          </Touchable>
        ) : null
      }
      {...hiddenFromRecordings}
    />
  );
}
