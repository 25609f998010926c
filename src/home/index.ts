export { type HomeSectionProps } from './frame/sections';
