import { BmpFontLabel, combatTweener, create, pool } from '#engine';
import { MyFilters } from '#src/game/bry/render/sysTools/utils/MyFilters';
import { ResGetTools } from '#src/game/bry/render/sysTools/utils/ResGetTools';
import { CretVK } from '#src/gamePlay/proxys/logicImpl/materias/CretVK';
import { CombatEffects } from '../field/CombatEffects';
import type { CombatStage } from '../field/CombatStage';
import type { CombatFieldBase } from '../shared/CombatFieldBase';
import { DmgType } from '../type/DmgType';
import { FlyQueue } from './FlyQueue';
import { flyText } from './flyText';
import { withinField } from './withinField';

/** What a number tells beside the change of the hit points. */
interface FlyInfo {
  /** The shield afterwards. */
  finalSd?: number;
  /** Stands before it; "0" for nothing. */
  retPrefix?: string;
}

const poolName = 'combatNumber';

/** Sideways places, one of which each number takes, never twice in a row. */
const scatter = [30, 0, -30];

const startHeight = 80;

/** Kinds that count as damage to the enemies. */
const damageKinds = DmgType.NORMAL | DmgType.LEECH | DmgType.CRIT | DmgType.BUFF | DmgType.REFLECT;

const savedKinds = DmgType.RELIVE | DmgType.KEEP_ALIVE;

/** The changes of hit points and shields: on the bars, and as numbers that fly up. */
export class CombatNumbers {
  private readonly queue = new FlyQueue();
  private lastScatter: number | null = null;

  constructor(private readonly field: CombatFieldBase) {}

  clear(): void {
    this.queue.clear();
  }

  /** Shows a change at once, and flies its number when it is its turn: the answer is how soon. */
  flyNum(
    stage: CombatStage,
    kind: number,
    change: number,
    finalHP: number,
    info: FlyInfo = {},
  ): number {
    if (change) this.refreshHP(stage, finalHP);
    if (info.finalSd !== undefined) this.refreshSd(stage, info.finalSd);
    const counts = change < 0 && stage.isFoe && DmgType.hasType(kind, damageKinds);
    if (counts && this.field.isOpen) this.field.totalDmg -= change;
    const prefix = info.retPrefix && info.retPrefix !== '0' ? info.retPrefix : '';
    const { text, font } = flyText(kind, change, prefix);
    const wait = this.queue.take(stage);
    if (text) this.field.timeRun(wait, () => this.fly(stage, text, font));
    if (DmgType.hasType(kind, savedKinds)) {
      ResGetTools.playEffect(stage.modelStage, CombatEffects.SAVED, 'start', false, 0, false);
    }
    return wait;
  }

  refreshHP(stage: CombatStage, finalHP: number): void {
    const { cret } = stage;
    if (!cret) return;
    const falls = cret.curHP! > 0 && finalHP <= 0;
    cret.sv(CretVK.CUR_HP, finalHP);
    stage.refreshHPNFury();
    if (falls && stage.reliveLater === 0) {
      for (const { templateInfo } of cret.stateArr) {
        this.field.words.flyWord(stage, templateInfo?.dieWord);
      }
    }
    this.field.checkTargetHP(cret);
  }

  refreshSd(stage: CombatStage, finalSd: number): void {
    if (!stage.cret || stage.cret.curShield === finalSd) return;
    stage.cret.sv(CretVK.CUR_SHIELD, finalSd);
    stage.refreshHPNFury();
  }

  /** The number jumps up from the unit, shrinks to its size and rises on. */
  private fly(stage: CombatStage, text: string, font: string): void {
    const layer = this.field.view.boxWordLayer;
    const label = pool.take(poolName, () => create(BmpFontLabel));
    label.font = font;
    label.text = text;
    label.anchorX = 0.5;
    label.anchorY = 0.5;
    const beside = (stage.isFoe ? 1 : -1) * (label.width / 2);
    const place = stage.root.toNode(layer, beside + this.nextScatter(), -startHeight);
    const x = withinField(place.x, label, this.field.view);
    const { y } = place;
    layer.addChild(label).pos(x, y).scale(1);
    label.filters = [MyFilters.whiteFilter];
    const end = () => pool.give(poolName, label);
    const rise = () => combatTweener.to(label, { y: y - 120 }, 700, { end });
    const shrink = () => {
      label.filters = null;
      combatTweener.to(label, { scaleX: 1, scaleY: 1 }, 100, { end: rise });
    };
    combatTweener.to(label, { y: y - 48, scaleX: 2, scaleY: 2 }, 100, { end: shrink });
  }

  private nextScatter(): number {
    const free = scatter.filter((place) => place !== this.lastScatter);
    this.lastScatter = free[Math.floor(Math.random() * free.length)]!;
    return this.lastScatter;
  }
}
