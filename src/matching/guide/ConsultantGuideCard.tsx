import { ScrollView, StyleSheet, View } from 'react-native';
import { useLang } from '@/foundation/language';
import { across, corner, down } from '@/foundation/look';
import { height, width } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { useColors } from '@/foundation/theme';
import { FadeIn } from '@/platform/motion';
import { localText } from '@/server/app-types';
import { calculateExperience, type NamedRecord } from '@/server/consultants';
import { crownIcon } from '@/shared/consultant-card/card-icons';
import { type ConsultantCardItem } from '@/shared/consultant-card/card-item';
import { Face } from '@/shared/consultant-card/Portrait';
import { ConsultantFacts } from '@/shared/consultant-facts/ConsultantFacts';
import { languageIcon, methodIcon, yearsOfExperienceSvg } from '@/shared/consultant-facts/icons';
import { ConsultantProfileRates } from '@/shared/consultant-guide/ConsultantProfileRates';
import { useGuideOpening } from '@/shared/consultant-guide/use-guide-opening';
import { Amount } from '@/shared/price/Amount';
import { perHalfHour } from '@/shared/price/half-hour';
import { ActionButton } from '@/ui-kit/button/ActionButton';
import { AppSpinner } from '@/ui-kit/button/AppSpinner';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { AppText } from '@/ui-kit/text/AppText';
import { readAsOne } from '@/ui-kit/view/read-aloud';
import { Row } from '@/ui-kit/view/Row';
import { Touchable } from '@/ui-kit/view/Touchable';

interface ConsultantGuideCardProps {
  item: ConsultantCardItem;
  /** Where the window is too low for it, one button below serves all cards. */
  hasButton: boolean;
  /** Called just before the profile opens. */
  onPress?: () => void;
  onFailure: () => void;
}

/** One suggested consultant. The card and its button lead to the same profile. */
export function ConsultantGuideCard({ item, hasButton, ...opening }: ConsultantGuideCardProps) {
  const { WhiteBase, Gray03 } = useColors();
  const { card, button, isOpening } = useGuideOpening({ ...opening, consultantId: item._id });
  const target = { onPress: () => void card.open(), disabled: isOpening, activeOpacity: 0.8 };
  return (
    <View style={styles.page}>
      <View style={[styles.card, { backgroundColor: WhiteBase, borderColor: Gray03 }]}>
        <ScrollView>
          <Touchable {...target} aria-busy={card.isOpening} style={styles.content}>
            <ConsultantGuideCardDetails item={item} />
            <ConsultantProfileAbout item={item} />
            <ConsultantProfileServices item={item} />
            <View style={styles.rates}>
              <ConsultantProfileRates item={item} />
            </View>
          </Touchable>
        </ScrollView>
        {Number(item.cost) ? (
          // Stays in sight where the rest has to scroll: nobody should book without having seen it. Keys and screen
          // readers have the card above for the same press.
          <Touchable
            {...target}
            focusable={false}
            accessibilityRole={undefined}
            {...readAsOne}
            style={[styles.price, { borderColor: Gray03 }]}
          >
            <GuidePrice item={item} />
          </Touchable>
        ) : null}
        {card.isOpening ? (
          <FadeIn duration={200} style={styles.cover}>
            <AppSpinner />
          </FadeIn>
        ) : null}
      </View>
      {hasButton ? (
        <>
          <View style={styles.gap} />
          <ActionButton
            btnText={strings.BookNow}
            isLoading={button.isOpening}
            onPress={isOpening ? undefined : () => void button.open()}
          />
        </>
      ) : null}
    </View>
  );
}

const PORTRAIT = 90;

