import { LinearGradient } from 'expo-linear-gradient';
import { type ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useRtl } from '@/foundation/language';
import { across, corner, down } from '@/foundation/look';
import { useIsBigScreen, width } from '@/foundation/sizing';
import { useOngoingAppointmentHeight } from '@/foundation/store/slices/snack-bar-status';
import { strings } from '@/foundation/strings';
import { amountText } from '@/foundation/text';
import { useColors } from '@/foundation/theme';
import { isPhoneApp } from '@/platform/device';
import { type AppSettings, type InstantServiceType } from '@/server/account';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { gray, outline } from '@/ui-kit/icons/draw';
import { clock } from '@/ui-kit/icons/shapes';
import { sarIcon } from '@/ui-kit/icons/money';
import { LoadProblem } from '@/ui-kit/lists/LoadProblem';
import { AppText } from '@/ui-kit/text/AppText';
import { clipped } from '@/ui-kit/view/clipped';
import { readAs, unread } from '@/ui-kit/view/read-aloud';
import { Row } from '@/ui-kit/view/Row';
import { Touchable } from '@/ui-kit/view/Touchable';
import {
  durationOf,
  edgeOf,
  type InstantOffer,
  isGeneral,
  isSpecialist,
  NewTag,
  pricesOf,
  psychologicalConsultation,
} from './instant-service';

interface ServicePageProps {
  settings: AppSettings | undefined;
  selectedCard: InstantServiceType | undefined;
  onSelect: (item: InstantServiceType) => void;
  offer: InstantOffer;
}

/** A psychological session or a general physician. */
export function InstantConsultStep1({ children, ...props }: ServicePageProps & { children: ReactNode }) {
  const { settings, selectedCard, onSelect, offer } = props;
  const physician = settings?.instantAppointmentsTypes.find(({ tag }) => isGeneral(tag));
  return (
    <Contents>
      <PageTitle>{strings.instantServiceTitle}</PageTitle>
      <View accessibilityRole="radiogroup" aria-label={strings.instantServiceTitle} style={styles.list}>
        {[psychologicalConsultation, ...(physician ? [physician] : [])].map((item) => (
          <NewInstantCard
            key={item.tag}
            {...{ item, selectedCard, onSelect, ...offer }}
            duration={durationOf(item.tag, settings)}
          />
        ))}
      </View>
      {children}
    </Contents>
  );
}

interface SecondPageProps extends ServicePageProps {
  duration: number;
  /** The services couldn't be loaded. */
  problem?: { isOffline: boolean; onRetry: () => void };
}

/** The kinds of specialist. */
export function SecondPage({ settings, selectedCard, onSelect, offer, duration, problem }: SecondPageProps) {
  const { isBigScreen, screenWidth } = useIsBigScreen();
  const width = isBigScreen ? (screenWidth - 48) / 2 : screenWidth - 32;
  const kinds = settings?.instantAppointmentsTypes.filter(({ tag }) => !isGeneral(tag)) ?? [];
  return (
    <Contents>
      <PageTitle>{strings.instantSpecialistTitle}</PageTitle>
      {problem ? <LoadProblem {...problem} /> : null}
      <Row accessibilityRole="radiogroup" aria-label={strings.instantSpecialistTitle} style={styles.grid}>
        {kinds.map((item) => (
          <View key={item.tag} style={{ width }}>
            <NewInstantCard {...{ item, selectedCard, duration, onSelect, ...offer }} />
          </View>
        ))}
      </Row>
    </Contents>
  );
}

/** The card of a running session lies over the end of the page. */
function Contents({ children }: { children: ReactNode }) {
  const ongoingAppointmentHeight = useOngoingAppointmentHeight();
  return (
    <ScrollView contentContainerStyle={[styles.contents, { paddingBottom: 16 + ongoingAppointmentHeight }]}>
      {children}
    </ScrollView>
  );
}

const PageTitle = ({ children }: { children: string }) => (
  <AppText accessibilityRole="header" look="subject">
    {children}
  </AppText>
);

const clockIcon = outline(clock, { color: gray });

const { Psychological_Consultation } = NewTag;

/** The parent card stays marked while one of its kinds is chosen. */
const isMarked = (tag: string, chosen: string | undefined) =>
  tag === chosen || (tag === Psychological_Consultation && isSpecialist(chosen));

