/** The picture of an object on the battlefield: a fire, banners, smoke or a barrier. */
import { FrameAnimation } from '../../engine/clips/FrameAnimation';
import { DisplayNode } from '../../engine/display/DisplayNode';
import { Const } from '../Const';
import type { MapElem } from '../campaign/MapElem';
import { SRPGApp } from '../SRPGApp';

const FRAME_MS = 500;
/** Scale of the pictures, which have a third of the field's resolution. */
const ENLARGED = 3;

const marks = (...numbers: readonly number[]) => numbers.map((mark) => SRPGApp.getGlobalResPath(`Mark/${mark}.png`));
const gate = (number: number) => [SRPGApp.getGameAssetsPath(`img/Gate/${number}.png`)];

const FIRST_GATE = 4;
/** Frames by type of object. Type 3 only changes the ground, so it has none. */
const frames: Readonly<Record<number, () => string[]>> = {
  0: () => marks(23, 24, 25, 26),
  1: () => marks(27, 28),
  2: () => marks(66, 67),
  3: () => [],
  27: () => gate(49),
  28: () => gate(49),
  37: () => gate(67),
  38: () => gate(67),
};
const picturesOf = (kind: number) => frames[kind]?.() ?? (kind < FIRST_GATE ? [] : gate((kind - FIRST_GATE) * 2 + 1));

export class MapElemSprite extends DisplayNode {
  constructor(readonly element: MapElem) {
    super();
    const { xx, yy, barrier_id } = element;
    // The picture of a gate is three tiles wide and high, with the gate on the middle tile.
    const border = SRPGApp.modConst.IS_SMALL_GATE || barrier_id < FIRST_GATE ? 0 : 1;
    this.place((xx - border) * Const.SCENE_TILE_WIDTH, (yy - border) * Const.SCENE_TILE_WIDTH);
    this.addChild(new FrameAnimation(picturesOf(barrier_id), FRAME_MS, true).scale(ENLARGED));
  }
}
