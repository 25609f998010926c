export type HomeRoutes = Record<never, never>;
