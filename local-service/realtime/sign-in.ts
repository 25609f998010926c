/*
 * Turns the tokens of a database client into patients and hands out new tokens. `databaseSignIn`
 * picks a reply by the address, and each reply first asks `ownerOrRefuse` whose token it was
 * given, so a token without an owner ends in a 400.
 */
import { fail } from '../answers';
import { newToken, ownerOf } from '../tokens';

/** The sign-in service of the realtime database, at the addresses that its client uses for an "emulator". */
const ONE_HOUR = '3600';

type Reply = (body: Record<string, unknown>) => unknown;

const ownerOrRefuse = (token: unknown) =>
  ownerOf(token) ?? fail(400, { error: { code: 400, message: 'INVALID_CUSTOM_TOKEN' } });

const signIn: Record<string, Reply> = {
  'accounts:signInWithCustomToken'({ token }) {
    const patientId = ownerOrRefuse(token);
    return { idToken: newToken(patientId), refreshToken: newToken(patientId), expiresIn: ONE_HOUR };
  },
  'accounts:lookup': ({ idToken }) => ({ users: [{ localId: ownerOrRefuse(idToken) }] }),
  token({ refresh_token: refreshToken }) {
    const patientId = ownerOrRefuse(refreshToken);
    const token = newToken(patientId);
    return {
      access_token: token,
      id_token: token,
      refresh_token: refreshToken,
      expires_in: ONE_HOUR,
      token_type: 'Bearer',
      user_id: patientId,
    };
  },
};

const ADDRESS = /^\/(?:identitytoolkit|securetoken)\.googleapis\.com\/v1\/(.+)$/;

/**
 * Undefined means that the path is no sign-in address at all. A sign-in address with an unknown
 * operation still gets a reply, one that fails with 404.
 */
export function databaseSignIn(path: string): Reply | undefined {
  const operation = ADDRESS.exec(path)?.[1];
  return operation === undefined ? undefined : (signIn[operation] ?? (() => fail(404)));
}
