export { getBigModalHeight, getBigModalKeyboardVerticalOffset } from './big-modal';
export { style } from './button-style';
export { dimension } from './dimension';
export { phoneWidth } from './phone-width';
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
export { useCustomInsets } from './use-custom-insets';
export { useIsBigScreen } from './use-is-big-screen';
