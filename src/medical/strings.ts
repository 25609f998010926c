import { joinStrings } from '@/foundation/strings/define';
import { medicalContactDetailsTexts } from './contact-details/texts';
import { medicalDocumentsTexts } from './documents/texts';
import { medicalFilesTexts } from './files/texts';
import { medicalLaboratoryTexts } from './laboratory/texts';
import { medicalBranchesTexts } from './laboratory/branches/texts';
import { medicalCatalogueTexts } from './laboratory/catalogue/texts';
import { medicalOrdersTexts } from './laboratory/orders/texts';
import { medicalPharmacyTexts } from './pharmacy/texts';
import { medicalPrescriptionsTexts } from './prescriptions/texts';
import { medicalReportsTexts } from './reports/texts';

export const medicalStrings = joinStrings(
  medicalDocumentsTexts,
  medicalLaboratoryTexts,
  medicalOrdersTexts,
  medicalBranchesTexts,
  medicalCatalogueTexts,
  medicalContactDetailsTexts,
  medicalPrescriptionsTexts,
  medicalPharmacyTexts,
  medicalReportsTexts,
  medicalFilesTexts,
);
