/*
 * Plays the card and the rename window against a sandboxed server. Requests gather in the bench
 * until an exchange answers them, so the tests can look at the state before and after an answer.
 * Each test starts with a new account, a free rename and the card open. The two windows and the
 * spies are shared by all tests, which is why the setup resets what they hold.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import settings from '#sandbox/features/settings';
import { LoginInfo } from '#src/game/bry/login/business/LoginInfo';
import { MyLogicData } from '#src/game/bry/render/sysTools/utils/MyLogicData';
import { SendMsgTools } from '#src/game/bry/render/sysTools/utils/SendMsgTools';
import { TplBase } from '#src/game/resource/pattern/resource/templates/TplBase';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import { WealthType } from '#src/gamePlay/proxys/logicImpl/types/WealthType';
import { HeroBench } from '#tests/HeroBench';
import { SysRef } from '../../SysRef';
import { CityChatTpl } from '../chat/CityChatTpl';
import { ItemCmd } from '../item/ItemCmd';
import { MessageBox } from '../messageBox/MessageBox';
import { SoundCtrl } from '../sound/SoundCtrl';
import { RenamePanel } from './RenamePanel';
import { RoleInfoManager } from './RoleInfoManager';

// The area picker reads the city table as it is made, so the table's class is registered before
// the card first opens.
TplBase.registerTpl(TplType.CITY, CityChatTpl);

const bench = new HeroBench({ soundCtrl: SoundCtrl, roleInfoManager: RoleInfoManager }, [settings]);
const card = SysRef.roleInfoManager;
const rename = RenamePanel.getMe();
const message = vi.spyOn(SendMsgTools, 'message').mockImplementation(() => {});
const question = vi.spyOn(MessageBox, 'showMsg').mockReturnValue(null as never);

/**
 * Values of bits 4, 5 and 6 of the settings word, not their positions.
 */
const [effects, music, melting] = [16, 32, 64];

let account = 0;

beforeEach(async () => {
  bench.play(`card-${++account}`);
  // The window is shared and keeps a flag it already holds, so a rename paid for in one test would
  // otherwise cost a card in the next.
  rename.First = true;
  await bench.open(card);
  // Comes after the opening, so that the tests count only messages of their own.
  message.mockClear();
});

test('sound is switched when the card closes; the other switches stay', async () => {
  bench.notice('2.27', { dwUserConfig: effects | music | melting });
  card.closeMe();
  // The draft equals the word of 112 just received, so closing has nothing to send.
  expect(bench.sent).toEqual([]);
  await bench.open(card);
  bench.tap(card.view.checkMusic);
  card.closeMe();
  bench.exchange();
  expect([card.EffOn, card.MusicOn, card.AutoMelt]).toEqual([true, false, true]);
});

test('a card that opens before the server has answered shows the answer', async () => {
  bench.tap(card.view.checkMusic);
  card.closeMe();
  await bench.open(card);
  bench.exchange();
  // The reopened card was not touched and took over the answer, so this second closing must add no
  // request.
  card.closeMe();
  expect([card.MusicOn, bench.sent]).toEqual([false, []]);
});

test('the player says where he lives', () => {
  const { listProvince, listCity, labCity, labCityField } = card.view;
  bench.tap(labCityField);
  expect(message).toHaveBeenCalledWith('请先选择省份');
  listProvince.selectedIndex = 2;
  expect(labCity.text).toBe('杭州');
  bench.tap(labCityField);
  // The first city was chosen along with the province, so this tap changes no index; the list must
  // fold all the same.
  bench.tap(listCity.cells[0]!);
  expect(card.view.boxCity.visible).toBe(false);
  listCity.selectedIndex = 1;
  card.closeMe();
  bench.exchange();
  expect(card.AreaID).toBe(4);
});

test('another portrait is told to the player; the same one is not', () => {
  card.changeSetting('headId', 2);
  bench.exchange();
  expect(message.mock.calls).toEqual([['更换成功']]);
  // The server answers again, but the look is equal to the stored one, so the count of messages
  // stays at 1.
  card.changeSetting('headId', 2);
  bench.exchange();
  expect([message.mock.calls.length, MyLogicData.role.feature!.head]).toEqual([1, 2]);
});

test('a figure that is chosen before the answer to a new portrait leaves that alone', () => {
  card.changeSetting('headId', 2);
  card.changeSetting('bodyId', 3);
  // The second request is held back while the first waits for its answer. It is built after that
  // answer, which is how portrait 2 survives the choice of figure 3.
  expect(bench.sent).toHaveLength(1);
  bench.exchange();
  bench.run(200);
  bench.exchange();
  expect(MyLogicData.role.feature).toMatchObject({ head: 2, model: 3 });
});

test('a level that rises is told on the open card', () => {
  const { labLev, labVIPLev } = card.view;
  const level = () => [labLev.text, labVIPLev.text];
  MyLogicData.data.wealth.sv(WealthType.LEVEL, 9);
  // Changed data alone redraw nothing; the open card waits for this notice, and for the one on the
  // VIP level below.
  bench.call('masterLevelChange');
  expect(level()).toEqual(['9', 'V1']);
  MyLogicData.role.feature!.btVipLev = 12;
  bench.call('vipLevChange');
  expect(level()).toEqual(['9', 'SV2']);
});

test('the first new name is free, the next one costs a card', async () => {
  const call = async (name: string) => {
    await bench.open(rename);
    rename.view.inputName.text = name;
    bench.tap(rename.view.btnDone);
    // A second tap before the answer must not ask again, hence fewer than two requests.
    bench.tap(rename.view.btnDone);
    expect(bench.sent.length).toBeLessThan(2);
    bench.exchange();
  };
  // Six characters are 18 bytes, well within 30, so it is the width that refuses this name.
  await call('一二三四五六');
  expect(message).toHaveBeenLastCalledWith('角色名过长');
  await call('小舟');
  expect([LoginInfo.loginRole, rename.isOpen]).toEqual(['s1.小舟', false]);
  // The free rename is used up and there is no card, so the server refuses: the old name stays and
  // the price is shown.
  await call('大舟');
  expect([LoginInfo.loginRole, rename.view.labFirst.visible]).toEqual(['s1.小舟', false]);
  bench.tap(rename.view.btnDone);
  // A lost connection brings no answer, yet the button has to work again.
  bench.loseLine();
  expect(rename.view.btnDone.disabled).toBe(false);
  expect(question.mock.lastCall![0]).toBe('改名卡不足，请前往购买');
  expect(rename.view.labOwn.text).toBe('0');
  vi.spyOn(MyLogicData.data.bag, 'getItemCountByBaseId').mockReturnValue(1);
  // The mocked count shows only after the bag's notice and a little time, without reopening the
  // window.
  bench.call(ItemCmd.UPDATE_BAG_ITEM);
  bench.run(20);
  expect(rename.view.labOwn.text).toBe('1');
});
