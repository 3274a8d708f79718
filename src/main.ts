import './engine/core/missing';
import { page, stage } from '#engine';
import { Quorvane } from './Quorvane';

// Everything after the renderer's start runs in one go.
stage.start(document.body, { overPage: true }).then(
  () => new Quorvane(),
  () => page.alert('您的浏览器不支持WebGL，无法进入游戏'),
);
