export { takeawayPictures as pictures } from '../ui/takeaway';
