import { StyleSheet, type ViewStyle } from 'react-native';
import { across, corner, down, TOUCH } from '@/foundation/look';
import { height, width } from '@/foundation/sizing';
import { rowLook } from '@/ui-kit/text/row-look';

const PORTRAIT = 56;

/** The ring that turns in place of the portrait while an instant session waits for a consultant. */
export const matchingSizes = { ring: PORTRAIT, strokeWidth: 2, picture: 44 };

const badge = (side: number): ViewStyle => ({
  minWidth: side,
  height: side,
  borderRadius: side / 2,
  paddingHorizontal: width(4),
  alignItems: 'center',
  justifyContent: 'center',
});

export const useSessionCardStyles = rowLook((colors, { rtl, row, text }) => {
  const centredRow = { ...row, alignItems: 'center' } as const;
  const side = width(PORTRAIT);
  const round = { width: side, height: side, borderRadius: side / 2 };

  return StyleSheet.create({
    card: {
      // Cards side by side are equally high.
      flexGrow: 1,
      borderWidth: 1,
      borderRadius: corner.box,
      borderColor: colors.Gray03,
      backgroundColor: colors.WhiteBase,
      padding: across.edge,
    },
    line: { height: 1, backgroundColor: colors.Gray03, marginVertical: down.near },

    header: { ...row, gap: across.near, alignItems: 'flex-start' },
    person: { ...centredRow, flex: 1, gap: across.near },
    texts: { flex: 1, gap: down.tight, alignItems: rtl ? 'flex-end' : 'flex-start' },
    name: text(15, colors.BlackBase, 500),
    field: text(13, colors.GrayBase),
    nobody: { ...round, alignItems: 'center', justifyContent: 'center', backgroundColor: '#7B8292' },
    matching: { ...round, alignItems: 'center', justifyContent: 'center' },

    details: { ...row, flexWrap: 'wrap', rowGap: down.close },
    detail: { ...centredRow, width: '50%', gap: across.close },
    detailText: { ...text(13, colors.BlackBase), flexShrink: 1 },

    program: { ...centredRow, gap: across.close, minHeight: TOUCH, marginBottom: -down.close },
    programName: { ...text(13, colors.BlueBase, 500), flexShrink: 1 },

    actions: { ...row, flexWrap: 'wrap', justifyContent: 'space-between', rowGap: down.close },
    action: {
      ...centredRow,
      justifyContent: 'center',
      gap: across.close,
      minHeight: Math.max(TOUCH, height(44)),
      borderRadius: corner.box,
      paddingHorizontal: across.close,
      backgroundColor: colors.Gray02,
    },
    wholeRow: { width: '100%' },
    halfRow: { width: '48.5%' },
    main: { backgroundColor: colors.BlueBase },
    actionText: { ...text(15, colors.BlackBase, 500), textAlign: 'center', flexShrink: 1 },
    mainText: { color: colors.WhiteBase },
    unread: { ...badge(width(20)), backgroundColor: '#EB4E3D' },
    unreadText: { ...text(11, colors.WhiteBase, 500), textAlign: 'center' },
  });
});
