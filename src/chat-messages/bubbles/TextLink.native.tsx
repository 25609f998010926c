import { openLink } from '@/platform/links';
import { PlainSpan } from '@/ui-kit/view/Plain';

/** An address inside a text. */
export function TextLink({ children }: { children: string }) {
  return (
    <PlainSpan accessibilityRole="link" onPress={() => void openLink(children)} style={look}>
      {children}
    </PlainSpan>
  );
}

const look = { textDecorationLine: 'underline' } as const;
