/*
 * Collects the name, age, gender and relation of a family member and hands them over as a request
 * once they pass the checks. One form object holds all entries; it starts from what was left
 * unsaved, or else from the member to change, and every edit goes through change. Errors are
 * worked out from the form on each render and shown only for fields that have been left or after
 * an attempt to save. Sending the request and closing the sheet are up to the parent.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ScrollView } from 'react-native-gesture-handler';
import { hiddenFromRecordings } from '@/foundation/analytics';
import { across, down } from '@/foundation/look';
import { type FamilyMemberRecord } from '@/foundation/store';
import { strings } from '@/foundation/strings';
import { leftUnsaved, useUnsaved } from '@/foundation/unsaved';
import { type FamilyMemberRequest, useGetFamilyMembers } from '@/server/family';
import { ActionButton } from '@/ui-kit/button/ActionButton';
import { AppInput } from '@/ui-kit/inputs/AppInput';
import { ChoiceCard } from '@/ui-kit/inputs/ChoiceCard';
import { useFormFields } from '@/ui-kit/sheets/use-field-in-sight';
import { AppText } from '@/ui-kit/text/AppText';
import { NewMemberRelation, type RelationValue } from './NewMemberRelation';

type Gender = FamilyMemberRequest['gender'];

/**
 * Entries are kept as the inputs need them: the age is text, and an empty string means that
 * nothing is chosen yet. A Relation of 0 means that the relation is written in CustomeRelation;
 * otherwise it is the id of a listed one.
 */
type Form = {
  Name: string;
  Age: string;
  gender: Gender | '';
  Relation: RelationValue;
  CustomeRelation: string;
};

/**
 * A written relation wins over a listed one. Age uses ?? so that a child of 0 years gives '0' and
 * not an empty field.
 */
const formOf = (member?: FamilyMemberRecord): Form => ({
  Name: member?.name ?? '',
  Age: String(member?.age ?? ''),
  gender: member?.gender ?? '',
  Relation: member?.customRelation ? 0 : (member?.relation?._id ?? ''),
  CustomeRelation: member?.customRelation ?? '',
});

/** In the order of the form. */
const checked = ['Name', 'Age', 'gender', 'Relation'] as const;
/**
 * Derived from the list, so a field added there must also be handled wherever this type is used.
 */
type Checked = (typeof checked)[number];

/**
 * Blank text counts as missing, while the number 0 in Relation passes because only strings are
 * tested. The age must consist of the digits 0 to 9 alone: '12' passes, but '12.5', ' 12' and '١٢'
 * don't.
 */
function errorOf(form: Form, field: Checked): string | undefined {
  const value = form[field];
  if (typeof value === 'string' && !value.trim()) return strings.required;
  return field === 'Age' && !/^[0-9]+$/.test(form.Age) ? strings.shouldBenumber : undefined;
}

/**
 * Expects a form without errors, which is what makes the cast of gender hold. Exactly one of
 * customRelation and relation is sent. The age needs no trimming, since errorOf has already
 * refused spaces.
 */
const requestOf = ({ Name, Age, gender, Relation, CustomeRelation }: Form): FamilyMemberRequest => ({
  name: Name.trim(),
  age: Age,
  gender: gender as Gender,
  ...(Relation === 0 ? { customRelation: CustomeRelation } : { relation: Relation }),
});

interface AddNewMemberContainerProps {
  /** Whom to change; nobody for a new member. */
  selectedMember?: FamilyMemberRecord;
  isSaving: boolean;
  /**
   * Called only when none of the checked fields has an error.
   */
  onSave: (request: FamilyMemberRequest) => void;
}

