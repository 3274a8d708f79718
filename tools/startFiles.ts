import { readdirSync } from 'node:fs';
import { basename } from 'node:path';
import { filesUnder } from './pack/filesUnder';

/** A script, by the name that stands before that of its content. */
function script(folder: string, name: string): string {
  return `assets/${readdirSync(`${folder}/assets`).find((file) => file.startsWith(`${name}-`))}`;
}

function atlas(folder: string, name: string): string[] {
  const files = filesUnder(`${folder}/res/atlas/ui`).map((file) => basename(file));
  return files.filter((file) => file.startsWith(`${name}.`)).map((file) => `res/atlas/ui/${file}`);
}

/**
 * The files that bring a player into the game, in the steps in which the page asks for them: the program,
 * what the loading screen and the login need, the features, and the town.
 */
export function startFiles(folder: string): string[][] {
  return [
    [script(folder, 'index')],
    [
      'resCfg/resCfg',
      ...['img_title', 'img_jindudi', 'jiazaitiao'].map((name) => `ui/denglu/${name}.png`),
      'font/SIMKAI.ttf',
      'template/nameTable',
      ...readdirSync(`${folder}/protobuf`).map((file) => `protobuf/${file}`),
      'template/bannedWords',
      'uiCfg/ui.json',
      ...atlas(folder, 'baseUI'),
      'template/templates',
      ...atlas(folder, 'denglu'),
    ],
    [script(folder, 'features'), 'icon/sheets.json'],
    [
      ...atlas(folder, 'zhujieperson'),
      ...atlas(folder, 'zhujiecaozuolan'),
      ...['town_1.jpg', 'town_2.png', 'town_3.png', 'town_4.png'].map(
        (name) => `ui/zhujiemian/${name}`,
      ),
    ],
  ];
}
