// The classes that the layouts of the login name.
export { FillStage } from '#src/customUI/FillStage';
export { ScaleButton } from '#src/customUI/ScaleButton';
export { SrvItem } from './SrvItem';
export { SrvSecItem } from './SrvSecItem';
export { SrvSecList } from './SrvSecList';
