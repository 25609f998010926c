import { isLocalBuild } from '../local-build';
import { none } from './none';
import { standIn } from './stand-in';

export const service = isLocalBuild ? standIn : none;
