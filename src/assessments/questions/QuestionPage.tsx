import { type Ref } from 'react';
import { ScrollView, StyleSheet, type Text, View } from 'react-native';
import { across, down } from '@/foundation/look';
import { height, phoneWidth } from '@/foundation/sizing';
import { type ColorName } from '@/foundation/theme';
import { localText } from '@/server/app-types';
import { ChoiceCard } from '@/ui-kit/inputs/ChoiceCard';
import { AppText } from '@/ui-kit/text/AppText';
import { VariantView } from '@/ui-kit/view/VariantView';
import { type Choice, type Question } from '../scales/contents';
import { useRoomForCard } from '../scales/use-room-for-card';

interface QuestionPageProps {
  /** The text of the question. */
  ref?: Ref<Text>;
  question: Question;
  /** Stands above all pages, where the question has no text of its own. */
  heading?: string;
  lead?: string;
  ink: ColorName;
  chosen: Choice | undefined;
  onChoose: (choice: Choice) => void;
  /** Called with the height that is left for the question. */
  onRoom: (height: number) => void;
}

/** A question, with its answers on a white sheet below. In a low window both scroll. */
export function QuestionPage({ ref, question, heading, lead, ink, chosen, ...props }: QuestionPageProps) {
  const { choices, header, footer } = question;
  const room = useRoomForCard();
  const text = localText(question.text);
  const asked = [text || heading, localText(header), localText(footer)].filter(Boolean).join('. ');
  return (
    <ScrollView bounces={false} showsVerticalScrollIndicator={false} contentContainerStyle={styles.page}>
      {text ? (
        <View
          onLayout={({ nativeEvent }) => props.onRoom(Math.floor(nativeEvent.layout.height))}
          style={styles.question}
        >
          {lead ? (
            <AppText look="text" variant={ink}>
              {lead}
            </AppText>
          ) : null}
          <AppText ref={ref} accessibilityRole="header" size={25} weight="500" variant={ink}>
            {text}
          </AppText>
        </View>
      ) : null}
      <VariantView
        variant="WhiteBase"
        style={[styles.sheet, { paddingBottom: down.apart + room }, !text && styles.whole]}
      >
        <View accessibilityRole="radiogroup" aria-label={asked} style={styles.choices}>
          {header ? <Meaning>{localText(header)}</Meaning> : null}
          {choices.map((choice, at) => (
            <ChoiceCard
              key={at}
              isStill
              isCentred={Boolean(header)}
              label={localText(choice.label)}
              isChosen={choice === chosen}
              onPress={() => props.onChoose(choice)}
              style={header && styles.number}
            />
          ))}
          {footer ? <Meaning>{localText(footer)}</Meaning> : null}
        </View>
      </VariantView>
    </ScrollView>
  );
}

/** What the number next to it stands for. */
const Meaning = ({ children }: { children: string }) => (
  <AppText look="text" strong textAlign="center">
    {children}
  </AppText>
);

const styles = StyleSheet.create({
  page: { flexGrow: 1 },
  question: {
    ...phoneWidth,
    flexGrow: 1,
    justifyContent: 'center',
    gap: down.close,
    paddingHorizontal: across.edge,
    paddingVertical: down.edge,
  },
  sheet: {
    borderTopLeftRadius: 15,
    borderTopRightRadius: 15,
    paddingTop: down.far,
  },
  whole: { flexGrow: 1 },
  choices: { ...phoneWidth, gap: down.near, paddingHorizontal: across.edge },
  number: { minHeight: height(48), paddingVertical: down.close },
});
