export { storyPanels as pictures } from '../../story';
