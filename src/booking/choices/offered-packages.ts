import { envConfig } from '@/foundation/env-config';
import { getCountLabel, getDiscountLabel, type SessionPackage } from '@/server/consultants';

interface Offer {
  /** Two sessions for the price of one, and nothing else. */
  isHalfPrice: boolean;
  /** The consultant gives packages of any size. */
  canHavePackages: boolean;
  isArabic: boolean;
}

/** What a consultant offers out of the service's packages. */
export function offeredPackages(
  packages: SessionPackage[],
  { isHalfPrice, canHavePackages, isArabic }: Offer,
): SessionPackage[] {
  if (isHalfPrice) {
    return [
      {
        id: envConfig.halfDiscountPackageId,
        numberOfAppointments: 2,
        discount: 50,
        discountMethod: 'percentage',
        countLabel: getCountLabel(2, isArabic),
        discountLabel: getDiscountLabel(50, isArabic),
      },
    ];
  }
  return canHavePackages
    ? packages
    : packages.filter(({ numberOfAppointments }) => numberOfAppointments <= 2);
}
