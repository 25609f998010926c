import { StyleSheet, TextInput, View } from 'react-native';
import { hiddenFromRecordings } from '@/foundation/analytics';
import { across, corner, down } from '@/foundation/look';
import { strings } from '@/foundation/strings';
import { ActionButton } from '@/ui-kit/button/ActionButton';
import { AppInput } from '@/ui-kit/inputs/AppInput';
import { ChoiceCard } from '@/ui-kit/inputs/ChoiceCard';
import { LabelledField } from '@/ui-kit/inputs/LabelledField';
import { Sheet, type SheetState } from '@/ui-kit/sheets/Sheet';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { maritalStatuses } from '../answers/stored-choices';
import { type CaseStudyRelative, type Relation } from './types';

interface AddMemberModalProps {
  state: SheetState;
  relations: Relation[];
  /** What was entered so far. */
  tempMember: CaseStudyRelative | null;
  setTempMember: (member: CaseStudyRelative) => void;
  isNew: boolean;
  onSave: () => void;
}

/** Adds somebody to the family, or changes what was said of them. */
export function AddMemberModal(props: AddMemberModalProps) {
  const { state, relations, tempMember, setTempMember, isNew, onSave } = props;
  if (!tempMember) return null;
  const { relation, age, martialStatus, relationStatus } = tempMember;
  const change = (changes: Partial<CaseStudyRelative>) => setTempMember({ ...tempMember, ...changes });
  return (
    <Sheet
      state={state}
      title={isNew ? strings.addNewMember : strings.editMember}
      action={
        <ActionButton
          btnText={isNew ? strings.saveMember : strings.updateMember}
          enabled={Boolean(relation)}
          onPress={onSave}
        />
      }
    >
      <View {...hiddenFromRecordings} style={styles.form}>
        <Chips
          label={strings.relation}
          choices={relations.map(({ _id, name }) => ({ value: _id, text: name }))}
          chosen={relation?._id}
          onChoose={(id) => change({ relation: relations.find(({ _id }) => _id === id) ?? null })}
        />
        <AppInput
          {...hiddenFromRecordings}
          label={strings.theAge}
          keyboardType="number-pad"
          maxLength={3}
          value={age}
          onChangeText={(text) => change({ age: text.replace(/\D/g, '') })}
          containerStyle={styles.field}
        />
        <Chips
          label={strings.maritalStatus}
          choices={maritalStatuses.map(({ value, key }) => ({ value, text: strings[key] }))}
          chosen={martialStatus}
          onChoose={(value) => change({ martialStatus: value })}
        />
        <LabelledField
          {...hiddenFromRecordings}
          Field={TextInput}
          multiline
          label={strings.relationWithMember}
          placeholder={strings.relationWithMemberHint}
          value={relationStatus}
          onChangeText={(text) => change({ relationStatus: text })}
          containerStyle={styles.field}
        />
      </View>
    </Sheet>
  );
}

interface ChipsProps {
  label: string;
  choices: { value: string; text: string }[];
  chosen: string | null | undefined;
  onChoose: (value: string) => void;
}

const Chips = ({ label, choices, chosen, onChoose }: ChipsProps) => (
  <View style={styles.choice}>
    <AppText look="text" strong>
      {label}
    </AppText>
    <Row accessibilityRole="radiogroup" aria-label={label} style={styles.chips}>
      {choices.map(({ value, text }) => (
        <ChoiceCard
          key={value}
          label={text}
          isChosen={chosen === value}
          onPress={() => onChoose(value)}
          style={styles.chip}
        />
      ))}
    </Row>
  </View>
);

const styles = StyleSheet.create({
  form: { gap: down.apart },
  field: { marginBottom: 0 },
  choice: { gap: down.near },
  chips: { flexWrap: 'wrap', gap: across.close },
  chip: { minHeight: 44, paddingVertical: down.close, borderRadius: corner.box },
});
