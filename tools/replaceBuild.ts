import { cpSync, existsSync, readdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { sep } from 'node:path';

/** The script of the page that has the settings. */
const settings = /<script>(?:(?!<\/script>).)*?\bgameArgs\s*=\s*\{.*?<\/script>/s;

/** Scripts of publishers, which no build makes. */
const scripts = 'js';

/** A folder takes along what is listed after it. */
const goneOrNot = { recursive: true, force: true };

/**
 * Puts a new build in the place of the former one, which is served meanwhile: its page finds all that it needs
 * until the new one is there. What the operator has added stays: the settings in the page, and the folder of scripts.
 */
export function replaceBuild(built: string, folder: string): void {
  const [page, newPage] = [`${folder}/index.html`, `${built}/index.html`];
  const former = existsSync(page) ? settings.exec(readFileSync(page, 'utf8'))?.[0] : undefined;
  if (former) {
    const text = readFileSync(newPage, 'utf8');
    writeFileSync(
      newPage,
      text.replace(settings, () => former),
    );
  }
  cpSync(built, folder, { recursive: true, filter: (path) => path !== newPage });
  cpSync(newPage, page);
  for (const name of readdirSync(folder, { recursive: true }) as string[]) {
    const isOwn = name.split(sep)[0] === scripts;
    if (!isOwn && !existsSync(`${built}/${name}`)) rmSync(`${folder}/${name}`, goneOrNot);
  }
  rmSync(built, { recursive: true });
}
