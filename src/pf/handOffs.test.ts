/*
 * Runs the hand-offs of prepared orders against fake payment kits and compares what the kit
 * receives and what the player is told. The alert and the floating message are replaced once for
 * the whole file, and the tests read the texts from their recorded calls.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { page } from '#engine';
import { SendMsgTools } from '#src/game/bry/render/sysTools/utils/SendMsgTools';
import { handOffs, type PaymentKit, payNested } from './handOffs';

const alerted = vi.spyOn(page, 'alert').mockReturnValue();
const floated = vi.spyOn(SendMsgTools, 'message').mockReturnValue();

// Drops the recorded calls only; the replacements stay in force. Without it a row would also see
// the texts of the rows before it.
afterEach(() => vi.clearAllMocks());

/** A kit that tells this outcome of every payment at once. */
function kitTelling(outcome: object) {
  // The outcome is told within the call, so the tests need not wait. `told` is optional because
  // plain `whole` passes the order alone.
  const pay = vi.fn((_order: unknown, told?: (outcome: object) => void) => told?.(outcome));
  const showCode = vi.fn();
  const init = (_order: object, told: (outcome: object) => void) => told(outcome);
  return { pay, showCode, init } as unknown as PaymentKit;
}

// The last two columns are the alerted and the floated texts. Code 0 separates the first two ways:
// `code < 0` stays silent, `code !== 1` alerts.
test.each([
  ['wholeNegativeFails', { code: -1 }, ['充值失败'], []],
  ['wholeNegativeFails', { code: 0 }, [], []],
  ['wholeOneSucceeds', { code: 0 }, ['充值失败'], []],
  ['wholeOneSucceeds', { code: 1 }, [], []],
  ['wholeErrorNumber', { errno: 3 }, [], ['充值失败']],
  ['wholeMessage', { msg: '余额不足' }, [], ['余额不足']],
  ['wholeResultCode', { code: -1 }, [], ['支付取消']],
  ['wholeResultCode', { code: 0 }, [], ['支付成功']],
  ['wholeUnheard', { code: -1 }, [], []],
] as const)('%s tells of %j', (name, outcome, alerts, floats) => {
  const kit = kitTelling(outcome);
  handOffs[name]({ id: '7' }, kit);
  // `expect.anything()` does not match undefined, so `wholeUnheard` too must hand over a callback.
  expect(kit.pay).toHaveBeenCalledWith({ id: '7' }, expect.anything());
  expect([alerted.mock.calls.flat(), floated.mock.calls.flat()]).toEqual([alerts, floats]);
});

test('the fields of an order cannot change the address of the page that is paid on', () => {
  const open = vi.spyOn(page, 'openUrl').mockReturnValue();
  handOffs.payPage({ url: 'https://pay.example', role: '李&amount=1' });
  const [url] = open.mock.lastCall!;
  // Parsed back, the role is still one pair. Unescaped, its "&amount=1" would become a second
  // field.
  expect([...new URL(url).searchParams]).toEqual([['role', '李&amount=1']]);
});

// A flag of 0 ends silently, with neither payment nor alert; only text that does not parse is
// alerted.
test.each([
  ['{"result":1,"data":{"id":"7"}}', [[{ id: '7' }]], []],
  ['{"result":0}', [], []],
  ['<html>', [], ['预充值返回内容错误']],
])('the order inside of %s', (answer, paid, alerts) => {
  const pay = vi.fn();
  payNested(answer, { pay } as unknown as PaymentKit);
  expect([pay.mock.calls, alerted.mock.calls.flat()]).toEqual([paid, alerts]);
});
