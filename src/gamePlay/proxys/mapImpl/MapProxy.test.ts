import { expect, test, vi } from 'vitest';
import { RpcDecoderFac } from '#src/game/bry/netconnection/business/RpcDecoderFac';
import { RpcEncoderFac } from '#src/game/bry/netconnection/business/RpcEncoderFac';
import { Logger } from '#src/vemo/tools/log/Logger';
import { MapProxy } from './MapProxy';

test('the moves are registered, though no schema defines them', () => {
  const encoders = new RpcEncoderFac();
  const decoders = new RpcDecoderFac();
  const error = vi.spyOn(Logger.getMe(), 'error').mockImplementation(() => {});
  new MapProxy({ send: vi.fn(), getContext: { getLeaderByTotem: () => null } });
  encoders.getEncodeData('2.15', {});
  for (const code of ['2.16', '2.18']) decoders.getDecodeData(code);
  expect(error.mock.calls.flat()).toEqual([
    'cmd def is not found, cmd:2.15 cmdPath:netData.stCretMove',
    'cmd def is not found, cmd:2.16 cmdPath:netData.stCretMoveRet',
    'cmd def is not found, cmd:2.18 cmdPath:netData.stAfterSpaceMove',
  ]);
});
