export { chooseVariant, variantsInTurn } from './choose-variant';
