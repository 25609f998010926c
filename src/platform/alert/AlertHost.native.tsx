import { type AlertWindowProps } from './AlertWindow';

/** Phones draw their own alerts. */
export const AlertHost = (_props: Pick<AlertWindowProps, 'Window'>) => null;
