/**
 * Marks the unit that the player is being asked about: a golden ring at its feet, its name below, and light around it.
 */

import { label } from '../../engine/controls/texts';
import { DisplayNode } from '../../engine/display/DisplayNode';
import { stageSize } from '../../engine/display/stageSize';
import { theme } from '../../engine/theme/theme';
import { Image } from '../../engine/widgets/Image';
import { Const } from '../Const';
import { unitName } from '../hud/UnitValues';
import type { HistoryActor } from '../unit/HistoryActor';
import { FEET } from './measures';

const TILE = Const.SCENE_TILE_WIDTH;
const RING = { radius: 66, flatness: 0.3 };
const PLATE = { height: 46, padding: 20, below: 2 };
/**
 * Position of the brightest point in the picture of the darkness, and the size of the picture relative to the stage, so
 * that it always covers the screen.
 */
const LIGHT = { x: 0.5, y: 0.58, size: 2.4, alpha: 0.7 };
const { goldLight, ink, seal } = theme.color;

export class Subject extends DisplayNode {
  constructor(unit: HistoryActor) {
    super();
    const name = label(unitName(unit), { size: 32, color: 'paper' });
    const width = name.textWidth + PLATE.padding * 2;
    const plate = new DisplayNode().at({ x: -width / 2, y: PLATE.below });
    plate.graphics
      .drawRoundRect(0, 0, width, PLATE.height, 8, seal, ink, 3)
      .drawRoundRect(4, 4, width - 8, PLATE.height - 8, 5, null, goldLight, 2);
    plate.addChild(name.place(PLATE.padding, (PLATE.height - name.textHeight) / 2));
    const ring = new DisplayNode().at({ y: FEET, scaleY: RING.flatness });
    ring.graphics.drawCircle(0, 0, RING.radius, null, ink, 12).drawCircle(0, 0, RING.radius, null, goldLight, 7);
    this.addChildren(dusk(), ring, plate);
    this.place(unit.xx() + TILE / 2, unit.yy() + TILE);
  }
}

function dusk(): Image {
  const [width, height] = [stageSize.width * LIGHT.size, stageSize.height * LIGHT.size];
  const shade = new Image('image/battle/dusk.png').setSize(width, height);
  return shade.at({ x: -width * LIGHT.x, y: -height * LIGHT.y - TILE / 2, alpha: LIGHT.alpha });
}
