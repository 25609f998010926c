import { StyleSheet, type StyleProp, type ViewStyle } from 'react-native';

/** What of a scroll view's style places it among its neighbours, with the value that leaves it in its frame. */
const placing = {
  alignSelf: 'auto',
  bottom: 'auto',
  flex: undefined,
  flexBasis: 'auto',
  flexGrow: 1,
  flexShrink: 1,
  height: 'auto',
  left: 'auto',
  margin: 0,
  marginBottom: 0,
  marginEnd: 0,
  marginHorizontal: 0,
  marginLeft: 0,
  marginRight: 0,
  marginStart: 0,
  marginTop: 0,
  marginVertical: 0,
  maxHeight: 'none',
  maxWidth: 'none',
  minHeight: 0,
  minWidth: 0,
  position: 'relative',
  right: 'auto',
  top: 'auto',
  width: 'auto',
  zIndex: 0,
} as const;

/** A frame around a scroll view takes over its place; the scroll view keeps its looks and fills the frame. */
export function splitStyle(style: StyleProp<ViewStyle>) {
  const given = StyleSheet.flatten(style) ?? {};
  const names = (Object.keys(placing) as (keyof typeof placing)[]).filter((name) => name in given);
  return {
    frame: Object.fromEntries(names.map((name) => [name, given[name]])) as ViewStyle,
    inside: Object.fromEntries(names.map((name) => [name, placing[name]])) as ViewStyle,
  };
}
