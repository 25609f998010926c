import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { height, width } from '@/foundation/sizing';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { AppText } from '@/ui-kit/text/AppText';

interface ListNoteProps {
  icon: string;
  title: string;
  hint?: string;
  /** Smaller, for lists within a page. */
  isLow?: boolean;
  /** What can be done about it. */
  children?: ReactNode;
}

/** What a list says when it has no rows. */
export function ListNote({ icon, title, hint, isLow, children }: ListNoteProps) {
  return (
    <View style={[styles.note, { minHeight: height(isLow ? 300 : 440) }]}>
      <AppIcon icon={icon} width={width(90)} height={width(80)} />
      <AppText look="subject" textAlign="center" accessibilityRole="header" style={styles.title}>
        {title}
      </AppText>
      {hint ? (
        <AppText look="text" variant="Black02" textAlign="center" style={styles.hint}>
          {hint}
        </AppText>
      ) : null}
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  note: { alignItems: 'center', justifyContent: 'center', paddingHorizontal: width(32) },
  title: { marginTop: height(16) },
  hint: { marginTop: height(8), maxWidth: width(260) },
});
