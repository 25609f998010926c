import { useRef } from 'react';
import { fixNumbers } from '@/foundation/constants';
import { typedText } from '@/ui-kit/inputs/typed-digits';

/** A comma with three digits after it belongs to a large amount. */
const fraction = /\d(\.|[,،]\d{0,2}\D*$)/;

/**
 * Reads what is typed into a field for whole riyals. `read` gives what the field then holds, or undefined if
 * the change is refused.
 */
export function useTypedRiyals(amount: string) {
  /** The refused text, which the field doesn't show. Without it 12.5 would become 125: the 5 comes alone. */
  const refused = useRef<{ amount: string; text: string }>(undefined);
  return {
    read(text: string): string | undefined {
      const isAppended = amount !== '' && text.startsWith(amount);
      const before = isAppended && refused.current?.amount === amount ? refused.current.text : amount;
      const typed = typedText(isAppended ? before + text.slice(amount.length) : text, 'number-pad');
      const isRefused = fraction.test(typed);
      refused.current = isRefused && isAppended ? { amount, text: typed } : undefined;
      return isRefused ? undefined : fixNumbers(typed).replace(/^0+(?=\d)/, '');
    },
    /** Typing after coming back to the field starts new. */
    onBlur() {
      refused.current = undefined;
    },
  };
}
