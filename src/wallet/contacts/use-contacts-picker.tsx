import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { type SharedValue } from 'react-native-reanimated';
import { hiddenFromRecordings } from '@/foundation/analytics';
import { useLang } from '@/foundation/language';
import { strings } from '@/foundation/strings';
import { askForContacts, type DeviceContact, hasContacts, readContacts } from '@/platform/contacts';
import { useAppSettings } from '@/server/account';
import { type Country } from '@/sign-in';
import { type Pages } from '@/ui-kit/lists/PagedList';
import { Page, PageRow } from '@/ui-kit/pages/PageRow';
import { PermissionModal } from '@/ui-kit/sheets/PermissionModal';
import { type SheetState, Sheet } from '@/ui-kit/sheets/Sheet';
import { SheetWindow } from '@/ui-kit/sheets/SheetWindow';
import { useSheet } from '@/ui-kit/sheets/use-sheet';
import { ContactDetails } from './ContactDetails';
import { ContactsList } from './ContactsList';
import { contactsModalIcon } from './icons';
import { type PickedNumber, readPicked } from './picked-number';

interface ContactsPickerOptions {
  /** The country that the patient has chosen. Numbers that were saved without a calling code belong to it. */
  country: Country;
  onPicked: (picked: PickedNumber) => void;
  /** Receives how far the contacts are open, for the `RecedingPage` behind them. */
  translateYGiftModal?: SharedValue<number>;
}

/** Contacts are held only while the sheet is open. */
function useContacts() {
  const [data, setData] = useState<DeviceContact[]>();
  const [isError, setIsError] = useState(false);
  const fetchContacts = async () => {
    setIsError(false);
    try {
      setData(await readContacts());
    } catch {
      setIsError(true);
    }
  };
  const contacts = { data, isError, isPaused: false, isRefetching: false, refetch: fetchContacts };
  return { contacts, fetchContacts, forget: () => setData(undefined) };
}

/**
 * Takes a friend's number from the device's contacts. The host draws `sheets`, and the way in only where the device
 * `hasContacts`.
 */
export function useContactsPicker({ country, onPicked, translateYGiftModal }: ContactsPickerOptions) {
  const language = useLang();
  const allowedCodes = useAppSettings().data?.allowedCountryCodes ?? [];
  const { contacts, fetchContacts, forget } = useContacts();
  const picker = useSheet();
  const prompt = useSheet();
  const isAsking = useRef(false);

  const requestContactsPermission = async () => {
    if (isAsking.current) return;
    isAsking.current = true;
    try {
      if (!(await askForContacts())) return prompt.open();
      picker.open();
      await fetchContacts();
    } catch {
      // The device couldn't even ask. The patient can still type the number.
    } finally {
      isAsking.current = false;
    }
  };
  const select = async (number: string) => {
    const picked = await readPicked(number, country, allowedCodes, language).catch(() => ({
      mobileNumber: '',
    }));
    onPicked(picked);
    picker.close();
  };

  const state = {
    ...picker,
    onCloseAnimationFinished: () => {
      picker.onCloseAnimationFinished();
      forget();
    },
  };
  const sheets = (
    <>
      {picker.visible ? (
        <ContactListBottomSheet
          state={state}
          translateYGiftModal={translateYGiftModal}
          contacts={contacts}
          onSelectNumber={(number) => void select(number)}
        />
      ) : null}
      {prompt.visible ? <ContactsPermissionModal state={prompt} /> : null}
    </>
  );
  return { hasContacts, requestContactsPermission, sheets };
}

/** After a refusal only the settings can give the permission. The window stays open behind them. */
function ContactsPermissionModal({ state }: { state: SheetState }) {
  return (
    <SheetWindow name={strings.permissionsNeeded} onRequestClose={state.onClose}>
      <PermissionModal
        show={state.show}
        setShow={state.onClose}
        icon={contactsModalIcon}
        message={strings.contactPermissionMessage}
        onCloseAnimationFinished={state.onCloseAnimationFinished}
      />
    </SheetWindow>
  );
}

interface ContactListBottomSheetProps {
  state: SheetState;
  translateYGiftModal?: SharedValue<number>;
  contacts: Pages<DeviceContact>;
  onSelectNumber: (number: string) => void;
}

/** The contacts, then the numbers of the chosen one. */
function ContactListBottomSheet(props: ContactListBottomSheetProps) {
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
