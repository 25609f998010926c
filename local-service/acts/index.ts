import type { Service } from '../routing';
import { community } from './community';
import { consultantsAtWork } from './consultants-at-work';
import { conversations } from './conversations';
import { groups } from './groups';
import { insurer } from './insurer';
import { laboratoryAtWork } from './laboratory';
import { membership } from './membership';
import { staff } from './staff';

/** Everything that consultants, staff, groups, insurers and members of the community can be told to do: by tests, and by developers under /local/consultant. */
export const actsOf = (service: Service) => ({
  ...consultantsAtWork(service).acts,
  ...conversations(service).acts,
  ...groups(service).acts,
  ...community(service).acts,
  ...membership(service).acts,
  ...insurer(service).acts,
  ...laboratoryAtWork(service).acts,
  ...staff(service).acts,
});

type Acts = ReturnType<typeof actsOf>;
export type Act = keyof Acts;

/** What an act can be told, besides the patient it is for. */
export type About<Name extends Act> = Omit<Parameters<Acts[Name]>[0], 'userId'>;
