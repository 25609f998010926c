/*
 * Shows a sideways row of cards in which employees rate what their company offers, under a title
 * that shimmers along with them. While isLoading is true the row holds three placeholder cards,
 * whatever data contains; afterwards it holds one card for each record. The real card and the
 * placeholder card share the same styles, so the row keeps its shape when the records replace the
 * placeholders. Nothing is fetched here: the parent passes both the records and the loading flag.
 */
import { StyleSheet, View } from 'react-native';
import { across, corner, down } from '@/foundation/look';
import { height, width } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { formatDate } from '@/foundation/text';
import { type BusinessRateRecord } from '@/server/business';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { halvioBusinessPersonSvg } from '@/ui-kit/icons/people';
import { SidewaysRow } from '@/ui-kit/lists/SidewaysRow';
import { AppShimmerPlaceholder } from '@/ui-kit/states/AppShimmerPlaceholder';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { VariantView } from '@/ui-kit/view/VariantView';
import { HalvioBusinessPortalTitleWithShimmer } from './HalvioBusinessPortalTitleWithShimmer';

interface TestimonialsProps {
  /**
   * Undefined is read as an empty list, so a parent can pass the data of a request that has not
   * succeeded.
   */
  data: readonly BusinessRateRecord[] | undefined;
  isLoading: boolean;
}

/** What employees of client companies say. Without any the page does without. */
export function HalvioBusinessPortalClientsTestimonials({ data = [], isLoading }: TestimonialsProps) {
  // The loading flag has to be tested too: an empty list during loading means that the answer is
  // still open, and the placeholders should show.
  if (!isLoading && !data.length) return null;
  return (
    <View>
      <HalvioBusinessPortalTitleWithShimmer title={strings.clients_testimonials} isLoading={isLoading} />
      <SidewaysRow contentContainerStyle={styles.cards}>
        {isLoading
          ? LINES.map((lengths) => (
              <HalvioBusinessPortalClientsTestimonialsShimmerCard key={lengths[0]} lengths={lengths} />
            ))
          : data.map((item, at) => (
              <HalvioBusinessPortalClientsTestimonialsCard key={`${item.created_at} ${at}`} item={item} />
            ))}
      </SidewaysRow>
    </View>
  );
}

/**
 * One Arabic letter anywhere in the text is enough to align the whole text to the right, whatever
 * the language of the app. The pattern has no g flag, so test() keeps no position between cards
 * and can share this one object.
 */
const arabic = /[\u0600-\u06FF]/;

const HalvioBusinessPortalClientsTestimonialsCard = ({
  item: { patient, created_at, details },
}: {
  item: BusinessRateRecord;
}) => (
  <VariantView borderVariant="Gray03" style={styles.card}>
    <Row alignItems="center" style={styles.writer}>
      <VariantView variant="Gray02" style={styles.circle}>
        <AppIcon icon={halvioBusinessPersonSvg} size={25} />
      </VariantView>
      <View style={styles.name}>
        <AppText look="text" numberOfLines={1}>
          {patient.name}
        </AppText>
        <AppText look="tiny" variant="Black02">
          {created_at ? formatDate(created_at, 'D.MM.YYYY') : ''}
        </AppText>
      </View>
    </Row>
    <AppText look="text" numberOfLines={3} textAlign={arabic.test(details) ? 'right' : 'left'}>
      {details}
    </AppText>
  </VariantView>
);

/** How long the lines of the first cards are while they load, in points of the design canvas. */
const LINES = [
  [250, 190, 140],
  [240, 200, 220],
  [220, 230, 180],
] as const;

/**
 * Each number becomes one bar and also serves as its key, so the lengths within one card must
 * differ. The first lengths of the cards (250, 240 and 220) must differ as well, because the row
 * uses them as the keys of the cards.
 */
const HalvioBusinessPortalClientsTestimonialsShimmerCard = ({
  lengths,
}: {
  lengths: (typeof LINES)[number];
}) => (
  <VariantView borderVariant="Gray03" style={styles.card}>
    <Row alignItems="center" style={styles.writer}>
      <VariantView variant="Gray02" style={styles.circle} />
      <View style={styles.name}>
        <Row>
          <AppShimmerPlaceholder width={width(90)} style={styles.line} />
        </Row>
        <Row>
          <AppShimmerPlaceholder width={width(60)} height={13} style={styles.line} />
        </Row>
      </View>
    </Row>
    {lengths.map((length) => (
      <Row key={length}>
        <AppShimmerPlaceholder width={width(length)} height={13} style={styles.line} />
      </Row>
    ))}
  </VariantView>
);

/**
 * The minimum height lets a card with a short text stand as tall as a placeholder, while a longer
 * text can still stretch it.
 */
const styles = StyleSheet.create({
  cards: { gap: across.edge, paddingHorizontal: across.edge },
  card: {
    width: width(283),
    minHeight: height(154),
    gap: down.close,
    padding: across.edge,
    borderWidth: 1,
    borderRadius: corner.box,
  },
  writer: { gap: across.near, marginBottom: down.tight },
  circle: {
    width: width(40),
    height: width(40),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: corner.round,
  },
  name: { flex: 1, gap: 2 },
  line: { borderRadius: 4 },
});
