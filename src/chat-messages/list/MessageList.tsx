import {
  memo,
  useEffect,
  useEffectEvent,
  useLayoutEffect,
  useRef,
  useState,
  type KeyboardEvent,
} from 'react';
import { LIGHT_COLORS } from '@/foundation/theme';
import { ROWS_ALL_DRAWN } from '@/ui-kit/lists/list-settings';
import { RowTurns } from '@/ui-kit/lists/row-turns';
import { visiblePartObserver } from '@/ui-kit/lists/visible-part';
import {
  FIRST_ROWS,
  justSent,
  type MessageListProps,
  type MessageRow,
  rowAt,
  type ListPlace,
  type ScrollWatcher,
} from './message-rows';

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
  /** Drawn with the list, soon after it, or once the patient scrolls near it. */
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

/** A browser doesn't tell when scrolling ends. After this many milliseconds without a movement it has. */
const REST = 150;

const placeOf = (scroller: HTMLElement): ListPlace => ({
  // Counted from the lower edge, upwards below 0.
  y: -scroller.scrollTop,
  visible: scroller.clientHeight,
  content: scroller.scrollHeight,
});

/** Tells of the scrolling as if a finger had drawn the list, whatever moves it. */
function useScrollReports(scroller: HTMLElement | null, watcher: ScrollWatcher | undefined) {
  useEffect(() => {
    if (!scroller || !watcher) return;
    let last = placeOf(scroller);
    let rest: ReturnType<typeof setTimeout> | undefined;
    const end = () => {
      rest = undefined;
      watcher.end(last);
    };
    const report = () => {
      if (rest === undefined) watcher.begin(last);
      clearTimeout(rest);
      rest = setTimeout(end, REST);
      last = placeOf(scroller);
      watcher.move(last);
    };
    scroller.addEventListener('scroll', report, { passive: true });
    const resize = new ResizeObserver(() => watcher.settle(placeOf(scroller)));
    resize.observe(scroller);
    if (scroller.firstElementChild) resize.observe(scroller.firstElementChild);
    return () => {
      resize.disconnect();
      scroller.removeEventListener('scroll', report);
      clearTimeout(rest);
    };
  }, [scroller, watcher]);
}

/** Hundreds of messages would be in the way of the Tab key. The arrow keys lead from one to the next instead. */
function walkByKey(event: KeyboardEvent<HTMLElement>) {
  const { key, currentTarget: list } = event;
  const target = event.target as HTMLElement;
  if (key !== 'ArrowUp' && key !== 'ArrowDown') return;
  // These need the keys for themselves.
  if (target.matches('input, textarea, [role="slider"], [role="radio"]')) return;

  const messages = [...list.querySelectorAll<HTMLElement>('[data-message]')];
  const place = target.closest('[data-message]') ?? target;
  const isBeyond = (message: HTMLElement) => {
    const side = key === 'ArrowUp' ? Node.DOCUMENT_POSITION_PRECEDING : Node.DOCUMENT_POSITION_FOLLOWING;
    return Boolean(place.compareDocumentPosition(message) & side);
  };
  const next =
    target === list
      ? messages.at(-1)
      : key === 'ArrowUp'
        ? messages.findLast(isBeyond)
        : messages.find(isBeyond);
  if (!next) return;
  event.preventDefault();
  // One that can be pressed takes the Enter key for that.
  (next.querySelector<HTMLElement>(':scope > button, :scope > [role="button"]') ?? next).focus();
}
