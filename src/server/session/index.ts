export { checkIfUserLessThan18year } from './age';
export { getCustomUniqueId, registerDeviceIdToFirebase } from './device-id';
export { endSession, logout, type SessionEnd, settleSession } from './end-session';
export { sendFullStorySessionUrlToIntercom, setWebengageHashedData } from './hashed-identity';
export { openMap } from './open-map';
export { refreshToken } from './refresh-token';
