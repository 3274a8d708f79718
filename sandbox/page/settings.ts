// Boot settings of the page while the local server serves it. The page's own query can set each
// login value: "?username=drop-1.3" logs in as that account.
const { origin, search } = location;
const asked = new URLSearchParams(search);
const username = asked.get('username') ?? 't1';
const login = new URLSearchParams({
  username,
  account: username,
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
});
for (const [key, value] of asked) login.set(key, value);

globalThis.gameArgs = {
  res: './',
  cver: 'PELLAM',
  urlVal: `?${login}`,
  debug: 'true',
  cmdDebug: 'true',
  log: 'ALL',
  resCfgVer: '1.0',
  recharge: 'true',
  loadUI: 'true',
  cp_pfAPIHost: origin,
  dataHost: `${origin}/`,
  testRechargeHost: origin,
  commentURL: `${origin}/getComment.php`,
};

export {};
