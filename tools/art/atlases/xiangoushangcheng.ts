export { limitShopPictures as pictures } from '../ui/limitShop';
