import { type TextStyle } from 'react-native';
import { looks } from '@/foundation/look';
import { fontSize } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { type ColorName, useColors } from '@/foundation/theme';
import { PlainText } from '@/ui-kit/view/Plain';
import { useBubbleStyles } from './bubble-styles';
import { TextLink } from './TextLink';

interface RenderTextComponentProps {
  text?: string | null;
  variant: ColorName;
}

const size = fontSize(looks.text.size);
// A word longer than the bubble goes on in the next line.
const body = { fontSize: size, lineHeight: Math.round(1.5 * size), overflowWrap: 'anywhere' } as TextStyle;

/** Font and side by the language of the text, or by the app's when it has no letters. */
export function useWrittenLook(text: string) {
  const look = useBubbleStyles();
  return (runsFromRight(text) ?? strings.getLanguage() === 'ar') ? look.arabic : look.latin;
}

/** The text of a message. The first web address in it can be opened. */
export function RenderTextComponent({ text, variant }: RenderTextComponentProps) {
  const colors = useColors();
  const words = text ?? '';
  const look = useWrittenLook(words);
  const parts = splitAtLink(words);
  return (
    <PlainText style={[body, look, { color: colors[variant] }]}>
      {parts ? (
        <>
          {parts.before}
          <TextLink>{parts.link}</TextLink>
          {parts.after}
        </>
      ) : (
        words
      )}
    </PlainText>
  );
}

/** The first web address in a text, with what stands before and after it. */
export function splitAtLink(text: string) {
  const found = /(?:ftp|https?):\/\/\S+/i.exec(text);
  if (!found) return undefined;
  const [link] = found;
  return { before: text.slice(0, found.index), link, after: text.slice(found.index + link.length) };
}

/** Whether a text runs from the right; undefined for one without letters. */
export function runsFromRight(text: string): boolean | undefined {
  const [letter] = /\p{L}/u.exec(text) ?? [];
  return letter === undefined ? undefined : /[\u0590-\u08FF\uFB1D-\uFDFF\uFE70-\uFEFF]/.test(letter);
}
