import { ScrollView, StyleSheet, View } from 'react-native';
import { report } from '@/foundation/analytics';
import { matchingEvents } from '@/foundation/analytics/events/matching';
import { useLang } from '@/foundation/language';
import { across, corner, down } from '@/foundation/look';
import { height, width } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { useColors } from '@/foundation/theme';
import { FadeIn } from '@/platform/motion';
import { localText } from '@/server/app-types';
import { calculateExperience, type NamedRecord } from '@/server/consultants';
import { type ConsultantCardItem } from '@/shared/consultant-card/card-item';
import { Face } from '@/shared/consultant-card/Portrait';
import { ConsultantFacts } from '@/shared/consultant-facts/ConsultantFacts';
import { languageIcon, methodIcon, yearsOfExperienceSvg } from '@/shared/consultant-facts/icons';
import { ActionButton } from '@/ui-kit/button/ActionButton';
import { AppSpinner } from '@/ui-kit/button/AppSpinner';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { Touchable } from '@/ui-kit/view/Touchable';
import { GuidePrice } from './GuidePrice';
import { ConsultantProfileRates } from './ConsultantProfileRates';
import { useOpenFromGuide } from './use-open-from-guide';

interface ConsultantGuideCardProps {
  item: ConsultantCardItem;
  /** Where the window is too low for it, one button below serves all cards. */
  hasButton: boolean;
  isFromSessionsFlowB: boolean;
  onFailure: () => void;
}

/** One suggested consultant. The card and its button lead to the same profile. */
export function ConsultantGuideCard({ item, hasButton, ...opening }: ConsultantGuideCardProps) {
  const { WhiteBase, Gray03 } = useColors();
  const consultantId = item._id;
  const card = useOpenFromGuide({
    ...opening,
    consultantId,
    onFetched: () => report(matchingEvents.guideCardPressed, { consultantId }),
  });
  const button = useOpenFromGuide({
    ...opening,
    consultantId,
    onFetched: () => report(matchingEvents.guideBookNowPressed, { consultantId }),
  });
  const isOpening = card.isOpening || button.isOpening;
  return (
    <View style={styles.page}>
      <View style={[styles.card, { backgroundColor: WhiteBase, borderColor: Gray03 }]}>
        <ScrollView>
          <Touchable
            onPress={card.open}
            disabled={isOpening}
            aria-busy={card.isOpening}
            activeOpacity={0.8}
            style={styles.content}
          >
            <ConsultantGuideCardDetails item={item} />
            <ConsultantProfileAbout item={item} />
            <ConsultantProfileServices item={item} />
            <ConsultantProfileRates item={item} />
            <GuidePrice item={item} />
          </Touchable>
        </ScrollView>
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
            onPress={isOpening ? undefined : button.open}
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

const styles = StyleSheet.create({
  page: { flex: 1, paddingHorizontal: across.edge, paddingTop: down.edge },
  card: { flexShrink: 1, borderWidth: 1, borderRadius: corner.box, overflow: 'hidden' },
  content: { padding: across.edge },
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
});
