/** On phones a closed screen takes its parts along. */
export const letTapsThroughLeaving = () => undefined;
