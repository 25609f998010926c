export { engine as callEngine, PartyVideo } from './engine';
export { askForHeadset } from './headset';
export type { CallEngine, CallListeners, Joining, PartyId, PartyVideoProps, Uplink } from './types';
