import { nativeShell, page } from '#engine';
import { Global } from '#src/game/bry/bootstrap/Global';
import { LoginInfo } from '#src/game/bry/login/business/LoginInfo';
import { SendMsgTools } from '#src/game/bry/render/sysTools/utils/SendMsgTools';
import { DRQAPI } from './DRQAPI';

/** An order that the web API has prepared. */
export type Order = Record<string, string>;

/** What a kit tells of a payment, each in its own way. */
interface Outcome {
  code?: number;
  errno?: number;
  msg?: string;
}

type Told = (outcome: Outcome) => void;

/** The payment kit of a publisher; each has some of these operations. */
export interface PaymentKit {
  pay(order: unknown, ...more: unknown[]): void;
  charge: { pay(order: Order): void };
  emit(event: 'buyStart', order: Order): void;
  /** Prepares a code that the player scans to pay. */
  init(order: Order, told: Told): void;
  showCode(): void;
}

type HandOff = (order: Order, kit: PaymentKit) => void;

const failure = '充值失败';

const results: { readonly [code: number]: string | undefined } = {
  0: '支付成功',
  [-1]: '支付取消',
  [-2]: '其他错误',
  [-3]: '参数错误',
  [-4]: '支付结果请求超时',
  [-5]: '非足额支付（充值成功，未完成支付）',
  [-6]: '初始化失败',
};

const alertIf = (failed: boolean) => failed && page.alert(failure);

const floatIf = (failed: boolean, text = failure) => failed && SendMsgTools.message(text);

/** The kit takes the whole order, and `told` says what the player hears of the outcome. */
const whole =
  (told?: Told): HandOff =>
  (order, kit) =>
    told ? kit.pay(order, told) : kit.pay(order);

/**
 * The ways in which publishers take a prepared order. The facade of an edition calls that of its
 * publisher from `processSDKRecharge`, with the order that `parseJsonRet` has read.
 */
export const handOffs = {
  whole: whole(),
  wholeUnheard: whole(() => {}),
  wholeNegativeFails: whole(({ code = 0 }) => alertIf(code < 0)),
  wholeOneSucceeds: whole(({ code }) => alertIf(code !== 1)),
  wholeErrorNumber: whole(({ errno = 0 }) => floatIf(errno !== 0)),
  wholeMessage: whole(({ msg }) => floatIf(!!msg, msg)),
  wholeResultCode: whole(({ code = 0 }) => floatIf(code in results, results[code])),
  wholeByEvent: (order, kit) => kit.emit('buyStart', order),
  wholeCharge: (order, kit) => kit.charge.pay(order),

  /** Some take single fields, by their places. */
  product: ({ appid, productid, amount, account, role, ext }, kit) =>
    kit.pay(appid, productid, amount, account, role, ext),
  item: ({ appid, itemid, amount, account, role, ext }, kit) =>
    kit.pay(appid, itemid, amount, account, role, ext),

  /** The parent page takes the order. */
  parentPage: ({ money = '', extra = '' }) => DRQAPI.sendRecharge({ money, extra }),

  /** A page of the publisher gets all fields in its address. */
  payPage: openPayPage,
  /** The same outside the publisher's own app. */
  payPageOrApp: (order, kit) => (nativeShell.inside ? kit.pay(order) : openPayPage(order)),

  scannedCode: (order, kit) => kit.init(order, ({ code }) => code === 1 && kit.showCode()),
} satisfies Record<string, HandOff>;

function openPayPage({ url = '', ...fields }: Order): void {
  page.openUrl(`${url}?${new URLSearchParams(fields)}`);
}

/** The order stands inside the answer, beside a flag that is 1 for success. */
export function payNested(answer: string, kit: PaymentKit): void {
  try {
    const { result, data } = JSON.parse(answer) as { result: number; data: Order };
    if (result === 1) kit.pay(data);
  } catch {
    page.alert('预充值返回内容错误');
  }
}

/** Without a prepared order: the publisher knows the goods by a number of its own. */
export function payById(payId: string, kit: PaymentKit): void {
  const { srvCfg, loginRole, mpf } = LoginInfo;
  const order = `${Global.CVER}${Math.floor(Date.now() / 1000)}`;
  kit.pay(payId, order, `${srvCfg?.id}|${encodeURIComponent(loginRole)}|${mpf}`);
}
