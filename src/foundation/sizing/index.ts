export { style } from './button-style';
export { dimension } from './dimension';
export { fontSize, height, heightForReAnimated, width, widthForReAnimated, widthWithFloor } from './scale';
export {
  designHeight,
  designWidth,
  isIpad,
  isIpadAir,
  isMiniIpad,
  maxScreenHeight,
  maxScreenWidth,
  screenHeight,
  screenWidth,
  unifiedScreenHeight,
} from './start-window';
export { InSheetContext, SafeAreaContext, useCustomInsets } from './use-custom-insets';
export {
  getBigModalHeight,
  getBigModalKeyboardVerticalOffset,
  phoneWidth,
  useIsBigScreen,
} from './use-is-big-screen';
export { useHeight } from './use-height';
