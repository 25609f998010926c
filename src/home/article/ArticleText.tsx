import { StyleSheet, View } from 'react-native';
import { across, corner, down } from '@/foundation/look';
import { navigate } from '@/foundation/navigation';
import { height, width } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { type HelpLine } from '@/shared/help-lines';
import { HelpLineRows } from '@/shared/HelpLineRows';
import { ActionButton } from '@/ui-kit/button/ActionButton';
import { AppText } from '@/ui-kit/text/AppText';
import { VariantView } from '@/ui-kit/view/VariantView';
import { type ArticleSection, articleSheet } from './article-sheet';

const whomToCall: HelpLine[] = ['familySafety', 'mentalHealth', 'emergencies'];

/** The article's sections, from the right in both languages, whom to call, and questions to go on with. */
export const ArticleText = () => (
  <>
    {articleSheet.map((section) => (
      <Section key={section.title ?? section.header} section={section} />
    ))}
    <VariantView variant="Blue03" style={styles.helpLines}>
      <HelpLineRows lines={whomToCall} />
    </VariantView>
    <ActionButton
      kind="secondary"
      btnText={strings.article_title_start}
      onPress={() => navigate('article-details')}
      btnStyle={styles.questions}
    />
  </>
);

function Section({
  section: { header, title, content, footer, footerContent },
}: {
  section: ArticleSection;
}) {
  return (
    <>
      {header ? (
        <AppText
          forcedArabic
          accessibilityRole="header"
          size={21}
          weight="500"
          textAlign="center"
          style={styles.header}
        >
          {header}
        </AppText>
      ) : null}
      {title ? (
        <AppText forcedArabic accessibilityRole="header" size={16} weight="500" style={styles.title}>
          {title}
        </AppText>
      ) : null}
      <Paragraphs texts={content} />
      {footer?.map((text) => (
        <View key={text} style={styles.point}>
          <VariantView variant="BlackBase" style={styles.dot} />
          <AppText forcedArabic size={16} style={styles.pointText}>
            {text}
          </AppText>
        </View>
      ))}
      {footer ? <View style={styles.afterPoints} /> : null}
      {footerContent ? <Paragraphs texts={footerContent} /> : null}
    </>
  );
}

const Paragraphs = ({ texts }: { texts: string[] }) =>
  texts.map((text) => (
    <AppText forcedArabic key={text} size={16} style={styles.paragraph}>
      {text}
    </AppText>
  ));

const line = { lineHeight: width(26), writingDirection: 'rtl' } as const;

const styles = StyleSheet.create({
  header: { writingDirection: 'rtl', marginBottom: down.edge },
  title: { ...line, marginBottom: down.close },
  paragraph: { ...line, marginBottom: height(24) },
  point: { flexDirection: 'row-reverse', gap: across.close, marginBottom: height(10) },
  dot: { width: width(8), height: width(8), marginTop: width(9), borderRadius: width(4) },
  pointText: { ...line, flex: 1 },
  afterPoints: { height: height(14) },
  questions: { marginTop: down.apart },
  helpLines: { gap: down.close, padding: across.edge, borderRadius: corner.box },
});
