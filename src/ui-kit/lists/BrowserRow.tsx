import {
  memo,
  useEffect,
  useRef,
  useState,
  type ComponentProps,
  type CSSProperties,
  type ReactNode,
  type Ref,
} from 'react';
import {
  StyleSheet,
  View,
  type DimensionValue,
  type ListRenderItem,
  type StyleProp,
  type ViewStyle,
} from 'react-native';
import Animated from 'react-native-reanimated';
import { drawPart } from './draw-part';
import { type BuiltInListProps } from './list-types';
import { type RowTurns } from './row-turns';

interface CellProps<Item> {
  item: Item;
  index: number;
  renderItem: ListRenderItem<Item>;
  /** Draws the rows again when it changes. */
  extraData?: unknown;
}

const separators = { highlight() {}, unhighlight() {}, updateProps() {} };

// A row with the same item isn't drawn again when others come and go.
const Cell = memo(function Cell({ item, index, renderItem, extraData }: CellProps<unknown>) {
  const info = { item, index, separators, extraData };
  return renderItem(info);
}) as <Item>(props: CellProps<Item>) => ReactNode;

interface LineProps<Item> extends Omit<CellProps<Item>, 'item'> {
  data: readonly Item[];
  columns: number;
  columnStyle?: StyleProp<ViewStyle>;
  separator?: BuiltInListProps<Item>['ItemSeparatorComponent'];
}

function Line<Item>(props: LineProps<Item>) {
  const { data, index, columns, columnStyle, separator, renderItem, extraData } = props;
  const items = data.slice(index, index + columns);
  const cells = items.map((item, column) => (
    <Cell key={column} {...{ item, renderItem, extraData }} index={index + column} />
  ));
  const last = items[items.length - 1];
  return (
    <>
      {columns > 1 ? <View style={[styles.columns, columnStyle]}>{cells}</View> : cells}
      {index + columns < data.length ? drawPart(separator, { highlighted: false, leadingItem: last }) : null}
    </>
  );
}

interface BrowserRowProps<Item> extends LineProps<Item> {
  /** The row is drawn together with the list. */
  isFirst: boolean;
  join: RowTurns['join'];
  style?: StyleProp<ViewStyle>;
  layout?: BuiltInListProps<Item>['itemLayoutAnimation'];
}

/** A style variable on the frame of the rows. It has the usual height, for rows that were never drawn. */
export const USUAL_HEIGHT = '--usual-row-height';
const usualHeight = `var(${USUAL_HEIGHT}, 100px)` as DimensionValue;

/** One line of the list: an item, or as many as there are columns, and the separator to the next line. */
export function BrowserRow<Item>(props: BrowserRowProps<Item>) {
  const { isFirst, join, style, layout, ...line } = props;
  const [isDrawn, setIsDrawn] = useState(isFirst);
  const frame = useRef<HTMLDivElement>(null);
  const { index, columns } = line;
  useEffect(() => {
    if (!isDrawn && frame.current) return join(frame.current, () => setIsDrawn(true), index / columns);
  }, [isDrawn, join, index, columns]);

  const look = [styles.frame, style, !isDrawn && { height: usualHeight }];
  const content = isDrawn ? <Line {...line} /> : null;
  if (!layout) {
    // Hundreds of these may be empty, and the platform's own view would slow down the first drawing.
    return (
      <div ref={frame} style={StyleSheet.flatten(look) as CSSProperties}>
        {content}
      </div>
    );
  }
  const transition = layout as ComponentProps<typeof Animated.View>['layout'];
  return (
    <Animated.View ref={frame as Ref<never>} style={look} layout={transition}>
      {content}
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  frame: { display: 'flex', flexDirection: 'column' },
  columns: { flexDirection: 'row' },
});
