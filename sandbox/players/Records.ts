import { mostRounds } from '../battle/makeRecord';
import type { Player } from '../Player';
import type { Draft } from '../protocol/Draft';
import type { Sandbox } from '../Sandbox';
import { ServerState } from '../ServerState';
import { seconds } from '../seconds';
import { rowsOf } from '../tables';
import { idOf } from './people';

type Battle = netData.pbFightResult;
type Briefing = Draft<netData.pbFightBriefing>;

/** A battle that can be watched again, by its number. */
export interface KeptBattle {
  id: number;
  /** What kind of battles the feature keeps, as the client numbers them. */
  kind: number;
  time: number;
  record: Battle;
  /** How often it was watched, shared and liked. */
  replays: number;
  shares: number;
  likes: number;
}

/** One battle or a series of them, with what the feature notes of it. */
export interface Entry<Note> {
  time: number;
  battles: KeptBattle[];
  note: Note;
}

const unseen = { replays: 0, shares: 0, likes: 0 };

/**
 * Run before the kept battles are listed: the residents have fought by then, also where no player
 * has.
 */
export const hallVisits: ((server: Sandbox) => void)[] = [];

/** The others are watched where they were fought. */
const hallKinds = new Set(
  [...rowsOf('mydb_vedio_tbl').values()].map((row) => Number(row.战斗类型)),
);

/** All kept battles of a server by their numbers. */
const archive = new ServerState(() => ({ lastId: 0, battles: new Map<number, KeptBattle>() }));

/** The battles that one feature keeps, the latest of them only. */
export class Records<Note = void> {
  private readonly entries = new ServerState<Entry<Note>[]>(() => []);

  constructor(
    private readonly kind: number,
    private readonly most = 100,
  ) {}

  keep(server: Sandbox, fought: Battle | readonly Battle[], note: Note): Entry<Note> {
    const shelf = archive.of(server);
    const time = seconds();
    const battles = [fought].flat().map((record) => {
      const battle = { id: ++shelf.lastId, kind: this.kind, time, record, ...unseen };
      shelf.battles.set(battle.id, battle);
      return battle;
    });
    const entry = { time, battles, note };
    const entries = this.entries.of(server);
    entries.push(entry);
    if (entries.length > this.most) {
      for (const { id } of entries.shift()!.battles) shelf.battles.delete(id);
    }
    return entry;
  }

  /** All that are kept, or those in which a player fought on either side, the latest first. */
  of(server: Sandbox, fighter?: Player): Entry<Note>[] {
    const all = this.entries.of(server).toReversed();
    return fighter
      ? all.filter(({ battles }) => battles.some((one) => hadPart(fighter, one)))
      : all;
  }
}

export function findBattle(server: Sandbox, id: netData.Id): KeptBattle | undefined {
  return archive.of(server).battles.get(Number(id));
}

/** The battles that everybody can watch in the hall, or those of one kind, the latest first. */
export function hallBattles(server: Sandbox, kind?: number): KeptBattle[] {
  for (const prepare of hallVisits) prepare(server);
  const all = [...archive.of(server).battles.values()].toReversed();
  return all.filter((one) => hallKinds.has(one.kind) && (kind ?? one.kind) === one.kind);
}

/** What lists say of a battle. */
export function briefingOf({ id, kind, time, record, ...counts }: KeptBattle): Briefing {
  const { win, rounds, insid, championleagueperiod } = record;
  return {
    fightindex: id,
    timetick: time,
    resulttype: kind,
    replaycount: counts.replays,
    sharecount: counts.shares,
    thumbupcount: counts.likes,
    winside: win ? 0 : 1,
    rounds: rounds.length,
    roundsmax: mostRounds(insid),
    leftPlayer: {
      onlyid: record.leftonlyid,
      name: record.attackername,
      headid: record.lHeadId,
      level: record.leftlevel,
      fightscore: record.leftfightscore,
      racerank: record.leftracerank,
      fightobjs: teamOf(record, true),
    },
    rightPlayer: {
      onlyid: record.rightonlyid,
      name: record.targetname,
      headid: record.rHeadId,
      level: record.rightlevel,
      fightscore: record.rightfightscore,
      racerank: record.rightracerank,
      fightobjs: teamOf(record, false),
    },
    championleagueperiod,
  };
}

function teamOf({ carobjs }: Battle, left: boolean): Draft<netData.pbFightBriefingObj>[] {
  const team = carobjs.filter(({ isplayerteam }) => isplayerteam === left);
  return team.map(({ cardid, cardlev, cardpos }) => ({ fightpos: cardpos, cardid, cardlev }));
}

function hadPart(player: Player, { record }: KeptBattle): boolean {
  return [record.leftonlyid, record.rightonlyid].map(Number).includes(idOf(player));
}
