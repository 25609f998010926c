import { useRoute } from '@react-navigation/native';
import { KindHint } from '@/consultants/list/KindHint';
import { envConfig } from '@/foundation/env-config';

/** Explains the consultants of the tab that it stands in, which is named by their kind or by the id of their type. */
export function Hint() {
  const { name } = useRoute();
  return <KindHint isDoctors={name === 'doctors' || name === envConfig.TypesDoctorID} />;
}
