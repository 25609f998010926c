import { envConfig } from '@/foundation/env-config';

/** An address that leads into the app from outside; `path` names one of the links that the app opens. */
export const shareLink = (path: string) => `${envConfig.LINK_ORIGIN}/ar/${path}`;

export const consultantLink = (id: string) => shareLink(`consultants/${encodeURIComponent(id)}`);

export const programLink = (id: string) => shareLink(`program/${encodeURIComponent(id)}`);

export const eventLink = (id: string) => shareLink(`session/${encodeURIComponent(id)}`);
