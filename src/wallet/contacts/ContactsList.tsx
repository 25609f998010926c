import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useRtl } from '@/foundation/language';
import { across, down, corner, looks, tall } from '@/foundation/look';
import { strings } from '@/foundation/strings';
import { hasWords } from '@/foundation/text';
import { type DeviceContact } from '@/platform/contacts';
import { arrowLeft, arrowRight } from '@/ui-kit/icons/arrows';
import { RowIcon } from '@/ui-kit/icons/RowIcon';
import { SearchField } from '@/ui-kit/inputs/SearchField';
import { ListNote } from '@/ui-kit/lists/ListNote';
import { emptyIcon } from '@/ui-kit/lists/note-icons';
import { PagedList, type Pages } from '@/ui-kit/lists/PagedList';
import { rowLook } from '@/ui-kit/text/row-look';
import { PlainText } from '@/ui-kit/view/Plain';
import { Touchable } from '@/ui-kit/view/Touchable';

interface ContactsListProps {
  contacts: Pages<DeviceContact>;
  setSelectedContact: (contact: DeviceContact) => void;
}

/** All contacts in the device's order, and a search by name. */
export function ContactsList({ contacts, setSelectedContact }: ContactsListProps) {
  const [search, setSearch] = useState('');
  const found = contacts.data?.filter(({ displayName }) => hasWords(displayName, search));
  const renderItem = ({ item }: { item: DeviceContact }) => (
    <ContactCard item={item} onPress={setSelectedContact} />
  );
  return (
    <View style={styles.page}>
      <SearchField
        placeholder={strings.searchForContacts}
        maxLength={16}
        autoCorrect={false}
        onSearch={setSearch}
        style={styles.search}
      />
      <PagedList
        pages={{ ...contacts, data: found }}
        renderItem={renderItem}
        keyExtractor={({ recordID }) => recordID}
        empty={<ListNote icon={emptyIcon} title={strings.noContactFound} />}
        noRefresh
        hideIndicator
        contentContainerStyle={styles.list}
      />
    </View>
  );
}

interface ContactCardProps {
  item: DeviceContact;
  onPress: (contact: DeviceContact) => void;
}

function ContactCard({ item, onPress }: ContactCardProps) {
  const look = useContactLook();
  const rtl = useRtl();
  return (
    <Touchable activeOpacity={0.7} onPress={() => onPress(item)} style={look.card}>
      <PlainText style={look.name}>{nameOf(item)}</PlainText>
      <RowIcon icon={rtl ? arrowLeft : arrowRight} size={24} />
    </Touchable>
  );
}

/** The name to show. Some contacts only have a number. */
export const nameOf = ({ displayName, phoneNumbers }: DeviceContact) =>
  displayName.trim() || phoneNumbers[0]?.number || '';

/** Made once for all rows, since address books have hundreds of contacts. */
const useContactLook = rowLook((colors, { row, text }) =>
  StyleSheet.create({
    card: {
      ...row,
      alignItems: 'center',
      gap: across.near,
      minHeight: tall.row,
      marginBottom: down.close,
      paddingHorizontal: across.edge,
      paddingVertical: down.close,
      borderWidth: 1,
      borderColor: colors.Gray03,
      borderRadius: corner.box,
      backgroundColor: colors.WhiteBase,
    },
    name: { ...text(looks.text.size, colors.BlackBase), flex: 1 },
  }),
);

const styles = StyleSheet.create({
  page: { flex: 1 },
  search: { marginHorizontal: across.edge, marginVertical: down.close },
  list: { paddingHorizontal: across.edge, paddingTop: down.close },
});
