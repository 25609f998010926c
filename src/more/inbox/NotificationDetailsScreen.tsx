import { ScrollView, StyleSheet } from 'react-native';
import { across, down } from '@/foundation/look';
import { useRouteParams } from '@/foundation/navigation/hooks';
import { phoneWidth } from '@/foundation/sizing';
import { AppHeader } from '@/ui-kit/header/AppHeader';
import { AppScreenContainer } from '@/ui-kit/screen/AppScreenContainer';
import { usePageTitle } from '@/ui-kit/screen/use-page-title';
import { AppText } from '@/ui-kit/text/AppText';

/** One notice, whole. */
export default function NotificationDetailsScreen() {
  const { notificationItem } = useRouteParams<'notification-details'>();
  const { title = '', body = '' } = notificationItem?.content ?? {};
  usePageTitle(title);
  return (
    <AppScreenContainer>
      <AppHeader hideBorder />
      <ScrollView contentContainerStyle={styles.page}>
        <AppText accessibilityRole="header" aria-level={1} look="title" weight="700">
          {title}
        </AppText>
        <AppText look="text">{body}</AppText>
      </ScrollView>
    </AppScreenContainer>
  );
}

const styles = StyleSheet.create({
  page: { ...phoneWidth, gap: down.edge, paddingHorizontal: across.edge, paddingBottom: down.far },
});
