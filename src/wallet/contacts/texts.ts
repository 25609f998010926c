import { defineStrings } from '@/foundation/strings/define';

export const contactsTexts = defineStrings({
  en: {
    contacts: 'Contacts',
    searchForContacts: 'Search by name',
    noContactFound: 'No contacts found',
    contactWithoutNumber: 'There is no phone number saved here.',
    contactPermissionMessage: 'Allow access to your contacts in the settings so that you can pick a friend.',
  },
  ar: {
    contacts: 'جهات الاتصال',
    searchForContacts: 'ابحث بالاسم',
    noContactFound: 'لا توجد جهات اتصال',
    contactWithoutNumber: 'لا يوجد رقم هاتف محفوظ هنا.',
    contactPermissionMessage: 'اسمح بالوصول إلى جهات الاتصال من الإعدادات لتختار صديقك منها.',
  },
});
