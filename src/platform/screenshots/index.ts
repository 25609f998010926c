export { preventScreenshots } from './screenshots';
