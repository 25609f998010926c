/*
 * Shows one question: its heading, an optional hint, and below them either the choices, a note
 * that there are none, a retry panel or loading placeholders. `questions` decides first and
 * `source` counts only while `questions` is undefined, so choices already at hand are shown even
 * if `source` reports an error. No answers are kept here: `selected` comes in, a pressed card goes
 * out through `setSelected`, and `isAmong` marks the cards when the new answers arrive. Real cards
 * and placeholders both sit in `Cards`, so the arrangement stays the same when loading ends.
 */
import { useState } from 'react';
import { StyleSheet, View, type ViewProps } from 'react-native';
import { across, corner, down } from '@/foundation/look';
import { height, width } from '@/foundation/sizing';
import { type HelpFiltrationChoice } from '@/foundation/store/slices/filtration-questions';
import { strings } from '@/foundation/strings';
import { type ColorName } from '@/foundation/theme';
import { FadeIn } from '@/platform/motion';
import { ChoiceCard } from '@/ui-kit/inputs/ChoiceCard';
import { LoadProblem } from '@/ui-kit/lists/LoadProblem';
import { AppShimmerPlaceholder } from '@/ui-kit/states/AppShimmerPlaceholder';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { VariantView } from '@/ui-kit/view/VariantView';
import { type HelpFiltrationStepItem } from './step-data';

/** The server gives some ids as numbers and others as texts. */
export const isAmong = (chosen: HelpFiltrationChoice[] = [], { id }: HelpFiltrationChoice) =>
  chosen.some((choice) => String(choice.id) === String(id));

interface HelpFiltrationDetailsComponentProps {
  item: HelpFiltrationStepItem;
  selected: HelpFiltrationChoice[];
  /**
   * Gets the pressed choice whether or not it is chosen already, so adding, replacing or removing
   * is up to the caller.
   */
  setSelected: (choice: HelpFiltrationChoice) => void;
  /** The questions of a clinic are smaller. */
  isFromSessionsFlowB?: boolean;
}

/** One question with its choices. */
export function HelpFiltrationDetailsComponent(props: HelpFiltrationDetailsComponentProps) {
  const { item, isFromSessionsFlowB = false } = props;
  // Questions with fixed choices have no `source`, hence the optional chaining below. An empty
  // `questions` list means loaded with nothing to offer, an undefined one means not loaded.
  const { source, questions } = item;
  const size = isFromSessionsFlowB ? 28 : 35;
  const isSub = item.questionsSize === 'SUB';
  return (
    <>
      <View style={styles.heading}>
        <AppText accessibilityRole="header" size={size} weight="700" textAlign="center">
          {item.title.map(({ text, color }) => (
            <AppText key={text} size={size} weight="700" variant={color as ColorName}>
              {text}
            </AppText>
          ))}
        </AppText>
        {item.hint && questions?.length ? (
          <AppText look="text" variant="GrayBase" textAlign="center">
            {item.hint}
          </AppText>
        ) : null}
      </View>
      {questions?.length ? (
        <Choices {...props} questions={questions} />
      ) : questions ? (
        <AppText look="text" variant="GrayBase" textAlign="center">
          {strings.nothingToChoose}
        </AppText>
      ) : source?.isError || source?.isPaused ? (
        <LoadProblem
          isOffline={source.isPaused}
          onRetry={() => void source.refetch()}
          title={strings.answersNotOffered}
          hint={strings.answersNotOfferedHint}
        />
      ) : (
        <Cards isSub={isSub}>
          {Array.from({ length: 10 }, (_, at) => (
            <HelpFiltrationDetailsShimmerCardComponent
              key={at}
              isSub={isSub}
              isSmall={isSub || isFromSessionsFlowB}
            />
          ))}
        </Cards>
      )}
    </>
  );
}

/** Small cards stand side by side, the others one under the other. */
const Cards = ({ isSub, ...rest }: ViewProps & { isSub: boolean }) =>
  isSub ? <Row {...rest} style={styles.chips} /> : <View {...rest} style={styles.cards} />;

type ChoicesProps = HelpFiltrationDetailsComponentProps & { questions: HelpFiltrationChoice[] };

function Choices({ item, questions, selected, setSelected, isFromSessionsFlowB }: ChoicesProps) {
  const { isMultiChoice, customTitle } = item;
  const isSub = item.questionsSize === 'SUB';
  // `isFromSessionsFlowB` comes through the spread props without the parent's default, so it can
  // be undefined here. The style test below treats that like false.
  const isSmall = isSub || isFromSessionsFlowB;
  return (
    <FadeIn duration={400}>
      <Cards
        isSub={isSub}
        role={isMultiChoice ? 'group' : 'radiogroup'}
        aria-label={item.title.map(({ text }) => text).join('')}
      >
        {questions.map((choice) => {
          // Ids are compared as texts, so a stored 7 marks the card whose id is '7'. `customTitle`
          // gets the same result, which is how the price icon changes colour with its card.
          const isChosen = isAmong(selected, choice);
          return (
            <ChoiceCard
              key={choice.id}
              label={choice.title ?? ''}
              hint={choice.hint}
              isChosen={isChosen}
              isOneOfMany={isMultiChoice}
              isSmall={isSmall}
              isStill={isSub}
              onPress={() => setSelected(choice)}
              icon={customTitle?.(isChosen)}
              style={isSmall ? undefined : styles.card}
            />
          );
        })}
      </Cards>
    </FadeIn>
  );
}

interface ShimmerCardProps {
  isSub: boolean;
  /**
   * Decides the height only, while `isSub` decides the range of bar widths. A MAIN question of a
   * clinic therefore gets low placeholders with long bars.
   */
  isSmall: boolean;
}

/** Stands for a choice that is still loading. Choices are words of all lengths. */
function HelpFiltrationDetailsShimmerCardComponent({ isSub, isSmall }: ShimmerCardProps) {
  const [shortest, longest] = isSub ? [45, 129] : [80, 209];
  // The initialiser runs once per card, so a bar keeps its width when the parent renders again
  // instead of jumping. With a random 0.5, a SUB bar gets 45 + 0.5 × 84 = 87 and a MAIN bar 80 +
  // 0.5 × 129 = 144.5, rounded to 145.
  const [length] = useState(() => Math.round(shortest + Math.random() * (longest - shortest)));
  return (
    <VariantView variant="Gray02" style={[styles.placeholder, isSmall ? styles.small : styles.card]}>
      <AppShimmerPlaceholder width={width(length)} height={height(15)} style={styles.bar} />
    </VariantView>
  );
}

/**
 * `card` and `small` set least heights, not fixed ones, so long or enlarged text can still make a
 * card grow.
 */
const styles = StyleSheet.create({
  // The page leaves 24 points above and below.
  heading: { gap: down.close, marginVertical: height(12) },
  cards: { gap: down.edge },
  chips: { flexWrap: 'wrap', columnGap: width(10), rowGap: down.edge },
  card: { minHeight: height(58) },
  small: { minHeight: height(40) },
  placeholder: { justifyContent: 'center', paddingHorizontal: across.edge, borderRadius: corner.box },
  bar: { borderRadius: 6 },
});
