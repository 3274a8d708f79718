import { filesUnder } from './pack/filesUnder';

/**
 * How the files begin that bring a player into the game, in the steps in which the page asks for them: the
 * program, what the loading screen and the login need, the features, and the town.
 */
const steps = [
  ['assets/index-'],
  [
    'resCfg/resCfg',
    'ui/denglu/img_title.png',
    'ui/denglu/img_jindudi.png',
    'ui/denglu/jiazaitiao.png',
    'font/SIMKAI.ttf',
    'template/nameTable',
    'protobuf/',
    'template/bannedWords',
    'uiCfg/ui.json',
    'res/atlas/ui/baseUI.',
    'template/templates',
    'res/atlas/ui/denglu.',
  ],
  ['assets/features-', 'icon/sheets.json'],
  [
    'res/atlas/ui/zhujieperson.',
    'res/atlas/ui/zhujiecaozuolan.',
    'ui/zhujiemian/town_1.jpg',
    'ui/zhujiemian/town_2.png',
    'ui/zhujiemian/town_3.png',
    'ui/zhujiemian/town_4.png',
  ],
];

/** The files of each step in a built client. Without one of them the page would ask in vain. */
export function startFiles(folder: string): string[][] {
  const files = filesUnder(folder).map((file) => file.slice(folder.length + 1));
  return steps.map((beginnings) =>
    beginnings.flatMap((beginning) => {
      const found = files.filter((file) => file.startsWith(beginning));
      if (found.length > 0) return found;
      throw new Error(
        `The build lacks ${beginning}, with which tools/startFiles.ts begins the game`,
      );
    }),
  );
}
