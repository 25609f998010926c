import { useState } from 'react';
import { useAppSelector } from '@/foundation/store';
import { isKey } from '@/foundation/text';
import { onValue } from '@/platform/realtime';
import { useAppSettings, useUserId } from '@/server/account';
import { asLocalText, asRecord, asText, type LocalText } from '@/server/app-types';
import { useFirebaseListener } from '@/server/realtime';

export type LaboratoryOrder = { ziriduOrderId: string; consultantName: LocalText };

/** Laboratory tests that a consultant has asked for. The laboratory works in Saudi Arabia only. */
export function useLaboratoryOrder(): LaboratoryOrder | null | undefined {
  const userId = useUserId();
  const isInReach = useAppSelector(({ auth }) => auth.user?.user?.countryCode === '966');
  const { data: settings } = useAppSettings();
  const [node, setNode] = useState<unknown>();

  useFirebaseListener(() => {
    if (!isKey(userId) || !isInReach) return undefined;
    const end = onValue(`delegated-ziridu-order/${userId}`, setNode);
    return () => {
      end();
      setNode(undefined);
    };
  }, [userId, isInReach]);

  if (!isInReach || settings?.enableZiridu === false) return null;
  if (node === undefined || !settings) return undefined;
  const [first] = Object.values(asRecord(node)).map(asRecord);
  const ziriduOrderId = asText(first?.order);
  return ziriduOrderId ? { ziriduOrderId, consultantName: asLocalText(first?.consultantName) } : null;
}
