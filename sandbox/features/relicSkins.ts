/*
 * Wakes skins for relics and decides which relic wears which skin. Request 3.124 ends one task or
 * pays an item, and 3.125 moves a skin to a relic; both change the player's records in
 * `relicSkins`, send the changed records and then a result under 3.126. Refusals come before the
 * records change.
 */
import { Feature } from '../Feature';
import type { Player } from '../Player';
import { endAchievement } from '../players/achievements';
import {
  hasSkin,
  type RelicSkin,
  relicSkins,
  skinRows,
  tasksOf,
  wakesByItem,
} from '../players/relicSkins';
import { isAwake } from '../players/relics';
import { giveAndShow, pay } from '../players/rewards';
import { refuse } from '../Refusal';
import { seconds } from '../seconds';

const code = '3.126';
const results = {
  taken: 0,
  items: 2,
  unfinished: 3,
  unknown: 4,
  woken: 5,
  worn: 6,
  noRelic: 7,
  noSkin: 8,
  done: 9,
};
/**
 * Translates the refusals of `endAchievement` into the result numbers of this feature.
 */
const tasks = {
  unfinished: results.unfinished,
  takenBefore: results.done,
  unknown: results.unknown,
};

const day = 86_400;

const newSkin = (nId: number): RelicSkin => ({ nId, nTask: 0, dwTimesec: 0, dwGwId: 0 });

function wake(player: Player, request: netData.stQueryActivateGodWeaponFeature): void {
  const { nId, nTaskIndex } = request;
  const row = skinRows.get(nId) ?? refuse(results.unknown);
  if (hasSkin(player, nId)) refuse(results.done);
  // A new record is not stored until the task or the price has gone through, so a refusal leaves
  // no empty skin behind.
  const skin = relicSkins.of(player).get(nId) ?? newSkin(nId);
  const reward = wakesByItem(row)
    ? ''
    : endTask(player, skin, tasksOf(row)[nTaskIndex], nTaskIndex);
  if (wakesByItem(row)) pay(player, row.激活道具, results.items);
  // The table counts in days: 3 gives 259,200 seconds from now.
  skin.dwTimesec = seconds() + Number(row.激活时间) * day;
  relicSkins.of(player).set(nId, skin);
  sendSkins(player, [skin]);
  if (reward) giveAndShow(player, reward);
  // A skin may need several tasks; until `hasSkin` holds, the answer is `taken` and not `woken`.
  player.result(code, hasSkin(player, nId) ? results.woken : results.taken, { parm1: nId });
}

function endTask(player: Player, skin: RelicSkin, task: number | undefined, place: number): string {
  const reward = endAchievement(player, task ?? refuse(results.unknown), tasks);
  // One bit per task, set after `endAchievement` has accepted it: place 2 adds 4.
  skin.nTask |= 1 << place;
  return reward;
}

/** A relic wears one skin, and a skin is worn by one relic. */
function wear(player: Player, request: netData.stQueryChangeGodWeaponFeature): void {
  const { nId, nGodWeaponId } = request;
  if (!isAwake(player, nGodWeaponId)) refuse(results.noRelic);
  if (!hasSkin(player, nId)) refuse(results.noSkin);
  const all = [...relicSkins.of(player).values()];
  // If skin 5 moves from relic 1 to relic 2, the skin that relic 2 wore gets 0, and relic 1 is
  // left without one.
  for (const skin of all) {
    if (skin.nId === nId) skin.dwGwId = nGodWeaponId;
    else if (skin.dwGwId === nGodWeaponId) skin.dwGwId = 0;
  }
  sendSkins(player, all);
  player.result(code, results.worn);
}

function sendSkins(player: Player, infos: RelicSkin[]): void {
  if (infos.length > 0) player.send(code, 'stSyncGodWeaponFeatureInfo', { infos });
}

/** The looks of relics. */
export default new Feature()
  .onReady((player) => sendSkins(player, [...relicSkins.of(player).values()]), 'heroes')
  .on('3.124', 'stQueryActivateGodWeaponFeature', wake, code)
  .on('3.125', 'stQueryChangeGodWeaponFeature', wear, code);
