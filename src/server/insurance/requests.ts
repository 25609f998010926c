import { asFlag, asRecord } from '@/server/app-types';
import { http, path } from '@/server/client';
import { readPage } from '@/server/app-types/read-page';
import { mapped } from '@/server/failures';
import {
  type InsuranceData,
  type InsuranceLink,
  type PolicyHolder,
  readApproval,
  readEligibility,
  readMedicalServices,
  readPolicy,
} from './records';

const POLICIES = 'v2.0/api/insurance/waseel/cchi';
/** A version header of these requests alone, not the one that every request carries. */
const secondForm = { headers: { 'api-version': 'v2' } };

export const getInsuranceList = async (page: number) =>
  readPage((await http.get<unknown>(path`v2.0/api/insurance/waseel/cchi?page=${page}`)).data, readPolicy);

export const validateInsurance = async (link: InsuranceLink) =>
  readPolicy((await http.post<unknown>(POLICIES, link, secondForm)).data);

export const getMedicalServices = async (payerId: string) =>
  readMedicalServices(
    (await http.get<unknown>(path`v2.0/api/insurance/medical-services?payerId=${payerId}`)).data,
  );

export const getInsuranceEligibility = async (cchi: string) =>
  readEligibility(
    (await http.get<unknown>(path`v2.0/api/insurance/waseel/eligibility-check?cchi=${cchi}`, secondForm))
      .data,
  );

export const getApprovalsList = async (page: number) =>
  readPage(
    (await http.get<unknown>(path`v2.0/api/insurance/waseel/pre-authorization-requests?page=${page}`)).data,
    readApproval,
  );

export async function updateInsurancePolicy(cchi: string, holder: PolicyHolder) {
  const { data } = await http.post<unknown>(path`v2.0/api/insurance/waseel/cchi/${cchi}/revalidate`, holder);
  return { updated: asFlag(asRecord(data).updated) };
}

export async function getInsuranceSuitableService(consultantId: string, isAdult: boolean) {
  const { data } = await http.get<unknown>(
    path`v2.0/api/insurance/medical-services/suitable-services?consultantId=${consultantId}&isAdult=${isAdult}`,
    { headers: { apiversion: 'v3' } },
  );
  return data;
}

type PreauthRequest = { appointmentId: string; insuranceData: InsuranceData };

export async function InsurancePreauthTriggerApi(request: PreauthRequest): Promise<void> {
  const { appointmentId, insuranceData } = request;
  await mapped(
    http.post('/api/appointments-v3/instant/insurance/preauth/trigger', { appointmentId, insuranceData }),
  );
}

export async function deleteInsuranceApi(cchi: string): Promise<void> {
  await mapped(http.delete(path`v2.0/api/insurance/waseel/cchi/delete/${cchi}`));
}
