import { create } from '#engine';
import { NetConnectLeader } from '#src/game/bry/netconnection/NetConnectLeader';
import { ResourceStored } from '#src/game/resource/pattern/resource/stored/ResourceStored';
import type { BundleContext } from '#src/vemo/framework/BundleContext';
import type { TotemNotice } from '#src/vemo/framework/TotemNotice';
import { Logger } from '#src/vemo/tools/log/Logger';
import { LogLevel } from '#src/vemo/tools/log/LogLevel';
import { readSchemas } from '../protocol/schemas';

/** The client's connection without the rest of the client; gets every notice that it posts. */
export function startNetLeader(sendNotice: (notice: TotemNotice) => void): NetConnectLeader {
  Logger.getMe().level = LogLevel.OFF;
  ResourceStored.pbRoot = readSchemas();
  const context = {
    logger: Logger.getMe(),
    getFramework: () => ({ isDebug: false, cmdDebug: false }),
    getHeader: () => ({ totem: 'netconnection' }),
    sendNotice,
  };
  const leader = create(NetConnectLeader, context as unknown as BundleContext, 10);
  leader.start();
  return leader;
}
