import { BtnID } from '#src/gamePlay/proxys/renderImpl/sysImple/Managers/funEntrance/BtnID';
import { HitRwdType } from '#src/gamePlay/proxys/renderImpl/sysImple/Managers/hitrwd/HitRwdType';
import { Feature } from '../Feature';
import type { Player } from '../Player';
import { PlayerState } from '../PlayerState';
import { type Deed, deeds } from '../players/deedKinds';
import { deedListeners, doneOf } from '../players/deeds';
import { giveAndShow } from '../players/rewards';
import { sales } from '../players/sales';
import { level, wealthOf } from '../players/wealth';
import { refuse } from '../Refusal';
import { seconds } from '../seconds';
import { rowsOf } from '../tables';

const notOffered = 1;

/** What players do to be offered the packs of a type. */
const occasions: Partial<Record<Deed, number>> = {
  level: HitRwdType.LEVEL,
  towerFloor: HitRwdType.PRACTICE,
  lostStages: HitRwdType.CHLG,
  summons: HitRwdType.SUMMON,
  heroStar: HitRwdType.UPSTAR,
  bookStages: HitRwdType.CHLGBOOK,
  expeditionStages: HitRwdType.HERO_EXPD,
  combinedPieces: HitRwdType.EQUIP_COM,
  runesMade: HitRwdType.RUNE,
  deliveries: HitRwdType.OFFER_TASK,
  skillsRaised: HitRwdType.TALENT,
};

const packs = rowsOf('mydb_qiyulibao_tbl');

/** From which level on the home screen has a way to the packs. */
const entranceLevel = Number(rowsOf('mydb_zhujiemiantubiao_tbl').get(BtnID.HIT_RWD)!.等级条件);

/** The packs that the player has come past, and the ends of those that are offered. */
const states = new PlayerState(() => ({
  passed: new Set<number>(),
  ends: new Map<number, number>(),
}));

function sendPacks(player: Player): void {
  const live = [...states.of(player).ends].filter(([, end]) => end > seconds());
  const infos = live.map(([nIndex, uEndtime]) => ({ nIndex, bGot: 0, uEndtime }));
  player.send('9.24', 'stSyncQiyuGifts', { infos });
}

/** Each pack is offered once; of several that are due at the same time only the best. */
function offer(player: Player, deed: Deed): void {
  const type = occasions[deed];
  if (!type || wealthOf(player, level) < entranceLevel) return;
  const { passed, ends } = states.of(player);
  const due = [...packs].filter(
    ([id, row]) =>
      Number(row.触发类型) === type &&
      Number(row.触发值) <= doneOf(player, deeds[deed]) &&
      !passed.has(id),
  );
  const best = due.at(-1);
  if (!best) return;
  for (const [id] of due) passed.add(id);
  const [id, row] = best;
  ends.set(id, Math.floor(seconds()) + Number(row.持续时间));
  sendPacks(player);
}

deedListeners.push(offer);

for (const [id, row] of packs) {
  sales.give({ id: Number(row.充值表id) }, (player) => {
    const { ends } = states.of(player);
    if ((ends.get(id) ?? 0) <= seconds()) refuse(notOffered);
    ends.delete(id);
    sendPacks(player);
    giveAndShow(player, row.奖励道具);
  });
}

/** Packs that are sold for a short time after something that the player has done. */
export default new Feature().onReady(sendPacks);
