import { strings } from '@/foundation/strings';
import { localText } from '@/server/app-types';
import { documentFiles, type LaboratoryTest, type ZiriduOrderRecord } from '@/server/medical';
import { DocumentPdfDownload } from './DocumentPdfDownload';

/** What the result of a test is called; that of a whole order has no name. */
export const resultTitle = (test?: LaboratoryTest) => localText(test?.name) || strings.ziriduTest;

interface ZiriduTestPageProps {
  /** An order that has one result for all its tests. */
  ziriduOrder?: ZiriduOrderRecord;
  ziriduTest?: LaboratoryTest;
}

/** The result of a laboratory order, or of one of its tests. It fills a tall sheet or a screen. */
export const ZiriduTestPage = ({ ziriduOrder, ziriduTest }: ZiriduTestPageProps) => (
  <DocumentPdfDownload
    document={documentFiles.result(ziriduOrder, ziriduTest)}
    title={resultTitle(ziriduTest)}
  />
);
