import { defineStrings } from '@/foundation/strings/define';

export const assessmentsNrsTexts = defineStrings({
  en: {
    nrsTitle: 'Is there room for both of you in your relationship?',
    nrsSubtitle1:
      'In a good relationship both can be heard. Sometimes one person’s needs slowly take up all the room.',
    nrsSubtitle2:
      'Think of one person who is close to you: your partner, a relative or a friend. Then choose what fits most of the time.',
    nrsSubtitle3: 'Eleven short questions. They’re no diagnosis, neither of you nor of anybody else.',
    NRSShareTestMessage: 'Does a relationship leave room for both? A few short questions help you to see it.',
    tryAndShare: 'Try it yourself:',
    shareQuestions: 'Share these questions',
    tryNpd: 'Would you like to know yourself better?',
    tryNpd2: 'Take the narcissistic personality assessment',
  },
  ar: {
    nrsTitle: 'هل في علاقتك مكان لكما معًا؟',
    nrsSubtitle1: 'في العلاقة الجيدة يُسمع الطرفان. وأحيانًا يملؤها احتياج أحدهما شيئًا فشيئًا.',
    nrsSubtitle2: 'فكّر في شخص واحد قريب منك: شريكك أو أحد أهلك أو صديقك، ثم اختر ما ينطبق في أغلب الأحيان.',
    nrsSubtitle3: 'أحد عشر سؤالًا قصيرًا، وليست تشخيصًا لك ولا لأحد غيرك.',
    NRSShareTestMessage: 'هل في العلاقة مكان للطرفين؟ أسئلة قصيرة تساعدك على رؤية ذلك.',
    tryAndShare: 'جرّب بنفسك:',
    shareQuestions: 'مشاركة هذه الأسئلة',
    tryNpd: 'هل تود أن تعرف نفسك أكثر؟',
    tryNpd2: 'جرّب مقياس الشخصية النرجسية',
  },
});
