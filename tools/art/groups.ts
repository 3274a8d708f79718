import type { Group } from '../pack/Group';
import { atlasGroup, pictureGroup } from './atlasGroup';
import { cards } from './cards';
import { itemIcons } from './itemIcons';
import { portraits } from './portraits';
import { drawing } from './render';
import { cloth, shootingStar, townBuildings, townLayers } from './scenery/town';
import { campViews, lakeAtDusk } from './scenery/views';
import { signs } from './signs';
import { storyPanels } from './story';
import { baseUI } from './ui/baseUI';
import { activityButtons, bottomBar } from './ui/home';
import { login } from './ui/login';

const tools = ['paint', 'theme', 'icons', 'lettering', 'render', 'color'].map(
  (name) => `tools/art/${name}.ts`,
);
const ui = [...tools, 'tools/art/ui'];
const figures = ['tools/art/figure', 'tools/art/portraits.ts', 'tools/art/cards.ts'];
const scenery = [...tools, 'tools/art/scenery', 'tools/art/random.ts'];

/** All that is drawn. */
export const artGroups: Group[] = [
  atlasGroup('baseUI', ui, baseUI),
  atlasGroup('denglu', ui, login),
  pictureGroup(
    'icon',
    [...ui, ...figures, 'tools/art/itemIcons.ts', 'tools/art/signs.ts', 'resources/art'],
    () => [...itemIcons(), ...portraits(), ...cards(), ...signs()],
  ),
  atlasGroup('zhujieperson', [...ui, ...scenery, 'src/gamePlay/ui'], () => [
    ...townBuildings(),
    ...activityButtons(),
    shootingStar(),
    cloth(),
  ]),
  atlasGroup('zhujiecaozuolan', ui, bottomBar),
  pictureGroup('ui/zhujiemian', [...scenery, 'src/gamePlay/ui'], townLayers),
  pictureGroup(
    'ui/juqing',
    [...scenery, ...figures, 'tools/art/story.ts', 'resources/art'],
    storyPanels,
  ),
  pictureGroup('ui/common', scenery, () => [
    { name: 'dl_di.jpg', svg: drawing(750, 1625, lakeAtDusk()) },
    ...campViews(),
  ]),
];
