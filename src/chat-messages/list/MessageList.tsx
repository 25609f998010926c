import { memo, useEffect, useEffectEvent, useLayoutEffect, useRef, useState } from 'react';
import { LIGHT_COLORS } from '@/foundation/theme';
import { ROWS_ALL_DRAWN } from '@/ui-kit/lists/list-settings';
import { RowTurns } from '@/ui-kit/lists/row-turns';
import { visiblePartObserver } from '@/ui-kit/lists/visible-part';
import { walkByKey } from '../row/walk-by-key';
import { FIRST_ROWS, justSent, type MessageListProps, type MessageRow, rowAt } from './list-types';
import { useScrollReports } from './use-scroll-reports';

/**
 * The messages of a chat, from below upwards. The browser itself counts from the lower edge here, so that the wheel,
 * the keyboard and screen readers find the messages as they are read, and older ones come without moving the others.
 */
export function MessageList(props: MessageListProps) {
  const { messages, renderItem, onEndReached, header, footer, empty, watcher } = props;
  const [scroller, setScroller] = useState<HTMLElement | null>(null);
  const [turns] = useState(() => new RowTurns());
  useEffect(() => {
    if (scroller) return turns.start(scroller);
  }, [scroller, turns]);
  useScrollReports(scroller, watcher);

  const sent = justSent(messages);
  useLayoutEffect(() => {
    if (sent) scroller?.scroll({ top: 0, behavior: 'instant' });
  }, [sent, scroller]);

  const oldest = useRef<HTMLDivElement>(null);
  const reached = useEffectEvent(onEndReached);
  const count = messages.length;
  useEffect(() => {
    if (!scroller || !oldest.current || !count) return;
    const observer = visiblePartObserver(scroller, '50% 0px 0px 0px', (changes) => {
      if (changes.at(-1)?.isIntersecting) reached();
    });
    observer?.observe(oldest.current);
    return () => observer?.disconnect();
  }, [scroller, count]);

  const rows = Array.from({ length: count }, (_, above) => {
    const index = count - 1 - above;
    const row = rowAt(messages, index);
    const turn = index < FIRST_ROWS ? 'first' : index < ROWS_ALL_DRAWN ? 'soon' : 'near';
    return <Row key={row.item.rowKey} {...row} turn={turn} join={turns.join} renderItem={renderItem} />;
  });

  return (
    <div ref={setScroller} tabIndex={0} onKeyDown={walkByKey} style={styles.scroller}>
      <div style={styles.content}>
        <div ref={oldest} style={styles.footer}>
          {footer}
        </div>
        {count ? rows : empty}
        {header}
      </div>
    </div>
  );
}

interface RowProps extends MessageRow {
  /** Drawn with the list, soon after it, or once somebody comes near. */
  turn: 'first' | 'soon' | 'near';
  join: RowTurns['join'];
  renderItem: MessageListProps['renderItem'];
}

const Row = memo(function Row({ turn, join, renderItem, ...row }: RowProps) {
  const [isDrawn, setIsDrawn] = useState(turn === 'first');
  const frame = useRef<HTMLDivElement>(null);
  useEffect(() => {
    if (isDrawn || !frame.current) return;
    return join(frame.current, () => setIsDrawn(true), turn === 'near' ? ROWS_ALL_DRAWN : 0);
  }, [isDrawn, join, turn]);
  return (
    <div ref={frame} style={isDrawn ? styles.row : styles.undrawn}>
      {isDrawn ? renderItem(row) : null}
    </div>
  );
});

const styles = {
  scroller: {
    flex: '1 1 0',
    minHeight: 0,
    display: 'flex',
    flexDirection: 'column-reverse',
    overflowY: 'auto',
    overflowX: 'hidden',
    overscrollBehavior: 'contain',
    scrollbarWidth: 'none',
    outlineColor: LIGHT_COLORS.BlueBase,
    outlineOffset: -2,
  },
  /** Few messages begin at the upper edge. */
  content: { flex: '1 0 auto', display: 'flex', flexDirection: 'column' },
  /** The browser holds on to the first row in sight when others come above it, and not to what stands above them all. */
  footer: { display: 'flex', flexDirection: 'column', overflowAnchor: 'none' },
  row: { display: 'flex', flexDirection: 'column', flexShrink: 0 },
  /** About one line of text. */
  undrawn: { height: 64, flexShrink: 0 },
} as const;
