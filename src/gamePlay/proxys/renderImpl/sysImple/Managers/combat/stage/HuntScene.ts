/*
 * Runs an endless hunt on four places for hunters and four for foes. A cycle brings new foes, may
 * let a hunter speak, plans the blows of all hunters at once and then waits until they are over to
 * start the next. HuntBlow carries out a blow, while this code chooses who strikes whom and keeps
 * the hunters' skills. Timers are set with the scene as their caller, so clean can stop a running
 * cycle, and restart cleans before it places a new party.
 */
import { combatTimer } from '#engine';
import { MyMath } from '#src/game/bry/render/sysTools/utils/MyMath';
import { StrTools } from '#src/game/bry/render/sysTools/utils/StrTools';
import { constantOf } from '#src/game/resource/pattern/resource/templates/constantOf';
import { TplTable } from '#src/game/resource/pattern/resource/templates/TplTable';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import { Cret } from '#src/gamePlay/proxys/logicImpl/materias/Cret';
import { CretVK } from '#src/gamePlay/proxys/logicImpl/materias/CretVK';
import { Role } from '#src/gamePlay/proxys/logicImpl/materias/Role';
import { LifeState } from '#src/gamePlay/proxys/logicImpl/types/LifeState';
import { ModelType } from '#src/gamePlay/proxys/logicImpl/types/ModelType';
import type { zhandou1UI } from '#src/gamePlay/ui/combat/zhandou1UI';
import type { Card } from '../../card/cardBase/Card';
import type { CombatStage } from '../field/CombatStage';
import type { SkillInfo } from '../tpl/SkillTpl';
import { SpeakBubble } from '../words/SpeakBubble';
import { HuntBlow } from './HuntBlow';

/** Before the first blow of a cycle that nobody announces. */
const attackPause = 1000;

/**
 * The row of the string table that holds what hunters may say, parted by '|'.
 */
const speeches = 1031;

/** Where a bubble points, seen from the speaker's feet. */
const mouth = -140;

/**
 * Life is only a scale here: every unit starts with 100, and a blow takes its foe down to 0.
 */
const fullLife = 100;

/** The party hunts: everyone strikes one foe down, then new ones come. */
export class HuntScene {
  /** The places are taken in this order. */
  private readonly hunters: readonly CombatStage[];
  /**
   * In the same order as the hunters; nextCycle pairs both lists by index.
   */
  private readonly foes: readonly CombatStage[];

  /**
   * Holds only hunters whose skill was found in the table; the others stand by without striking.
   */
  private readonly skills = new Map<CombatStage, SkillInfo>();
  private monsters: readonly number[] = [];
  private bubble: SpeakBubble | null = null;

  constructor(private readonly view: zhandou1UI) {
    const { boxSelfStage0, boxSelfStage1, boxSelfStage2, boxSelfStage5 } = view;
    const { boxTarStage0, boxTarStage1, boxTarStage2, boxTarStage5 } = view;
    this.hunters = [boxSelfStage2, boxSelfStage0, boxSelfStage1, boxSelfStage5];
    this.foes = [boxTarStage2, boxTarStage0, boxTarStage1, boxTarStage5];
    for (const stage of this.hunters) stage.checkInit(false);
    for (const stage of this.foes) stage.checkInit(true);
    // Hunters get 0 to 3 and foes 4 to 7, so the index that place writes into a unit is unique in
    // the scene.
    for (const [index, stage] of [...this.hunters, ...this.foes].entries()) stage.index = index;
    this.clean();
  }

  /** Begins anew, with some of the party when there are more than have room. */
  restart(party: readonly Card[], monsters: readonly number[]): void {
    this.clean();
    this.monsters = monsters;
    const chosen = shuffled(party).slice(0, this.hunters.length);
    for (const [index, card] of chosen.entries()) this.placeHunter(this.hunters[index]!, card);
    this.nextCycle();
  }

  /** Takes everything away; nothing of a cycle runs on. */
  clean(): void {
    const { boxLowEffLayer, boxHighEffLayer, boxWordLayer } = this.view;
    // This also drops the steps of blows under way, as HuntBlow plans them with this scene as the
    // caller.
    combatTimer.clearAll(this);
    this.bubble?.terminate();
    this.bubble = null;
    this.skills.clear();
    for (const stage of [...this.hunters, ...this.foes]) {
      stage.removeCret();
      stage.recoverStagePos();
      stage.visible = false;
    }
    for (const layer of [boxLowEffLayer, boxHighEffLayer, boxWordLayer]) {
      // The loop runs over a copy, since destroying a child can change the list that it stands in.
      for (const child of [...layer.children]) child.destroy();
    }
  }

