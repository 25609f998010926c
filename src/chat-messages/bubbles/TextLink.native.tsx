import { openLink } from '@/platform/links';
import { PlainSpan } from '@/ui-kit/view/Plain';
import { useHold } from '../row/holding';

/** An address inside a text. */
export function TextLink({ children }: { children: string }) {
  // Without `onLongPress` the end of a hold would open it.
  const hold = useHold();
  return (
    <PlainSpan
      accessibilityRole="link"
      onPress={() => void openLink(children)}
      onLongPress={hold}
      style={look}
    >
      {children}
    </PlainSpan>
  );
}

const look = { textDecorationLine: 'underline' } as const;
