export { engine as callEngine, PartyVideo } from './engine';
export type { CallEngine, CallListeners, Joining, PartyId, PartyVideoProps, Uplink } from './types';
