import { openStore } from '../../storage';

/** Patients are only named when they sign in. Without these ids, nobody would be named after a restart. */
export const openAnalyticsIds = () => openStore('halvio-product-analytics');
