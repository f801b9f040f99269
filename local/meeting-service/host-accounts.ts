/*
 * Keeps sign-in codes, access tokens and refresh tokens in three maps that live as long as the
 * service. A host first asks for a code, then trades it for a pair of tokens, and later trades the
 * refresh token for a new pair, all through one route. The other services use the returned
 * functions to turn an access token into an account. Failures are thrown as `Refusal`, which the
 * route handling turns into an answer.
 */
import { randomBytes, randomInt } from 'node:crypto';
import { filledText } from '@tallora/contracts/base-calls/wire';
import { json, Refusal, type Routes } from './http.ts';

export interface HostAccount {
  id: string;
  email: string;
  displayName: string;
  workspaces: { tenantId: string; name: string }[];
}

export interface SignInCode {
  email: string;
  code: string;
}

const minute = 60_000;
const codeLifetime = 10 * minute;
const accessLifetime = 60 * minute;
const attemptsPerCode = 5;

/** Signs hosts in by a code that would be e-mailed, and tells whose access token a call carries. */
export function createHostAccounts(accounts: HostAccount[], onSignInCode: (sent: SignInCode) => void) {
  // Keyed by the account object itself, which works because `findAccount` hands out the same
  // object from the list each time.
  const codes = new Map<HostAccount, { code: string; expiresAt: number; attemptsLeft: number }>();
  const accessTokens = new Map<string, { account: HostAccount; expiresAt: number }>();
  const refreshTokens = new Map<string, HostAccount>();

  const newToken = () => randomBytes(32).toString('base64url');

  function findAccount(email: unknown): HostAccount {
    // Only the given address is put in lower case, so the addresses in `accounts` must already be
    // so.
    const wanted = filledText(email).toLowerCase();
    const account = accounts.find((one) => one.email === wanted);
    if (!account) throw new Refusal(404, 'account_not_found');
    return account;
  }

  function sendCode(account: HostAccount) {
    // The number runs from 0 to 999,999, and the padding keeps six digits: 42 becomes "000042".
    const code = String(randomInt(1_000_000)).padStart(6, '0');
    // A new code replaces the account's earlier one and restores all five attempts.
    codes.set(account, { code, expiresAt: Date.now() + codeLifetime, attemptsLeft: attemptsPerCode });
    onSignInCode({ email: account.email, code });
    return json({ ok: true, otpSent: true });
  }

  function checkCode(account: HostAccount, given: string): void {
    const sent = codes.get(account);
    // The count goes down before the codes are compared, so wrong and right guesses both use an
    // attempt. The fifth try finds 1 left and still counts; the sixth finds 0 and is refused even
    // with the right code.
    if (!sent || sent.expiresAt < Date.now() || sent.attemptsLeft-- <= 0 || sent.code !== given) {
      throw new Refusal(401, 'invalid_code');
    }
    // A code works once; a second sign-in needs a new one.
    codes.delete(account);
  }

  function signIn(account: HostAccount) {
    const accessToken = newToken();
    const refreshToken = newToken();
    accessTokens.set(accessToken, { account, expiresAt: Date.now() + accessLifetime });
    refreshTokens.set(refreshToken, account);
    const { displayName, workspaces } = account;
    return json({ ok: true, accessToken, refreshToken, displayName, workspaces });
  }

  /** The account behind an access token, or nothing when the token is unknown or has expired. */
  function accountOf(accessToken: string): HostAccount | undefined {
    const access = accessTokens.get(accessToken);
    return access && access.expiresAt > Date.now() ? access.account : undefined;
  }

  function requireAccount(accessToken: string): HostAccount {
    const account = accountOf(accessToken);
    if (!account) throw new Refusal(401, 'unauthorized');
    return account;
  }

  /** For a host who creates a meeting in one of the own workspaces. */
  function requireMember(accessToken: string, tenantId: string): { hostId: string; displayName: string } {
    // An unknown token is refused with 401 before the workspace is looked at, which gives 403.
    const { id, displayName, workspaces } = requireAccount(accessToken);
    if (!workspaces.some((workspace) => workspace.tenantId === tenantId)) throw new Refusal(403, 'forbidden');
    return { hostId: id, displayName };
  }

  const routes: Routes = {
    'POST /api/v1/auth/staff-token': ({ body }) => {
      const refreshToken = filledText(body.refreshToken);
      // A refresh token takes precedence: the e-mail address, action and code of the same call are
      // then not read.
      if (refreshToken) {
        const account = refreshTokens.get(refreshToken);
        // Each refresh token works once, so a stolen one is of no use after the host's next call.
        refreshTokens.delete(refreshToken);
        if (!account) throw new Refusal(401, 'unauthorized');
        return signIn(account);
      }
      const account = findAccount(body.email);
      if (body.action === 'send_otp') return sendCode(account);
      checkCode(account, filledText(body.code));
      return signIn(account);
    },
  };

  return { routes, accountOf, requireAccount, requireMember };
}

export type HostAccounts = ReturnType<typeof createHostAccounts>;
