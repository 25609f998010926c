import { Text, View, type TextProps } from 'react-native';

export function PlainText(text: TextProps) {
  return <Text allowFontScaling={false} {...text} />;
}

export { PlainText as PlainSpan, View as PlainView };
