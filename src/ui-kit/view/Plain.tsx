import {
  StyleSheet,
  type TextProps,
  type TextStyle,
  // @ts-expect-error Only in browsers, and not in the types.
  unstable_createElement as createUntyped,
  type ViewProps,
} from 'react-native';

const createElement = createUntyped as (tag: string, props: object) => React.JSX.Element;

/**
 * A box for the rows of long lists, which takes no touches. The platform's own view gives every box a layer,
 * and browsers go through all layers in each frame of a scroll. An absolutely placed child needs a box with
 * `position: 'relative'` around it.
 */
export const PlainView = ({ style, accessible: _onPhones, ...rest }: ViewProps) =>
  createElement('div', { ...rest, style: [styles.box, style] });

/** A paragraph in a plain view, on one line or any number. Parts with another style are `PlainSpan`s. */
export const PlainText = ({ style, numberOfLines, ...rest }: TextProps) =>
  createElement('div', { ...rest, style: [styles.text, numberOfLines === 1 && styles.line, style] });

export const PlainSpan = (span: TextProps) => createElement('span', span);

const styles = StyleSheet.create({
  box: {
    display: 'flex',
    flexDirection: 'column',
    flexShrink: 0,
    minWidth: 0,
    boxSizing: 'border-box',
    borderWidth: 0,
    borderStyle: 'solid',
  },
  text: {
    // The direction follows the first letter, as in the platform's own text.
    unicodeBidi: 'plaintext',
    whiteSpace: 'pre-wrap',
    overflowWrap: 'break-word',
    boxSizing: 'border-box',
  } as unknown as TextStyle,
  /** A text that is too long ends in dots. */
  line: { whiteSpace: 'pre', overflow: 'hidden', textOverflow: 'ellipsis' } as TextStyle,
});
