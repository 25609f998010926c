/** The screens that belong to a call. */
export const callScreens = ['call-screen', 'incoming-call-screen'];
