import { strings } from '@/foundation/strings';
import { formatDate, readBirthDate } from '@/foundation/text';
import { ActionButton } from '@/ui-kit/button/ActionButton';
import { Sheet } from '@/ui-kit/sheets/Sheet';
import { type useSheet } from '@/ui-kit/sheets/use-sheet';
import { AppText } from '@/ui-kit/text/AppText';

interface HijriBirthDateSheetProps {
  /** Opened with the birth date as the patient gave it. */
  sheet: ReturnType<typeof useSheet<string>>;
  onConfirm: () => void;
}

/** Insurers know their patients by a Gregorian birth date. The patient sees how theirs is understood. */
export function HijriBirthDateSheet({ sheet, onConfirm }: HijriBirthDateSheetProps) {
  const textOf = (date: string) => {
    const born = readBirthDate(date);
    return born ? formatDate(born, 'D MMMM YYYY') : date;
  };
  return (
    <Sheet
      state={sheet}
      title={strings.confirmBirthDate}
      action={<ActionButton btnText={strings.birthDateIsRight} onPress={() => sheet.close(onConfirm)} />}
    >
      {(date) => (
        <AppText look="body" textAlign="center">
          {strings.formatString(strings.bornOn, { hijri: date, gregorian: textOf(date) })}
        </AppText>
      )}
    </Sheet>
  );
}
