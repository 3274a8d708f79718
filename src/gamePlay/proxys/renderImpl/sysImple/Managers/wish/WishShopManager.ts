import { ManagerBase } from '../ManagerBase';

/** Holds the place of a shop of the altar, which sells in the main shop. */
export class WishShopManager extends ManagerBase {}
