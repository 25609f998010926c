import { useEffect, useRef } from 'react';
import { StyleSheet, type TextInput, View } from 'react-native';
import { hiddenFromRecordings } from '@/foundation/analytics';
import { useAfter } from '@/foundation/here';
import { across, corner, down } from '@/foundation/look';
import { height } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { useKeyboardHeight } from '@/platform/keyboard';
import { localText } from '@/server/app-types';
import { useGetRelationships } from '@/server/family';
import { ActionButton } from '@/ui-kit/button/ActionButton';
import { AppSpinner } from '@/ui-kit/button/AppSpinner';
import { ChoiceCard } from '@/ui-kit/inputs/ChoiceCard';
import { WritingField } from '@/ui-kit/inputs/WritingField';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';

/** A relationship that the patient puts into words. */
const OTHER = { _id: 0, name: { ar: 'أخرى', en: 'Other' } } as const;

/** The id of a relationship, 0 for one in the patient's own words, or nothing yet. */
export type RelationValue = string | 0;

interface NewMemberRelationProps {
  setValue(field: 'Relation', value: RelationValue): void;
  setValue(field: 'CustomeRelation', value: string): void;
  value: RelationValue;
  writeRelationText: string;
  /** Scrolls the form to its end, where the patient writes. */
  ScrollRefToEnd: () => void;
}

/** How a family member or guardian is related to the patient. */
export function NewMemberRelation(props: NewMemberRelationProps) {
  const { setValue, value, writeRelationText, ScrollRefToEnd } = props;
  const { data: relationships, isError, isPaused, refetch } = useGetRelationships();
  const field = useRef<TextInput>(null);
  const isOther = value === OTHER._id;
  const isLoaded = Boolean(relationships);

  useEffect(() => {
    if (isOther) field.current?.focus();
  }, [isOther]);

  const keyboard = useKeyboardHeight();
  const showField = () => {
    if (field.current?.isFocused()) ScrollRefToEnd();
  };
  useAfter(keyboard ? 300 : undefined, showField, [keyboard]);

  return (
    <View {...hiddenFromRecordings} style={styles.block}>
      <AppText look="text" strong>
        {strings.relationShip}
      </AppText>
      {relationships ? (
        <Row accessibilityRole="radiogroup" aria-label={strings.relationShip} style={styles.choices}>
          {[...relationships, OTHER].map(({ _id, name }) => (
            <ChoiceCard
              key={_id}
              label={localText(name)}
              isChosen={value === _id}
              onPress={() => setValue('Relation', _id)}
            />
          ))}
        </Row>
      ) : isError || isPaused ? (
        <View style={styles.problem}>
          <AppText look="text" variant="Black02">
            {isPaused ? strings.makeSureYourConnected : strings.listNotLoaded}
          </AppText>
          {isPaused ? null : (
            <ActionButton kind="secondary" btnText={strings.tryAgain} onPress={() => void refetch()} />
          )}
        </View>
      ) : (
        <AppSpinner size={32} />
      )}
      {isOther && isLoaded ? (
        <WritingField
          ref={field}
          accessibilityLabel={strings.relationShip}
          placeholder={strings.writeHereRelation}
          value={writeRelationText}
          onChangeText={(text) => setValue('CustomeRelation', text)}
          containerStyle={styles.field}
          style={styles.box}
          inputStyle={styles.input}
        />
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  block: { gap: down.near },
  choices: { flexWrap: 'wrap', gap: across.edge },
  problem: { gap: down.near },
  field: { marginBottom: 0 },
  box: { marginTop: 0, borderRadius: corner.box },
  input: { minHeight: height(112) },
});
