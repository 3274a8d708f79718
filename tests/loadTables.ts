import { loader, textDefaults } from '#engine';
import { TplParser } from '#src/game/resource/pattern/resource/templates/TplParser';

function load<R>(url: string, type: 'atlas' | 'font' | 'bytes'): Promise<R | null> {
  return new Promise((loaded) => loader.load<R>(url, { type }, loaded));
}

/** Gets what all screens need into a test page: the tables, the font and the base UI. */
export async function loadTables(): Promise<void> {
  loader.basePath = '/';
  const [templates] = await Promise.all([
    load<ArrayBuffer>('template/templates', 'bytes'),
    load('font/SIMKAI.ttf', 'font'),
    load('res/atlas/ui/baseUI.json', 'atlas'),
  ]);
  textDefaults.font = 'SIMKAI';
  textDefaults.fontSize = 22;
  TplParser.getIns().parse(templates!);
}
