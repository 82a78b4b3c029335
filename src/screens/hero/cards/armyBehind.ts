/** The army behind the pages of the heroes. It fills everything below the header. */
import { stageSize } from '../../../engine/display/stageSize';
import { Image } from '../../../engine/index';

const SCENE = { width: 1920, height: 972 };
const HEADER = 108;

export function armyBehind(): Image {
  const zoom = Math.max(stageSize.width / SCENE.width, (stageSize.height - HEADER) / SCENE.height);
  const scene = new Image('image/roster/muster.jpg');
  return scene.at({ centerX: 0, bottom: 0, width: SCENE.width * zoom, height: SCENE.height * zoom, solid: true });
}
