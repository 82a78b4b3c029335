/** Which part of the battlefield is in view. */
import { Const } from '../Const';
import { SRPGApp } from '../SRPGApp';
import type { HistoryActor } from '../unit/HistoryActor';
import type { SRPGHistory } from './SRPGHistory';

const TILE = Const.SCENE_TILE_WIDTH;

/** Within the map. */
const held = (position: number, view: number, tiles: number) => Math.max(0, Math.min(position, tiles * TILE - view));

const centred = (tile: number, view: number) => tile * TILE + TILE / 2 - view / 2;

/** Moved just so far that the tiles before and behind it are seen too. */
function shown(position: number, tile: number, view: number): number {
  const forward = Math.max(position, (tile + 2) * TILE - view);
  return Math.min(forward, (tile - 1) * TILE);
}

function look(campaign: SRPGHistory, x: number, y: number): void {
  campaign.scr_x = held(x, SRPGApp.screen_size_x, campaign.map_width);
  campaign.scr_y = held(y, SRPGApp.screen_size_y, campaign.map_height);
}

/** Room before a map that is smaller than the view, as on an upright phone: it stands in the middle. */
export function roomAround({ map_width, map_height }: SRPGHistory): { x: number; y: number } {
  const room = (view: number, tiles: number) => Math.max(0, (view - tiles * TILE) / 2);
  return { x: room(SRPGApp.screen_size_x, map_width), y: room(SRPGApp.screen_size_y, map_height) };
}

export const Camera = {
  /** The same view, as far as the field goes. */
  lookAgain(): void {
    look(this, this.scr_x, this.scr_y);
  },
  CenterPos(x: number, y: number): void {
    look(this, centred(x, SRPGApp.screen_size_x), centred(y, SRPGApp.screen_size_y));
  },
  CheckPos(x: number, y: number): void {
    look(this, shown(this.scr_x, x, SRPGApp.screen_size_x), shown(this.scr_y, y, SRPGApp.screen_size_y));
  },
  CenterActor({ x, y }: HistoryActor): void {
    this.CenterPos(x, y);
  },
  CheckPosActor({ x, y }: HistoryActor): void {
    this.CheckPos(x, y);
  },
} satisfies ThisType<SRPGHistory>;
