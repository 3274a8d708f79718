/** What a build for another publisher or another server sets anew. */
export const buildSettings = {
  /** The number by which the login server knows its clients. */
  clientCheckValue: 20_210_608,

  /** Whether the role screen creates a role by itself when the player does nothing. */
  autoCreateRole: false,

  /** Origins of the portal pages that can frame the client; only they hear from it. */
  portalOrigins: [] as string[],

  /** SHA-256 of each separate module of a split edition that may run, by file name. */
  moduleDigests: {} as Record<string, string>,

  /** Groups in which players get help with their passwords. */
  serviceGroups: ['10000001', '10000002'],
};
