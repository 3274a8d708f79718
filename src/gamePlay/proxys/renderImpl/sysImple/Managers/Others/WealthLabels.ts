import type { Label, PointerInfo, Sprite } from '#engine';
import { MyLogicData } from '#src/game/bry/render/sysTools/utils/MyLogicData';
import { StrTools } from '#src/game/bry/render/sysTools/utils/StrTools';
import { CoinType } from '../shop/CoinType';

/** Gets the amount after each change; none when it is bound. */
export type WealthCallBack = (amount?: number) => void;

interface Binding {
  label: Label | null;
  callBack: WealthCallBack | null;
}

/** Labels that always show what the player has of a currency. */
export class WealthLabels {
  /** By `WealthType`. */
  private readonly _wealthBinder = new Map<number, Binding[]>();

  /** What the taps on each display buy. */
  private readonly _wealthBuyer = new Map<Sprite, number>();

  bind(
    type: number,
    label: Label | null,
    trigger: Sprite | null,
    callBack: WealthCallBack | null,
  ): void {
    const bindings = this._wealthBinder.get(type) ?? [];
    this._wealthBinder.set(type, bindings);
    if (label && bindings.some((one) => one.label === label)) return;
    if (label) label.text = StrTools.getCurrencyStr(amountOf(type));
    if (trigger) {
      this._wealthBuyer.set(trigger, type);
      trigger.on('click', this, this.getMore);
    }
    callBack?.();
    bindings.push({ label, callBack });
  }

  refresh(type: number): void {
    for (const { label, callBack } of this._wealthBinder.get(type) ?? []) {
      const amount = amountOf(type);
      if (label) label.text = StrTools.getCurrencyStr(amount);
      callBack?.(amount);
    }
  }

  refreshAll(): void {
    for (const type of this._wealthBinder.keys()) this.refresh(type);
  }

  private getMore({ current }: PointerInfo): void {
    const type = this._wealthBuyer.get(current)!;
    CoinType.getCoinWay(CoinType.getTypeByWealthType(type));
  }
}

function amountOf(type: number): number {
  return MyLogicData.data.wealth.getNumByType(type);
}
