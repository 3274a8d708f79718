import { combatTimer, network } from '#engine';
import type { Feature } from '#sandbox/Feature';
import type { Draft } from '#sandbox/protocol/Draft';
import { ResGetTools } from '#src/game/bry/render/sysTools/utils/ResGetTools';
import { TplBase } from '#src/game/resource/pattern/resource/templates/TplBase';
import { AvatarProxy } from '#src/gamePlay/proxys/avatarImpl/AvatarProxy';
import { effectMaker } from '#src/gamePlay/proxys/avatarImpl/effect/effectMaker';
import { ModelType } from '#src/gamePlay/proxys/logicImpl/types/ModelType';
import { CardFeatureTpl } from '#src/gamePlay/proxys/renderImpl/sysImple/Managers/card/tpl/CardFeatureTpl';
import { CardTpl } from '#src/gamePlay/proxys/renderImpl/sysImple/Managers/card/tpl/CardTpl';
import { CombatChlgManager } from '#src/gamePlay/proxys/renderImpl/sysImple/Managers/combat/CombatChlgManager';
import type { CombatFieldBase } from '#src/gamePlay/proxys/renderImpl/sysImple/Managers/combat/shared/CombatFieldBase';
import { ActEntranManager } from '#src/gamePlay/proxys/renderImpl/sysImple/Managers/funEntrance/ActEntranManager';
import { FunEntranceManager } from '#src/gamePlay/proxys/renderImpl/sysImple/Managers/funEntrance/FunEntranceManager';
import { RelicFashionTpl } from '#src/gamePlay/proxys/renderImpl/sysImple/Managers/relic/RelicFashionTpl';
import { RelicTpl } from '#src/gamePlay/proxys/renderImpl/sysImple/Managers/relic/RelicTpl';
import type { SysRef } from '#src/gamePlay/proxys/renderImpl/sysImple/SysRef';
import { FeatureBench } from './FeatureBench';
import { skeletonFile } from './skeletonFile';

/** Every figure and every effect, with its motions in seconds. */
const anySkeleton = skeletonFile({
  idle: 2.4,
  attack: 0.8,
  skill: 1.3,
  cast1: 1,
  cast2: 0.4,
  beaten: 0.5,
  die: 1.2,
  texiao: 0.6,
});

/** Features that fight: a bench on which battles are played, without their pictures. */
export class FieldBench extends FeatureBench {
  /** Takes the battlefields and other managers by their fields, and the server's side of them. */
  constructor(managers: typeof SysRef.managers, features: readonly Feature[] = []) {
    const all = {
      funEntranceManager: FunEntranceManager,
      actEntranceManager: ActEntranManager,
      combatChlgManager: CombatChlgManager,
      ...managers,
    };
    super(all, features);
    ResGetTools.effects = effectMaker;
    ModelType.figures = new AvatarProxy({ send() {} });
    TplBase.registerTpl('mydb_fashion_tbl', CardFeatureTpl);
    TplBase.registerTpl('mydb_cardobj_tbl', CardTpl);
    TplBase.registerTpl('mydb_shenqi_tbl', RelicTpl);
    TplBase.registerTpl('mydb_shenqipifu_tbl', RelicFashionTpl);
    const { fetch } = network;
    network.fetch = async (url, ...rest) =>
      /(avatar|effect).*\.(sk|png)/.test(url) ? new Response(anySkeleton) : fetch(url, ...rest);
  }

  /** Logs a player in whose battles begin as soon as everything has loaded. */
  enter(): void {
    this.logIn({ level: 50 }).PlatForm = { platform: 's', zoneid: 1 };
    combatTimer.scale = 1;
  }

  /** Receives a battle and waits until it begins. */
  async fight(field: CombatFieldBase, record: Draft<netData.pbFightResult>): Promise<void> {
    this.notice('7.11', { ...record });
    await this.until(() => field.isOpen && field.resReady);
  }

  /**
   * Plays on until the battle has been settled, in frames of that many milliseconds. Nobody sees it,
   * which saves the work of moving the figures.
   */
  playOut(field: CombatFieldBase, frame = 10): void {
    field.view.visible = false;
    for (let time = 0; field.chlgInfo; time += frame) {
      if (time > 600_000) throw new Error('The battle does not end');
      this.spend(frame - 10);
      this.run(10);
    }
    field.view.visible = true;
  }
}
