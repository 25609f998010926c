import { lazy } from '@/foundation/lazy';
import { defineScreens } from '@/foundation/navigation/define-screens';

export type HomeRoutes = { 'article-details': undefined };

export const homeScreens = defineScreens<HomeRoutes>({
  'article-details': lazy(() => import('./article/ArticleDetails')),
});
