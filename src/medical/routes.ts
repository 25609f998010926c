import { lazy } from '@/foundation/lazy';
import { defineScreens } from '@/foundation/navigation/define-screens';
import { type LaboratoryTest, type ZiriduOrderRecord, type ZiriduPackageRecord } from '@/server/medical';
import { type FileCardRecord } from './files/file-card';

export type MedicalRoutes = {
  MedicalTests: undefined;
  ziriduMedicalTestPackage: undefined;
  ziriduMedicalTestPackageDetails: { id: string; title?: string };
  /** A package, or what the patient has chosen of the tests that a consultant asks for with `order`. */
  'select-ziridu-brenche-screen': {
    testPackage?: ZiriduPackageRecord | null;
    tests?: LaboratoryTest[];
    appointments?: string[];
    order?: string;
  };
  /** The result of a whole order, or of one test. */
  ZiriduTestScreen: { ziriduOrder?: ZiriduOrderRecord; ziriduTest?: LaboratoryTest };
  MedicationPrescriptions: undefined;
  'select-pharmacy-screen': {
    prescriptionId: string;
    customerName: string;
    /** With its leading zero. */
    customerPhone: string;
    nationalId?: string;
    nationalIdVerified?: boolean;
  };
  'medical-reports': undefined;
  'my-files': undefined;
  /** The documents of one appointment. */
  'files-screen': { title: string; subtitle: string; files: FileCardRecord[] };
};

export const medicalScreens = defineScreens<MedicalRoutes>({
  MedicalTests: lazy(() => import('./laboratory/orders/MedicalTestsScreen')),
  ziriduMedicalTestPackage: lazy(() => import('./laboratory/catalogue/PackagesScreen')),
  ziriduMedicalTestPackageDetails: lazy(() => import('./laboratory/catalogue/PackageScreen')),
  'select-ziridu-brenche-screen': lazy(() => import('./laboratory/branches/SelectZiriduBranchScreen')),
  ZiriduTestScreen: lazy(() => import('./documents/ZiriduTestScreen')),
  MedicationPrescriptions: lazy(() => import('./prescriptions/MedicalPrescriptionsScreen')),
  'select-pharmacy-screen': lazy(() => import('./pharmacy/SelectPharmacyScreen')),
  'medical-reports': lazy(() => import('./reports/MedicalReports')),
  'my-files': lazy(() => import('./files/FilesScreen')),
  'files-screen': lazy(() => import('./files/FilesListScreen')),
});
