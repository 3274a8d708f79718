/** The address of what lies in a folder; the "/" between the two is easily forgotten. */
export function underFolder(folder: string, path: string): string {
  return folder.replace(/([^/])$/, '$1/') + path.replace(/^\//, '');
}
