import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { stage } from '#engine';
import { BRYRender } from '#src/game/bry/render/BRYRender';
import { UIStage } from '#src/game/bry/render/sysTools/comp/uiStage/UIStage';
import { SendMsgTools } from '#src/game/bry/render/sysTools/utils/SendMsgTools';
import { SysRef } from '#src/gamePlay/proxys/renderImpl/sysImple/SysRef';
import { zhujiemian1UI } from '#src/gamePlay/ui/funEntrance/zhujiemian1UI';
import { tishiUI } from '#src/gamePlay/ui/messageBox/tishiUI';
import { ScreenBench } from '#tests/ScreenBench';
import { doors } from '../../doors';
import { ManagerBase } from '../ManagerBase';
import { FunEntranceManager } from './FunEntranceManager';

const done: string[] = [];

/** A screen that notes what is done with it. */
function screen(name: string) {
  return class extends ManagerBase {
    checkHitRwd = (type: number) => done.push(`gifts ${type}`);

    constructor() {
      super(zhujiemian1UI);
    }

    override openMe(): boolean {
      done.push(`open ${name}`);
      return true;
    }

    override closeMe(): void {
      done.push(`close ${name}`);
    }

    bindCombatImage(): void {}
  };
}

class Battles extends ManagerBase {
  curField: ManagerBase | null = null;

  returnToBattle(): boolean {
    return false;
  }

  closeFields(stays?: ManagerBase): void {
    if (this.curField !== stays) this.curField?.closeMe();
  }
}

const bench = new ScreenBench({
  funEntranceManager: FunEntranceManager,
  actEntranceManager: screen('home'),
  combatInfoManager: screen('info'),
  combatChlgManager: Battles,
  autoHuntingManager: screen('adventure'),
  chatManager: screen('chat'),
  hitRwdManager: screen('gifts'),
});
const bar = SysRef.funEntranceManager;
const battles = SysRef.combatChlgManager as unknown as Battles;
const tower = new (screen('tower'))();
const arena = new (screen('arena'))();
const window = new (class extends ManagerBase {})(tishiUI);
const strictWindow = new (class extends ManagerBase {
  override initPanel(): void {
    this.place({ strict4Close: true });
  }
})(tishiUI);
const message = vi.spyOn(SendMsgTools, 'message').mockImplementation(() => {});

beforeAll(async () => {
  bench.logIn();
  vi.spyOn(UIStage.getInstance(), 'closeALLFloatUI').mockImplementation(() => {
    done.push('close windows');
  });
  bench.notice('baseLoadingOk');
  await bench.until(() => bar.isOpen);
});

beforeEach(() => {
  done.length = 0;
  message.mockClear();
});

test.each<[string, ManagerBase | null, ManagerBase | undefined, string[]]>([
  ['the idle adventure', null, undefined, ['open adventure']],
  ['the adventure after a battle', tower, undefined, ['close tower', 'open adventure']],
  ['a battle', null, tower, ['close adventure', 'open tower']],
  ['the present battle', tower, tower, ['close adventure', 'open tower']],
  ['another battle', arena, tower, ['close arena', 'close adventure', 'open tower']],
])('to combat with %s', (_name, current, field, steps) => {
  battles.curField = current;
  bar.changeUI2CombatMode(field);
  expect(done).toEqual(['close windows', 'close home', ...steps, 'open info', 'gifts 3']);
});

test.each([
  ['home', false, []],
  ['home from the bar', true, ['close windows']],
])('back %s', (_name, closeFloatUI, first) => {
  battles.curField = tower;
  bar.changeUI2HomeMode(closeFloatUI);
  const steps = ['open home', 'close adventure', 'close tower', 'close info', 'gifts 3'];
  expect(done).toEqual([...first, ...steps]);
});

test('town and bar take no taps from a change of state until the server has told what the player has', () => {
  const steps: [notice: string, time: number, input: string][] = [
    ['changeState', 5000, 'off'],
    ['28.20', 900, 'off'],
    ['2.47', 900, 'off'],
    ['2.47', 1000, 'off'],
    ['28.20', 10, 'auto'],
    ['2.47', 500, 'auto'],
    ['changeState', 5000, 'off'],
    ['2.47', 11_000, 'auto'],
  ];
  for (const [notice, time, input] of steps) {
    bench.notice(notice);
    bench.run(time);
    expect([BRYRender.myMain.input, BRYRender.myTips.input]).toEqual([input, input]);
  }
});

test.each<[name: string, way: number, time: number, moved: number, opened: string[]]>([
  ['a tap', 0, 400, 0, ['open chat']],
  ['a tap with a trembling finger', 5, 400, 0, ['open chat']],
  ['a long press', 0, 600, 0, []],
  ['a movement', 30, 400, 30, []],
])('the chat button after %s', (_name, way, time, moved, opened) => {
  const { btnChat } = bar.view;
  const { x, y } = btnChat.toStage(btnChat.width / 2, btnChat.height / 2);
  const before = { x: btnChat.x, y: btnChat.y };
  stage.pointer.press(x, y);
  bench.run(time);
  stage.pointer.move(x + way, y - way);
  stage.pointer.release(x + way, y - way);
  bench.run(300);
  expect(done).toEqual(opened);
  expect([btnChat.x - before.x, before.y - btnChat.y]).toEqual([moved, moved]);
});

test.each([window, strictWindow])('the chat button makes room for windows', async (one) => {
  await bench.open(one);
  bench.run(20);
  expect(bar.view.btnChat.visible).toBe(false);
  one.closeMe();
  bench.run(20);
  expect(bar.view.btnChat.visible).toBe(true);
});

test('the offer of buffs stays until it is taken back', () => {
  const offers: unknown[] = [];
  doors.autoSelectBuff = (offer) => offers.push(offer);
  const offer = { buffs: [1, 2, 3] };
  bar.tipEndless(true, offer);
  expect([bar.buffInfo, bar.view.btnTipEndless.visible, offers]).toEqual([offer, true, [offer]]);
  bar.tipEndless(false, offer);
  expect([bar.buffInfo, bar.view.btnTipEndless.visible, offers]).toEqual([null, false, [offer]]);
});
