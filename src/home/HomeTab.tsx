export { NewHomeV2 as default } from './frame/NewHomeV2';
