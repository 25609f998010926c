/*
 * Defines the wording of the document sheets and of the choice between pharmacy and PDF, in
 * English and Arabic. Components read it by key from the shared `strings`, where other texts they
 * show, such as `durezarPharmacy`, come from other definitions.
 */
import { defineStrings } from '@/foundation/strings/define';

/**
 * Both languages carry the same keys, so a new text belongs in both. A renamed key has to change
 * in the components and also in the table of `documents.test.tsx`, which names keys as plain
 * strings: the cast there hides a stale one from the type checker, and the test would then search
 * the screen for the key itself.
 */
export const medicalDocumentsTexts = defineStrings({
  en: {
    downloadNow: 'Download',
    savedSuccess: 'Saved. You will find it among your downloads.',
    documentNotLoaded: 'The document didn’t arrive',
    documentNotLoadedHint: 'Please try again in a moment.',
    documentNotShown: 'The document can’t be shown here',
    documentNotShownHint: 'Download it and open it with another app.',
    checkIdentityMessage:
      'Medical documents carry your name, so we first make sure who you are. It is about your own identity, also when the session was for your child.',
    prescriptionType: 'How would you like to get your medicine?',
    receiveViaPharmacyMessage:
      'Choose a branch near you. It prepares your medicine, and you pick it up there.',
    prescriptionAtPharmacy: 'The pharmacy already has this prescription.',
    serviceAvailableInsideSaudi: 'Only available in Saudi Arabia',
    downloadAsPDF: 'Download as a PDF',
    downloadAsPDFMessage: 'Take it to a pharmacy.',
    documentLanguage: 'Language of the prescription',
    DownloadWithAr: 'Download in Arabic',
    DownloadWithEn: 'Download in English',
  },
  ar: {
    downloadNow: 'تنزيل',
    savedSuccess: 'تم الحفظ. ستجده ضمن ملفاتك المنزَّلة.',
    documentNotLoaded: 'لم يصل المستند',
    documentNotLoadedHint: 'حاول مرة أخرى بعد قليل.',
    documentNotShown: 'لا يمكن عرض المستند هنا',
    documentNotShownHint: 'نزّله وافتحه بتطبيق آخر.',
    checkIdentityMessage:
      'تحمل المستندات الطبية اسمك، لذلك نتأكد أولًا من هويتك. المقصود هويتك أنت، حتى لو كانت الجلسة لطفلك.',
    prescriptionType: 'كيف تود الحصول على دوائك؟',
    receiveViaPharmacyMessage: 'اختر فرعًا قريبًا منك ليجهّز دواءك، ثم استلمه من هناك.',
    prescriptionAtPharmacy: 'هذه الوصفة لدى الصيدلية بالفعل.',
    serviceAvailableInsideSaudi: 'الخدمة متاحة داخل السعودية فقط',
    downloadAsPDF: 'تنزيل بصيغة PDF',
    downloadAsPDFMessage: 'خذها معك إلى الصيدلية.',
    documentLanguage: 'لغة الوصفة',
    DownloadWithAr: 'التنزيل بالعربية',
    DownloadWithEn: 'التنزيل بالإنجليزية',
  },
});
