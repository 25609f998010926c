export { getCachedData, getInfiniteCachedData, setCachedData, setInfiniteCachedData } from './cached-data';
