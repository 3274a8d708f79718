import { createHash, type Hash } from 'node:crypto';
import { readFileSync, writeFileSync } from 'node:fs';
import { versionKey } from '#src/game/resource/utils/versionKey';
import { filesUnder } from './pack/filesUnder';
import { startFiles } from './startFiles';
import { writeVersions } from './tables/writeVersions';

const list = 'resCfg/resCfg';

/** The page is always fetched anew, and scripts are named after their content. */
const others = /^(index\.html|resCfg\/.*|assets\/.*)$/;

/**
 * Gives every resource of a built client the version of its content, with which it is asked for: so
 * browsers may keep all files but the page. The page knows the version of the list, and asks ahead for
 * the files of the start.
 */
export function enterVersions(folder: string): void {
  const versions = versionsOf(folder);
  const data = writeVersions(versions);
  writeFileSync(`${folder}/${list}`, data);
  const listVersion = numberOf(createHash('sha1').update(data));
  versions.set(list, listVersion);
  const versioned = (path: string) => {
    const version = versions.get(versionKey(path));
    return version ? `${path}?v=${version}` : path;
  };
  const steps = startFiles(folder).map((files) => files.map(versioned));
  const page = `${folder}/index.html`;
  const text = readFileSync(page, 'utf8')
    .replace(/(?<=url\(|="\.\/)([\w/]+\.(?:jpg|png|json))(\?v=\d+)?/g, (_, path) => versioned(path))
    .replace(/(?<=resCfgVer = ')[^']*/, String(listVersion))
    .replace(/(?<=askAhead\()\[.*\](?=\);)/, () => JSON.stringify(steps));
  writeFileSync(page, text);
}

/** Files of one folder can share a version. */
function versionsOf(folder: string): Map<string, number> {
  const contents = new Map<string, Hash>();
  for (const file of filesUnder(folder)) {
    const path = file.slice(folder.length + 1);
    if (others.test(path)) continue;
    const key = versionKey(path);
    const content = contents.get(key) ?? createHash('sha1');
    contents.set(key, content.update(path).update(readFileSync(file)));
  }
  return new Map([...contents].map(([key, content]) => [key, numberOf(content)]));
}

/** Versions are whole numbers above 0. */
function numberOf(content: Hash): number {
  return Number.parseInt(content.digest('hex').slice(0, 7), 16) + 1;
}
