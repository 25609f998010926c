import { defineStrings } from '@/foundation/strings/define';

export const usageTexts = defineStrings({
  en: {
    noSessionsLeft: 'none',
    halvioPlusFreeSessionsMessage:
      'This session is free with your membership. You have used {usedSessionsCount} of {sessionsCount} free sessions so far.',
    halvioPlusDiscountMessage: 'As a member you save {number}% on sessions and programs.',
    freeCourses: 'Free courses',
    groupsTherapy2: 'Free support groups',
    used: 'used:',
    left: 'left:',
    renewsIn: 'Renews on',
    used2: 'Used:',
    left2: 'Left:',
    expiresIn: 'expires in',
  },
  ar: {
    noSessionsLeft: 'لا شيء',
    halvioPlusFreeSessionsMessage:
      'هذه الجلسة مجانية ضمن عضويتك. عدد جلساتك المجانية: {sessionsCount}، والمتبقي منها: {usedSessionsCount}.',
    halvioPlusDiscountMessage: 'توفّر بعضويتك {number}% على الجلسات والبرامج.',
    freeCourses: 'الدورات المجانية',
    groupsTherapy2: 'مجموعات الدعم المجانية',
    used: 'المستخدم:',
    left: 'المتبقي:',
    renewsIn: 'تتجدد في',
    used2: 'المستخدم:',
    left2: 'المتبقي:',
    expiresIn: 'تنتهي خلال',
  },
});
