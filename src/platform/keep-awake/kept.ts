/** How many parts keep the display on. Apart from the rest, since the app's start asks and needs no more of it. */
export const kept = { users: 0 };

/** Whether the patient speaks or listens, in a call or to a voice note. */
export const isKeptAwake = () => kept.users > 0;
