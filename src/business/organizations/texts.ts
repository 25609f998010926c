import { defineStrings } from '@/foundation/strings/define';

export const businessOrganizationsTexts = defineStrings({
  en: {
    organizationsPage: 'Universities and organizations',
    searchForOrganization: 'Search by name',
    halvio_organization_contact_us: 'Can’t find yours? Ask us to add it.',
    organizationsNotLoaded: 'The list couldn’t be loaded',
    organizationBanner: 'Specialists for people of universities and organizations',

    verifyOrganizationCode: 'Verify your e-mail',
    enterOrganizationEmail: 'We’ll send you a code to confirm that you belong there',
    OrganizationEmail: 'Your e-mail at {name}',
    wrongOraginazationEmail: 'Please use your address that ends in {domain}',
  },
  ar: {
    organizationsPage: 'الجامعات والجهات',
    searchForOrganization: 'ابحث بالاسم',
    halvio_organization_contact_us: 'لم تجد جهتك؟ اطلب منا إضافتها.',
    organizationsNotLoaded: 'تعذّر تحميل القائمة',
    organizationBanner: 'مختصون لمنسوبي الجامعات والجهات',

    verifyOrganizationCode: 'تحقق من بريدك',
    enterOrganizationEmail: 'نرسل إليك رمزًا لنتأكد من انتسابك إلى الجهة',
    OrganizationEmail: 'بريدك لدى {name}',
    wrongOraginazationEmail: 'استخدم بريدك الذي ينتهي بـ {domain}',
  },
});
