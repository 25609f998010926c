/** Which of a view's properties decide about its place, and how the layout engine is told of each. */
exports.createStyles = (yoga) => {
  const align = {
    auto: yoga.ALIGN_AUTO,
    'flex-start': yoga.ALIGN_FLEX_START,
    center: yoga.ALIGN_CENTER,
    'flex-end': yoga.ALIGN_FLEX_END,
    stretch: yoga.ALIGN_STRETCH,
    baseline: yoga.ALIGN_BASELINE,
    'space-between': yoga.ALIGN_SPACE_BETWEEN,
    'space-around': yoga.ALIGN_SPACE_AROUND,
    'space-evenly': yoga.ALIGN_SPACE_EVENLY,
  };
  const justify = {
    'flex-start': yoga.JUSTIFY_FLEX_START,
    center: yoga.JUSTIFY_CENTER,
    'flex-end': yoga.JUSTIFY_FLEX_END,
    'space-between': yoga.JUSTIFY_SPACE_BETWEEN,
    'space-around': yoga.JUSTIFY_SPACE_AROUND,
    'space-evenly': yoga.JUSTIFY_SPACE_EVENLY,
  };
  const directions = {
    column: yoga.FLEX_DIRECTION_COLUMN,
    'column-reverse': yoga.FLEX_DIRECTION_COLUMN_REVERSE,
    row: yoga.FLEX_DIRECTION_ROW,
    'row-reverse': yoga.FLEX_DIRECTION_ROW_REVERSE,
  };

  /** React Native passes over a length that it can't read, and the engine would throw. */
  const length = (value) => {
    if (value === 'auto' || (typeof value === 'string' && /^-?[\d.]+%$/.test(value))) return value;
    const number = value === null || value === '' ? NaN : Number(value);
    return Number.isFinite(number) ? number : undefined;
  };
  const withoutAuto = (value) => (value === 'auto' ? undefined : length(value));
  const ratio = (value) => {
    const [across, down = 1] = String(value ?? '').split('/').map(Number); // prettier-ignore
    return across / down || undefined;
  };

  const setters = {
    width: (node, value) => node.setWidth(length(value)),
    height: (node, value) => node.setHeight(length(value)),
    minWidth: (node, value) => node.setMinWidth(withoutAuto(value)),
    minHeight: (node, value) => node.setMinHeight(withoutAuto(value)),
    maxWidth: (node, value) => node.setMaxWidth(withoutAuto(value)),
    maxHeight: (node, value) => node.setMaxHeight(withoutAuto(value)),
    flex: (node, value) => node.setFlex(value),
    flexGrow: (node, value) => node.setFlexGrow(value),
    flexShrink: (node, value) => node.setFlexShrink(value),
    flexBasis: (node, value) => node.setFlexBasis(length(value)),
    aspectRatio: (node, value) => node.setAspectRatio(ratio(value)),
    flexDirection: (node, value = 'column') => node.setFlexDirection(directions[value]),
    flexWrap: (node, value = 'nowrap') =>
      node.setFlexWrap(
        { nowrap: yoga.WRAP_NO_WRAP, wrap: yoga.WRAP_WRAP, 'wrap-reverse': yoga.WRAP_WRAP_REVERSE }[value],
      ),
    alignItems: (node, value = 'stretch') => node.setAlignItems(align[value]),
    alignSelf: (node, value = 'auto') => node.setAlignSelf(align[value]),
    alignContent: (node, value = 'flex-start') => node.setAlignContent(align[value]),
    justifyContent: (node, value = 'flex-start') => node.setJustifyContent(justify[value]),
    position: (node, value = 'relative') =>
      node.setPositionType(
        {
          static: yoga.POSITION_TYPE_STATIC,
          relative: yoga.POSITION_TYPE_RELATIVE,
          absolute: yoga.POSITION_TYPE_ABSOLUTE,
        }[value],
      ),
    display: (node, value = 'flex') =>
      node.setDisplay(
        { flex: yoga.DISPLAY_FLEX, none: yoga.DISPLAY_NONE, contents: yoga.DISPLAY_CONTENTS }[value],
      ),
    overflow: (node, value = 'visible') =>
      node.setOverflow(
        { visible: yoga.OVERFLOW_VISIBLE, hidden: yoga.OVERFLOW_HIDDEN, scroll: yoga.OVERFLOW_SCROLL }[value],
      ),
    boxSizing: (node, value = 'border-box') =>
      node.setBoxSizing(value === 'content-box' ? yoga.BOX_SIZING_CONTENT_BOX : yoga.BOX_SIZING_BORDER_BOX),
    gap: (node, value) => node.setGap(yoga.GUTTER_ALL, withoutAuto(value)),
    rowGap: (node, value) => node.setGap(yoga.GUTTER_ROW, withoutAuto(value)),
    columnGap: (node, value) => node.setGap(yoga.GUTTER_COLUMN, withoutAuto(value)),
  };
  const edges = {
    '': yoga.EDGE_ALL,
    Left: yoga.EDGE_LEFT,
    Top: yoga.EDGE_TOP,
    Right: yoga.EDGE_RIGHT,
    Bottom: yoga.EDGE_BOTTOM,
    Start: yoga.EDGE_START,
    End: yoga.EDGE_END,
    Horizontal: yoga.EDGE_HORIZONTAL,
    Vertical: yoga.EDGE_VERTICAL,
  };
  for (const [side, edge] of Object.entries(edges)) {
    setters[`margin${side}`] = (node, value) => node.setMargin(edge, length(value));
    setters[`padding${side}`] = (node, value) => node.setPadding(edge, withoutAuto(value));
    setters[`border${side}Width`] = (node, value) => node.setBorder(edge, value);
    const place = side.toLowerCase() || 'inset';
    setters[place] = (node, value) => node.setPosition(edge, withoutAuto(value));
  }

  /** Tells the engine what is new about a view, so that it only lays out again what depends on it. */
  return (node, before, after) => {
    for (const name in after)
      if (after[name] !== before[name]) setters[name]?.(node, after[name] ?? undefined);
    for (const name in before) if (!(name in after)) setters[name]?.(node, undefined);
  };
};
