import { SendMsgTools } from '#src/game/bry/render/sysTools/utils/SendMsgTools';
import { dreamland3UI } from '#src/gamePlay/ui/rift/dreamland3UI';
import { SysRef } from '../../../SysRef';
import { FRiftCmd } from './FRiftCmd';
import { type Foe, isDead } from './FRiftFloor';
import { FRiftPanel } from './FRiftPanel';
import { TroopChoice } from './TroopChoice';
import { stands } from './Trooper';

/** One of the party is chosen to fight a guard or the boss. */
export class FRiftChlgPanel extends FRiftPanel<dreamland3UI> {
  private foe: Foe | null = null;

  /** Who was chosen on the floor, -1 for nobody. */
  private wanted = -1;
  private choice: TroopChoice | null = null;

  constructor() {
    super(dreamland3UI, 'dreamland.json');
  }

  open4Chlg(foe: Foe, toSelectIndex: number): void {
    this.foe = foe;
    this.wanted = toSelectIndex;
    this.openMe();
  }

  override initPanel(): void {
    super.initPanel();
    const { view } = this;
    this.choice = new TroopChoice(view.listFellows, '无法选择死亡英雄', ({ card, life }) => {
      view.imgMyIcon.visible = true;
      view.imgMyIcon.dataSource = card;
      view.progMyHP.value = life / 10_000;
      view.labSelectedCP.text = card.Cp;
      view.labMyName.text = card.Tpl.name;
    });
    this.onClick({
      btnChlg: this.challenge,
      stateNoCombat: () => {
        SysRef.fRiftManager.combatField.finishAtStart = view.stateNoCombat.selected;
      },
    });
  }

  override afterOpen(): void {
    const { view } = this;
    const { troops, combatField } = SysRef.fRiftManager;
    view.stateNoCombat.selected = combatField.finishAtStart;
    view.imgMyIcon.visible = false;
    this.refresh();
    this.choice!.select(this.wanted >= 0 ? this.wanted : troops.findIndex(stands));
  }

  protected override refresh(): void {
    const { view, foe } = this;
    if (!foe) return;
    if (isDead(foe)) {
      this.closeMe();
      return;
    }
    view.imgFoeIcon.dataSource = foe;
    view.progFoeHP.value = foe.life / 10_000;
    view.labFoeCP.text = foe.power;
    view.labFoeName.text = foe.card.Tpl.name;
    this.choice!.show(SysRef.fRiftManager.troops);
  }

  private challenge(): void {
    const trooper = this.choice!.trooper;
    if (!trooper) {
      SendMsgTools.message('请选则出战的伙伴');
      return;
    }
    this.sendRpcNotice(FRiftCmd.REQ_CHLG, {
      cardOnlyId: trooper.onlyID,
      monsterId: this.foe!.id,
    });
    this.closeMe();
  }
}
