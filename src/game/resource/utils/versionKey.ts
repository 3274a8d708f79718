/** Folders that have one version for all their files. */
const sharedFolder = /(avatar|effect|skill|map)\//;

/** What the version of a resource is entered under: its path, or the first two parts of it. */
export function versionKey(path: string): string {
  if (!sharedFolder.test(path)) return path;
  return /^[^/]*\/[^/]*(?=\/)/.exec(path)?.[0] ?? '';
}
