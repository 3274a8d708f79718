import { loader } from '#engine';
import { ResLoader } from './ResLoader';

/** Lets icons come together in sheets; those that the list lacks come alone. */
export function useIconSheets(): void {
  const path = (id: string) => ResLoader.getFullResUrl('icon', id);
  const use = (sheets: Record<string, string[]> | null) => {
    for (const [sheet, icons] of Object.entries(sheets ?? {})) {
      loader.bundle(path(`sheets/${sheet}.json`), icons.map(path));
    }
  };
  loader.load(path('sheets.json'), { type: 'json', cache: false }, use);
}
