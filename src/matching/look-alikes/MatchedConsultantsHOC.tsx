import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useConsultants } from '@/consultants';
import { report } from '@/foundation/analytics';
import { matchingEvents } from '@/foundation/analytics/events/matching';
import { useNow } from '@/foundation/clock';
import { useRtl } from '@/foundation/language';
import { across, corner, down } from '@/foundation/look';
import { useReplaceThis, useRootNavigation } from '@/foundation/navigation/hooks';
import { height, width } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { type ConsultantProfile, consultantInCache, fetchConsultant } from '@/server/consultants';
import { type ConsultantCardItem } from '@/shared/consultant-card/card-item';
import { freeTime } from '@/shared/consultant-card/free-time';
import { AppSpinner } from '@/ui-kit/button/AppSpinner';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { blue, outline, ring } from '@/ui-kit/icons/draw';
import { ImageWithBlurhash } from '@/ui-kit/images/ImageWithBlurhash';
import { SidewaysRow } from '@/ui-kit/lists/SidewaysRow';
import { ErrorWindow } from '@/ui-kit/sheets/ErrorWindow';
import { useSheet } from '@/ui-kit/sheets/use-sheet';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { Touchable } from '@/ui-kit/view/Touchable';
import { VariantView } from '@/ui-kit/view/VariantView';

const MOST = 10;
/** Riyals for 30 minutes. */
const NEAR = 100;

/** Consultants for the same troubles at about the same price, who have time. Nothing at all where there are none. */
export function MatchedConsultantsHOC({ consultant }: { consultant: ConsultantProfile }) {
  const price = Number(consultant.cost);
  const { data = [] } = useConsultants(
    consultant.type,
    {},
    {
      budget: [price - NEAR, price + NEAR],
      subcategory: consultant.subcategory.map(({ id }) => id),
      limit: MOST,
    },
  );
  const others = data.filter(({ _id, showNotify }) => _id !== consultant._id && !showNotify);
  return others.length ? <MatchedConsultants items={others} /> : null;
}

const smileIcon = outline(`${ring}M8 14a4.750 4.750 0 0 0 8 0M9 9.250v.500M15 9.250v.500`, { color: blue });

/** A row of consultants. One that is tapped takes the place of the profile that it stands on. */
function MatchedConsultants({ items }: { items: ConsultantCardItem[] }) {
  const problem = useSheet();
  const { busyId, open } = useOtherProfile(() => problem.open());
  return (
    <View style={styles.section}>
      <AppText accessibilityRole="header" look="body" strong>
        {strings.matchedConsultatns}
      </AppText>
      <View style={styles.wide}>
        <SidewaysRow contentContainerStyle={styles.cards}>
          {items.map((item) => (
            <ConsultantCard
              key={item._id}
              item={item}
              isBusy={busyId === item._id}
              onPress={() => void open(item._id)}
            />
          ))}
        </SidewaysRow>
      </View>
      <ErrorWindow state={problem} message={strings.errorWhenLoadingConsultant} />
    </View>
  );
}

function useOtherProfile(onFailure: () => void) {
  const navigation = useRootNavigation();
  const replaceThis = useReplaceThis();
  const [busyId, setBusyId] = useState<string>();

  const open = async (id: string) => {
    if (busyId || !navigation.isFocused()) return;
    report(matchingEvents.lookalikePressed);
    try {
      if (!consultantInCache(id)) {
        setBusyId(id);
        await fetchConsultant(id);
      }
      // The patient may have gone on to something else meanwhile.
      if (navigation.isFocused()) replaceThis('consultant-profile', { id });
    } catch {
      if (navigation.isFocused()) onFailure();
    } finally {
      setBusyId(undefined);
    }
  };
  return { busyId, open };
}

interface ConsultantCardProps {
  item: ConsultantCardItem;
  isBusy: boolean;
  onPress: () => void;
}

function ConsultantCard({ item, isBusy, onPress }: ConsultantCardProps) {
  const rtl = useRtl();
  const time = freeTime(item, rtl, useNow());
  return (
    <Touchable activeOpacity={0.8} aria-busy={isBusy} onPress={onPress}>
      <VariantView variant="WhiteBase" borderVariant="Gray03" style={styles.card}>
        <VariantView variant="BlueBase" style={styles.stripe} />
        <Row>
          <VariantView variant="BlueBase" style={[styles.tab, rtl ? styles.tabAtRight : styles.tabAtLeft]}>
            <AppText look="badge" variant="WhiteBase">
              {time}
            </AppText>
          </VariantView>
        </Row>
        <Row alignItems="center" style={styles.person}>
          <ImageWithBlurhash
            imageUri={item.profile_image}
            blurhash={item.profile_image_hash}
            resizeMode="cover"
            imageStyle={styles.face}
          />
          <View style={styles.words}>
            <AppText look="text" strong numberOfLines={1}>
              {item.displayName}
            </AppText>
            <Row
              alignItems="center"
              role="img"
              aria-label={strings.countOfRatings(item.totalRates)}
              style={styles.ratings}
            >
              <AppIcon icon={smileIcon} size={16} />
              <AppText look="tiny" variant="BlueBase">
                {item.totalRates}
              </AppText>
            </Row>
          </View>
        </Row>
        {isBusy ? (
          <View style={styles.cover}>
            <AppSpinner variant="WhiteBase" />
          </View>
        ) : null}
      </VariantView>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  section: { gap: down.edge },
  // The cards scroll out at the edges of the window, not at those of the texts around them.
  wide: { marginHorizontal: -across.edge },
  cards: { paddingHorizontal: across.edge, gap: across.edge },
  card: { width: width(293), borderWidth: 1, borderRadius: corner.box, overflow: 'hidden' },
  stripe: { height: 3 },
  tab: { minHeight: height(24), justifyContent: 'center', paddingHorizontal: across.close },
  tabAtLeft: { borderBottomRightRadius: corner.box },
  tabAtRight: { borderBottomLeftRadius: corner.box },
  person: { gap: across.near, padding: across.edge },
  face: { width: width(48), height: width(48), borderRadius: width(24) },
  words: { flex: 1, gap: down.tight },
  ratings: { gap: across.tight },
  cover: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(10, 19, 38, 0.4)',
  },
});
