/*
 * Keeps currency displays in step with the player's wealth. Binding writes the current amount at
 * once and files the label and callback under their type; a later change of that type walks its
 * bindings, reads the amount afresh from the player's data and then tells other screens by
 * command. Taps take a separate path, from the tapped sprite to its type and on to the way of
 * getting that currency.
 */
import type { Label, PointerInfo, Sprite } from '#engine';
import { MyLogicData } from '#src/game/bry/render/sysTools/utils/MyLogicData';
import { StrTools } from '#src/game/bry/render/sysTools/utils/StrTools';
import { renderCommand } from '#src/gamePlay/proxys/logicImpl/commands';
import { WealthType } from '#src/gamePlay/proxys/logicImpl/types/WealthType';
import { ItemCmd } from '../item/ItemCmd';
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
    // A label is bound once per type: a second call with it stops here, before trigger and
    // callback are touched.
    if (label && bindings.some((one) => one.label === label)) return;
    if (label) label.text = StrTools.getCurrencyStr(amountOf(type));
    if (trigger) {
      this._wealthBuyer.set(trigger, type);
      trigger.on('click', this, this.getMore);
    }
    callBack?.();
    bindings.push({ label, callBack });
  }

  /** An amount has changed, or with `WealthType.ALL` perhaps each. */
  changed(type: number): void {
    // A type that nobody has bound refreshes nothing, but the command still goes out, once even
    // for `ALL`, after the labels are written.
    const types = type === WealthType.ALL ? this._wealthBinder.keys() : [type];
    for (const one of types) this.refresh(one);
    renderCommand(ItemCmd.UPDATE_WEALTH, { type });
  }

  private refresh(type: number): void {
    for (const { label, callBack } of this._wealthBinder.get(type) ?? []) {
      const amount = amountOf(type);
      if (label) label.text = StrTools.getCurrencyStr(amount);
      callBack?.(amount);
    }
  }

  private getMore({ current }: PointerInfo): void {
    // The entry exists because `bind` stores it before it listens for the tap.
    const type = this._wealthBuyer.get(current)!;
    CoinType.getCoinWay(CoinType.getTypeByWealthType(type));
  }
}

function amountOf(type: number): number {
  return MyLogicData.data.wealth.getNumByType(type);
}
