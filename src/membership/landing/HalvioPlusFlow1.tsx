/*
 * Lays out a landing page on the blue `LandingFrame`: a white heading with a gift, a card with
 * price, saving and benefits, and a footer with the payment marks above the subscribe button. The
 * price comes in as a prop and is passed down to the card, while the period and the benefits are
 * read from the app settings through hooks. Heading and footer don't wait for those settings; the
 * card does. A press on the button ends in the caller's `onAction`.
 */
import { StyleSheet, View } from 'react-native';
import { across, corner, down } from '@/foundation/look';
import { strings } from '@/foundation/strings';
import { BackComponent } from '@/ui-kit/header/BackComponent';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { VariantView } from '@/ui-kit/view/VariantView';
import { BenefitRow } from '../Benefits';
import { GiftIcon, TagIcon } from '../icons';
import { NewPaymentMethods } from './NewPaymentMethods';
import { LandingFrame, type LandingPageProps, Prices, SavingBadge, Subscribe } from './pieces';
import { useBenefits, usePeriod } from './use-benefits';

/**
 * Presents the membership with its benefits, each with a picture of its own.
 * @deprecated Nothing uses it; take `HalvioPlusFlow2`.
 */
export const HalvioPlusFlow1 = ({ halvioPlusPrice, onAction }: LandingPageProps) => (
  <LandingFrame
    isBlue
    title={<HalvioPlusFlow1TitleSection />}
    footer={
      <>
        <NewPaymentMethods withTamara customStyle={styles.marks} />
        <Subscribe onAction={onAction} />
      </>
    }
  >
    <HalvioPlusFlow1ContentSection halvioPlusPrice={halvioPlusPrice} />
  </LandingFrame>
);

function HalvioPlusFlow1TitleSection() {
  // Is "" until the settings have come, so the description has no period to name at first and is
  // completed by a later render.
  const val = usePeriod();
  return (
    <Row justifyContent="space-between" style={styles.title}>
      <View style={styles.words}>
        <Row>
          <BackComponent colorFont="white" />
        </Row>
        <AppText accessibilityRole="header" look="title" variant="white">
          {strings.halvioPlus}
        </AppText>
        <AppText look="text" variant="white">
          {strings.formatString(strings.halvioPlusFlowADescription, { val })}
        </AppText>
      </View>
      <AppIcon icon={GiftIcon} size={73} />
    </Row>
  );
}

function HalvioPlusFlow1ContentSection({ halvioPlusPrice }: Pick<LandingPageProps, 'halvioPlusPrice'>) {
  const period = usePeriod();
  const benefits = useBenefits();
  // Holds back the whole card, even the price that is already known from the props. It stands
  // after both hooks, which have to run in the same order on every render.
  if (!benefits) return null;
  // A period brings no slash of its own, so "12 months" becomes " / 12 months", while the fallback
  // `perYear` already starts with one. `contentKey` is both the text and the React key, so no two
  // benefits may read the same.
  return (
    <VariantView variant="WhiteBase" style={styles.card}>
      <Row alignItems="center" style={styles.price}>
        <AppIcon icon={TagIcon} />
        <View style={styles.words}>
          <Row>
            <Prices price={halvioPlusPrice} period={period ? ` / ${period}` : strings.perYear} />
          </Row>
        </View>
        <SavingBadge price={halvioPlusPrice} />
      </Row>
      <VariantView variant="Gray03" style={styles.line} />
      {benefits.map(({ icon, contentKey }) => (
        <BenefitRow key={contentKey} icon={icon}>
          {contentKey}
        </BenefitRow>
      ))}
    </VariantView>
  );
}

const styles = StyleSheet.create({
  marks: { marginHorizontal: 0, marginBottom: down.tight },
  title: { padding: across.edge, gap: across.edge },
  words: { flex: 1, gap: down.close },
  card: { borderRadius: corner.box, padding: across.edge, gap: down.edge },
  price: { gap: across.near },
  line: { height: 1 },
});
