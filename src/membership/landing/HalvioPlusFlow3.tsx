/*
 * Builds a landing page on the plain white `LandingFrame`, running from a large picture through
 * the description and the benefits to a bordered price card and the payment marks. The price
 * arrives as a prop, the language picks the picture, and the period and the benefits come from the
 * app settings. Title and subscribe button are there from the start, while everything between them
 * waits for the settings.
 */
import { StyleSheet, View } from 'react-native';
import { useLang } from '@/foundation/language';
import { across, corner, down } from '@/foundation/look';
import { strings } from '@/foundation/strings';
import { AppHeader } from '@/ui-kit/header/AppHeader';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { VariantView } from '@/ui-kit/view/VariantView';
import { BenefitRow } from '../Benefits';
import { checkDiscIcon, halvioPlusV3, halvioPlusV3En } from '../icons';
import { NewPaymentMethods } from './NewPaymentMethods';
import { LandingFrame, type LandingPageProps, Prices, SavingBadge, Subscribe } from './pieces';
import { useBenefits, usePeriod } from './use-benefits';

/**
 * Presents the membership with a picture first and its price last.
 * @deprecated Nothing uses it; take `HalvioPlusFlow2`.
 */
export const HalvioPlusFlow3 = ({ halvioPlusPrice, onAction }: LandingPageProps) => (
  <LandingFrame title={<HalvioPlusFlow3TitleSection />} footer={<Subscribe onAction={onAction} />}>
    <HalvioPlusFlow3ContentSection halvioPlusPrice={halvioPlusPrice} />
  </LandingFrame>
);

const HalvioPlusFlow3TitleSection = () => (
  <VariantView variant="Gray02">
    <AppHeader hideBorder title={strings.halvioPlus} />
  </VariantView>
);

function HalvioPlusFlow3ContentSection({ halvioPlusPrice }: Pick<LandingPageProps, 'halvioPlusPrice'>) {
  const language = useLang();
  const period = usePeriod();
  const benefits = useBenefits();
  // Must stay below the three hooks: returning before one of them would change their number
  // between the first render and the one with settings.
  if (!benefits) return null;
  // The Arabic picture has its crown on the right (132) and its lines on the left (60), the other
  // one the reverse (54 and 112). The slash before the period is written here for both cases,
  // because the fallback, "12 months", has none. Every benefit gets the same disc; an `icon` of
  // its own isn't used.
  return (
    <>
      <VariantView variant="Gray02" style={styles.picture}>
        <AppIcon icon={language === 'ar' ? halvioPlusV3 : halvioPlusV3En} size={220} />
      </VariantView>
      <AppText look="subject">
        {strings.formatString(strings.halvioPlusFlowADescription, { val: period })}
      </AppText>
      {benefits.map(({ contentKey }) => (
        <BenefitRow key={contentKey} icon={checkDiscIcon}>
          {contentKey}
        </BenefitRow>
      ))}
      <VariantView variant="WhiteBase" borderVariant="BlueBase" style={styles.card}>
        <Row alignItems="center" justifyContent="space-between">
          <Prices
            price={halvioPlusPrice}
            period={` / ${period || strings.formatString(strings.monthARWithVal, { val: 12 })}`}
          />
          <SavingBadge price={halvioPlusPrice} />
        </Row>
      </VariantView>
      <View style={styles.marks}>
        <NewPaymentMethods withTamara customStyle={styles.strip} />
      </View>
    </>
  );
}

/**
 * The space above `marks` matters because the strip's caption sticks out over its upper edge.
 * `strip` drops the side margin, as the contents are padded already.
 */
const styles = StyleSheet.create({
  picture: { alignItems: 'center', padding: down.apart, borderRadius: corner.sheet },
  card: { borderWidth: 1, borderRadius: corner.box, padding: across.edge },
  marks: { marginTop: down.close },
  strip: { marginHorizontal: 0, backgroundColor: 'white' },
});
