import { buildSetting } from './build-setting';

/** True in builds that run against the local service. Only these have stand-ins for outside services. */
export const isLocalBuild = buildSetting('HALVIO_ENV') === 'local';