function ConsultantGuideCardDetails({ item }: { item: ConsultantCardItem }) {
  const { Blue03 } = useColors();
  return (
    <Row alignItems="center" style={styles.details}>
      <View style={[styles.portrait, { backgroundColor: Blue03 }]}>
        <Face uri={item.profile_image} blurhash={item.profile_image_hash} size={width(PORTRAIT)} />
      </View>
      <View style={styles.names}>
        <AppText look="body" strong>
          {item.displayName}
        </AppText>
        {item.typeName ? (
          <AppText look="note" strong variant="GrayBase">
            {item.typeName}
          </AppText>
        ) : null}
      </View>
    </Row>
  );
}

function ConsultantProfileAbout({ item }: { item: ConsultantCardItem }) {
  const about = localText(item.aboutMeV2);
  return about ? (
    <View style={styles.about}>
      <AppText look="text" variant="GrayBase" numberOfLines={3}>
        {about}
      </AppText>
    </View>
  ) : null;
}

function ConsultantProfileServices({ item }: { item: ConsultantCardItem }) {
  const { Gray03 } = useColors();
  const language = useLang();
  const named = (records: NamedRecord[]) =>
    records.map(({ name }) => localText(name)).join(language === 'ar' ? '، ' : ', ') || strings.notStated;
  return (
    <View style={[styles.services, { borderColor: Gray03 }]}>
      <ConsultantFacts
        facts={[
          { icon: methodIcon, title: strings.consultationMethod2, value: named(item.acceptedMethod) },
          { icon: languageIcon, title: strings.language, value: named(item.acceptedLanguage) },
          {
            icon: yearsOfExperienceSvg,
            title: strings.experience,
            value: item.experience ? calculateExperience(item.experience, language) : strings.notStated,
          },
        ]}
      />
    </View>
  );
}

/** What 30 minutes cost this patient, and what they would cost without the membership. */
function GuidePrice({ item }: { item: ConsultantCardItem }) {
  const usual = Number(item.cost);
  const member = item.halvioPlusCostValue;
  return (
    <>
      <AppText look="note" variant="GrayBase">
        {strings.price2}
      </AppText>
      <Row alignItems="center" style={styles.line}>
        {item.showFreeSession || member ? <AppIcon icon={crownIcon} size={16} /> : null}
        {item.showFreeSession ? (
          <AppText look="text" strong variant="BlueBase">
            {strings.includedInPlus}
          </AppText>
        ) : (
          <>
            <Amount look="text" variant="BlueBase">
              {member ?? usual}
            </Amount>
            <AppText look={member ? 'badge' : 'text'} strong variant={member ? 'GrayBase' : 'BlueBase'}>
              {perHalfHour()}
            </AppText>
          </>
        )}
        {member && !item.showFreeSession ? (
          <Row aria-hidden alignItems="center" style={styles.before}>
            <Amount isFormer look="tiny" weight="400" variant="GrayBase">
              {usual}
            </Amount>
            <AppText look="tiny" variant="GrayBase">
              {perHalfHour()}
            </AppText>
          </Row>
        ) : null}
      </Row>
    </>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, paddingHorizontal: across.edge, paddingTop: down.edge },
  card: { flexShrink: 1, borderWidth: 1, borderRadius: corner.box, overflow: 'hidden' },
  content: { padding: across.edge, paddingBottom: 0 },
  rates: { marginVertical: down.edge },
  cover: {
    position: 'absolute',
    inset: 0,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '#0A132630',
  },
  // On a low phone it gives way before the card does.
  gap: { flexBasis: height(40), flexShrink: 1000, minHeight: down.close },
  details: { gap: across.edge },
  portrait: {
    width: width(PORTRAIT),
    height: width(PORTRAIT),
    borderRadius: width(PORTRAIT),
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
  },
  names: { flex: 1, gap: down.tight },
  about: { minHeight: width(74), marginTop: down.edge },
  services: { marginTop: height(10), paddingBottom: down.edge, borderBottomWidth: 1 },
  price: { marginHorizontal: across.edge, paddingVertical: down.edge, borderTopWidth: 1 },
  line: { flexWrap: 'wrap', gap: across.tight },
  before: { gap: across.tight, marginHorizontal: across.tight },
});
