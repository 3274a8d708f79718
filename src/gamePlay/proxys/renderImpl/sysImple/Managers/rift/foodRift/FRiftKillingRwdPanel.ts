import { keepPlaces } from '#src/game/bry/render/sysTools/comp/keepPlaces';
import { TplTable } from '#src/game/resource/pattern/resource/templates/TplTable';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import { dreamland2UI } from '#src/gamePlay/ui/rift/dreamland2UI';
import { SysRef } from '../../../SysRef';
import { ItemTool } from '../../item/ItemTool';
import type { Claim } from '../../Others/runtime/ClaimCell';
import { FRiftCmd } from './FRiftCmd';
import { FRiftPanel } from './FRiftPanel';
import { type KillingReward, killingRewards } from './killingRewards';

/** Rewards for guards and bosses killed. */
export class FRiftKillingRwdPanel extends FRiftPanel<dreamland2UI> {
  constructor() {
    super(dreamland2UI, 'dreamland.json');
  }

  canGetRwd(): boolean {
    const [first] = this.rewards;
    return !!first && first.reached && !first.got;
  }

  /** The kills that the next reward needs. */
  getCurShowReqNum(): number {
    return this.rewards[0]?.tpl.reqNum ?? 0;
  }

  checkGetRwdOrShowDetail(): void {
    if (this.canGetRwd()) this.take(this.rewards[0]!);
    else this.openMe();
  }

  protected override refresh(): void {
    const { listRwds } = this.view;
    const rewards = keepPlaces(listRwds, this.rewards, ({ tpl }) => tpl);
    listRwds.array = rewards.map((reward) => this.claimOf(reward));
  }

  private get killed(): number {
    return SysRef.fRiftManager.state?.tVal?.itemid ?? 0;
  }

  private get rewards(): KillingReward[] {
    const rows = TplTable.getTbl(TplType.FOOD_RIFT_KILLING_RWD).getTplUnits();
    return killingRewards(rows, this.killed, SysRef.fRiftManager.state?.tVal?.itemcount ?? 0);
  }

  private claimOf(reward: KillingReward): Claim {
    const { tpl, reached, got } = reward;
    const openState = reached ? 'ready' : 'open';
    return {
      text: tpl.desc,
      rewards: ItemTool.splitAsItems(tpl.rwdInfo),
      progress: [this.killed, tpl.reqNum],
      state: got ? 'taken' : openState,
      take: () => this.take(reward),
      go: () => this.closeMe(),
    };
  }

  private take({ tpl }: KillingReward): void {
    this.sendRpcNotice(FRiftCmd.REQ_GET_KILLING_RWD, { nIndex: tpl.id });
  }
}
