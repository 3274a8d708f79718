import type { BootSettings } from '#src/vemo/tools/GameArgs';

/** Login values of the page; its own query can set each of them. */
const loginValues = {
  username: 't1',
  time: '1',
  sign: 's',
  cm: '1',
  agent: 'a',
  ext: 'e',
  clienttype: 'c',
  gameid: '1',
  subchannel: '1',
  giftID: '0',
  rechargeOSType: '1',
  test: '0',
};

/**
 * The client takes every coded byte for a character, as publishers sign their values: only what
 * would end a value is coded.
 */
const coded = (value: string) => value.replace(/[%&=]/g, encodeURIComponent);

/**
 * Boot settings of the page while the local server serves it: "?username=drop-1.3" logs in as that
 * account, "?cver=BRENMOOR" starts that edition, "?debug=true" has the tools and marks of developers.
 */
export function pageSettings(origin: string, query: string) {
  const login = new URLSearchParams(loginValues);
  for (const [key, value] of new URLSearchParams(query)) login.set(key, value);
  if (!login.has('account')) login.set('account', login.get('username')!);
  return {
    res: './',
    cver: login.get('cver') ?? 'PELLAM',
    urlVal: `?${[...login].map(([name, value]) => `${name}=${coded(value)}`).join('&')}`,
    debug: login.get('debug') ?? 'false',
    cmdDebug: 'true',
    log: login.get('log') ?? 'ALL',
    recharge: 'true',
    clanScreens: 'true',
    jewelWorkshop: 'true',
    skinShop: 'true',
    takeaway: 'true',
    loadUI: 'true',
    cp_pfAPIHost: origin,
    dataHost: `${origin}/`,
    sendPointPath: 'statistics.php',
    testRechargeHost: origin,
    commentURL: `${origin}/getComment.php`,
  } satisfies BootSettings;
}
