import { BRYRender } from '#src/game/bry/render/BRYRender';
import type { Data } from '#src/gamePlay/proxys/logicImpl/materias/Data';
import type { Role } from '#src/gamePlay/proxys/logicImpl/materias/Role';

/** The player's attributes and combat power, as the server told them last. */
interface AbilityRecord {
  FightScore: number;
  Ability?: netData.stAbility | null;
}

/** Short ways to the player's data. The root and the main role are there after the login. */
export class MyLogicData {
  static Ability: AbilityRecord = { FightScore: 0 };

  static get data(): Data {
    return BRYRender.logicData;
  }

  static get role(): Role {
    return MyLogicData.data.mainRole;
  }

  static get VipLev(): number {
    return MyLogicData.role.feature?.btVipLev ?? 0;
  }

  static get MyGold(): number {
    return MyLogicData.data.wealth.gold;
  }

  static get MyYB(): number {
    return MyLogicData.data.wealth.yb;
  }

  /** Empty without a clan. */
  static get guildName(): string {
    return MyLogicData.role.feature?.szGuildName ?? '';
  }

  /** 0 female, 1 male. */
  static get sex(): number {
    return MyLogicData.role.feature?.Feature?.sex ?? 0;
  }

  static get pkValue(): number | undefined {
    return MyLogicData.role.feature?.wPKValue;
  }

  static getLevel(): number {
    return dataIfAny()?.wealth.level ?? 0;
  }

  static getLevStr(): string {
    return `${MyLogicData.getLevel()}级`;
  }

  static totalYB(): number {
    return dataIfAny()?.wealth.yb ?? 0;
  }

  static getMapId(): number {
    return dataIfAny()?.map?.dwBaseId ?? 0;
  }

  static getCP(): number {
    return MyLogicData.Ability.FightScore;
  }

  static getTotalCP(): number {
    return 0;
  }
}

/** Screens are drawn before the logic layer is there. */
function dataIfAny(): Data | undefined {
  return BRYRender.logicLeader?.logic?.data;
}
