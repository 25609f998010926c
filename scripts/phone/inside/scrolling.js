/** Scrolls lists, by a finger or because the app says so, and tells everybody who follows them. */
module.exports = ({ later, views, layout, animations, animated }) => {
  function tell(node, name, about) {
    animations.tell(node.tag, `on${name}`, { ...about, eventName: `on${name}` });
    animated.tell(node.tag, `on${name}`, about);
    views.send(node, `top${name}`, about);
  }
  function scroll(node, to, events) {
    const found = layout.scroll(node.tag, to);
    if (!found) return;
    const { at, room, size } = found;
    const about = {
      contentOffset: { x: at.x, y: at.y },
      contentSize: { width: size.width, height: size.height },
      layoutMeasurement: { width: room.width, height: room.height },
      contentInset: { top: 0, bottom: 0, left: 0, right: 0 },
      zoomScale: 1,
      velocity: { x: 0, y: 1 },
    };
    for (const name of events) tell(node, name, about);
  }

  views.onCommand((node, name, given = []) => {
    const [first, second] = given;
    if (name === 'scrollTo')
      later(() => scroll(node, { x: first, y: second }, ['Scroll', 'MomentumScrollEnd']));
    if (name === 'scrollToEnd') {
      later(() => scroll(node, { x: Infinity, y: Infinity }, ['Scroll', 'MomentumScrollEnd']));
    }
    if (name.startsWith('setPage')) {
      layout.turnTo(node.tag, first);
      later(() => {
        tell(node, 'PageScroll', { position: first, offset: 0 });
        views.send(node, 'topPageSelected', { position: first });
      });
    }
  });

  const BY_HAND = ['ScrollBeginDrag', 'Scroll', 'ScrollEndDrag', 'MomentumScrollBegin', 'MomentumScrollEnd'];
  function* listsAround(node) {
    for (let list = views.parentOf(node); list; list = views.parentOf(list)) {
      if (list.viewName.endsWith('ScrollView')) yield list;
    }
  }
  /** Brings a view to the middle of each list in which it stands. */
  function reveal(node) {
    for (const list of listsAround(node)) {
      const [place, room] = [views.placeOf(node), views.placeOf(list)];
      const { at } = layout.scroll(list.tag);
      const x = at.x + place.x + place.width / 2 - room.x - room.width / 2;
      const y = at.y + place.y + place.height / 2 - room.y - room.height / 2;
      scroll(list, { x, y }, BY_HAND);
    }
  }
  /** Scrolls only as far as it takes to see all of a view. */
  function show(node) {
    for (const list of listsAround(node)) {
      const [place, room] = [views.placeOf(node), views.placeOf(list)];
      const { at } = layout.scroll(list.tag);
      const below = place.y + place.height - room.y - room.height;
      const above = room.y - place.y;
      const way = below > 0 ? below : above > 0 ? -above : 0;
      if (way) scroll(list, { x: at.x, y: at.y + way }, ['Scroll']);
    }
  }
  return {
    reveal,
    show,
    drag: (node, to) => scroll(node, to, BY_HAND),
  };
};
