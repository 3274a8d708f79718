import { Feature } from '../Feature';
import type { Player } from '../Player';
import {
  clanSkills,
  type JobSkills,
  kinds,
  nodeRow,
  skillOrder,
  talentRow,
  talentsOf,
} from '../players/clanSkills';
import { clanListeners, clans } from '../players/clans';
import { sendScores } from '../players/lineUps';
import { canPay, coinsOf, giveAndShow, inIngots, pay, sumOf } from '../players/rewards';
import { refuse } from '../Refusal';
import { constantOf } from '../tables';

type Row = gameTables.mydb_guildskill_tbl;
type Request = netData.stQueryClanSkillOpt;

/** Results of the clans. */
const results = '6.1';
const noMember = 24;
const tooLittleContribution = 62;
const tooLittleGold = 63;
const wrongJob = 64;
const highest = 65;
const othersTooLow = 75;
const nodesTooLow = 76;
const talentsTooLow = 77;
const otherTalentsTooLow = 78;
const tooPoorToReset = 79;
const nothingToReset = 80;
const wasReset = 81;
const tooFewItems = 82;
const risen = 83;

const reset = 1;
const nodesOfTier = 6;

/** Jobs whose talents must have come along for the highest levels of a skill. */
const companions = 3;

const tierOf = ({ nodes }: JobSkills) => Math.floor(nodes / nodesOfTier);

function sendSkills(player: Player): void {
  const all = clanSkills.of(player);
  const infos = all.flatMap(({ talents }, jobtype) =>
    talents.map((level, index) => ({ jobtype, skillid: index + 1, level })),
  );
  player.send('6.113', 'stSyncClanGuildskill', {
    normalskillorders: all.map(({ nodes }) => nodes),
    pvpskillinfos: infos.filter(({ level }) => level > 0),
    normalskillresetcount: all.map(({ resets }) => resets[kinds.nodes]),
    pvpskillresetcount: all.map(({ resets }) => resets[kinds.talents]),
  });
}

function answer(player: Player, request: Request): void {
  if (!clans.of(player)) refuse(noMember);
  const { clanskilltype, jobtype, opttype } = request;
  const skills = clanSkills.of(player)[jobtype] ?? refuse(wrongJob);
  if (opttype === reset) {
    takeBack(player, skills, request);
    player.result(results, wasReset);
  } else {
    if (clanskilltype === kinds.nodes) light(player, skills, jobtype);
    else raise(player, skills, request);
    const parm1 = clanskilltype === kinds.nodes ? skills.nodes : request.skillid - 1;
    player.result(results, risen, { parm1 });
  }
  sendSkills(player);
  sendScores(player);
}

// ---- upgrades ----

function light(player: Player, skills: JobSkills, job: number): void {
  const row = nodeRow(job, skills.nodes + 1) ?? refuse(highest);
  const floor = Number(row.点亮需要层数);
  if (clanSkills.of(player).some((one) => tierOf(one) < floor)) refuse(othersTooLow);
  payFor(player, row);
  skills.nodes++;
}

function raise(player: Player, skills: JobSkills, { jobtype, skillid }: Request): void {
  const level = skills.talents[skillid - 1] ?? refuse(wrongJob);
  const row = talentRow(jobtype, skillid, level + 1) ?? refuse(highest);
  if (tierOf(skills) < Number(row.点亮需要层数)) refuse(nodesTooLow);
  if (skillid === skillOrder) {
    const least = (one: JobSkills) => Math.min(...one.talents.slice(0, skillOrder - 1));
    if (least(skills) < Number(row.升级需要本职业属性等级)) refuse(talentsTooLow);
    const needed = Number(row.升级需要三职业属性等级);
    const able = clanSkills.of(player).filter((one) => least(one) >= needed);
    if (able.length < companions) refuse(otherTalentsTooLow);
  }
  payFor(player, row);
  skills.talents[skillid - 1] = level + 1;
}

function payFor(player: Player, { 消耗资源: coins, 消耗道具: items }: Row): void {
  const [contribution = '', gold = ''] = coinsOf(coins).split('|');
  if (!canPay(player, contribution)) refuse(tooLittleContribution);
  if (!canPay(player, gold)) refuse(tooLittleGold);
  pay(player, sumOf(contribution, gold, items), tooFewItems);
}

// ---- resets ----

function takeBack(player: Player, skills: JobSkills, { clanskilltype, jobtype }: Request): void {
  const isNodes = clanskilltype === kinds.nodes;
  const node = isNodes && nodeRow(jobtype, skills.nodes);
  const rows = isNodes ? (node ? [node] : []) : talentsOf(player, jobtype);
  if (rows.length === 0) refuse(nothingToReset);
  pay(player, inIngots(priceOf(skills, isNodes, rows)), tooPoorToReset);
  giveAndShow(player, sumOf(...rows.map((row) => row.重置返还道具)));
  if (isNodes) skills.nodes = 0;
  else skills.talents.fill(0);
  skills.resets[isNodes ? kinds.nodes : kinds.talents]++;
}

function priceOf({ resets }: JobSkills, isNodes: boolean, rows: readonly Row[]): number {
  const sum = rows.reduce((all, row) => all + Number(row.重置消耗资源.split('_')[1]), 0);
  if (isNodes) return resets[kinds.nodes] === 0 ? constantOf(216) : sum;
  return resets[kinds.talents] === 0 ? constantOf(217) : Math.max(constantOf(218), sum);
}

// What was learnt, and how active somebody is, counts in a clan only.
clanListeners.push(sendScores);

/** What members learn in their clan for the heroes of each job. */
export default new Feature()
  .onReady(sendSkills, 'role')
  .on('6.114', 'stQueryClanSkillOpt', answer, results);
