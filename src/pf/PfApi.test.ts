/*
 * Checks how the base facade words an amount of money and how an order text reaches the portal
 * pages. The order test replaces the posting call and fills the shared settings and login data
 * first, because the text and its targets are read from them.
 */
import { expect, test, vi } from 'vitest';
import { page } from '#engine';
import { LoginInfo } from '#src/game/bry/login/business/LoginInfo';
import type { ServerRecord } from '#src/game/bry/login/business/ServerRecord';
import { buildSettings } from './buildSettings';
import { DRQAPI } from './DRQAPI';
import { PfApi } from './PfApi';

test.each([
  [0, '0'],
  [9999, '9999'],
  [10000, '1万'],
  [10001, '1.00万'],
  [25000, '2.50万'],
])("%d of the publisher's money reads %s", (money, text) => {
  expect(new PfApi().getPfMoneyStr(money)).toBe(text);
});

test('an order goes to every page of the portal and to nobody else', () => {
  const post = vi.spyOn(page, 'postToParent').mockImplementation(() => {});
  buildSettings.portalOrigins = ['https://a.example', 'https://b.example'];
  Object.assign(LoginInfo, { appID: '5', qid: 'q', srvCfg: { id: 3 } as ServerRecord });
  DRQAPI.sendRecharge({ money: 6, extra: 'x' });
  const text = 'game_id=5&user_id=q&server_id=3&money=6&extra_param=x';
  expect(post.mock.calls).toEqual([
    [text, 'https://a.example'],
    [text, 'https://b.example'],
  ]);
});
