export { CommunicateOptionsItem } from './CommunicateOptionsItem';
export { methodsOf } from './CommunicateOptionsItem';
