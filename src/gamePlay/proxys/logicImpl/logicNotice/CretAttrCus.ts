import type { ICmdCustomizer } from '#src/game/bry/netconnection/business/ICmdCustomizer';

/** Further names under which fields of the message are read. */
const names = {
  i64CurExp: 'i64NowExp',
  nCurHP: 'nNowHp',
  nCurMP: 'nNowMp',
  dwYB: 'dwZhuGold',
  nRoleCreateT: 'rolecreatetime',
  nLeaveGuildT: 'quitclantime',
  dwFriendPoint: 'dwFship',
  dwEnergy: 'takeawayVal',
  worldLev: 'worldlev',
  dailyChargeLog: 'dailychargelog',
  krRank: 'dwrplayval',
  jjPt: 'jjpoints',
  yzPt: 'EPVal',
  fSpirit: 'partnerspirit',
  fbBit: 'firstchongzhibit',
  renameTime: 'changenametime',
  cardBagBuyTime: 'buyherobagcount',
  cardBagSize: 'finalherobagsize',
  prest: 'shengwang',
  cardSoul: 'yhgold',
  wishPoint: 'xzpoints',
  zpPoint: 'zppoints',
} as const satisfies { [name: string]: keyof netData.stCretCharBase };

type Renamed = { [K in keyof typeof names]: netData.stCretCharBase[(typeof names)[K]] };

/** The message has no field for these. */
interface Absent {
  i64SvrSysT?: undefined;
  i64SvrRunT?: undefined;
  fund2?: undefined;
  fund3?: undefined;
  fund4?: undefined;
}

export type CretAttr = netData.stCretCharBase & Renamed & Absent;

/** The base values of the own role, under old and new names. */
export class CretAttrCus implements ICmdCustomizer {
  customizeBody(body: netData.stCretCharBase): CretAttr {
    const renamed = Object.entries(names).map(([name, field]) => [name, body[field]]);
    return { ...body, ...(Object.fromEntries(renamed) as Renamed) };
  }
}
