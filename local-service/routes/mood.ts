import { defineRoutes } from '../routing';

export default defineRoutes(() => {});
