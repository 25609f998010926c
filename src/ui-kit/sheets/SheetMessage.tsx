import { StyleSheet, type TextProps } from 'react-native';
import { width } from '@/foundation/sizing';
import { AppText } from '@/ui-kit/text/AppText';

/** The sentence that a small sheet is there for. */
export function SheetMessage(text: Pick<TextProps, 'children' | 'onLayout'>) {
  return <AppText look="body" textAlign="center" numberOfLines={12} style={styles.message} {...text} />;
}

const styles = StyleSheet.create({ message: { alignSelf: 'center', maxWidth: width(351) } });
