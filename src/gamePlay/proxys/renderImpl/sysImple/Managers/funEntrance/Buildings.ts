import type { Label, PointerInfo, Sprite } from '#engine';
import { glowWhilePressed } from '#src/game/bry/render/sysTools/utils/glowWhilePressed';
import { SysRef } from '#src/gamePlay/proxys/renderImpl/sysImple/SysRef';
import type { zhujiemian1UI } from '#src/gamePlay/ui/funEntrance/zhujiemian1UI';
import { FunID } from '../funcOpen/FunID';
import { ActionID } from '../Others/ActionID';
import { GameAction } from '../Others/GameAction';
import { RDBinder } from '../Others/RDBinder';
import { RDType } from '../Others/RDType';
import { EventSoundRes } from '../sound/EventSoundRes';

/** By control the action of a tap, the feature that unlocks it, and its red dot. */
const buildings = {
  imgArena: {
    action: ActionID.ARENA,
    func: FunID.ENTRY_ARENA,
    tip: 'imgTipArena',
    dot: RDType.ARENA,
  },
  imgCombine: {
    action: ActionID.WORKSHOP,
    func: FunID.ENTRY_COM,
    tip: 'imgTipCombine',
    dot: RDType.COMBINE,
  },
  imgSummon: {
    action: ActionID.ADVANCED_SUMMON,
    func: FunID.ENTRY_SUMMON,
    tip: 'imgTipSum',
    dot: RDType.SUMMON,
  },
  imgPractice: {
    action: ActionID.PRACTICE_TOWER,
    func: FunID.ENTRY_TOWER,
    tip: 'imgTipPractice',
    dot: RDType.PRACTICE_TOWER,
  },
  imgIns: {
    action: ActionID.TRAINING,
    func: FunID.ENTRY_INS,
    tip: 'imgTipTraining',
    dot: RDType.TRAINING,
  },
  imgFate: {
    action: ActionID.DIVINATION,
    func: FunID.ENTRY_FATE,
    tip: 'imgTipFate',
    dot: RDType.FATE,
  },
  imgRift: { action: ActionID.RIFT, func: FunID.ENTRY_RIFT, tip: 'imgTipRift', dot: RDType.RIFT },
  imgMythShop: {
    action: ActionID.MYTH_SHOP,
    func: FunID.ENTRY_MYTHSHOP,
    tip: 'imgTipMythShop',
    dot: RDType.MYTH_SHOP,
  },
  imgClan: { action: ActionID.CLAN, func: FunID.ENTRY_CLAN },
  imgCrossServer: {
    action: ActionID.CROSS_SERVER,
    func: FunID.ENTRY_CS,
    tip: 'imgTipCrossServer',
    dot: RDType.CS_ENTER,
  },
  imgWishing: { action: ActionID.WISH, func: FunID.ENTRY_WISH },
  imgPalace: {
    action: ActionID.PALACE,
    func: FunID.ENTRY_PALACE,
    tip: 'imgTipPalace',
    dot: RDType.CARD_PALACE,
  },
} as const;

type Building = keyof typeof buildings;

const names = Object.keys(buildings) as Building[];

/** How far a building can be touched below its picture. */
const reach = 40;

/** The buildings of the town: a tap runs their actions, locked ones say when they open. */
export class Buildings {
  constructor(private readonly ui: zhujiemian1UI) {
    for (const name of names) {
      const building = buildings[name];
      const control = ui[name];
      const { width, height } = control;
      control.hitArea = { x: 0, y: 0, width, height: height + reach };
      control.on('click', this, this.enter);
      glowWhilePressed(control);
      if ('tip' in building) RDBinder.bindRD(ui[building.tip], building.dot);
    }
  }

  /** Shows which ones are locked. */
  checkFuncVis(): void {
    for (const name of names) this.updateFuncVis(this.ui[name], buildings[name].func);
  }

  private updateFuncVis(control: Sprite, funID: number): void {
    const open = SysRef.funcopenManager.sysAvailable(funID);
    const lock = control.childByName('lock');
    if (lock) lock.visible = !open;
    const desc = lock?.childByName('desc') as Label | null | undefined;
    if (desc) desc.text = open ? '' : SysRef.funcopenManager.panelOpenDesc(funID);
    for (const name of ['model', 'content']) {
      const part = control.childByName(name);
      if (part) part.visible = open;
    }
  }

  /** Whether a locked building opens anything is decided by the window behind it. */
  private enter({ current }: PointerInfo): void {
    SysRef.soundCtrl.playEffectSound(EventSoundRes.UI_BTN_CLICK);
    GameAction.doAction(buildings[current.name as Building].action);
  }
}
