import { envConfig } from '@/foundation/env-config';
import { strings } from '@/foundation/strings';
import { capital } from '@/foundation/text';
import { localText } from '@/server/app-types';
import { type NamedRecord } from '@/server/consultants';

/** A consultant type, or several whose ids are joined by ",". */
export type TypeOption = { label: string; value: string };

const asOption = ({ _id, name }: NamedRecord): TypeOption => ({
  label: capital(localText(name)),
  value: _id,
});

/** The types that a route names, in its order; one that the server doesn't know is left out. */
export const typesOfRoute = (types: NamedRecord[], ids: string[]) =>
  ids.flatMap((id) => types.find(({ _id }) => _id === id) ?? []).map(asOption);

/**
 * What the type chips offer: doctors and everybody else. A route that names types gets them one by one. The split
 * only makes sense for the three types that the service began with.
 */
export function typeOptions(types: NamedRecord[], hasRouteTypes: boolean): TypeOption[] {
  if (types.length !== 3) return [];
  if (hasRouteTypes) return types.map(asOption);
  const isDoctor = ({ _id }: NamedRecord) => _id === envConfig.TypesDoctorID;
  const others = types.filter((type) => !isDoctor(type)).map(({ _id }) => _id);
  return [...types.filter(isDoctor).map(asOption), { label: strings.psychologist, value: others.join(',') }];
}
