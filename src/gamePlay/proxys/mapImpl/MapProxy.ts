import { clock } from '#engine';
import type { MapFacade } from '#src/game/bry/map/BRYMap';
import { Particle } from '#src/game/bry/map/particle/Particle';
import { ParticleGener } from '#src/game/bry/map/particle/ParticleGener';
import { RpcEncoderFac } from '#src/game/bry/netconnection/business/RpcEncoderFac';

/** The map layer. The server lets no player enter a map, so it only keeps the particles moving. */
export class MapProxy implements MapFacade {
  constructor() {
    RpcEncoderFac.getIns().registerEncoder('2.5', 'nullCmd');
  }

  update(): void {
    ParticleGener.updateInstances(clock.now);
    Particle.updateInstances(clock.now);
  }
}
