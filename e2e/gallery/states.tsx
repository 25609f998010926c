import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ScrollView } from 'react-native-gesture-handler';
import { pdf } from '@local-service/media/pdf';
import { across, down } from '@/foundation/look';
import { strings } from '@/foundation/strings';
import { PdfView } from '@/platform/pdf';
import { ActionButton } from '@/ui-kit/button/ActionButton';
import { AppLoading } from '@/ui-kit/states/AppLoading';
import { Notice } from '@/ui-kit/states/Notice';
import { ProgressRing } from '@/ui-kit/states/ProgressRing';
import { StatusPill } from '@/ui-kit/states/StatusPill';
import { AppText } from '@/ui-kit/text/AppText';
import { ShowMoreShowLess } from '@/ui-kit/text/ShowMoreShowLess';
import { Row } from '@/ui-kit/view/Row';
import { VariantView } from '@/ui-kit/view/VariantView';

const text = (en: string, ar: string) => (strings.getLanguage() === 'ar' ? ar : en);

const query = new URLSearchParams(location.search);

/** Shows a document with ?section=states&part=document, also another one with &file=address. */
export const StatesSection = () => (query.get('part') === 'document' ? <Document /> : <States />);

const about = () =>
  text(
    'I help adults who live with worry, sleeplessness or loss. We look at what weighs on you, and find small steps that you can take between our sessions. I have worked in hospitals in Riyadh and Jeddah for twelve years, and I speak Arabic, English and some French. ',
    'أساعد البالغين الذين يعيشون مع القلق أو الأرق أو الفقد. ننظر معًا إلى ما يثقل عليك، ونجد خطوات صغيرة تستطيع القيام بها بين جلساتنا. عملت في مستشفيات الرياض وجدة اثني عشر عامًا، وأتحدث العربية والإنجليزية وقليلًا من الفرنسية. ',
  ).repeat(2);

function States() {
  return (
    <ScrollView contentContainerStyle={styles.column}>
      <Row style={styles.row}>
        <StatusPill look="coming">{text('Upcoming', 'قادمة')}</StatusPill>
        <StatusPill look="running">{text('Ongoing', 'جارية')}</StatusPill>
        <StatusPill look="over">{text('Completed', 'مكتملة')}</StatusPill>
        <StatusPill look="waiting">{text('Waiting', 'قيد الانتظار')}</StatusPill>
        <StatusPill look="refused" mark="RedBase" onPress={() => console.log('refused')}>
          {text('Refused', 'مرفوضة')}
        </StatusPill>
        <StatusPill look={{}}>{text('Without colours', 'بلا ألوان')}</StatusPill>
      </Row>
      <Notice kind="tells">{text('Your session is in 20 minutes.', 'جلستك بعد 20 دقيقة.')}</Notice>
      <Notice kind="warns">
        {text(
          'The time that you have chosen is no longer free. Choose another one; nothing has been paid.',
          'لم يعد الوقت الذي اخترته متاحًا. اختر وقتًا آخر، ولم يُدفع أي مبلغ.',
        )}
      </Notice>
      <Notice kind="goodNews">{text('You save 40 riyals.', 'وفّرت 40 ريالًا.')}</Notice>
      <Row style={styles.row}>
        <ProgressRing
          arcs={[{ share: 0.3, color: '#486DF6' }]}
          rest="#E9EFF4"
          size={96}
          thickness={8}
          hasRoundEnds
        >
          <AppText look="subject" strong>
            30
          </AppText>
        </ProgressRing>
        <ProgressRing
          size={96}
          thickness={16}
          arcs={[
            { share: 0.5, color: '#486DF6' },
            { start: 0.5, share: 0.3, color: '#13C16D' },
            { start: 0.8, share: 0.2, color: '#FF7F00' },
          ]}
        />
        <ProgressRing
          isHalf
          hasRoundEnds
          arcs={[{ share: 0.2, color: '#486DF6' }]}
          rest="#E9EFF4"
          size={128}
          thickness={12}
        >
          <AppText look="subject" strong>
            12 / 30
          </AppText>
        </ProgressRing>
      </Row>
      <ShowMoreShowLess text={about()} numberOfLine={3} />
      <VariantView variant="Blue03">
        <ShowMoreShowLess text={about()} numberOfLine={2} ground="#EDF0FE" />
      </VariantView>
      <ShowMoreShowLess text={text('A short text.', 'نص قصير.')} numberOfLine={3} />
    </ScrollView>
  );
}

const blobOf = (content: string) => URL.createObjectURL(new Blob([content]));
const report = blobOf(pdf('Laboratory results', ['Vitamin D 21 ng/ml', 'Iron 80 ug/dl'], 12));
const damaged = blobOf('not a document');

function Document() {
  const [uri, setUri] = useState(query.get('file') ?? report);
  const [hasFailed, setHasFailed] = useState(false);
  return (
    <View style={{ flex: 1 }}>
      <PdfView
        document={{ uri }}
        title={text('Laboratory results', 'نتائج المختبر')}
        waiting={<AppLoading />}
        onFail={() => setHasFailed(true)}
        style={{ backgroundColor: '#F6F8FA' }}
      />
      <AppText look="note">{hasFailed ? text('It failed', 'لم ينجح') : ''}</AppText>
      <ActionButton btnText={text('A damaged file', 'ملف تالف')} onPress={() => setUri(damaged)} />
    </View>
  );
}

const styles = StyleSheet.create({
  column: { padding: across.edge, gap: down.edge },
  row: { flexWrap: 'wrap', gap: across.close },
});
