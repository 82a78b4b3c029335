/** Which part of the battlefield is in view. */
import { Const } from '../Const';
import type { Point } from '../data/records';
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
  // What the bar covers may lie beyond the field.
  campaign.scr_y = held(y, SRPGApp.screen_size_y - campaign.covered, campaign.map_height);
}

/** Seen with a tile around it, as far as the field goes. */
function isInView(campaign: SRPGHistory, unit: HistoryActor): boolean {
  const { scr_x, scr_y } = campaign;
  campaign.CheckPosActor(unit);
  const isSeen = campaign.scr_x === scr_x && campaign.scr_y === scr_y;
  Object.assign(campaign, { scr_x, scr_y });
  return isSeen;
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
  /** A view that was left. */
  LookBack({ x, y }: Point): void {
    look(this, x, y);
  },
  /** As many of these as fit; where all of them are seen already, the view stays. */
  ShowUnits(units: readonly HistoryActor[]): void {
    const present = units.filter(({ hide }) => hide !== 1);
    const seen = () => present.filter((unit) => isInView(this, unit)).length;
    const here = { x: this.scr_x, y: this.scr_y, count: seen() };
    if (here.count === present.length) return;
    const views = present.map((unit) => {
      this.CenterActor(unit);
      return { x: this.scr_x, y: this.scr_y, count: seen() };
    });
    this.LookBack(views.reduce((best, view) => (view.count > best.count ? view : best), here));
  },
  /** The chosen unit never stands beneath its own bar. */
  KeepFree(pixels: number): void {
    if (pixels === this.covered) return;
    this.covered = pixels;
    const lower = pixels && this.cur_actor ? (this.cur_actor.y + 1) * TILE + pixels - SRPGApp.screen_size_y : 0;
    look(this, this.scr_x, Math.max(this.scr_y, lower));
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
