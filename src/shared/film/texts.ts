import { defineStrings } from '@/foundation/strings/define';

export const filmTexts = defineStrings({
  en: {
    playFilm: 'Play',
    pauseFilm: 'Pause',
    backTenSeconds: 'Back 10 seconds',
    forwardTenSeconds: 'Forward 10 seconds',
    filmSpeed: 'Speed',
    placeInFilm: 'Place in the video',
    filmNotLoaded: 'The video couldn’t be loaded.',
  },
  ar: {
    playFilm: 'تشغيل',
    pauseFilm: 'إيقاف مؤقت',
    backTenSeconds: 'رجوع 10 ثوانٍ',
    forwardTenSeconds: 'تقديم 10 ثوانٍ',
    filmSpeed: 'السرعة',
    placeInFilm: 'موضع الفيديو',
    filmNotLoaded: 'تعذّر تحميل الفيديو.',
  },
});
