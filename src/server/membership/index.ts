export { chooseHalvioPlusFlow } from './landing-page';
export * from './usage';
