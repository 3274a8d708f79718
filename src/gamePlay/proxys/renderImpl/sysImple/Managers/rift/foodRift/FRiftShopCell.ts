import { OfferCell } from '../../mythShop/shared/OfferCell';

/** Something that a merchant of the dreamland sells. */
export class FRiftShopCell extends OfferCell {}
