export { dailyPictures as pictures } from '../ui/recharge';
