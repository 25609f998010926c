/** On tablets a page that is read keeps lines of a good length, in the middle of the window. */
export const pageWidth = { width: '100%', maxWidth: 680, alignSelf: 'center' } as const;
