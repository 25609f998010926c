export { getCachedData, getInfiniteCachedData, setCachedData, setInfiniteCachedData } from './cached-data';
export { updateCachedDataFromRealTime } from './live-reactions';
