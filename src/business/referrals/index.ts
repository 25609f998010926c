/** For the menu. */
export { ChangeSomeOneLifeBanner } from './ChangeSomeOneLifeBanner';
export { ReferrealKeyComponent } from './ReferrealKeyComponent';