/** Once one card is chosen, the others turn pale. On the second page only kinds of specialist count. */
const isActive = (tag: string, chosen: string | undefined) => {
  const isParent = tag === Psychological_Consultation || isGeneral(tag);
  return isMarked(tag, chosen) || (isParent ? !chosen : chosen === Psychological_Consultation);
};

const textOf = (key: string) => {
  const text: unknown = strings[key as keyof typeof strings];
  return typeof text === 'string' ? text : '';
};

interface NewInstantCardProps extends InstantOffer {
  item: InstantServiceType;
  selectedCard: InstantServiceType | undefined;
  /** Minutes. */
  duration: number;
  onSelect: (item: InstantServiceType) => void;
}

/** A service of an instant session. */
function NewInstantCard({ item, selectedCard, duration, onSelect, ...offer }: NewInstantCardProps) {
  const rtl = useRtl();
  const colors = useColors();
  const { tag } = item;
  const isChosen = isMarked(tag, selectedCard?.tag);
  const prices = pricesOf(item, duration, offer);
  const edge = edgeOf(tag, colors);
  return (
    <Touchable
      accessibilityRole="radio"
      aria-checked={isChosen}
      activeOpacity={0.7}
      onPress={() => onSelect(item)}
      style={{ opacity: isActive(tag, selectedCard?.tag) ? 1 : 0.6 }}
    >
      <View style={[styles.card, { borderColor: colors.Gray03 }, isChosen && { borderColor: edge[0] }]}>
        <LinearGradient
          colors={edge}
          style={[styles.strip, { width: isChosen ? 8 : 4 }, rtl ? styles.right : styles.left]}
        />
        <AppText look="body" strong style={prices?.percent ? styles.besideBadge : undefined}>
          {textOf(tag) || item.category}
        </AppText>
        <AppText look="note" variant="GrayBase">
          {textOf(`${tag}-HINT`)}
        </AppText>
        <Row alignItems="center" style={styles.row}>
          <AppIcon icon={clockIcon} />
          <AppText look="note" variant="GrayBase" style={styles.length}>
            {strings.durationWith} {strings.formatString(strings.durationWithVal1, { val: duration })}
          </AppText>
          {prices?.oldPrice ? <Price amount={prices.oldPrice} isOld /> : null}
          {prices ? <Price amount={prices.price} /> : null}
        </Row>
        {prices?.percent ? (
          <View
            style={[styles.badge, { backgroundColor: colors.Green02 }, rtl ? styles.atLeft : styles.atRight]}
          >
            <AppText look="badge" variant="GreenBase">
              {strings.formatString(strings.saveWithPercentage, { percent: prices.percent })}
            </AppText>
          </View>
        ) : null}
      </View>
    </Touchable>
  );
}

/** The sign stands left of the amount in both languages. */
function Price({ amount, isOld = false }: { amount: number; isOld?: boolean }) {
  const variant = isOld ? 'GrayBase' : 'BlueBase';
  const size = isOld ? 10 : 15;
  const written = amountText(amount);
  return (
    <View
      {...(isPhoneApp && readAs(`${written} ${strings.ryal}`))}
      // Nobody would hear that it is struck through.
      aria-hidden={isPhoneApp && isOld}
      style={styles.price}
    >
      <AppIcon icon={sarIcon} size={size} variant={variant} variantType="fill" />
      <AppText
        {...unread}
        size={size}
        weight={isOld ? '400' : '500'}
        variant={variant}
        style={isOld && styles.struck}
      >
        {written}
      </AppText>
    </View>
  );
}

const styles = StyleSheet.create({
  contents: { padding: 16, gap: down.edge },
  list: { gap: down.edge },
  grid: { flexWrap: 'wrap', gap: 16 },
  card: { borderWidth: 2, borderRadius: corner.box, padding: across.edge, gap: down.tight, ...clipped },
  strip: { position: 'absolute', top: 0, bottom: 0 },
  left: { left: 0 },
  right: { right: 0 },
  badge: { position: 'absolute', top: 6, borderRadius: corner.field, paddingHorizontal: across.close },
  atLeft: { left: 6 },
  atRight: { right: 6 },
  besideBadge: { paddingTop: down.edge },
  row: { gap: across.close, marginTop: down.close },
  length: { flex: 1 },
  price: { flexDirection: 'row', alignItems: 'center', gap: width(4) },
  struck: { textDecorationLine: 'line-through' },
});
