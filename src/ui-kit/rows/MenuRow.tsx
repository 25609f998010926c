import { useRtl } from '@/foundation/language';
import { arrowLeft, arrowRight } from '@/ui-kit/icons/arrows';
import { PatientProfileItem, type PatientProfileItemProps } from './PatientProfileItem';

/** A row of a menu that leads somewhere. */
export function MenuRow(props: PatientProfileItemProps) {
  const rtl = useRtl();
  return <PatientProfileItem secondSvg={rtl ? arrowLeft : arrowRight} {...props} />;
}
