/** The camera: the visible part of the battlefield. */
import { Const } from '../Const';
import { type Point, stepsBetween } from '../data/records';
import { SRPGApp } from '../SRPGApp';
import type { HistoryActor } from '../unit/HistoryActor';
import type { SRPGHistory } from './SRPGHistory';

const TILE = Const.SCENE_TILE_WIDTH;

/**
 * Width of the buttons for orders at the left edge, and height of the sign with the round at the upper one. The field
 * can be moved this far to the right and down, so that they don't cover it.
 */
const ORDERS = 180;
const ROUND_SIGN = 100;
const CORNER: Point = { x: 0, y: 0 };

/** Limits a position to the map. A negative `minimum` allows additional space before the map's edge. */
const keepOnMap = (position: number, view: number, tiles: number, minimum = 0) =>
  Math.max(minimum, Math.min(position, Math.max(0, tiles * TILE - view)));

const centreOn = (tile: number, view: number) => tile * TILE + TILE / 2 - view / 2;

/** Moves the view as little as possible, so that the tile and one more tile on each side are visible. */
function scrollToShow(position: number, tile: number, view: number): number {
  const forward = Math.max(position, (tile + 2) * TILE - view);
  return Math.min(forward, (tile - 1) * TILE);
}

function moveView(campaign: SRPGHistory, x: number, y: number, minimum = CORNER): void {
  campaign.scr_x = keepOnMap(x, SRPGApp.screen_size_x, campaign.map_width, minimum.x);
  // The bar at the bottom covers part of the view, so the view may extend beyond the field's lower edge.
  campaign.scr_y = keepOnMap(y, SRPGApp.screen_size_y - campaign.covered, campaign.map_height, minimum.y);
}
const lookAt = (campaign: SRPGHistory, { x, y }: Point, minimum: Point) =>
  moveView(
    campaign,
    scrollToShow(campaign.scr_x, x, SRPGApp.screen_size_x),
    scrollToShow(campaign.scr_y, y, SRPGApp.screen_size_y),
    minimum,
  );
/** Lower limit that keeps the position chosen by the player until something else has to be shown. */
const leastAsNow = ({ scr_x, scr_y }: SRPGHistory) => ({ x: Math.min(0, scr_x), y: Math.min(0, scr_y) });

/** Rightmost position of the view at which the buttons for orders don't cover the unit. */
const rightOfOrders = (campaign: SRPGHistory, { x }: Point): number => x * TILE + roomAround(campaign).x - ORDERS;

/** Tells whether a unit and the tiles around it are visible and not covered by the orders or the sign. */
function isInView(campaign: SRPGHistory, unit: HistoryActor): boolean {
  const { scr_x, scr_y } = campaign;
  lookAt(campaign, unit, farthestView(campaign));
  const isSeen = campaign.scr_x === scr_x && campaign.scr_y === scr_y;
  Object.assign(campaign, { scr_x, scr_y });
  return isSeen && scr_x <= rightOfOrders(campaign, unit);
}

/** The unit that is nearest to an enemy. */
function inFront(units: readonly HistoryActor[], enemies: readonly HistoryActor[]): HistoryActor | undefined {
  const present = enemies.filter(({ hide }) => hide !== 1);
  const distance = (unit: HistoryActor) => Math.min(...present.map((enemy) => stepsBetween(enemy, unit)));
  return units.toSorted((a, b) => distance(a) - distance(b))[0];
}

/** Space beside a map that is smaller than the view, for example on an upright phone. The map is centred. */
export function roomAround({ map_width, map_height }: SRPGHistory): { x: number; y: number } {
  const margin = (view: number, tiles: number) => Math.max(0, (view - tiles * TILE) / 2);
  return { x: margin(SRPGApp.screen_size_x, map_width), y: margin(SRPGApp.screen_size_y, map_height) };
}
/** Leftmost and topmost position of the view. It leaves space for the buttons for orders and the sign. */
export function farthestView(campaign: SRPGHistory): Point {
  const { x, y } = roomAround(campaign);
  return { x: Math.min(0, x - ORDERS), y: Math.min(0, y - ROUND_SIGN) };
}

export const Camera = {
  /** Keeps the view, but moves it back into the field if necessary. */
  lookAgain(): void {
    moveView(this, this.scr_x, this.scr_y);
  },
  /** Restores an earlier view. */
  LookBack({ x, y }: Point): void {
    moveView(this, x, y, farthestView(this));
  },
  /**
   * Shows as many of these units as possible, and always the one nearest to an enemy. If all are already visible, the
   * view stays.
   */
  ShowUnits(units: readonly HistoryActor[]): void {
    const present = units.filter(({ hide }) => hide !== 1);
    const front = inFront(present, this.battleEnemy);
    if (!front) return;
    // The unit nearest to an enemy counts as much as all others together.
    const visibility = () => {
      const count = present.filter((unit) => isInView(this, unit)).length;
      return isInView(this, front) ? count + present.length : count;
    };
    const oldView = { x: this.scr_x, y: this.scr_y, count: visibility() };
    if (oldView.count === 2 * present.length) return;
    const views = present.map((unit) => {
      this.CenterActor(unit);
      lookAt(this, unit, farthestView(this));
      this.scr_x = Math.max(farthestView(this).x, Math.min(this.scr_x, rightOfOrders(this, unit)));
      return { x: this.scr_x, y: this.scr_y, count: visibility() };
    });
    this.LookBack(views.reduce((best, view) => (view.count > best.count ? view : best), oldView));
  },
  /** Reserves the lower part of the view for the bar of the selected unit, so that the bar never covers the unit. */
  KeepFree(pixels: number): void {
    if (pixels === this.covered) return;
    this.covered = pixels;
    const lower = pixels && this.cur_actor ? (this.cur_actor.y + 1) * TILE + pixels - SRPGApp.screen_size_y : 0;
    moveView(this, this.scr_x, Math.max(this.scr_y, lower), leastAsNow(this));
  },
  /** Shows a unit in the upper half of the view, because the message window covers the lower half. */
  ShowAbove({ x, y }: HistoryActor): void {
    moveView(this, centreOn(x, SRPGApp.screen_size_x), (y - 1) * TILE);
  },
  CenterPos(x: number, y: number): void {
    moveView(this, centreOn(x, SRPGApp.screen_size_x), centreOn(y, SRPGApp.screen_size_y));
  },
  CheckPos(x: number, y: number): void {
    lookAt(this, { x, y }, leastAsNow(this));
  },
  CenterActor({ x, y }: HistoryActor): void {
    this.CenterPos(x, y);
  },
  CheckPosActor({ x, y }: HistoryActor): void {
    this.CheckPos(x, y);
  },
} satisfies ThisType<SRPGHistory>;
