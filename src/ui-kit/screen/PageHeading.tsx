import { StyleSheet } from 'react-native';
import { AppText } from '@/ui-kit/text/AppText';
import { usePageTitle } from './use-page-title';

/** Names a page that shows no title: screen readers find it, and a browser writes it on its tab. */
export function PageHeading({ children: title }: { children: string }) {
  usePageTitle(title);
  return (
    <AppText accessibilityRole="header" aria-level={1} style={styles.unseen}>
      {title}
    </AppText>
  );
}

const styles = StyleSheet.create({
  // A screen reader passes over what has no size or is see-through as a whole.
  unseen: { position: 'absolute', width: 1, height: 1, overflow: 'hidden', color: 'transparent' },
});
