import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { type SharedValue } from 'react-native-reanimated';
import { hiddenFromRecordings } from '@/foundation/analytics';
import { strings } from '@/foundation/strings';
import { type DeviceContact } from '@/platform/contacts';
import { type Pages } from '@/ui-kit/lists/PagedList';
import { Page, PageRow } from '@/ui-kit/pages/PageRow';
import { Sheet, type SheetState } from '@/ui-kit/sheets/Sheet';
import { ContactDetails } from './ContactDetails';
import { ContactsList } from './ContactsList';

interface ContactListBottomSheetProps {
  state: SheetState;
  translateYGiftModal?: SharedValue<number>;
  contacts: Pages<DeviceContact>;
  onSelectNumber: (number: string) => void;
}

/** The contacts, then the numbers of the chosen one. */
export function ContactListBottomSheet(props: ContactListBottomSheetProps) {
  const { state, translateYGiftModal, contacts, onSelectNumber } = props;
  const [page, setPage] = useState(0);
  const [selectedContact, setSelectedContact] = useState<DeviceContact>();
  const [disabledAction, setDisabledAction] = useState(false);
  const [choose] = useState(() => (contact: DeviceContact) => {
    setSelectedContact(contact);
    setPage(1);
  });
  const pick = (number: string) => {
    if (disabledAction) return;
    setDisabledAction(true);
    onSelectNumber(number);
  };
  return (
    <Sheet
      isTall
      state={state}
      title={strings.contacts}
      onBack={page ? () => setPage(0) : undefined}
      animatedValue={translateYGiftModal}
    >
      <View {...hiddenFromRecordings} style={styles.pages}>
        <PageRow index={page}>
          <Page isActive={page === 0} takesFocus>
            <ContactsList contacts={contacts} setSelectedContact={choose} />
          </Page>
          <Page isActive={page === 1} takesFocus>
            {selectedContact ? (
              <ContactDetails
                selectedContact={selectedContact}
                onSelectNumber={pick}
                disabledAction={disabledAction}
              />
            ) : null}
          </Page>
        </PageRow>
      </View>
    </Sheet>
  );
}

const styles = StyleSheet.create({ pages: { flex: 1 } });
