import { defineStrings } from '@/foundation/strings/define';

export const audioTexts = defineStrings({
  en: {
    meditationSession: 'Meditation',
    playMeditation: 'Play',
    pauseMeditation: 'Pause',
    meditationFailed: 'It can’t be played right now. Try again',
    placeInMeditation: 'Place in the meditation',
    soundOutput: 'Where the sound comes from',
    earpiece: 'Earpiece',
    speaker: 'Loudspeaker',
  },
  ar: {
    meditationSession: 'جلسة تأمل',
    playMeditation: 'تشغيل التأمل',
    pauseMeditation: 'إيقاف التأمل مؤقتًا',
    meditationFailed: 'تعذّر التشغيل الآن. حاول مرة أخرى',
    placeInMeditation: 'الموضع في التأمل',
    soundOutput: 'مخرج الصوت',
    earpiece: 'سماعة الأذن',
    speaker: 'مكبر الصوت',
  },
});
