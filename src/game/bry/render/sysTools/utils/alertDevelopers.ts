import { page } from '#engine';
import { Framework } from '#src/vemo/framework/Framework';
import { Logger } from '#src/vemo/tools/log/Logger';

/** Logs a fault in what was loaded; while debugging, it also stands on the screen. */
export function alertDevelopers(text: string, source: string): void {
  Logger.getMe().error(text, source);
  if (Framework.getInstance().isDebug) page.alert(text);
}
