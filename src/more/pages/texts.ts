import { defineStrings } from '@/foundation/strings/define';

export const morePagesTexts = defineStrings({
  en: {
    ApprovedByTheMinistryOfHealth: 'Approved by the Ministry of Health',
    WithLicenseNumber: 'and licensed for remote care',

    userId: 'Patient number',
    moreTabPersonalQuestion: 'About you',
    activate: 'Activate',
    inviteFriendTitle: (amount: string) => `Invite a friend and earn ${amount}`,
    verifyNationalId: 'Verify your identity',
    joinAsConsultant: 'Join as a specialist',
    joinAsConsultantMessage: 'Are you a therapist or a doctor? Help others with us.',

    myPrograms2: 'My programs',

    moodTracker: 'Mood tracker',
    moreTabHalvioBusiness: 'Halvio Business',
    organizations: 'Universities and organizations',
    moreTabCourses: 'Recorded courses',
    organizationsBanner: 'Do you study or work at a university or an organization?',
    organizationsBannerDesc: 'See whether sessions cost you less',

    visitor: 'Visitor',
    appLanguage: 'Language',
    logOut: 'Log out',
    logoutWarning: 'Your sessions and chats stay in your account. You can come back at any time.',
    termsOfUse: 'Terms and conditions',
    versionNumber: 'Version',
    inviteAFriend: 'Invite a friend',
  },
  ar: {
    ApprovedByTheMinistryOfHealth: 'معتمد من وزارة الصحة',
    WithLicenseNumber: 'ومرخّص لتقديم الرعاية عن بُعد',

    userId: 'رقم المستفيد',
    moreTabPersonalQuestion: 'عنك',
    activate: 'فعّل',
    inviteFriendTitle: (amount: string) => `ادعُ صديقًا واكسب ${amount}`,
    verifyNationalId: 'تحقق من هويتك',
    joinAsConsultant: 'انضم إلينا مختصًا',
    joinAsConsultantMessage: 'هل أنت معالج أو طبيب؟ ساعد الآخرين معنا.',

    myPrograms2: 'برامجي',

    moodTracker: 'متابعة المزاج',
    moreTabHalvioBusiness: 'هالفيو للأعمال',
    organizations: 'الجامعات والجهات',
    moreTabCourses: 'الدورات المسجلة',
    organizationsBanner: 'هل تدرس أو تعمل في جامعة أو جهة؟',
    organizationsBannerDesc: 'اعرف إن كانت لك أسعار أقل للجلسات',

    visitor: 'زائر',
    appLanguage: 'اللغة',
    logOut: 'تسجيل الخروج',
    logoutWarning: 'تبقى جلساتك ومحادثاتك في حسابك، ويمكنك العودة في أي وقت.',
    termsOfUse: 'الشروط والأحكام',
    versionNumber: 'الإصدار',
    inviteAFriend: 'ادعُ صديقًا',
  },
});
