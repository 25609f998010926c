import { ConsultantsComponentV2 } from './ConsultantsComponentV2';
import { useMainList } from './use-main-list';

export const ConsultantsV2HOC = () => <ConsultantsComponentV2 {...useMainList()} />;
