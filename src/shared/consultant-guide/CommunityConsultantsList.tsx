import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { rotationStyle } from '@/foundation/constants';
import { useRtl } from '@/foundation/language';
import { across, corner, down } from '@/foundation/look';
import { height, width } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { useColors } from '@/foundation/theme';
import { FadeIn } from '@/platform/motion';
import { type ConsultantRecord } from '@/server/consultants';
import { type ConsultantCardItem } from '@/shared/consultant-card/card-item';
import { Portrait } from '@/shared/consultant-card/Portrait';
import { useCardItems } from '@/shared/consultant-card/use-card-items';
import { AppSpinner } from '@/ui-kit/button/AppSpinner';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { startArrowIcon } from '@/ui-kit/icons/start-arrow-icon';
import { SidewaysRow } from '@/ui-kit/lists/SidewaysRow';
import { ErrorWindow } from '@/ui-kit/sheets/ErrorWindow';
import { useSheet } from '@/ui-kit/sheets/use-sheet';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { Touchable } from '@/ui-kit/view/Touchable';
import { VariantView } from '@/ui-kit/view/VariantView';
import { ConsultantProfileRates } from './ConsultantProfileRates';
import { useGuideOpening } from './use-guide-opening';

interface CommunityConsultantsListProps {
  /** From `useFindCommunityConsultantsGuide`. */
  data: ConsultantRecord[] | undefined;
  isLoading: boolean;
}

/** The top consultants in a row from edge to edge, which always stops at a card. */
export function CommunityConsultantsList({ data = [], isLoading }: CommunityConsultantsListProps) {
  const items = useCardItems(data);
  const problem = useSheet();
  if (isLoading || !items.length) return null;
  return (
    <>
      <SidewaysRow snapToInterval={CARD + across.edge} contentContainerStyle={styles.cards}>
        {items.map((item) => (
          <CommunityConsultantGuideCard key={item._id} consultant={item} onFailure={() => problem.open()} />
        ))}
      </SidewaysRow>
      <ErrorWindow state={problem} message={strings.errorWhenLoadingConsultant} />
    </>
  );
}

interface CommunityConsultantGuideCardProps {
  consultant: ConsultantCardItem;
  onFailure: () => void;
}

/** One consultant. The card and its button lead to the same profile. */
function CommunityConsultantGuideCard({ consultant, onFailure }: CommunityConsultantGuideCardProps) {
  const { BlueBase, Gray03, WhiteBase } = useColors();
  const rtl = useRtl();
  const { card, button, isOpening } = useGuideOpening({ consultantId: consultant._id, onFailure });
  const [buttonWidth, setButtonWidth] = useState(0);
  return (
    <FadeIn duration={500} style={[styles.card, { backgroundColor: WhiteBase, borderColor: Gray03 }]}>
      <Touchable
        activeOpacity={0.8}
        disabled={isOpening}
        aria-busy={card.isOpening}
        onPress={() => void card.open()}
        style={styles.contents}
      >
        <Row alignItems="center" style={styles.person}>
          <Portrait uri={consultant.profile_image} blurhash={consultant.profile_image_hash} />
          <View style={styles.names}>
            <AppText look="text" strong numberOfLines={2}>
              {consultant.displayName}
            </AppText>
            {consultant.typeName ? (
              <AppText look="note" variant="Black02">
                {consultant.typeName}
              </AppText>
            ) : null}
          </View>
          <View style={{ width: buttonWidth }} />
        </Row>
        <VariantView variant="Gray03" style={styles.line} />
        <ConsultantProfileRates item={consultant} />
      </Touchable>
      {/* Lies over the card, since a button can't stand inside another one. */}
      <Touchable
        hitSlop={4}
        activeOpacity={0.8}
        disabled={isOpening}
        aria-label={`${strings.BookNow}: ${consultant.displayName}`}
        aria-busy={button.isOpening}
        onPress={() => void button.open()}
        onLayout={({ nativeEvent }) => setButtonWidth(nativeEvent.layout.width)}
        style={[
          styles.button,
          rtl ? { left: across.edge } : { right: across.edge },
          { backgroundColor: BlueBase },
        ]}
      >
        {button.isOpening ? (
          <AppSpinner size={24} variant="WhiteBase" />
        ) : (
          <Row alignItems="center" style={styles.words}>
            <AppText look="note" strong variant="WhiteBase">
              {strings.BookNow}
            </AppText>
            <AppIcon icon={startArrowIcon(WhiteBase)} size={14} style={rotationStyle(!rtl)} />
          </Row>
        )}
      </Touchable>
      {card.isOpening ? (
        <View style={styles.cover}>
          <AppSpinner variant="WhiteBase" />
        </View>
      ) : null}
    </FadeIn>
  );
}

/** A part of the next card shows at the edge. */
const CARD = width(350);
const BUTTON = height(36);
const FACE = width(56);

const styles = StyleSheet.create({
  cards: { paddingHorizontal: across.edge, gap: across.edge },
  card: {
    width: CARD,
    borderWidth: 1,
    borderRadius: corner.box,
    overflow: 'hidden',
    ...({ scrollSnapAlign: 'start' } as object),
  },
  contents: { padding: across.edge },
  person: { gap: across.near, minHeight: FACE },
  names: { flex: 1, gap: down.tight },
  line: { height: 1, marginVertical: down.close },
  button: {
    position: 'absolute',
    top: across.edge + (FACE - BUTTON) / 2,
    minHeight: BUTTON,
    minWidth: width(88),
    justifyContent: 'center',
    alignItems: 'center',
    paddingHorizontal: across.near,
    borderRadius: corner.round,
  },
  words: { gap: across.tight },
  cover: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(10, 19, 38, 0.4)',
  },
});
