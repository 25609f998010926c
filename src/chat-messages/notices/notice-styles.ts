/*
 * Builds the styles of the cards and notices in the chat from the theme's colours, the reading
 * direction and the text helpers that `rowLook` passes in. Components call the resulting hook and
 * pick styles by name, some of them in layers, so a change to one entry can reach several cards.
 */
import { StyleSheet } from 'react-native';
import { across, corner, down } from '@/foundation/look';
import { height, width } from '@/foundation/sizing';
import { rowLook } from '@/ui-kit/text/row-look';

/**
 * `wide` is meant to be laid over `card`: the later width of 306 replaces 290, while border,
 * corners and `maxWidth` remain, the last keeping the card within a narrow parent. `overflow` in
 * `card` clips the coloured band to the rounded corners. The running text is gray and `strong` is
 * black, which makes a code stand out within `promoText`; both use size 15, so they sit evenly on
 * one line. Line heights are rounded after scaling to give whole numbers.
 */
export const useNoticeStyles = rowLook((colors, { rtl, row, text }) =>
  StyleSheet.create({
    // Cards of the consultant stand where their messages do, those of the app itself where reading begins.
    left: { alignItems: 'flex-start', paddingHorizontal: across.edge, gap: down.tight },
    atStart: { alignItems: rtl ? 'flex-end' : 'flex-start', paddingHorizontal: across.edge, gap: down.tight },
    atEnd: { alignItems: rtl ? 'flex-start' : 'flex-end', paddingHorizontal: across.edge, gap: down.tight },

    card: {
      width: width(290),
      maxWidth: '100%',
      borderWidth: 1,
      borderColor: colors.Gray01,
      borderRadius: corner.box,
      overflow: 'hidden',
      backgroundColor: colors.WhiteBase,
    },
    wide: { width: width(306) },
    band: {
      ...row,
      alignItems: 'center',
      gap: across.close,
      paddingHorizontal: across.near,
      paddingVertical: down.close,
      backgroundColor: colors.BlueBase,
    },
    bandTitle: { ...text(14, colors.WhiteBase, 500), flexShrink: 1 },
    body: { padding: across.near, gap: down.near, alignItems: rtl ? 'flex-end' : 'flex-start' },
    text: { ...text(14, colors.GrayBase), lineHeight: Math.round(width(21)), alignSelf: 'stretch' },
    promoText: { ...text(15, colors.GrayBase), lineHeight: Math.round(width(23)), alignSelf: 'stretch' },
    strong: text(15, colors.BlackBase, 500),
    time: { ...text(12, colors.GrayBase), textAlign: 'left' },

    plan: {
      width: width(306),
      maxWidth: '100%',
      borderRadius: corner.sheet,
      padding: across.edge,
      gap: down.close,
      alignItems: rtl ? 'flex-end' : 'flex-start',
      backgroundColor: colors.Gray03,
    },
    planTitle: { ...row, alignItems: 'center', gap: across.close },
    planTitleText: { ...text(15, colors.BlackBase, 500), flexShrink: 1 },

    buttons: { ...row, alignItems: 'center', gap: across.close },
    done: text(13, colors.GreenBase, 500),

    method: {
      ...row,
      minHeight: height(76),
      alignItems: 'center',
      gap: across.near,
      paddingHorizontal: across.edge,
      paddingVertical: down.close,
      borderRadius: 10,
      borderBottomRightRadius: 0,
      backgroundColor: '#FFF4DE',
    },
    methodText: { ...text(11, colors.BlackBase), lineHeight: Math.round(width(17)), flex: 1 },
    methodName: text(11, colors.BlackBase, 700),
  }),
);
