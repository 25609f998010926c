import { BottomSwitch } from '@/consultants/list/BottomSwitch';
import { typesOfRoute } from '@/consultants/list/consultant-types';
import { useRouteParams } from '@/foundation/navigation/hooks';
import { useFindConsultantType } from '@/server/consultants';

interface FooterComponentProps {
  typeId: string | undefined;
  setTypeId: (typeId: string) => void;
  hide: boolean;
}

/** The switch between the types of consultants that the clinic has. One type needs none. */
export function FooterComponent({ typeId, setTypeId, hide }: FooterComponentProps) {
  const { consultantTypeIds = [] } = useRouteParams<'new-consultants-screen'>();
  const { data = [] } = useFindConsultantType(consultantTypeIds.length > 1);
  const options = consultantTypeIds.length > 1 ? typesOfRoute(data, consultantTypeIds) : [];
  return (
    <BottomSwitch options={options} value={typeId} onChange={setTypeId} hide={hide || options.length < 2} />
  );
}
