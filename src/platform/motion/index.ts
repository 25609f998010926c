export { FadeIn } from './FadeIn';
export { letTapsThroughLeaving } from './leaving';
