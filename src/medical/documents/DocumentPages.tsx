import { usePatient } from '@/foundation/here';
import { strings } from '@/foundation/strings';
import { documentFiles, type DocumentLanguage } from '@/server/medical';
import { useOwnIdentity } from '@/shared/own-identity';
import { Nationalties } from '@/sign-in/countries/nationalties';
import { DocumentPdfDownload } from './DocumentPdfDownload';

interface DocumentPageProps {
  selectedLang: DocumentLanguage;
  /** See `DocumentPdfDownload`. */
  onClose?: (afterwards: () => void) => void;
}

export const PrescriptionPage = (props: DocumentPageProps & { prescription: string }) => (
  <DocumentPdfDownload
    document={documentFiles.prescription(props.prescription, props.selectedLang)}
    title={strings.medicalPrescription}
    onClose={props.onClose}
  />
);

export function MedicalReportRequestPage(props: DocumentPageProps & { medicalReport: string }) {
  const { medicalReport, selectedLang, onClose } = props;
  const code = `+${usePatient()?.countryCode ?? ''}`;
  const nationality = Nationalties.find(({ dial_code }) => dial_code === code)?.nationality ?? '-';
  return (
    <DocumentPdfDownload
      document={documentFiles.report(medicalReport, nationality, selectedLang)}
      title={strings.medicalReport}
      onClose={onClose}
    />
  );
}

export const HalvioPlusPage = ({ halvioPlusId }: { halvioPlusId: string }) => (
  <DocumentPdfDownload
    document={documentFiles.membershipInvoice(halvioPlusId)}
    title={strings.halvioPlusSubscription}
  />
);

const unknown = { date_of_birth: '', fullName: '', nationalId: '' };

/** The invoice of a session. */
export const AppointmentPage = ({ appointment }: { appointment: string }) => (
  <DocumentPdfDownload
    document={documentFiles.invoice(appointment, useOwnIdentity() ?? unknown)}
    title={strings.invoice}
  />
);
