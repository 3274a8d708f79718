import type { ICmdCustomizer } from '#src/game/bry/netconnection/business/ICmdCustomizer';

/** Attributes by id out of an older message; no code uses it. */
export class AbilityCus implements ICmdCustomizer {
  customizeBody({ dwmaxhp }: { dwmaxhp: number }): { [type: number]: number } {
    return { 1: dwmaxhp };
  }
}