/** Who a family member is. */
export function AddNewMemberContainer({ selectedMember, isSaving, onSave }: AddNewMemberContainerProps) {
  const { data: family = [] } = useGetFamilyMembers();
  // Each member has an entry of their own, and new members share the one without an id. Reading
  // and keeping must use the same key, or the entries would not be found again.
  const kept = `family member ${selectedMember?._id ?? ''}`;
  // Runs only when the form is mounted, so a later change of the family list doesn't overwrite
  // what is being typed. Ages are compared as text, since the form holds '7' where the record may
  // hold 7.
  const [form, setForm] = useState(() => {
    const left = leftUnsaved<Form>(kept);
    // The page was loaded again while a new member was being saved: filled in once more, they would be added twice.
    const isSaved =
      !selectedMember &&
      family.some(({ name, age }) => name === left?.Name.trim() && String(age) === left.Age);
    return left && !isSaved ? left : formOf(selectedMember);
  });
  useUnsaved(kept, form);
  // Builds on the latest state, so two changes in the same event, such as a relation and its text,
  // are both kept.
  const change = (changes: Partial<Form>) => setForm((before) => ({ ...before, ...changes }));
  const [seen, setSeen] = useState<readonly Checked[]>([]);
  // A field may be added more than once, which does no harm because the list is only searched with
  // includes.
  const see = (field: Checked) => setSeen((before) => [...before, field]);
  const shownError = (field: Checked) => (seen.includes(field) ? errorOf(form, field) : undefined);

  const { scroller, contents, placeOf, show } = useFormFields<Checked>();
  // The errors are computed from the form and not from what is shown, because setSeen takes effect
  // only with the next render. The first wrong field in the order of the form is brought into
  // view: with both Age and gender missing, that is Age.
  const save = () => {
    setSeen(checked);
    const wrong = checked.find((field) => errorOf(form, field));
    if (wrong) show(wrong);
    else onSave(requestOf(form));
  };

  return (
    <View style={styles.sheet}>
      <ScrollView
        ref={scroller as never}
        showsVerticalScrollIndicator={false}
        keyboardShouldPersistTaps="handled"
        style={styles.sheet}
      >
        <View ref={contents} {...hiddenFromRecordings} style={styles.form}>
          <View ref={placeOf('Name')}>
            <AppInput
              label={strings.nameTitle}
              placeholder={strings.familyMemeberName}
              value={form.Name}
              onChangeText={(Name) => change({ Name })}
              onBlur={() => see('Name')}
              // The name that a browser knows is the patient's own.
              autoComplete="off"
              error={shownError('Name')}
              containerStyle={styles.field}
            />
          </View>
          <View ref={placeOf('Age')}>
            <AppInput
              label={strings.Age}
              placeholder={strings.Age}
              value={form.Age}
              onChangeText={(Age) => change({ Age })}
              onBlur={() => see('Age')}
              keyboardType="number-pad"
              autoComplete="off"
              error={shownError('Age')}
              containerStyle={styles.field}
            />
          </View>
          <View ref={placeOf('gender')} style={styles.choice}>
            <NewMemberGender value={form.gender} onChoose={(gender) => change({ gender })} />
            <ChoiceError text={shownError('gender')} />
          </View>
          <View ref={placeOf('Relation')} style={styles.choice}>
            <NewMemberRelation
              value={form.Relation}
              writeRelationText={form.CustomeRelation}
              setValue={(field: 'Relation' | 'CustomeRelation', value: RelationValue) =>
                change({ [field]: value })
              }
              ScrollRefToEnd={() => scroller.current?.scrollToEnd()}
            />
            <ChoiceError text={shownError('Relation')} />
          </View>
        </View>
      </ScrollView>
      <View style={styles.action}>
        <ActionButton
          btnText={selectedMember ? strings.update : strings.AddMember}
          loadingBtnText={selectedMember ? strings.updating : strings.Adding}
          isLoading={isSaving}
          onPress={save}
        />
      </View>
    </View>
  );
}

interface NewMemberGenderProps {
  value: Gender | '';
  onChoose: (gender: Gender) => void;
}

/**
 * The labels are read while rendering and not once for the module. An empty value matches neither
 * card, so a new member starts without a choice.
 */
function NewMemberGender({ value, onChoose }: NewMemberGenderProps) {
  const genders = [
    { gender: 'MALE', label: strings.male },
    { gender: 'FEMALE', label: strings.female },
  ] as const;
  return (
    <>
      <AppText look="text" strong>
        {strings.memberGender}
      </AppText>
      <View accessibilityRole="radiogroup" aria-label={strings.memberGender} style={styles.genders}>
        {genders.map(({ gender, label }) => (
          <ChoiceCard
            key={gender}
            label={label}
            isChosen={value === gender}
            onPress={() => onChoose(gender)}
          />
        ))}
      </View>
    </>
  );
}

/**
 * The inputs show their errors themselves; the two groups of choices have no such place and use
 * this instead. The alert role lets a screen reader announce the text when it appears.
 */
const ChoiceError = ({ text }: { text: string | undefined }) =>
  text ? (
    <AppText role="alert" look="text" variant="redBackground">
      {text}
    </AppText>
  ) : null;

/**
 * The gap of the form spaces the fields, so the inputs give up their own bottom margin.
 */
const styles = StyleSheet.create({
  sheet: { flex: 1 },
  form: { gap: down.apart, paddingHorizontal: across.edge, paddingVertical: down.edge },
  field: { marginBottom: 0 },
  choice: { gap: down.near },
  genders: { gap: down.near },
  action: { paddingHorizontal: across.edge, paddingVertical: down.edge },
});
