import { buildSetting } from './build-setting';

/** True in builds that run against the local service: stand-ins of outside services answer in these alone. */
export const isLocalBuild = buildSetting('HALVIO_ENV') === 'local';
