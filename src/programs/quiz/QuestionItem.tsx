import { useEffect, useRef } from 'react';
import { ScrollView, StyleSheet, TextInput, View } from 'react-native';
import { across, corner, down, tall } from '@/foundation/look';
import { height, width } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { useKeyboardHeight } from '@/platform/keyboard';
import { FadeIn } from '@/platform/motion';
import { type ProgramQuestion } from '@/server/programs';
import { ChoiceCard } from '@/ui-kit/inputs/ChoiceCard';
import { WritingField } from '@/ui-kit/inputs/WritingField';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { editIconSvg } from '@/ui-kit/icons/marks';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { Touchable } from '@/ui-kit/view/Touchable';
import { useProgramQuestionsContext } from './quiz-context';
import { ScaleComponent } from './ScaleComponent';

interface QuestionProps {
  item: ProgramQuestion;
  /** Its page is the one in view. */
  isInFront: boolean;
}

/** A question on the upper half of its page. The lower half has its answer, or the controls to answer it. */
export const QuestionItem = ({ item, isInFront }: QuestionProps) => (
  <>
    <ScrollView
      bounces={false}
      showsVerticalScrollIndicator={false}
      style={styles.half}
      contentContainerStyle={styles.question}
    >
      <AppText accessibilityRole="header" look="subject" variant="WhiteBase">
        {item.name}
      </AppText>
    </ScrollView>
    <ScrollView keyboardShouldPersistTaps="handled" style={styles.half} contentContainerStyle={styles.answer}>
      {item.isEditing ? (
        <AnswerControl item={item} isInFront={isInFront} />
      ) : (
        <FadeIn duration={300}>
          <AnswerComponent item={item} />
        </FadeIn>
      )}
    </ScrollView>
  </>
);

function AnswerControl({ item, isInFront }: QuestionProps) {
  if (item.type === 'text-input') return <TextInputComponent item={item} isInFront={isInFront} />;
  if (item.type === 'MCQ') return <MCQComponent item={item} />;
  return item.type === 'scale' ? <ScaleComponent item={item} /> : null;
}

function TextInputComponent({ item, isInFront }: QuestionProps) {
  const { answer } = useProgramQuestionsContext();
  const isTyping = useKeyboardHeight() > 0;
  const field = useRef<TextInput>(null);
  useEffect(() => {
    if (isInFront) field.current?.focus();
  }, [isInFront]);
  return (
    <View style={styles.text}>
      <WritingField
        ref={field}
        label={strings.yourAnswer}
        accessibilityLabel={`${strings.yourAnswer}: ${item.name}`}
        placeholder={strings.writeYourAnswer}
        value={String(item.tempAnswer ?? '')}
        onChangeText={(text) => {
          if (!text || text.trim()) answer(item._id, text);
        }}
        containerStyle={styles.field}
        inputStyle={styles.input}
      />
      <AppText look="note" variant="Black02" style={isTyping && styles.hidden}>
        {strings.youCanWriteAnything}
      </AppText>
    </View>
  );
}

function MCQComponent({ item }: { item: ProgramQuestion }) {
  const { choose } = useProgramQuestionsContext();
  const choices = item.choices ?? [];
  return (
    <View
      role="radiogroup"
      aria-label={item.name}
      style={[styles.choices, choices.length > 3 ? null : styles.fewChoices]}
    >
      {choices.map(({ choice, choiceLabel }, at) => (
        <ChoiceCard
          key={at}
          label={choiceLabel}
          // The answer may have been chosen before the language was changed.
          isChosen={[choice.ar, choice.en].includes(String(item.tempAnswer))}
          onPress={() => choose(item._id, choiceLabel)}
        />
      ))}
    </View>
  );
}

/** The patient's answer, until they want to change it. */
function AnswerComponent({ item }: { item: ProgramQuestion }) {
  const { edit } = useProgramQuestionsContext();
  return (
    <View style={styles.saved}>
      <AppText look="text" strong>
        {strings.yourAnswer}
      </AppText>
      <AppText look="body">{item.answer}</AppText>
      <Row justifyContent="flex-end">
        <Touchable onPress={edit} activeOpacity={0.7} hitSlop={across.close}>
          <Row variant="BlueBase" alignItems="center" justifyContent="center" style={styles.edit}>
            <AppIcon icon={editIconSvg} size={16} variant="WhiteBase" variantType="stroke" />
            <AppText look="note" strong variant="WhiteBase">
              {strings.Edit}
            </AppText>
          </Row>
        </Touchable>
      </Row>
    </View>
  );
}

const styles = StyleSheet.create({
  half: { flex: 1 },
  question: {
    flexGrow: 1,
    justifyContent: 'center',
    paddingHorizontal: across.edge,
    paddingTop: height(56),
    paddingBottom: corner.sheet + down.close,
  },
  // The card of a running session lies over the end of a page, and must cover nothing.
  answer: { flexGrow: 1, paddingHorizontal: across.edge, paddingTop: down.edge, paddingBottom: height(96) },
  text: { gap: down.edge },
  field: { marginBottom: 0 },
  input: { minHeight: height(114), textAlignVertical: 'top' },
  hidden: { opacity: 0 },
  choices: { gap: down.edge },
  fewChoices: { paddingTop: down.far },
  saved: { gap: down.close },
  edit: {
    minWidth: width(77),
    height: tall.chip,
    gap: across.tight,
    paddingHorizontal: across.near,
    borderRadius: corner.round,
  },
});
