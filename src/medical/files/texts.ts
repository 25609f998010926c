/*
 * Words for a place where files would be listed but there are none, in English and Arabic: one
 * title and hint for no files at all, another pair for a single session without documents.
 */
import { defineStrings } from '@/foundation/strings/define';

export const medicalFilesTexts = defineStrings({
  en: {
    noFiles: 'You don’t have any files',
    noFilesHint: 'The files are automatically saved from conversations and appointments',
    noDocumentsHere: 'No documents from this session',
    noDocumentsHereHint: 'Pictures and voice messages are in its chat.',
  },
  ar: {
    noFiles: 'لا يوجد ملفات',
    noFilesHint: 'يتم حفظ الملفات تلقائياً من المحادثات والمواعيد',
    noDocumentsHere: 'لا توجد مستندات من هذه الجلسة',
    noDocumentsHereHint: 'تجد الصور والرسائل الصوتية في محادثتها.',
  },
});
