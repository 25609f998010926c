import { openStore } from '../../storage';

/** Patients are named only when they sign in: without this, what they do after a restart would be nobody's. */
export const openAnalyticsIds = () => openStore('halvio-product-analytics');
