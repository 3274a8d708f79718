/** The picture that a table names, with its extension or without; none for "0" or an empty cell. */
export function pictureFile(name: string | null | undefined): string {
  if (!name || name === '0') return '';
  return name.includes('.') ? name : `${name}.png`;
}
