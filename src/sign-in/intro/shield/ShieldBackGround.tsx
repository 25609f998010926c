import { shield } from '@/sign-in/intro/art/third';
import { ShieldLayer } from './ShieldLayer';

export const ShieldBackGround = () => <ShieldLayer picture={shield} />;
