import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { height, width } from '@/foundation/sizing';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { PageTitle } from '@/ui-kit/screen/use-page-title';
import { AppText } from '@/ui-kit/text/AppText';

interface ListNoteProps {
  icon: string;
  title: string;
  hint?: string;
  /** Smaller, for lists within a page. */
  isLow?: boolean;
  /** For a screen without another title: this one names the page. */
  namesPage?: boolean;
  /** Buttons that help, for instance to try again. */
  children?: ReactNode;
}

/** What a list says when it has no rows. */
export function ListNote({ icon, title, hint, isLow, namesPage, children }: ListNoteProps) {
  return (
    <View style={[styles.note, { minHeight: height(isLow ? 300 : 440) }]}>
      <AppIcon icon={icon} width={width(90)} height={width(80)} />
      {namesPage ? <PageTitle title={title} /> : null}
      <AppText
        look="subject"
        textAlign="center"
        accessibilityRole="header"
        aria-level={namesPage ? 1 : 2}
        style={styles.title}
      >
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
