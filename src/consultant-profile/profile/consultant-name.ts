import { localText } from '@/server/app-types';
import { type ConsultantProfile } from '@/server/consultants';

/** In the language of the app; a record from the cache may have been asked for in the other one. */
export const consultantName = (consultant: Pick<ConsultantProfile, 'nameV2' | 'name'> | undefined) =>
  localText(consultant?.nameV2) || (consultant?.name ?? '');
