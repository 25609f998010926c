/** Arabic-Indic digits become ASCII ones; all the rest stays, Persian digits included. */
export const convertArNumbersToEn = (text: string) =>
  text.replace(/[٠-٩]/g, (digit) => String(digit.charCodeAt(0) - 0x660));
