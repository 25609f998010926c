export { chooseHalvioPlusFlow } from './landing-page';
export {
  deleteHalvioPlusApi,
  getHalvioPlusPlans,
  isMemberAlready,
  useDeleteHalvioPlus,
  useHalvioPlusPlans,
} from './plans';
export * from './usage';
