import { useRef } from 'react';
import { fixNumbers } from '@/foundation/constants';
import { typedText } from '@/ui-kit/inputs/typed-digits';

/** A comma before three digits belongs to a large amount. */
const fraction = /\d(\.|[,،]\d{0,2}\D*$)/;

/**
 * Reads what is typed into an amount of whole riyals. `read` gives what the change leaves in the field, and nothing when
 * it is refused.
 */
export function useTypedRiyals(amount: string) {
  /** What was typed though the field doesn't show it. Without it 12.5 would become 125: the 5 arrives by itself. */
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
    /** What is typed after coming back to the field is new. */
    onBlur() {
      refused.current = undefined;
    },
  };
}
