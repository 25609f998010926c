export const hasCalls: boolean = true;
