import { defineData } from '../records';

export default defineData(() => ({
  promoCodes: [
    { code: 'WELCOME20', percent: 20 },
    { code: 'CALM50', percent: 50 },
  ],
}));
