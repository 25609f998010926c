export type SignInRoutes = Record<never, never>;
