import { StyleSheet, View } from 'react-native';
import { report } from '@/foundation/analytics';
import { homeEvents } from '@/foundation/analytics/events/home';
import { across, corner, down, tall } from '@/foundation/look';
import { useRootNavigation } from '@/foundation/navigation/hooks';
import { width } from '@/foundation/sizing';
import { isSafeLink } from '@/platform/links';
import { useAppSettings } from '@/server/account';
import { type HomeArticleRecord, useHomeArticle } from '@/server/home';
import { AppSpinner } from '@/ui-kit/button/AppSpinner';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { Touchable } from '@/ui-kit/view/Touchable';
import { VariantView } from '@/ui-kit/view/VariantView';
import { SoftBackdrop } from '../reassurance/SoftBackdrop';
import { CardPlace } from './CardPlace';

/** An article that the service wants to be read, while it has switched that on. */
export function HomeBanner() {
  const { data: settings } = useAppSettings();
  return settings?.showHomeArticle ? <Article /> : null;
}

function Article() {
  const { data: article, isLoading } = useHomeArticle();
  const isThere = article && isSafeLink(article.link);
  if (!isThere && !isLoading) return null;
  return (
    <CardPlace>
      {isThere ? (
        <ArticleBanner article={article} />
      ) : (
        <VariantView aria-busy borderVariant="Gray02" style={[styles.card, styles.waiting]}>
          <AppSpinner />
        </VariantView>
      )}
    </CardPlace>
  );
}

function ArticleBanner({ article }: { article: HomeArticleRecord }) {
  const navigation = useRootNavigation();
  const { title, description, link: url, fontColor, buttonBackgroundColor, buttonFontColor } = article;
  const open = () => {
    report(homeEvents.articlePressed, article);
    navigation.navigate('WebViewScreen', { url, title });
  };
  const letters = { color: fontColor || '#0A1326' };
  return (
    <View style={[styles.card, styles.texts]}>
      <SoftBackdrop colors={['#E9EDFE', '#E0F5FB']} />
      <AppText accessibilityRole="header" look="body" weight="600" style={letters}>
        {title}
      </AppText>
      <Row>
        <AppText look="note" style={[styles.description, letters]}>
          {description}
        </AppText>
      </Row>
      <Row justifyContent="flex-end">
        <Touchable activeOpacity={0.7} onPress={open}>
          <View style={[styles.button, { backgroundColor: buttonBackgroundColor || '#486DF6' }]}>
            <AppText look="tiny" strong style={{ color: buttonFontColor || 'white' }}>
              {article.button}
            </AppText>
          </View>
        </Touchable>
      </Row>
    </View>
  );
}

const styles = StyleSheet.create({
  card: { padding: across.edge, borderRadius: corner.box, overflow: 'hidden' },
  waiting: { minHeight: width(120), alignItems: 'center', justifyContent: 'center', borderWidth: 1 },
  texts: { gap: down.close },
  description: { width: '70%' },
  button: {
    minWidth: width(86),
    minHeight: tall.chip,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: across.near,
    borderRadius: corner.field,
  },
});
