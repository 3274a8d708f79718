export { chat as pictures } from '../ui/chat';
