export { vipPictures as pictures } from '../ui/recharge';
