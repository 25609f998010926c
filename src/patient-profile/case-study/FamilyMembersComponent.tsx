import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { across, corner, down } from '@/foundation/look';
import { strings } from '@/foundation/strings';
import { newUuid } from '@/platform/uuid';
import { ActionButton } from '@/ui-kit/button/ActionButton';
import { outline, red } from '@/ui-kit/icons/draw';
import { AppPressableIcon } from '@/ui-kit/icons/AppPressableIcon';
import { ListNote } from '@/ui-kit/lists/ListNote';
import { useShownSheet } from '@/ui-kit/sheets/use-shown-sheet';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { VariantView } from '@/ui-kit/view/VariantView';
import { maritalStatuses } from '../answers/stored-choices';
import { AddMemberModal } from './AddMemberModal';
import {
  type CaseStudyPage,
  type CaseStudyRelative,
  type Relation,
  type SelectedValues,
  type UpdateSelectedValues,
} from './types';
import { familyIcon } from './family-icon';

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
  setEntered: (relative: CaseStudyRelative | undefined) => void;
}

const nobodyYet = (): CaseStudyRelative => ({
  id: newUuid(),
  relation: null,
  age: '',
  martialStatus: null,
  relationStatus: '',
});

/** The people of somebody's family, as far as the patient names them. */
export function FamilyMembersComponent(props: FamilyMembersProps) {
  const { item, relations, selectedValues, updateSelectedValues, entered, setEntered } = props;
  const answer = selectedValues[item.questionKey ?? ''];
  const relatives = Array.isArray(answer) ? (answer as CaseStudyRelative[]) : [];
  const [isOpen, setIsOpen] = useState(false);
  const sheet = useShownSheet(isOpen, () => setIsOpen(false));
  const isKnown = (relative?: CaseStudyRelative) => relatives.some(({ id }) => id === relative?.id);

  const open = (relative?: CaseStudyRelative) => {
    if (relative) setEntered(relative.id === entered?.id ? entered : relative);
    else if (!entered || isKnown(entered)) setEntered(nobodyYet());
    setIsOpen(true);
  };
  const save = () => {
    updateSelectedValues(entered, 'new-member', 'familyMember');
    setIsOpen(false);
  };

  const remove = ({ id }: CaseStudyRelative) => {
    updateSelectedValues(id, 'new-member', 'familyMember');
    // The next one to be added is somebody else.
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

function RelativeCard({ relative, onEdit, onRemove }: RelativeCardProps) {
  const { relation, age, martialStatus, relationStatus } = relative;
  const status = maritalStatuses.find(({ value }) => value === martialStatus);
  const name = relation?.name || '—';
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

const styles = StyleSheet.create({
  card: { borderWidth: 1, borderRadius: corner.box, padding: across.edge, gap: down.near },
  lines: { gap: down.tight },
  actions: { gap: across.apart },
});
