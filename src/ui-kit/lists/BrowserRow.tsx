import { type ComponentProps, type Ref } from 'react';
import { StyleSheet, View, type ListRenderItem, type StyleProp, type ViewStyle } from 'react-native';
import Animated from 'react-native-reanimated';
import { drawPart } from './draw-part';
import { type BuiltInListProps } from './list-types';

interface CellProps<Item> {
  item: Item;
  index: number;
  renderItem: ListRenderItem<Item>;
  /** Draws the rows anew when it changes. */
  extraData?: unknown;
}

const separators = { highlight() {}, unhighlight() {}, updateProps() {} };

// A component of its own, so that rows whose item stays the same are not drawn again while others come and go.
function Cell<Item>({ item, index, renderItem, extraData }: CellProps<Item>) {
  const info = { item, index, separators, extraData };
  return renderItem(info);
}

interface BrowserRowProps<Item> extends Omit<CellProps<Item>, 'item'> {
  data: readonly Item[];
  columns: number;
  columnStyle?: StyleProp<ViewStyle>;
  separator?: BuiltInListProps<Item>['ItemSeparatorComponent'];
  style?: StyleProp<ViewStyle>;
  layout?: BuiltInListProps<Item>['itemLayoutAnimation'];
  ref?: Ref<View>;
}

/** One line of the list: an item, or as many as there are columns, and what separates it from the next line. */
export function BrowserRow<Item>(props: BrowserRowProps<Item>) {
  const { data, index, columns, columnStyle, separator, style, layout, ref, renderItem, extraData } = props;
  const items = data.slice(index, index + columns);
  const cells = items.map((item, column) => (
    <Cell key={column} {...{ item, renderItem, extraData }} index={index + column} />
  ));
  const last = items[items.length - 1];
  const content = (
    <>
      {columns > 1 ? <View style={[styles.columns, columnStyle]}>{cells}</View> : cells}
      {index + columns < data.length ? drawPart(separator, { highlighted: false, leadingItem: last }) : null}
    </>
  );
  if (!layout) {
    return (
      <View ref={ref} style={style}>
        {content}
      </View>
    );
  }
  const transition = layout as ComponentProps<typeof Animated.View>['layout'];
  return (
    <Animated.View ref={ref as Ref<never>} style={style} layout={transition}>
      {content}
    </Animated.View>
  );
}

const styles = StyleSheet.create({ columns: { flexDirection: 'row' } });
