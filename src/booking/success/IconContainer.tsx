import { StyleSheet, View } from 'react-native';
import { Amount } from '@/shared/price/Amount';
import { across, down } from '@/foundation/look';
import { height } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { amountText } from '@/foundation/text';
import { usePageTitle } from '@/ui-kit/screen/use-page-title';
import { SuccessLottie } from '@/ui-kit/states/SuccessLottie';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { type BookingSuccessParams } from '../routes';
import { amountPaid } from './success-details';
import { kindOf } from './success-kind';

/** It worked: what did, and what it cost. */
export function IconContainer({ params }: { params: BookingSuccessParams }) {
  const kind = kindOf(params);
  const paid = amountPaid(params);
  const title =
    kind === 'laboratory' ? strings.doneSuccess : params.title || strings.SessionBooked_HopeYouAreWell;
  usePageTitle(title);
  return (
    <View style={styles.block}>
      <SuccessLottie size={height(180)} />
      <AppText
        accessibilityRole="header"
        look={kind === 'refund' ? 'subject' : 'headline'}
        textAlign="center"
        style={styles.title}
      >
        {title}
      </AppText>
      {params.subtitle ? (
        <AppText look="text" variant="GrayBase" textAlign="center" style={styles.title}>
          {params.subtitle}
        </AppText>
      ) : null}
      {paid > 0 ? (
        <Row alignItems="center" style={styles.paid}>
          <AppText look="text" variant="GrayBase">
            {strings.youHavePaid}
          </AppText>
          <Amount look="text">{amountText(paid)}</Amount>
          <AppText look="text" variant="GrayBase">
            {strings.fromYourBalance}
          </AppText>
        </Row>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  block: { alignItems: 'center', gap: down.close },
  title: { width: '90%' },
  paid: { gap: across.tight, flexWrap: 'wrap', justifyContent: 'center' },
});
