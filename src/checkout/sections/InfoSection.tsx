import { StyleSheet, View } from 'react-native';
import { usePaymentContext } from '@/foundation/contexts';
import { useRtl } from '@/foundation/language';
import { across, down } from '@/foundation/look';
import { width } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { arrowLeft, arrowRight } from '@/ui-kit/icons/arrows';
import { crown, outline } from '@/ui-kit/icons/draw';
import { useSheet } from '@/ui-kit/sheets/use-sheet';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { Touchable } from '@/ui-kit/view/Touchable';
import { VariantView } from '@/ui-kit/view/VariantView';
import { vidoeIcon, ziriduPayment } from '@/shared/payment-marks/icons';
import { recognise } from '../state/recognise';
import { ConsultantsImages } from './ConsultantsImages';
import { SectionBox } from './SectionBox';
import { type Summary, summaryOf } from './summary';
import { TestsDetailsModal } from './TestsDetailsModal';

/** What the patient is paying for. */
export function InfoSection() {
  const { purchase } = usePaymentContext();
  const sheet = useSheet();
  const rtl = useRtl();
  const bought = recognise(purchase);
  const summary = summaryOf(bought);
  const facts = summary.facts?.filter(({ text }) => text) ?? [];
  const isLaboratory = bought.kind === 'laboratory';
  const head = (
    <Row alignItems="center" style={styles.head}>
      {summary.pictures ? (
        <ConsultantsImages consultants={summary.pictures} />
      ) : isLaboratory ? (
        <AppIcon icon={ziriduPayment} size={48} />
      ) : (
        <Mark icon={bought.kind === 'halvioPlus' ? plusMark : vidoeIcon} />
      )}
      <Words {...summary} />
      {isLaboratory ? <AppIcon icon={rtl ? arrowLeft : arrowRight} size={20} /> : null}
    </Row>
  );
  return (
    <SectionBox title={strings.yourPurchase}>
      {isLaboratory ? (
        <>
          <Touchable activeOpacity={0.7} onPress={() => sheet.open()}>
            {head}
          </Touchable>
          <TestsDetailsModal {...sheet} ziriduData={bought.ziriduData} />
        </>
      ) : (
        head
      )}
      {facts.length ? (
        <VariantView borderVariant="Gray03" style={styles.ruled}>
          <Row style={styles.facts}>
            {facts.map(({ icon, text }) => (
              <Row key={icon} alignItems="center" style={styles.fact}>
                <AppIcon icon={icon} size={20} />
                <AppText look="text">{text}</AppText>
              </Row>
            ))}
          </Row>
        </VariantView>
      ) : null}
    </SectionBox>
  );
}

const Words = ({ title, note }: Summary) => (
  <View style={styles.words}>
    <AppText look="text" strong numberOfLines={2}>
      {title}
    </AppText>
    {note ? (
      <AppText look="note" variant="GrayBase" numberOfLines={2}>
        {note}
      </AppText>
    ) : null}
  </View>
);

/** Stands where nobody's face can. */
const Mark = ({ icon }: { icon: string }) => (
  <VariantView variant="Blue03" style={styles.mark}>
    <AppIcon icon={icon} variant="BlueBase" variantType="stroke" />
  </VariantView>
);

const plusMark = outline(crown);
const MARK = width(48);

const styles = StyleSheet.create({
  head: { gap: across.near, paddingVertical: down.near },
  words: { flex: 1, gap: down.tight },
  mark: { width: MARK, height: MARK, borderRadius: MARK / 2, alignItems: 'center', justifyContent: 'center' },
  ruled: { borderTopWidth: 1 },
  facts: { flexWrap: 'wrap', columnGap: across.edge, rowGap: down.close, paddingVertical: down.near },
  fact: { gap: across.close },
});
