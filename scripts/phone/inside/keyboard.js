/** The keyboard, which comes up over the app when somebody taps on a field. */
module.exports = ({ emit, views, scrolling, platform, screen, insets }) => {
  const isAndroid = platform === 'android';
  const height = isAndroid ? 300 + insets.bottom : insets.bottom ? 336 : 260;
  const top = screen.height - height;
  let field;

  function tell(name, screenY, covered) {
    const end = { screenX: 0, screenY, width: screen.width, height: covered };
    const about = { duration: isAndroid ? 0 : 250, easing: 'keyboard', endCoordinates: end };
    if (!isAndroid) {
      emit('keyboardWillChangeFrame', about);
      emit(`keyboardWill${name}`, about);
    }
    emit(`keyboardDid${name}`, about);
  }
  return {
    top,
    raise(node) {
      field = node;
      views.send(node, 'topFocus');
      // Android leaves out the bar below the keyboard.
      tell('Show', top, isAndroid ? height - insets.bottom : height);
    },
    /**
     * Both systems scroll a list as far as it takes to see the field that is being written in. An iPhone leaves out
     * those of several lines that scroll by themselves.
     */
    settle() {
      const { multiline, scrollEnabled } = field.props;
      if (isAndroid || !multiline || scrollEnabled === false) scrolling.show(field);
    },
    lower() {
      if (!field) return;
      views.send(field, 'topBlur');
      field = undefined;
      tell('Hide', screen.height, 0);
    },
  };
};
