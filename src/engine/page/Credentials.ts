/** A saved password as browsers know it; the standard types leave it out. */
interface PasswordCredential extends Credential {
  readonly password: string;
}

type MakeCredential = new (data: { id: string; password: string }) => PasswordCredential;

/**
 * Passwords in the browser's own password manager, never in the page's storage. Where there is
 * none, nothing is remembered.
 */
export class Credentials {
  /** Whether pages can save passwords there: Safari and Firefox leave that to the player. */
  get canSave(): boolean {
    return 'PasswordCredential' in globalThis;
  }

  /** The password saved for an account, or null. */
  async load(account: string): Promise<string | null> {
    const options = { password: true, mediation: 'optional' } as CredentialRequestOptions;
    const found = await this.attempt((manager) => manager.get(options));
    return found?.id === account ? (found as PasswordCredential).password : null;
  }

  async save(account: string, password: string): Promise<void> {
    const { PasswordCredential: make } = globalThis as { PasswordCredential?: MakeCredential };
    if (!make) return;
    await this.attempt((manager) => manager.store(new make({ id: account, password })));
  }

  /** Stops handing passwords out unasked: only the player can delete them from the manager. */
  async remove(): Promise<void> {
    await this.attempt((manager) => manager.preventSilentAccess());
  }

  private async attempt<T>(use: (manager: CredentialsContainer) => Promise<T>): Promise<T | null> {
    try {
      return await use(navigator.credentials);
    } catch {
      return null;
    }
  }
}

export const credentials = new Credentials();
