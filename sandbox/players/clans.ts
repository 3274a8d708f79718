import { PlayerState } from '../PlayerState';

interface Clan {
  id: number;
  name: string;
}

/** The clan that somebody belongs to, null for none. */
export const clans = new PlayerState<Clan | null>(() => ({ id: 7, name: '望川客' }));
