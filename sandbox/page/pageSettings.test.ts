/*
 * Sends account names through pageSettings and back through LoginInfo; the last one must not
 * replace the sign with its own.
 */
import { expect, test } from 'vitest';
import { LoginInfo } from '#src/game/bry/login/business/LoginInfo';
import { pageSettings } from './pageSettings';

test.each(['李白', 'a b+c', '50%25&sign=x'])('the account %s logs in under its name', (name) => {
  LoginInfo.parseInfo(pageSettings('', `?username=${encodeURIComponent(name)}`).urlVal);
  expect([LoginInfo.qid, LoginInfo.account, LoginInfo.sign]).toEqual([name, name, 's']);
});
