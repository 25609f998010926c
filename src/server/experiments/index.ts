export { chooseVariant, inTurn } from './choose-variant';
