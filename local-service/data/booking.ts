import { defineData } from '../records';

export default defineData(() => ({}));
