/*
 * Drives `MapSwitchTool` through battle rows and their absence, and checks who reacts to the
 * change. The current activity and all registrations are static, so both tests share them: the
 * first must end back at home, because the second expects its bindings to be judged there first.
 */
import { expect, test, vi } from 'vitest';
import { create, Sprite } from '#engine';
import { TplBase } from '#src/game/resource/pattern/resource/templates/TplBase';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import { fillTable } from '#tests/fillTable';
import { ScreenBench } from '#tests/ScreenBench';
import { ManagerBase } from '../ManagerBase';
import { MapActType } from './MapActType';
import { MapSwitchTool } from './MapSwitchTool';
import { ActHideTpl } from './tpl/ActHideTpl';

new ScreenBench();
TplBase.registerTpl(TplType.ACT_HIDE, ActHideTpl);
fillTable(
  TplType.ACT_HIDE,
  { 索引: 1, 活动地图类型: '1|3', 活动中显示: 1 },
  { 索引: 2, 活动地图类型: '3', 活动中显示: 0 },
);
const battle = (mapActType: number) => ({ mapActType, bgm: '0' });

test('features hear when the player enters and leaves', () => {
  const heard: string[] = [];
  const tell = (what: string) => () => heard.push(`${what}@${MapSwitchTool.mapActID}`);
  MapSwitchTool.addInOutActHandler(MapActType.MAIN_TOWN, tell('home'), tell('away'));
  MapSwitchTool.addInOutActHandler(MapActType.ARENA, tell('fight'), tell('over'));
  // The id is replaced before the handlers run, so even the leaving one already sees 3. The
  // repeated call changes nothing and stays silent; without a row the activity falls back to -1.
  MapSwitchTool.handleMapChange(battle(MapActType.ARENA));
  MapSwitchTool.handleMapChange(battle(MapActType.ARENA));
  MapSwitchTool.handleMapChange();
  expect(heard).toEqual(['away@3', 'fight@3', 'over@-1', 'home@-1']);
});

test('pieces and windows show by their rules', () => {
  const [inside, outside] = [new Sprite(), new Sprite()];
  const window = create(class extends ManagerBase {});
  const hide = vi.spyOn(window, 'hideMe');
  MapSwitchTool.bindHideInAct(inside, 1);
  MapSwitchTool.bindHideInAct(outside, 2);
  MapSwitchTool.bindHideInAct(window, 2);
  // No row 99 exists, so this binding is dropped and adds no `hideMe` call.
  MapSwitchTool.bindHideInAct(window, 99);
  // At home (-1) neither list matches: rule 1 shows only inside its activities and hides, rule 2
  // hides only inside and shows. In the arena (3) both flip.
  const shown = [[inside.visible, outside.visible]];
  MapSwitchTool.handleMapChange(battle(MapActType.ARENA));
  shown.push([inside.visible, outside.visible]);
  expect(shown).toEqual([
    [false, true],
    [true, false],
  ]);
  expect(hide.mock.calls).toEqual([
    [null, false],
    [null, true],
  ]);
});
