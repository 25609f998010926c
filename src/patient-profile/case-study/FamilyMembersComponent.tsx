/*
 * Lists the stored relatives as cards and lets one at a time be added or changed in a sheet. The
 * relative being entered is held outside, in `entered`, apart from the stored list, so typing
 * changes nothing in the list until it is saved. Opening the sheet decides which draft it shows,
 * the inputs replace that draft with changed copies, and saving hands over the whole draft while
 * removing hands over just an id. Whether a draft counts as new depends solely on whether its id
 * is already in the stored list.
 */
import { StyleSheet, View } from 'react-native';
import { hiddenFromRecordings } from '@/foundation/analytics';
import { across, corner, down } from '@/foundation/look';
import { noteRowGone } from '@/foundation/navigation/second-tap';
import { strings } from '@/foundation/strings';
import { newUuid } from '@/platform/uuid';
import { ActionButton } from '@/ui-kit/button/ActionButton';
import { AppPressableIcon } from '@/ui-kit/icons/AppPressableIcon';
import { outline, red } from '@/ui-kit/icons/draw';
import { familyIcon } from '@/ui-kit/icons/people';
import { AppInput } from '@/ui-kit/inputs/AppInput';
import { ChoiceCard } from '@/ui-kit/inputs/ChoiceCard';
import { WritingField } from '@/ui-kit/inputs/WritingField';
import { ListNote } from '@/ui-kit/lists/ListNote';
import { Sheet, type SheetState } from '@/ui-kit/sheets/Sheet';
import { useSheet } from '@/ui-kit/sheets/use-sheet';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { VariantView } from '@/ui-kit/view/VariantView';
import { maritalStatuses } from '../answers/stored-choices';
import {
  type CaseStudyPage,
  type CaseStudyRelative,
  type Relation,
  type SelectedValues,
  type UpdateSelectedValues,
} from './types';

const editIcon = outline('M4.75 19.25l1-4.25L16.250 4.500l3.250 3.250L9 18.250zM14 6.750L17.250 10');
const removeIcon = outline(
  'M4.750 6.750h14.500M9.250 6.500V4.750h5.500V6.500M6.500 7l.9 12.250h9.200L17.500 7M10.250 10.500v5.500M13.750 10.500v5.500',
  {
    color: red,
  },
);

interface FamilyMembersProps {
  item: CaseStudyPage;
  relations: Relation[];
  selectedValues: SelectedValues;
  updateSelectedValues: UpdateSelectedValues;
  /** Who is being added or changed. What was entered stays when the sheet closes by accident. */
  entered: CaseStudyRelative | undefined;
  /**
   * Called with undefined, it drops the draft, which also takes the sheet off the screen.
   */
  setEntered: (relative: CaseStudyRelative | undefined) => void;
}

/**
 * Each blank draft gets its own id, so it matches no stored relative until it is saved. The null
 * relation keeps the save button disabled.
 */
const nobodyYet = (): CaseStudyRelative => ({
  id: newUuid(),
  relation: null,
  age: '',
  martialStatus: null,
  relationStatus: '',
});

/** The relatives whom the patient names. */
export function FamilyMembersComponent(props: FamilyMembersProps) {
  const { item, relations, selectedValues, updateSelectedValues, entered, setEntered } = props;
  // The page of relatives has the question key 'familyMember', the same key that `save` and
  // `remove` pass on. The two must stay equal, or a saved relative would not show up here.
  const answer = selectedValues[item.questionKey ?? ''];
  // Anything but an array, such as the undefined of a page not yet answered, counts as no
  // relatives, and the note for an empty list is shown.
  const relatives = Array.isArray(answer) ? (answer as CaseStudyRelative[]) : [];
  const sheet = useSheet();
  // Compares ids, not objects, because a draft with edits is a different object from the stored
  // relative. Without a draft it finds nothing, so the sheet counts as one for a new relative.
  const isKnown = (relative?: CaseStudyRelative) => relatives.some(({ id }) => id === relative?.id);

  // With a relative it opens for changing, without one for adding. A new relative that was half
  // entered and never saved is kept when adding again. A draft whose id is in the list, left over
  // from a save or an edit, gives way to a blank one.
  const open = (relative?: CaseStudyRelative) => {
    // Editing the same relative again keeps the unsaved draft: if the stored age is '40' and '41'
    // was typed before the sheet closed, '41' is still there. Choosing a different relative
    // replaces the draft with the stored answers.
    if (relative) setEntered(relative.id === entered?.id ? entered : relative);
    else if (!entered || isKnown(entered)) setEntered(nobodyYet());
    sheet.open();
  };
  // The draft is not cleared here. Clearing it would make AddMemberModal return null at once, and
  // `open` already starts a blank one when the draft's id is in the list.
  const save = () => {
    // Used for new and changed relatives alike. The id in the draft tells them apart, so a change
    // must keep the id it began with.
    updateSelectedValues(entered, 'new-member', 'familyMember');
    sheet.close();
  };

  const remove = ({ id }: CaseStudyRelative) => {
    noteRowGone();
    // A bare id under 'new-member' means removal, whereas the whole object that `save` passes
    // means adding or replacing.
    updateSelectedValues(id, 'new-member', 'familyMember');
    // Otherwise the next new relative would begin with these answers.
    if (entered?.id === id) setEntered(undefined);
  };

  return (
    <>
      <AppText accessibilityRole="header" look="headline">
        {item.pageTitle?.text}
      </AppText>
      {relatives.length ? (
        relatives.map((relative) => (
          <RelativeCard
            key={relative.id}
            relative={relative}
            onEdit={() => open(relative)}
            onRemove={() => remove(relative)}
          />
        ))
      ) : (
        <ListNote isLow icon={familyIcon} title={strings.noData} hint={strings.noFamilyMembers} />
      )}
      <ActionButton kind="secondary" btnText={strings.addNewMember} onPress={() => open()} />
      <AddMemberModal
        state={sheet}
        relations={relations}
        tempMember={entered ?? null}
        setTempMember={setEntered}
        isNew={!isKnown(entered)}
        onSave={save}
      />
    </>
  );
}

