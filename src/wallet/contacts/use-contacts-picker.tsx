import { useRef, useState } from 'react';
import { type SharedValue } from 'react-native-reanimated';
import { useLang } from '@/foundation/language';
import { askForContacts, type DeviceContact, hasContacts, readContacts } from '@/platform/contacts';
import { useAppSettings } from '@/server/account';
import { type Country } from '@/sign-in';
import { useSheet } from '@/ui-kit/sheets/use-sheet';
import { ContactListBottomSheet } from './ContactListBottomSheet';
import { ContactsPermissionModal } from './ContactsPermissionModal';
import { type PickedNumber, readPicked } from './picked-number';

interface ContactsPickerOptions {
  /** The one that the patient has chosen: numbers saved without a calling code are read as its own. */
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
      // The device couldn't even ask. The number can still be typed.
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
