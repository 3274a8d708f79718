/*
 * Pairs the name of each computed table with the function that builds its rows. A caller looks a
 * table up by name, gets undefined if it is not computed, and otherwise passes in a reader through
 * which the function fetches whatever other tables it depends on. Builders that need the strength
 * of encounters do not take the reader; a small wrapper here turns it into powers first. Modules
 * such as ring and trials import only types from here, so these imports make no cycle at run time.
 */
import { foes, instances, lineUps, prizes, stages } from './adventure';
import { arenaRobots, tierRobots } from './arenaRobots';
import { clanSkills } from './clanSkills';
import { clanWarPlaces } from './clanWar';
import { climbingPlan } from './climbingPlan';
import { crystalBonuses, crystalLevels, crystalStars } from './crystal';
import { dreamFloors } from './dreamland';
import { encounterFoes, encounterInstances, encounterLineUps, powersOf } from './encounters';
import { expeditionBuffs, expeditionStages } from './expedition';
import { fortunes } from './fortunes';
import { gemChapters, gemStages, gemStars } from './gemDungeon';
import { ladderRobots } from './ladderRobots';
import { relicEmblems, relicLevels, relicRefines, relicSkillLevels, relicSkills } from './relics';
import { ringRobots } from './ring';
import { roleLevels } from './roleLevels';
import { territoryAreas, territoryLevels, territoryPlaces } from './territories';
import { bookChapters, dailyInstances, endlessWaves, towerFloors, towerTargets } from './trials';

/** Cells by column name; all rows of a table have the same columns. */
export type ComputedRow = Record<string, string | number>;

/** Reads another table for what follows from it. */
export type Read = <N extends keyof gameTables.Tables>(table: N) => gameTables.Tables[N][];

/** Rows that follow from a curve or from other tables, by their tables. */
export const computed: { readonly [table: string]: ((read: Read) => ComputedRow[]) | undefined } = {
  mydb_Expedition_tbl: expeditionStages,
  mydb_ExpeditionSkill_tbl: expeditionBuffs,
  // The builders in trials and territories expect a map from instance number to power, so this
  // wrapper adapts them to the common signature. Each such entry calls powersOf for itself when
  // its table is built.
  mydb_GuoGuanZhanJiang_tbl: (read) => bookChapters(powersOf(read)),
  mydb_MyTerritory_tbl: territoryLevels,
  mydb_SeizeTerritory_tbl: (read) => territoryPlaces(powersOf(read)),
  mydb_Territory_tbl: (read) => territoryAreas(powersOf(read)),
  mydb_duanweijiqiren_tbl_utf8: tierRobots,
  mydb_eleprize_tbl: prizes,
  mydb_exp_tbl: roleLevels,
  // Both lists share one id column, so their numbers must not meet: the ring finds adventure
  // stages at 1000 plus the stage, while the trials start at 2001.
  mydb_fightins_tbl: (read) => [...instances(read), ...encounterInstances()],
  mydb_gemFB_tbl: gemStages,
  mydb_gemFBchapter_tbl: gemChapters,
  mydb_gemFBstar_tbl: gemStars,
  mydb_guildWar_tbl: clanWarPlaces,
  mydb_guildskill_tbl: clanSkills,
  mydb_huodongzi_tbl: climbingPlan,
  mydb_insgenmon_tbl: (read) => [...lineUps(read), ...encounterLineUps(read)],
  mydb_kflt_jiqiren_tbl_utf8: ringRobots,
  mydb_maoxianfuben_tbl: stages,
  mydb_shenjie_tbl: dreamFloors,
  // The ring adds up 展示战力 by 怪物ID from the table of this name; a foe of its line-ups without a row
  // would turn the sum into NaN.
  mydb_monster_tbl: (read) => [...foes(read), ...encounterFoes(read)],
  mydb_racebot_tbl_utf8: arenaRobots,
  mydb_richangfuben_tbl_utf8: (read) => dailyInstances(powersOf(read)),
  mydb_shenqijineng_tbl: relicSkillLevels,
  mydb_shenqijinglian_tbl: relicRefines,
  mydb_shenqishengji_tbl: relicLevels,
  mydb_shenqishengyin_tbl: relicEmblems,
  mydb_shilianzhitajiangli_tbl: (read) => towerFloors(powersOf(read)),
  mydb_shilianzhitamubiao_tbl: towerTargets,
  mydb_skillinfo_tbl: relicSkills,
  mydb_tiantijiqiren_tbl: ladderRobots,
  mydb_wujinshilian_tbl: endlessWaves,
  mydb_yunshi_tbl: fortunes,
  mydb_dengjitupo_tbl: crystalLevels,
  mydb_yingxiongtisheng_tbl: crystalBonuses,
  mydb_xingshujiacheng_tbl: crystalStars,
};
