export { InfoComponent as AudioCall } from './InfoComponent';
