import { defineStrings } from '@/foundation/strings/define';

export const contactsTexts = defineStrings({
  en: {
    contacts: 'Contacts',
    searchForContacts: 'Search by name',
    contactWithoutNumber: 'There is no phone number saved here.',
    contactPermissionMessage: 'Allow access to your contacts in the settings so that you can pick a friend.',
  },
  ar: {
    contacts: 'جهات الاتصال',
    searchForContacts: 'ابحث بالاسم',
    contactWithoutNumber: 'لا يوجد رقم هاتف محفوظ هنا.',
    contactPermissionMessage: 'اسمح بالوصول إلى جهات الاتصال من الإعدادات لتختار صديقك منها.',
  },
});
