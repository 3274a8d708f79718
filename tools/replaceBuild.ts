import { cpSync, existsSync, readdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs';

/** The script of the page that has the settings. */
const settings = /<script>(?:(?!<\/script>).)*?\bgameArgs\s*=\s*\{.*?<\/script>/s;

/** Scripts of publishers, which no build makes. */
const scripts = 'js';

/**
 * Puts a new build in the place of the former one. What its operator has added stays: the settings in the
 * page, and the folder of scripts.
 */
export function replaceBuild(built: string, folder: string): void {
  const page = `${folder}/index.html`;
  const former = existsSync(page) ? settings.exec(readFileSync(page, 'utf8'))?.[0] : undefined;
  if (former) {
    const text = readFileSync(`${built}/index.html`, 'utf8');
    writeFileSync(
      `${built}/index.html`,
      text.replace(settings, () => former),
    );
  }
  const old = existsSync(folder) ? readdirSync(folder) : [];
  for (const name of old.filter((one) => one !== scripts)) {
    rmSync(`${folder}/${name}`, { recursive: true });
  }
  cpSync(built, folder, { recursive: true });
  rmSync(built, { recursive: true });
}
