import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { expect, test } from 'vitest';
import { itemCalls } from './sysImple/Managers/Others/itemCalls';

/** The walkable map, its creatures and their targets have no screens in this build. */
const ofTheMap = [
  'ItemNotice.ITEM_GET_FROM_VAULT',
  'avatarRoleBeaten',
  'changeTypeMudule',
  'closeNpcTalk',
  'createMaster',
  'cretLifeStateChange',
  'handleExpCost',
  'hideTargetInfoPanel',
  'initSysConfig',
  'mapCreateCret',
  'masterNameChange',
  'masterServerGridChange',
  'removeCret',
  'showCoolDown',
  'showRoutine',
  'showTargetInfo',
  'skillChantSync',
  'srvOpenTimeUpdaet',
  'switch_stage',
  'targetInfoChange',
  'targetStatusChange',
  'troopsHealthChange',
  'uiAutoHuntingSettingChange',
  'uiBagItemsCD',
  'uiClearPathFindingEffect',
  'uiClearPlayerState',
  'uiPlayerState',
  'uiShowAutoHunting',
  'updateHotbarItemCount',
];

/** Nothing that is on the screen when they change depends on these. */
const ofValues = [
  'CSArenaCmd.WORLD_LEV_CHANGED',
  'ItemCmd.UPDATE_EQUIP_ITEM',
  'ItemCmd.UPDATE_WEALTH',
  'masterTurnTableChange',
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
  const heard = new Set([...found(/\.onCall\(\s*'?([\w.]+)/g), ...Object.keys(itemCalls)]);
  const unheard = made.filter((name) => !heard.has(name));
  expect(unheard.sort()).toEqual([...ofTheMap, ...ofValues].sort());
});
