export { scaleIntro } from './scale-intro';
