import { LaterScreen } from '@/ui-kit/states/LaterScreen';
import { defineScreens } from '@/foundation/navigation/define-screens';

export type MedicalRoutes = {
  MedicalTests: undefined;
  ziriduMedicalTestPackage: undefined;
  ziriduMedicalTestPackageDetails:
    | {
        title?: string;
        id?: string;
      }
    | undefined;
  'select-ziridu-brenche-screen':
    | {
        testPackage?: unknown;
        tests?: unknown;
        appointments?: unknown;
        order?: unknown;
      }
    | undefined;
  ZiriduTestScreen:
    | {
        ziriduOrder?: unknown;
        ziriduTest?: unknown;
      }
    | undefined;
  MedicationPrescriptions: undefined;
  'select-pharmacy-screen':
    | {
        prescriptionId?: string;
        customerName?: string;
        customerPhone?: unknown;
        nationalId?: string;
        nationalIdVerified?: unknown;
      }
    | undefined;
  'medical-reports': undefined;
  'my-files': undefined;
  'files-screen':
    | {
        title?: string;
        subtitle?: string;
        files?: unknown;
      }
    | undefined;
};

export const medicalScreens = defineScreens<MedicalRoutes>({
  MedicalTests: LaterScreen,
  ziriduMedicalTestPackage: LaterScreen,
  ziriduMedicalTestPackageDetails: LaterScreen,
  'select-ziridu-brenche-screen': LaterScreen,
  ZiriduTestScreen: LaterScreen,
  MedicationPrescriptions: LaterScreen,
  'select-pharmacy-screen': LaterScreen,
  'medical-reports': LaterScreen,
  'my-files': LaterScreen,
  'files-screen': LaterScreen,
});
