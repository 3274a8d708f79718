import { pictureFile } from './pictureFile';

/** The picture of an icon that a row of a table names; none for a row that the tables lack. */
export function iconFile(row: { readonly icon?: string | number } | null | undefined): string {
  return pictureFile(row?.icon?.toString());
}
