import { LinearGradient } from 'expo-linear-gradient';
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import Animated, { FadeIn, useSharedValue, withTiming } from 'react-native-reanimated';
import { useLang, useRtl } from '@/foundation/language';
import { across, corner, down } from '@/foundation/look';
import { phoneWidth, useIsBigScreen } from '@/foundation/sizing';
import { envConfig } from '@/foundation/env-config';
import { useOngoingAppointmentHeight } from '@/foundation/store/slices/snack-bar-status';
import { strings } from '@/foundation/strings';
import { openLink } from '@/platform/links';
import { type HalvioPlusPlan } from '@/server/membership';
import { PaymentMethods } from '@/shared/payment-marks/PaymentMethods';
import { ActionButton } from '@/ui-kit/button/ActionButton';
import { AppHeader } from '@/ui-kit/header/AppHeader';
import { SnappingRow } from '@/ui-kit/pages/SnappingRow';
import { RecedingPage } from '@/ui-kit/screen/RecedingPage';
import { useSheet } from '@/ui-kit/sheets/use-sheet';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { Touchable } from '@/ui-kit/view/Touchable';
import { VariantView } from '@/ui-kit/view/VariantView';
import { getHalvioPlusPlanDetails } from '../plan-labels';
import { BenefitRow, FreeSessionsNote } from '../Benefits';
import { PlusPill } from '../PlusPill';
import { useStartPlus } from '../use-start-plus';
import { HalvioPlusConsultantsModal } from './HalvioPlusConsultantsModal';
import { HalvioPlusConsultantsTile } from './HalvioPlusConsultantsTile';
import { PLAN_WIDTH, PlanItem } from './PlanItem';

const ITEM_WIDTH = PLAN_WIDTH + across.edge;

const nameOf = ({ type }: HalvioPlusPlan) => (type === 'GOLD' ? strings.gold : strings.silver);

/** The plans side by side, gold first. The chosen one is described below, and is the one that is bought. */
export function HalvioPlusPlans({ data, top }: { data: readonly HalvioPlusPlan[]; top: object }) {
  const rtl = useRtl();
  const { screenWidth } = useIsBigScreen();
  const [index, setIndex] = useState(0);
  const consultants = useSheet();
  const progress = useSharedValue(0);
  const paddingBottom = down.apart + useOngoingAppointmentHeight();
  const plans = [...data].sort((one, other) => Number(other.type === 'GOLD') - Number(one.type === 'GOLD'));
  const selected = plans[index] ?? plans[0]!;
  return (
    <>
      <RecedingPage behind={progress} style={top}>
        <BlueGround />
        <PlusHeader />
        <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.contents}>
          <View style={styles.greeting}>
            <AppText look="subject" variant="white" textAlign="center">
              {strings.subscribeAnd}
            </AppText>
            <AppText look="subject" variant="white" textAlign="center">
              {strings.enjoyBenefits}
            </AppText>
          </View>
          {plans.length * ITEM_WIDTH <= screenWidth ? (
            <StillRow plans={plans} index={index} onChoose={setIndex} />
          ) : (
            <SnappingRow
              items={plans}
              itemWidth={ITEM_WIDTH}
              index={index}
              onChoose={setIndex}
              label={strings.choosePlan}
              textOf={nameOf}
              renderItem={(item, at, position) => <PlanItem item={item} index={at} translateX={position} />}
            />
          )}
          <VariantView variant="WhiteBase" style={[styles.panel, { paddingBottom }]}>
            <Animated.View key={index} entering={FadeIn} style={styles.details}>
              {getHalvioPlusPlanDetails(selected, rtl).map(({ label, isConsultants }) =>
                isConsultants ? (
                  <HalvioPlusConsultantsTile key={label} label={label} onPress={() => consultants.open()} />
                ) : (
                  <BenefitRow key={label}>{label}</BenefitRow>
                ),
              )}
              {selected.type === 'GOLD' ? <FreeSessionsNote /> : null}
            </Animated.View>
            <View style={styles.column}>
              <PaymentMethods withTamara />
            </View>
          </VariantView>
        </ScrollView>
        <Footer selectedItem={selected} />
      </RecedingPage>
      <HalvioPlusConsultantsModal state={consultants} translateYModal={progress} selectedItem={selected} />
    </>
  );
}

interface StillRowProps {
  plans: readonly HalvioPlusPlan[];
  index: number;
  onChoose: (index: number) => void;
}

/** Where all plans have room nothing moves: a tap chooses one. */
function StillRow({ plans, index, onChoose }: StillRowProps) {
  const position = useSharedValue(index);
  return (
    <Row role="radiogroup" aria-label={strings.choosePlan} justifyContent="center">
      {plans.map((plan, at) => (
        <Touchable
          key={plan._id || at}
          accessibilityRole="radio"
          aria-checked={at === index}
          activeOpacity={0.7}
          onPress={() => {
            position.set(withTiming(at));
            onChoose(at);
          }}
          style={styles.plan}
        >
          <PlanItem item={plan} index={at} translateX={position} />
        </Touchable>
      ))}
    </Row>
  );
}

/** Behind the upper part of the page. */
export const BlueGround = () => (
  <LinearGradient
    colors={['#2970FF', '#00BAF5']}
    start={{ x: 0, y: 0 }}
    end={{ x: 1, y: 1 }}
    style={styles.ground}
  />
);

export const PlusHeader = () => (
  <AppHeader
    hideBorder
    colorFont="white"
    titleComponent={
      <Row accessibilityRole="header" alignItems="center" style={styles.title}>
        <AppText look="body" strong variant="white">
          {strings.halvio}
        </AppText>
        <PlusPill isWhite />
      </Row>
    }
  />
);

/** The website has the terms in both languages. */
const openTerms = (language: string) => openLink(`${envConfig.WEBSITE}${language}/terms-conditions/`);

function Footer({ selectedItem }: { selectedItem: HalvioPlusPlan }) {
  const language = useLang();
  const { isBusy, start } = useStartPlus();
  return (
    <VariantView variant="WhiteBase" borderVariant="Gray03" style={styles.footer}>
      <View style={styles.start}>
        <ActionButton btnText={strings.startNow2} isLoading={isBusy} onPress={() => start(selectedItem)} />
        <AppText
          look="note"
          variant="Black02"
          textAlign="center"
          accessibilityRole="link"
          onPress={() => void openTerms(language)}
        >
          {strings.formatString(strings.halvioPlusTerms, {
            text: (
              <AppText key="terms" variant="BlueBase" style={styles.link}>
                {strings.termsAndConditions4}
              </AppText>
            ),
          })}
        </AppText>
      </View>
    </VariantView>
  );
}

const styles = StyleSheet.create({
  ground: { position: 'absolute', top: 0, left: 0, right: 0, height: '60%' },
  title: { gap: across.tight },
  contents: { flexGrow: 1, gap: down.apart },
  greeting: { paddingHorizontal: across.edge },
  plan: { width: ITEM_WIDTH },
  panel: {
    flexGrow: 1,
    borderTopLeftRadius: corner.sheet,
    borderTopRightRadius: corner.sheet,
    paddingTop: down.apart,
    gap: down.apart,
  },
  details: { ...phoneWidth, paddingHorizontal: across.edge, gap: down.edge },
  column: phoneWidth,
  footer: { borderTopWidth: 1, paddingHorizontal: across.edge, paddingVertical: down.near },
  start: { ...phoneWidth, gap: down.near },
  link: { textDecorationLine: 'underline' },
});
