import { startSandbox } from '#sandbox/startSandbox';
import { openTab, type Tab } from './openTab';

/** Opens a page of the project; it is ready when the promise in its variable is kept. */
export async function openPage(
  path: string,
  variable: string,
  viewport?: { width: number; height: number },
): Promise<Tab> {
  const sandbox = await startSandbox();
  const tab = await openTab(sandbox.address + path, viewport);
  await tab.page.evaluate(`window.${variable}.then(() => {})`);
  const close = async () => {
    await tab.close();
    await sandbox.close();
  };
  return { ...tab, close };
}
