import { expect, it } from 'vitest';
import { readSchemas } from '#sandbox/protocol/schemas';
import { ResourceStored } from '#src/game/resource/pattern/resource/stored/ResourceStored';
import { Logger } from '#src/vemo/tools/log/Logger';
import { LogLevel } from '#src/vemo/tools/log/LogLevel';
import type { ICmdCustomizer } from './ICmdCustomizer';
import { RpcDecoderFac } from './RpcDecoderFac';
import { RpcEncoderFac } from './RpcEncoderFac';

Logger.getMe().level = LogLevel.OFF;
ResourceStored.pbRoot = readSchemas();
const encoders = new RpcEncoderFac();
const decoders = new RpcDecoderFac();

it.each([
  [
    'texts and ids above 2^53',
    'stUserSelPlayer',
    { szName: '江湖少侠', onlyId: '9007199254740993' },
  ],
  ['negative 64-bit ids', 'stUserSelPlayer', { szName: '', onlyId: '-9007199254740993' }],
  ['exact 64-bit ids', 'stUserSelPlayer', { szName: '甲', onlyId: 4503599627370497 }],
  [
    'the largest unsigned ids',
    'stClanBattleMembers',
    { clanId: 4294967295, memberOnlyId: [1, '18446744073709551615'] },
  ],
  ['negative numbers', 'stUserReLoginRet', { nErrorCode: -41, nSvrZoneid: 3 }],
  ['fractions', 'stAbility', { valuedetail: [0.5, -1e100] }],
  ['flags and lists of them', 'pbDisplayFormation', { scoreVal: 7, onlyId: [1, -2], ishide: true }],
  [
    'messages in messages',
    'stUserUpdateToken',
    {
      tokencheck: 1,
      logintoken: {
        createtime: 1,
        updatetime: 2,
        tokencheck: 3,
        ip: 4,
        loginsvr_id: 5,
        tmp: 6,
        dwtmpid: 7,
      },
    },
  ],
  ['an absent message', 'stUserUpdateToken', { tokencheck: 1, logintoken: null }],
])('%s come back as they went', (name, message, body) => {
  encoders.registerEncoder(name, `netData.${message}`);
  decoders.registerDecoder(name, `netData.${message}`);
  expect(decoders.getDecodeData(name, encoders.getEncodeData(name, body)!)).toEqual(body);
});

it.each([
  ['s1.沈青梧', 's1.沈青梧'],
  ['<b>{c:f00 点}</b>&', '<b>{c:f00 点}</b>&'],
  ['沈青\u200b\u2060梧', '沈青□梧'],
  ['沈青梧\u3164', '沈青梧□'],
  ['沈青梧 ', '沈青梧□'],
  ['\u202e甲\n乙  丙 丁', '□甲□乙□丙 丁'],
  ['长'.repeat(5000), `${'长'.repeat(18)}…`],
])('the name %j is seen as %j, and goes back as it was', (name, shown) => {
  const [list, request] = ['stRelationGetListRet', 'stGiveGiftsToFriends'];
  decoders.registerDecoder(list, `netData.${list}`);
  encoders.registerEncoder(request, `netData.${request}`);
  const schemas = ResourceStored.pbRoot!;
  const row = { friendlist: [{ szName: name }] };
  const heard = decoders.getDecodeData(list, schemas.encode(`netData.${list}`, row));
  expect(heard).toMatchObject({ friendlist: [{ szName: shown }] });
  const bytes = encoders.getEncodeData(request, { sznames: [shown] })!;
  expect(schemas.decode(`netData.${request}`, bytes)).toEqual({ sznames: [name] });
});

it('refuses a code that it has, and keeps the first message', () => {
  encoders.registerEncoder('9.1', 'nullCmd');
  expect(() => encoders.registerEncoder('9.1', 'netData.pbPong')).toThrow(
    '通信包注册冲突，包头：9.1 包路径：netData.pbPong',
  );
  expect(encoders.getEncodeData('9.1', { szName: 'left out' })).toEqual(new Uint8Array());
  decoders.registerDecoder('9.1', 'netData.pbPing');
});

it('reshapes bodies before encoding and after decoding', () => {
  class Doubler implements ICmdCustomizer {
    customizeBody(body: { nErrorCode: number } | null): object {
      return { nErrorCode: 2 * (body?.nErrorCode ?? 21) };
    }
  }
  encoders.registerEncoder('9.2', 'netData.stUserReLoginRet', Doubler);
  decoders.registerDecoder('9.2', 'netData.stUserReLoginRet', Doubler);
  const bytes = encoders.getEncodeData('9.2', null)!;
  expect(decoders.getDecodeData('9.2', bytes)).toEqual({ nErrorCode: 84 });
});

it('refuses a body with a wrong field, and knows no message without a schema', () => {
  encoders.registerEncoder('9.3', 'netData.stUserReLoginRet');
  expect(() => encoders.getEncodeData('9.3', { nErrorCode: 'x' })).toThrow(
    'cmd body verify failed, cmd:9.3 cmdPath:netData.stUserReLoginRet',
  );
  encoders.registerEncoder('9.4', 'netData.stCretMove');
  expect(encoders.getEncodeData('9.4', {})).toBeNull();
  expect(decoders.getDecodeData('9.5')).toBeNull();
});

it.each([
  [{ tokencheck: 1, logintoken: { ip: 1 } }, null],
  [{ tokenCheck: 1 }, 'tokenCheck'],
  [{ tokencheck: 1, logintoken: { ip: 1, port: 2 } }, 'logintoken.port'],
])('of %o the value %s is told, for it is not sent', (body, expected) => {
  const told: string[] = [];
  encoders.tellStray = (text) => told.push(text);
  encoders.registerEncoder('9.6', 'netData.stUserUpdateToken');
  encoders.getEncodeData('9.6', body);
  expect(told).toEqual(
    expected
      ? [`cmd body has no field ${expected}, cmd:9.6 cmdPath:netData.stUserUpdateToken`]
      : [],
  );
});
