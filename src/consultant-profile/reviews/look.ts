import { StyleSheet, type TextStyle } from 'react-native';
import { across, corner, down, looks as named } from '@/foundation/look';
import { fontSize } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { type Palette, useColors } from '@/foundation/theme';
import { letters } from '@/ui-kit/text/fonts';

function makeLook(colors: Palette, rtl: boolean) {
  const text = (look: 'text' | 'note', color: string, weight: 400 | 500 = 400): TextStyle => ({
    textAlign: rtl ? 'right' : 'left',
    color,
    fontSize: fontSize(named[look].size),
    lineHeight: Math.round(1.5 * fontSize(named[look].size)),
    ...letters(rtl, weight),
  });
  const row = { flexDirection: rtl ? 'row-reverse' : 'row' } as const;

  return StyleSheet.create({
    review: { paddingVertical: down.edge },
    line: { borderBottomWidth: 1, borderColor: colors.Gray03 },
    head: { ...row, justifyContent: 'space-between', gap: across.near, marginBottom: down.close },
    person: { flex: 1 },
    name: text('text', colors.BlackBase, 500),
    date: text('note', colors.GrayBase),
    stars: { ...row, gap: 2, height: Math.round(1.5 * fontSize(15)), alignItems: 'center' },
    words: text('text', colors.BlackBase),
    link: text('note', colors.BlueBase, 500),
    failed: { color: colors.RedBase },
    /** The inside of what can be pressed. */
    control: { ...row, alignItems: 'center', gap: across.close },
    /** What can be pressed is as wide as its words. */
    atStart: { alignSelf: rtl ? 'flex-end' : 'flex-start' },

    reply: {
      marginTop: down.near,
      padding: across.near,
      gap: down.close,
      borderRadius: corner.box,
      backgroundColor: colors.Gray02,
    },
    replier: { ...row, alignItems: 'center', gap: across.close },
    replierName: { ...text('note', colors.BlackBase, 500), flex: 1 },
  });
}

const looks = new Map<string, { colors: Palette; look: ReturnType<typeof makeLook> }>();

/**
 * The finished styles of every review, made once for each language: hundreds can stand in one list, and the kit's texts
 * merge their styles each for itself.
 */
export function useReviewLook() {
  const colors = useColors();
  const language = strings.getLanguage();
  const known = looks.get(language);
  if (known?.colors === colors) return known.look;
  const look = makeLook(colors, language === 'ar');
  looks.set(language, { colors, look });
  return look;
}