  private placeHunter(stage: CombatStage, card: Card): void {
    const [first] = StrTools.splitAsInts(card.Tpl.skills);
    // The first entry of the card's skills is a pair of skill and level: 12 and 3 look up level 3
    // of skill 12. A missing level counts as 1.
    const [skill = 0, level = 1] = first ?? [];
    const row = TplTable.getTbl(TplType.SKILL).getTplInfo(skill)?.[level];
    const hero = new Role(card.CardID);
    const models = ModelType.newModelArr();
    models[ModelType.CLOTHS] = card.ModelScene;
    hero.feature!.Feature.arModels = models;
    this.place(stage, hero);
    if (row) this.skills.set(stage, row);
  }

  private place(stage: CombatStage, unit: Cret): void {
    unit.sv(CretVK.TEMP_ID, stage.index);
    unit.sv(CretVK.NAME, unit.getTplInfo()?.name ?? '');
    unit.sv(CretVK.INDEX, stage.index);
    unit.sv(CretVK.LIFE_STATE, LifeState.ALIVE);
    unit.sv(CretVK.CUR_HP, fullLife);
    unit.sv(CretVK.MAX_HP, fullLife);
    stage.attachCret(unit, true);
    stage.visible = true;
  }

  /** New foes come; sometimes somebody has a word for them. */
  private nextCycle(): void {
    // Without monsters no foes are placed, and the cycles go on without blows.
    if (this.monsters.length > 0) {
      for (const [index, stage] of this.foes.entries()) {
        // A foe comes only opposite a hunter, so three hunters meet three foes. The fallen one of
        // the last cycle is replaced by a new unit with full life.
        if (this.hunters[index]!.cret) this.place(stage, new Cret(anyOf(this.monsters)));
      }
    }
    const speaker = anyOf(this.hunters.filter(({ cret }) => cret));
    // The constant is a percentage: at 30, about three cycles in ten begin with a speech.
    if (speaker && Math.random() <= constantOf(306) / 100) this.speak(speaker);
    else combatTimer.once(attackPause, this, this.attack);
  }

  private speak(speaker: CombatStage): void {
    const words = TplTable.getTbl(TplType.STRING).getTplInfo(speeches)?.content.split('|') ?? [];
    const layer = this.view.boxHighEffLayer;
    // The end of the speech starts the attack, so attackPause is not waited for in such a cycle.
    // The bubble is forgotten first, so that clean will not terminate one that is already over.
    const end = () => {
      this.bubble = null;
      this.attack();
    };
    this.bubble = SpeakBubble.getBubble();
    this.bubble.showBubble(anyOf(words) ?? '', layer, speaker.root.toNode(layer, 0, mouth), {
      end,
    });
  }

  /** Everyone who hunts has a foe of its own. */
  private attack(): void {
    const prey = shuffled(this.foes.filter(({ cret }) => cret));
    let time = 0;
    let longest = 0;
    for (const hunter of this.hunters) {
      const skill = this.skills.get(hunter);
      // A hunter without a skill takes no foe from the list, and pop hands out each foe only once.
      const foe = skill && prey.pop();
      if (!foe) continue;
      const blow = new HuntBlow(this.view, hunter, foe, skill);
      // Each plan builds on the one before: it gets the start and the flight that the last blow
      // returned, so the order of the hunters is the order of the blows.
      const { next, flight } = blow.plan(this, time, longest);
      time = next;
      longest = flight;
    }
    // After the loop, time is what the last blow gave as next; with no blow planned it is still 0.
    combatTimer.once(time, this, this.nextCycle);
  }
}

/**
 * An empty list gives undefined in spite of the type, so callers check the list before or the
 * result after.
 */
function anyOf<T>(list: readonly T[]): T {
  return list[MyMath.getRandomInt(0, list.length - 1)]!;
}

function shuffled<T>(list: readonly T[]): T[] {
  // Each draw removes one element from the copy, so everything comes out exactly once and the
  // given list stays untouched; map only counts the rounds.
  const rest = [...list];
  return list.map(() => rest.splice(MyMath.getRandomInt(0, rest.length - 1), 1)[0]!);
}
