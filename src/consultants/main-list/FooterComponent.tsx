/*
 * Offers therapists and doctors in a bottom switch whose state belongs to the caller.
 */
import { BottomSwitch } from '@/consultants/list/BottomSwitch';
import { strings } from '@/foundation/strings';
import { type ConsultantKind } from './use-main-list';

interface FooterComponentProps {
  type: ConsultantKind;
  setType: (type: ConsultantKind) => void;
  hide: boolean;
}

/** The switch between therapists and doctors. */
export function FooterComponent({ type, setType, hide }: FooterComponentProps) {
  // The const assertion keeps each value a literal, as setType requires.
  const options = [
    { value: 'therapists', label: strings.therapist },
    { value: 'doctors', label: strings.doctor },
  ] as const;
  // Copied, because the tuple is readonly.
  return <BottomSwitch options={[...options]} value={type} onChange={setType} hide={hide} />;
}
