import { type TextStyle } from 'react-native';
import { looks } from '@/foundation/look';
import { fontSize } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { type ColorName, useColors } from '@/foundation/theme';
import { PlainText } from '@/ui-kit/view/Plain';
import { useBubbleStyles } from './bubble-styles';
import { runsFromRight, splitAtLink } from './text-parts';
import { TextLink } from './TextLink';

interface RenderTextComponentProps {
  text?: string | null;
  variant: ColorName;
}

const size = fontSize(looks.text.size);
// A word longer than the bubble goes on in the next line.
const body = { fontSize: size, lineHeight: Math.round(1.5 * size), overflowWrap: 'anywhere' } as TextStyle;

/** Letters and side by the language that somebody has written in, or by the app's when there are no letters. */
export function useWrittenLook(text: string) {
  const look = useBubbleStyles();
  return (runsFromRight(text) ?? strings.getLanguage() === 'ar') ? look.arabic : look.latin;
}

/** What somebody has written. The first web address in it can be opened. */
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
