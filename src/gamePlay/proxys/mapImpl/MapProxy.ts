import { clock } from '#engine';
import type { MapFacade } from '#src/game/bry/map/BRYMap';
import { Particle } from '#src/game/bry/map/particle/Particle';
import { ParticleGener } from '#src/game/bry/map/particle/ParticleGener';
import { RpcDecoderFac } from '#src/game/bry/netconnection/business/RpcDecoderFac';
import { RpcEncoderFac } from '#src/game/bry/netconnection/business/RpcEncoderFac';
import { CretMoveCus } from './cmd/CretMoveCus';
import { MapCmd } from './cmd/MapCmd';

/** The map layer. The server lets no player enter a map, so it only keeps the particles moving. */
export class MapProxy implements MapFacade {
  constructor() {
    const encoders = RpcEncoderFac.getIns();
    const decoders = RpcDecoderFac.getIns();
    encoders.registerEncoder(MapCmd.REQ_CLIENT_MAP_READY, 'nullCmd');
    // The schema files define none of the moves.
    encoders.registerEncoder(MapCmd.REQ_MOVE, 'netData.stCretMove');
    decoders.registerDecoder(MapCmd.UPDATE_MOVE, 'netData.stCretMoveRet', CretMoveCus);
    decoders.registerDecoder(MapCmd.SPACE_MOVE, 'netData.stAfterSpaceMove');
  }

  update(): void {
    ParticleGener.updateInstances(clock.now);
    Particle.updateInstances(clock.now);
  }
}
