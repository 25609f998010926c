export { ReferrealKeyComponent } from './ReferrealKeyComponent';