interface RelativeCardProps {
  relative: CaseStudyRelative;
  onEdit: () => void;
  onRemove: () => void;
}

/**
 * Turns the answers into label and value pairs and skips those without a value, so a relative
 * saved with nothing but a relation shows a single line.
 */
function RelativeCard({ relative, onEdit, onRemove }: RelativeCardProps) {
  const { relation, age, martialStatus, relationStatus } = relative;
  // The relative holds the stored value, not its wording, so the text is looked up in the current
  // language. With null or an unknown value nothing is found, and the line is left out.
  const status = maritalStatuses.find(({ value }) => value === martialStatus);
  // The dash is a non-empty text, so the relation line stays even without a name, and the labels
  // of both buttons still end in something.
  const name = relation?.name || '—';
  // The order here is the order on the card. The labels also serve as React keys, so they must
  // differ from each other. An age of '' drops its line, but '0' is a non-empty text and is shown.
  const lines = [
    [strings.relation, name],
    [strings.theAge, age],
    [strings.maritalStatus, status && strings[status.key]],
    [strings.relationWithMember, relationStatus],
  ] as const;
  return (
    <VariantView borderVariant="Gray03" style={styles.card}>
      <View style={styles.lines}>
        {lines.map(([label, value]) =>
          value ? (
            <AppText key={label} look="text" variant="GrayBase">
              {`${label}: `}
              <AppText look="text" strong>
                {value}
              </AppText>
            </AppText>
          ) : null,
        )}
      </View>
      <Row style={styles.actions}>
        <AppPressableIcon
          icon={editIcon}
          onPress={onEdit}
          touchableProps={{ accessibilityLabel: `${strings.editMember}, ${name}` }}
        />
        <AppPressableIcon
          icon={removeIcon}
          onPress={onRemove}
          touchableProps={{ accessibilityLabel: `${strings.deleteMember}, ${name}` }}
        />
      </Row>
    </VariantView>
  );
}

interface AddMemberModalProps {
  state: SheetState;
  relations: Relation[];
  /** What was entered so far. */
  tempMember: CaseStudyRelative | null;
  /**
   * Takes the complete relative, not just the changed answers.
   */
  setTempMember: (member: CaseStudyRelative) => void;
  isNew: boolean;
  onSave: () => void;
}

/** Adds a relative, or changes the answers about one. */
function AddMemberModal(props: AddMemberModalProps) {
  const { state, relations, tempMember, setTempMember, isNew, onSave } = props;
  // Nothing has been entered before the first opening, or after the relative in the draft was
  // removed, so there is no sheet to draw.
  if (!tempMember) return null;
  const { relation, age, martialStatus, relationStatus } = tempMember;
  // Copies the draft of this render and lays the changes over it, which keeps the id. Answers that
  // change together belong in one call, since a second call from the same render would start from
  // the old draft and undo the first.
  const change = (changes: Partial<CaseStudyRelative>) => setTempMember({ ...tempMember, ...changes });
  // Saving needs just a relation; the other answers may stay empty. The chips report a relation's
  // id, which is turned back into the whole relation so that the card can show its name. The age
  // is kept as text with non-digits removed, so '4a' becomes '4'.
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
        <WritingField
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
  /**
   * Null and undefined match no choice, so no chip is marked.
   */
  chosen: string | null | undefined;
  onChoose: (value: string) => void;
}

/**
 * One choice out of several. Pressing the chosen chip reports the same value again, so a choice
 * can be swapped here but not taken back.
 */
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

/**
 * The form's gap sets the distance between its parts, so the fields' own bottom margin is set to
 * zero.
 */
const styles = StyleSheet.create({
  card: { borderWidth: 1, borderRadius: corner.box, padding: across.edge, gap: down.near },
  lines: { gap: down.tight },
  actions: { gap: across.apart },
  form: { gap: down.apart },
  field: { marginBottom: 0 },
  choice: { gap: down.near },
  chips: { flexWrap: 'wrap', gap: across.close },
  chip: { minHeight: 44, paddingVertical: down.close, borderRadius: corner.box },
});
