import { SheetWindow } from '@/ui-kit/sheets/SheetWindow';
import { useDrawn } from '@/ui-kit/sheets/use-drawn';
import { type Country } from './country';
import { CountryList } from './CountryList';
import { SlidingPage } from './SlidingPage';

export interface CountryPickerModalProps {
  show: boolean;
  /** Receives the chosen country. The picker stays until the host clears `show`. */
  Setselectet: (country: Country) => void;
  /** The close icon and the phone's back key. */
  onClosePanel: () => void;
  /** Hosts may name a heading; it is always the same. */
  label?: unknown;
  title?: unknown;
}

/** Lists the countries whose phone numbers the service accepts. */
export function CountryPickerModal({ show, Setselectet, onClosePanel }: CountryPickerModalProps) {
  const [isDrawn, onGone] = useDrawn(show);
  if (!isDrawn) return null;
  return (
    <SheetWindow onRequestClose={onClosePanel}>
      <SlidingPage show={show} onPressBeside={onClosePanel} onGone={onGone}>
        <CountryList onCountry={Setselectet} onClose={onClosePanel} />
      </SlidingPage>
    </SheetWindow>
  );
}
