import { http } from '@/server/client';
import { errorText, isUncertain, replyOf, RequestError } from '@/server/failures';

/** Why a payment came to nothing. What was sent stays behind: it holds tokens, identity numbers and complaints. */
export class PurchaseFailure extends RequestError {
  readonly status?: number;
  /** The server may have done it: it must not be called failed, or be sent again unasked. */
  readonly isUncertain: boolean;

  constructor(failure: unknown) {
    super(errorText(failure));
    this.status = replyOf(failure)?.status;
    this.isUncertain = isUncertain(failure);
  }
}

/** Sends what takes money, once: it is never repeated by itself. Gives the reply's body. */
export async function postPayment(address: string, body: object, apiversion?: string): Promise<unknown> {
  const config = apiversion ? { headers: { apiversion } } : undefined;
  try {
    return (await http.post<unknown>(address, body, config)).data;
  } catch (failure) {
    throw new PurchaseFailure(failure);
  }
}
