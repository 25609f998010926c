import { lazy } from '@/foundation/lazy';
import { defineScreens } from '@/foundation/navigation/define-screens';

export type SignInRoutes = {
  'login-screen': undefined;
};

export const signInScreens = defineScreens<SignInRoutes>({
  'login-screen': lazy(() => import('./onboarding/LoginScreen')),
});
