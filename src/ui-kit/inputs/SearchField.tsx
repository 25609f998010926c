import { type Ref, useImperativeHandle, useRef, useState } from 'react';
import {
  type StyleProp,
  StyleSheet,
  type TextInput,
  type TextInputProps,
  type ViewStyle,
} from 'react-native';
import { useTimer } from '@/foundation/here';
import { across, corner } from '@/foundation/look';
import { fontSize, height } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { AppPressableIcon } from '@/ui-kit/icons/AppPressableIcon';
import { clearIcon, searchGrayIcon } from '@/ui-kit/icons/marks';
import { AppInput } from './AppInput';

interface SearchFieldProps extends Pick<
  TextInputProps,
  'autoCorrect' | 'autoFocus' | 'maxLength' | 'onFocus'
> {
  placeholder: string;
  /** Called with the text without the blanks around it. */
  onSearch: (text: string) => void;
  /** Calls `onSearch` with the text as it was typed. */
  keepsBlanks?: boolean;
  /** Stands in the field from the beginning. */
  initialText?: string;
  /** Milliseconds without typing before the search starts. For searches that send a request. */
  delay?: number;
  style?: StyleProp<ViewStyle>;
  ref?: Ref<TextInput>;
}

/** A search field that holds its own text. It ignores a text of blanks only. */
export function SearchField(props: SearchFieldProps) {
  const { onSearch, keepsBlanks = false, initialText = '', delay = 0, style, ref, ...rest } = props;
  const field = useRef<TextInput>(null);
  useImperativeHandle(ref, () => field.current!);
  const [text, setText] = useState(initialText);
  const timer = useTimer();

  const search = (typed: string) => {
    if (typed && !typed.trim()) return;
    const wanted = keepsBlanks ? typed : typed.trim();
    setText(typed);
    timer.stop();
    if (delay) timer.start(() => onSearch(wanted), delay);
    else onSearch(wanted);
  };

  return (
    <AppInput
      returnKeyType="search"
      autoCapitalize="none"
      {...rest}
      ref={field}
      value={text}
      onChangeText={search}
      leftItem={<AppIcon icon={searchGrayIcon} size={20} />}
      leftItemSpace={across.close}
      rightItem={
        text ? (
          <AppPressableIcon
            icon={clearIcon}
            size={20}
            touchableProps={{ accessibilityLabel: strings.clearSearch }}
            onPress={() => {
              search('');
              field.current?.focus();
            }}
          />
        ) : null
      }
      rightItemSpace={across.close}
      containerStyle={[styles.block, style]}
      style={styles.box}
      inputStyle={styles.text}
    />
  );
}

const styles = StyleSheet.create({
  block: { marginBottom: 0 },
  box: {
    height: height(48),
    marginTop: 0,
    paddingVertical: 0,
    borderRadius: corner.field,
    fontWeight: '500',
  },
  text: { fontSize: fontSize(15) },
});
