/** The kinds of views that a phone lays out in a way of their own. */
const named = (names) => (node) => names.test(node?.viewName);

module.exports = {
  isDrawing: named(/^RNSVG/),
  isGesture: named(/^RNGestureHandlerDetector$/),
  isField: named(/TextInput(View)?$/),
  isPager: named(/^RNCViewPager$/),
  isScreen: named(/^RNSScreen$/),
  isScroller: named(/ScrollView$/),
  isText: named(/^(RCTText|RCTVirtualText|Paragraph|Text|RCTSelectableText)$/),
  isWindow: named(/(ModalHostView|FullWindowOverlay)$/),
  isWords: named(/RawText$/),
};
