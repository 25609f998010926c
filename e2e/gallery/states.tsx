import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ScrollView } from 'react-native-gesture-handler';
import { pdf } from '@local-service/media/pdf';
import { across, down } from '@/foundation/look';
import { strings } from '@/foundation/strings';
import { PdfView } from '@/platform/pdf';
import { ActionButton } from '@/ui-kit/button/ActionButton';
import { AppLoading } from '@/ui-kit/states/AppLoading';
import { StatusPill } from '@/ui-kit/states/StatusPill';
import { SuccessNews } from '@/ui-kit/states/SuccessNews';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';

const text = (en: string, ar: string) => (strings.getLanguage() === 'ar' ? ar : en);

const query = new URLSearchParams(location.search);

/** Shows a document with ?section=states&part=document. `&file=address` shows another one. */
export const StatesSection = () => (query.get('part') === 'document' ? <Document /> : <States />);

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
      <SuccessNews
        title={text('Your gift is on its way', 'هديتك في الطريق')}
        text={text('Your friend hears of it today.', 'سيصل الخبر إلى صديقك اليوم.')}
      />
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
