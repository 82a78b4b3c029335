/** The camera: the part of the battlefield that is in view. */
import { Const } from '../Const';
import { type Point, stepsBetween } from '../data/records';
import { SRPGApp } from '../SRPGApp';
import type { HistoryActor } from '../unit/HistoryActor';
import type { SRPGHistory } from './SRPGHistory';

const TILE = Const.SCENE_TILE_WIDTH;

/** Width of the order buttons at the left edge. The field can be moved this far to the right, out from beneath them. */
const ORDERS = 180;

/** Keeps a position within the map. `least` below 0 allows so much room before its edge. */
const held = (position: number, view: number, tiles: number, least = 0) =>
  Math.max(least, Math.min(position, Math.max(0, tiles * TILE - view)));

const centred = (tile: number, view: number) => tile * TILE + TILE / 2 - view / 2;

/** Moves the view just far enough to show the tile with one more tile on each side. */
function shown(position: number, tile: number, view: number): number {
  const forward = Math.max(position, (tile + 2) * TILE - view);
  return Math.min(forward, (tile - 1) * TILE);
}

function look(campaign: SRPGHistory, x: number, y: number, least = 0): void {
  campaign.scr_x = held(x, SRPGApp.screen_size_x, campaign.map_width, least);
  // The bar at the bottom covers part of the view, so the field may end above it.
  campaign.scr_y = held(y, SRPGApp.screen_size_y - campaign.covered, campaign.map_height);
}
const lookAt = (campaign: SRPGHistory, { x, y }: Point, least: number) =>
  look(
    campaign,
    shown(campaign.scr_x, x, SRPGApp.screen_size_x),
    shown(campaign.scr_y, y, SRPGApp.screen_size_y),
    least,
  );
/** Limit that keeps the field where the player has moved it, until something else must be shown. */
const asItIs = ({ scr_x }: SRPGHistory) => Math.min(0, scr_x);

/** Tells whether a unit is in view with a tile around it, and not beneath the order buttons. */
function isInView(campaign: SRPGHistory, unit: HistoryActor): boolean {
  const { scr_x, scr_y } = campaign;
  lookAt(campaign, unit, besideOrders(campaign));
  const isSeen = campaign.scr_x === scr_x && campaign.scr_y === scr_y;
  Object.assign(campaign, { scr_x, scr_y });
  return isSeen && unit.x * TILE - scr_x >= ORDERS;
}

/** The unit that stands nearest to an enemy. */
function inFront(units: readonly HistoryActor[], enemies: readonly HistoryActor[]): HistoryActor | undefined {
  const present = enemies.filter(({ hide }) => hide !== 1);
  const away = (unit: HistoryActor) => Math.min(...present.map((enemy) => stepsBetween(enemy, unit)));
  return units.toSorted((a, b) => away(a) - away(b))[0];
}

/** Room beside a map that is smaller than the view, as on an upright phone: the map stands in the middle. */
export function roomAround({ map_width, map_height }: SRPGHistory): { x: number; y: number } {
  const room = (view: number, tiles: number) => Math.max(0, (view - tiles * TILE) / 2);
  return { x: room(SRPGApp.screen_size_x, map_width), y: room(SRPGApp.screen_size_y, map_height) };
}
/** Leftmost position of the view: it leaves room for the order buttons. */
export const besideOrders = (campaign: SRPGHistory): number => Math.min(0, roomAround(campaign).x - ORDERS);

export const Camera = {
  /** Keeps the view, but moves it back into the field if it lies outside. */
  lookAgain(): void {
    look(this, this.scr_x, this.scr_y);
  },
  /** Returns to an earlier view. */
  LookBack({ x, y }: Point): void {
    look(this, x, y, besideOrders(this));
  },
  /** Shows as many of these units as fit, and always the one in front. The view stays if all are seen already. */
  ShowUnits(units: readonly HistoryActor[]): void {
    const present = units.filter(({ hide }) => hide !== 1);
    const front = inFront(present, this.battleEnemy);
    if (!front) return;
    // The unit in front counts as much as all units together.
    const seen = () => {
      const count = present.filter((unit) => isInView(this, unit)).length;
      return isInView(this, front) ? count + present.length : count;
    };
    const here = { x: this.scr_x, y: this.scr_y, count: seen() };
    if (here.count === 2 * present.length) return;
    const views = present.map((unit) => {
      this.CenterActor(unit);
      lookAt(this, unit, besideOrders(this));
      return { x: this.scr_x, y: this.scr_y, count: seen() };
    });
    this.LookBack(views.reduce((best, view) => (view.count > best.count ? view : best), here));
  },
  /** Keeps the lower part of the view free for the bar of the chosen unit, so that the bar never covers the unit. */
  KeepFree(pixels: number): void {
    if (pixels === this.covered) return;
    this.covered = pixels;
    const lower = pixels && this.cur_actor ? (this.cur_actor.y + 1) * TILE + pixels - SRPGApp.screen_size_y : 0;
    look(this, this.scr_x, Math.max(this.scr_y, lower), asItIs(this));
  },
  /** Shows a unit in the upper half of the view, because the window of a talk covers the lower half. */
  ShowAbove({ x, y }: HistoryActor): void {
    look(this, centred(x, SRPGApp.screen_size_x), (y - 1) * TILE);
  },
  CenterPos(x: number, y: number): void {
    look(this, centred(x, SRPGApp.screen_size_x), centred(y, SRPGApp.screen_size_y));
  },
  CheckPos(x: number, y: number): void {
    lookAt(this, { x, y }, asItIs(this));
  },
  CenterActor({ x, y }: HistoryActor): void {
    this.CenterPos(x, y);
  },
  CheckPosActor({ x, y }: HistoryActor): void {
    this.CheckPos(x, y);
  },
} satisfies ThisType<SRPGHistory>;
