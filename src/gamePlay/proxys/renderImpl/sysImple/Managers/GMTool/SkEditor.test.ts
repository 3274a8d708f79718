import { beforeAll, expect, test, vi } from 'vitest';
import type { TextInput } from '#engine';
import { SendMsgTools } from '#src/game/bry/render/sysTools/utils/SendMsgTools';
import { TplBase } from '#src/game/resource/pattern/resource/templates/TplBase';
import { TplTable } from '#src/game/resource/pattern/resource/templates/TplTable';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import { fillTable } from '#tests/fillTable';
import { ScreenBench } from '#tests/ScreenBench';
import { readRows } from '#tools/tables/readRows';
import { SkillTpl } from '../combat/tpl/SkillTpl';
import { SkEditor } from './SkEditor';
import type { SkEditorModel } from './SkEditorModel';

const bench = new ScreenBench();
bench.logIn();
TplBase.registerTpl(TplType.SKILL, SkillTpl);
const rows = readRows(TplType.SKILL);
fillTable(TplType.SKILL, ...rows);
const id = Number(rows[0]!.技能id);
const message = vi.spyOn(SendMsgTools, 'message').mockImplementation(() => {});

beforeAll(() => bench.open(SkEditor.getMe()));

const skill = () =>
  TplTable.getTbl(TplType.SKILL)
    .getTplInfo(id)!
    .find((row) => !!row)!;

/** Types into a field, then taps the button beside it. */
function enter(
  field: 'iSkillID' | 'inputModel' | 'inputMotion',
  text: string,
  button: string,
): void {
  const { view } = SkEditor.getMe();
  view[field].text = text;
  bench.tap(view[button as 'btnDoAct']);
}

test('values of a skill are tried out and restored', () => {
  const { view } = SkEditor.getMe();
  bench.tap(view.btnEditSkill);
  for (const [typed, answer] of [
    ['', '先输入技能id'],
    ['abc', '无法查到技能信息，确认id是否正确'],
    ['999999999', '无法查到技能信息，确认id是否正确'],
  ] as const) {
    enter('iSkillID', typed, 'btnLoadSkillTpl');
    expect(message).toHaveBeenLastCalledWith(answer);
  }
  enter('iSkillID', String(id), 'btnLoadSkillTpl');
  const before = { ...skill() };
  bench.run(20);
  const field = view.listSkillArgs.cells[0]!.childByName('iArgValue') as TextInput;
  field.type = 'text';
  field.edit('12x');
  bench.tap(view.btnModSkill);
  bench.tap(view.btnModSkill);
  expect(skill()).toEqual({ ...before, flyEndOffLen: 12 });
  bench.tap(view.btnRestSkill);
  expect(skill()).toEqual(before);
  bench.tap(view.btnBack2Eff);
});

test('a figure moves to the middle before it attacks', () => {
  const { view } = SkEditor.getMe();
  enter('inputModel', '1_0_1202', 'btnAddModel');
  const [model] = view.boxModel1_0.children as SkEditorModel[];
  enter('inputMotion', '1_0', 'btnDoAct');
  enter('inputMotion', '1_3_attack', 'btnDoAct');
  enter('inputMotion', '1_0_attack_1', 'btnDoAct');
  bench.run(290);
  expect(model!.motion).toBe('idle');
  bench.run(30);
  expect(model!.motion).toBe('attack');
  expect(model!.toStage(0, 0).x).toBeCloseTo(view.boxCenter.toStage(0, 0).x);
});
