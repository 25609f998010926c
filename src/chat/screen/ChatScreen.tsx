import { LaterScreen } from '@/ui-kit/states/LaterScreen';

export default LaterScreen;
