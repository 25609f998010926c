import { Text, View, type TextProps } from 'react-native';

export { Text as PlainSpan, View as PlainView };

export function PlainText(text: TextProps) {
  return <Text allowFontScaling={false} {...text} />;
}
