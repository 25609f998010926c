/*
 * Holds the shared parts of the cards in the chat: two frames, a button and the styles that they
 * and the notices draw with. `NoticeCard` has a coloured band and a time below it, `PlanCard` a
 * plain gray box, and both take their contents as children. The frames and the notices call
 * `useNoticeStyles`, which builds its styles from the colours and the reading direction, so a
 * notice that puts its own text into a frame matches it. The button has fixed styles, as nothing
 * in them depends on either.
 */
import { type ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { across, corner, down } from '@/foundation/look';
import { height, width } from '@/foundation/sizing';
import { ActionButton } from '@/ui-kit/button/ActionButton';
import { RowIcon } from '@/ui-kit/icons/RowIcon';
import { rowLook } from '@/ui-kit/text/row-look';
import { PlainText, PlainView } from '@/ui-kit/view/Plain';

interface NoticeCardProps {
  icon: string;
  title: string;
  /**
   * A finished text: the card prints it without formatting.
   */
  timeLabel: string;
  /** Where reading begins. Without it on the left, where the consultant's messages stand. */
  isAtStart?: boolean;
  children: ReactNode;
}

/** A white card below a blue band, for what the consultant hands over. */
export function NoticeCard({ icon, title, timeLabel, isAtStart = false, children }: NoticeCardProps) {
  // The same hook is called by the notices for the texts that they pass in as children, which is
  // why those texts fit the card without receiving any style from it.
  const look = useNoticeStyles();
  // The outer view fills the line and aligns both the card and the time below it, so the time
  // stays on the same side as its card. Omitting `isAtStart` keeps the card on the left in
  // right-to-left languages too.
  return (
    <PlainView style={isAtStart ? look.atStart : look.left}>
      <PlainView style={look.card}>
        <PlainView style={look.band}>
          <RowIcon icon={icon} size={16} />
          <PlainText style={look.bandTitle}>{title}</PlainText>
        </PlainView>
        <PlainView style={look.body}>{children}</PlainView>
      </PlainView>
      <PlainText style={look.time}>{timeLabel}</PlainText>
    </PlainView>
  );
}

interface PlanCardProps {
  icon: string;
  title: string;
  text: string;
  /** On the side where lines end. */
  isAtEnd?: boolean;
  /** The button. */
  children: ReactNode;
}

/** A gray card that offers a next step. */
export function PlanCard({ icon, title, text, isAtEnd = false, children }: PlanCardProps) {
  const look = useNoticeStyles();
  // Here the contents follow the title directly, without a padded body of their own; the spacing
  // between them comes from the gap of `plan`.
  return (
    <PlainView style={isAtEnd ? look.atEnd : look.atStart}>
      <PlainView style={look.plan}>
        <PlainView style={look.planTitle}>
          <RowIcon icon={icon} size={16} />
          <PlainText style={look.planTitleText}>{title}</PlainText>
        </PlainView>
        <PlainText style={look.text}>{text}</PlainText>
        {children}
      </PlainView>
    </PlainView>
  );
}

/**
 * Has no style props, so callers can't override the measures set below, although the rest is
 * spread after them.
 */
interface CardButtonProps {
  label: string;
  onPress?: () => void;
  isLoading?: boolean;
  kind?: 'main' | 'secondary';
  enabled?: boolean;
}

/** The button of a card in the chat, smaller than that of a page. */
export const CardButton = ({ label, ...rest }: CardButtonProps) => (
  <ActionButton btnText={label} btnStyle={styles.button} textBtnStyle={styles.label} {...rest} />
);

/**
 * Outside `useNoticeStyles`, because these values need neither colours nor the reading direction
 * and can be created once.
 */
const styles = StyleSheet.create({
  button: {
    height: height(40),
    minWidth: width(96),
    paddingHorizontal: across.edge,
    borderRadius: corner.box,
  },
  label: { fontSize: 13 },
});

/**
 * The row direction stays physical, so the sides are swapped by hand. Reading left to right,
 * `left` and `atStart` are both `flex-start` and `atEnd` is `flex-end`; reading right to left,
 * `atStart` becomes `flex-end` and `atEnd` `flex-start`, while `left` doesn't move. A new style
 * with a side to it needs the same choice. Shared values from `row` and `text` are spread first,
 * so the keys after them win, as `textAlign` does in `time`.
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
    text: { ...text(14, colors.BlackBase), lineHeight: Math.round(width(21)), alignSelf: 'stretch' },
    promoText: { ...text(15, colors.BlackBase), lineHeight: Math.round(width(23)), alignSelf: 'stretch' },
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
