import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { expect, test } from 'vitest';

/** The walkable map, its creatures and their targets have no screens in this build. */
const ofTheMap = [
  'BRYAvatarNotice.AVATAR_CHANGETYPE_MUDULE',
  'BRYAvatarNotice.AVATAR_ROLE_BEATEN',
  'BRYMapNotice.MAP_CREATE_CRET',
  'BRYMapNotice.MAP_CREAT_MASTER',
  'BRYMapNotice.REMOVE_CRET',
  'ItemNotice.ITEM_GET_FROM_VAULT',
  'UINotice.CLOSE_NPC_TALK',
  'UINotice.CRET_LIFE_STATE_CHANGE',
  'UINotice.HIDE_TARGET_INFO_PANEL',
  'UINotice.INIT_SYS_CONFIG',
  'UINotice.MAP_SWITCH_STAGE',
  'UINotice.MASTER_NAME_CHANGE',
  'UINotice.MASTER_SERVER_GRID_CHANGE',
  'UINotice.SHOW_COOL_DOWN',
  'UINotice.SHOW_TARGET_INFO',
  'UINotice.SKILL_CHANT_SYNC',
  'UINotice.SRV_OPEN_TIME_UPDATE',
  'UINotice.TARGET_INFO_CHANGE',
  'UINotice.TROOPS_HEALTH_CHANGE',
  'UINotice.UI_AUTO_HUNTING_SETTING_CHANGE',
  'UINotice.UI_BAG_ITEMS_CD',
  'UINotice.UI_CLEAR_PATH_FINDING_EFFECT',
  'UINotice.UI_CLEAR_PLAYER_STATE',
  'UINotice.UI_PLAYER_STATE',
  'UINotice.UI_SHOW_AUTO_HUNTING',
  'UINotice.UI_SHOW_PATH_FINDING_EFFECT',
  'UINotice.UI_SHOW_ROUTINE',
  'UINotice.UI_TARGET_STATUS_CHANGE',
  'UINotice.UPDATE_HOTBAR_ITEM_COUNT',
  'handleExpCost',
];

/** Nothing that is on the screen when they change depends on these. */
const ofValues = [
  'CSArenaCmd.WORLD_LEV_CHANGED',
  'ItemCmd.UPDATE_EQUIP_ITEM',
  'ItemCmd.UPDATE_WEALTH',
  'UINotice.TURNTABLE',
];

const sources = readdirSync('src', { recursive: true, encoding: 'utf8' })
  .filter((path) => /(?<!\.test)\.ts$/.test(path))
  .map((path) => readFileSync(join('src', path), 'utf8'));

function found(pattern: RegExp, texts: readonly string[] = sources): string[] {
  return texts.flatMap((text) => [...text.matchAll(pattern)].map((match) => match[1]!));
}

test('a screen hears every call, or a list says why none does', () => {
  const bodies = found(/interface CallBodies \{\n(.*?)\n *\}\n/gs);
  const made = found(/^ {2,4}\[?([\w.]+)\]?:/gm, bodies);
  const passedOn = found(/const (itemCalls.*?)\n\};/gs);
  const heard = new Set([
    ...found(/\.onCall\(\s*'?([\w.]+)/g),
    ...found(/^ {2}\[([\w.]+)\]/gm, passedOn),
  ]);
  const unheard = made.filter((name) => !heard.has(name));
  expect(unheard.sort()).toEqual([...ofTheMap, ...ofValues].sort());
});
