import { useKeepAwake as keepAwake } from 'expo-keep-awake';

/** The display stays on while the component is there. Some browsers can't do it. */
export const useKeepAwake = () => keepAwake(undefined, { suppressDeactivateWarnings: true });
