import { fontFamily } from './fonts';

/** This layer doesn't know the app's language, so the text itself tells in which direction to lay it out. */
export const isArabicText = (text: string) =>
  /[\u0600-\u06FF\u0750-\u077F\u08A0-\u08FF\uFB50-\uFDFF\uFE70-\uFEFF]/.test(text);

const arabic = {
  plain: { fontFamily: fontFamily('alfont_com_IBMPlexArabic-Regular') },
  strong: { fontFamily: fontFamily('alfont_com_IBMPlexArabic-Semibold') },
};

const latin = {
  plain: { fontFamily: fontFamily('AirbnbCerealBook') },
  strong: { fontFamily: fontFamily('AirbnbCerealMedium') },
};

export const textFonts = (text: string) => (isArabicText(text) ? arabic : latin);
