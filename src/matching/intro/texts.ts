import { defineStrings } from '@/foundation/strings/define';

export const introTexts = defineStrings({
  en: {
    welcome_user: 'Good to have you here, {user}',
    welcome_nobody: 'Good to have you here',
    introHelpDetails: 'A few short questions, and we’ll suggest specialists who suit you and what you need.',
    lets_start: 'Let’s start',
    /** Large letters: a line holds about 16 of them. */
    halvio_help_tracker: [
      'You’re here.',
      'That alone is',
      'a good step.',
      'A few questions',
      'help us find who',
      'suits you best.',
      'Take your time.',
      'We’re with you.',
    ],
  },
  ar: {
    welcome_user: 'سعداء بوجودك معنا يا {user}',
    welcome_nobody: 'سعداء بوجودك معنا',
    introHelpDetails: 'بضعة أسئلة قصيرة، ثم نقترح عليك مختصين يناسبونك.',
    lets_start: 'لنبدأ',
    halvio_help_tracker: [
      'أنت هنا الآن،',
      'وهذه وحدها',
      'خطوة جميلة.',
      'بضعة أسئلة',
      'تدلّنا على من',
      'يناسبك أكثر.',
      'خذ وقتك،',
      'فنحن معك.',
    ],
  },
});
