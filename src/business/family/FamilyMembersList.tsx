/*
 * Lists the family members and opens one sheet for adding or changing somebody and another for
 * deleting them. Both sheets are mounted once beside the list, and the chosen member travels to
 * them as the value with which they are opened. The rows know nothing of the sheets and only call
 * back. The list comes from the same hook that the form uses to look for a member who is already
 * saved.
 */
import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { type SharedValue } from 'react-native-reanimated';
import { hiddenFromRecordings } from '@/foundation/analytics';
import { across, corner, down } from '@/foundation/look';
import { phoneWidth } from '@/foundation/sizing';
import { type FamilyMemberRecord } from '@/foundation/store';
import { strings } from '@/foundation/strings';
import { localText } from '@/server/app-types';
import { useGetFamilyMembers } from '@/server/family';
import { ActionButton } from '@/ui-kit/button/ActionButton';
import { AppPressableIcon } from '@/ui-kit/icons/AppPressableIcon';
import { closeIcon, editIconSvg } from '@/ui-kit/icons/marks';
import { addFamilyMemberSvg, familyIcon } from '@/ui-kit/icons/people';
import { ListNote } from '@/ui-kit/lists/ListNote';
import { PagedList } from '@/ui-kit/lists/PagedList';
import { AppStatusBar } from '@/ui-kit/screen/AppStatusBar';
import { useSheet } from '@/ui-kit/sheets/use-sheet';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { VariantView } from '@/ui-kit/view/VariantView';
import { AddNewFamilyMemberModal, type FormOpening } from './AddNewFamilyMemberModal';
import { DeleteFamilyMemberModal } from './DeleteFamilyMemberModal';

/**
 * Without a translatY the list leaves the status bar alone. With one, the bar turns light while
 * the form is open, to suit the page that recedes behind it.
 */
interface FamilyMembersListProps {
  /** Receives how far the form is open, for the page behind it. */
  translatY?: SharedValue<number>;
}

/** The people whom the patient books for, and all that can be done about them. */
export function FamilyMembersList({ translatY }: FamilyMembersListProps) {
  const members = useGetFamilyMembers();
  const form = useSheet<FormOpening>();
  // Holds the member to delete for as long as the question is open. The sheet gets the whole
  // state, because it also needs close to make way for an error.
  const question = useSheet<FamilyMemberRecord>();
  // A ref is enough for the counter: nothing on screen shows it, and opening the sheet causes the
  // render.
  const openings = useRef(0);
  // The first opening gets key 1 and the next one key 2, even for the same member, and each new
  // key mounts a new form. The add button calls this through a function of its own, so that the
  // press event isn't taken for a member.
  const openForm = (member?: FamilyMemberRecord) => form.open({ key: (openings.current += 1), member });
  return (
    <View style={styles.list}>
      {translatY ? <AppStatusBar barStyle={form.show ? 'light-content' : 'dark-content'} /> : null}
      <PagedList
        pages={members}
        renderItem={({ item }) => (
          <FamilyMemberItem
            item={item}
            setShowEditModal={() => openForm(item)}
            setShowDeleteMember={() => question.open(item)}
          />
        )}
        inColumns
        lineStyle={styles.line}
        contentContainerStyle={styles.lines}
        empty={<ListNote icon={familyIcon} title={strings.familyIsEmpty} />}
        footer={null}
      />
      <View style={styles.action}>
        <ActionButton
          btnText={strings.AddNewMember}
          hideSvgIcon={false}
          svgIcon={addFamilyMemberSvg}
          onPress={() => openForm()}
        />
      </View>
      <AddNewFamilyMemberModal state={form} translatY={translatY} />
      <DeleteFamilyMemberModal state={question} />
    </View>
  );
}

interface FamilyMemberItemProps {
  item: FamilyMemberRecord;
  /**
   * Asks the list to open the form with this member; the row itself keeps no state.
   */
  setShowEditModal: () => void;
  setShowDeleteMember: () => void;
}

function FamilyMemberItem({ item, setShowEditModal, setShowDeleteMember }: FamilyMemberItemProps) {
  const { name, customRelation, relation } = item;
  // The age may be a number or text, so it is turned into text before it is tested. Digits alone
  // go through yearsOld, as '34' becomes yearsOld(34); other text is shown as it stands.
  const age = String(item.age ?? '');
  // The written relation comes first, as in the form. An empty one falls through to the name of
  // the listed relation because of ||, where ?? would keep the empty text. If neither exists, the
  // line is left out.
  const relationship = customRelation || localText(relation?.name);
  // Names and relations are personal, so the whole card is kept out of recordings. Both icon
  // labels include the name, since the icons alone would sound the same on every card.
  return (
    <VariantView {...hiddenFromRecordings} borderVariant="Gray03" style={styles.card}>
      <Row alignItems="flex-start" style={styles.row}>
        <View style={styles.texts}>
          <AppText look="body" strong numberOfLines={2}>
            {name}
          </AppText>
          <AppText look="text" variant="Black02">
            {`${strings.Age}: ${/^\d+$/.test(age) ? strings.yearsOld(Number(age)) : age}`}
          </AppText>
          {relationship ? (
            <AppText look="text" variant="Black02">
              {`${strings.relationShip}: ${relationship}`}
            </AppText>
          ) : null}
        </View>
        <AppPressableIcon
          icon={editIconSvg}
          onPress={setShowEditModal}
          touchableProps={{ accessibilityLabel: `${strings.Edit}: ${name}` }}
          viewProps={{ style: styles.icon }}
        />
        <AppPressableIcon
          icon={closeIcon}
          size={14}
          onPress={setShowDeleteMember}
          touchableProps={{ accessibilityLabel: `${strings.delete}: ${name}` }}
          viewProps={{ style: styles.icon }}
        />
      </Row>
    </VariantView>
  );
}

/**
 * Each line brings its own space below, and the list adds the same amount on top, so the gaps
 * above, between and below the cards are equal. The texts take up the free width and push both
 * icons to the end of the row.
 */
const styles = StyleSheet.create({
  list: { flex: 1 },
  lines: { paddingTop: down.edge },
  line: { paddingHorizontal: across.edge, paddingBottom: down.edge },
  card: { borderWidth: 1, borderRadius: corner.box, padding: across.edge },
  row: { gap: across.edge },
  texts: { flex: 1, gap: down.close },
  icon: { height: across.apart, justifyContent: 'center' },
  action: { ...phoneWidth, padding: across.edge },
});
