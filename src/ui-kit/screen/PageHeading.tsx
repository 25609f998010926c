import { StyleSheet } from 'react-native';
import { AppText } from '@/ui-kit/text/AppText';
import { usePageTitle } from './use-page-title';

/** The name of a page that shows no title. Screen readers find it, and a browser shows it on its tab. */
export function PageHeading({ children: title }: { children: string }) {
  usePageTitle(title);
  return (
    <AppText accessibilityRole="header" aria-level={1} style={styles.unseen}>
      {title}
    </AppText>
  );
}

const styles = StyleSheet.create({
  // Screen readers skip elements that have no size or are fully transparent.
  unseen: { position: 'absolute', width: 1, height: 1, overflow: 'hidden', color: 'transparent' },
});
