/**
 * The ring on the ground below a unit. It shows the unit's side, whether the unit is acting, and whether it can be
 * attacked.
 */
import { DisplayNode } from '../../engine/display/DisplayNode';
import { DrawList } from '../../engine/display/DrawList';
import { mix } from '../../engine/theme/mix';
import { theme } from '../../engine/theme/theme';
import { Const } from '../Const';
import { SRPGApp } from '../SRPGApp';
import type { HistoryActor } from '../unit/HistoryActor';
import { FEET } from './measures';

const RADIUS = 50;
const FLATNESS = 0.28;
const AIM = { radius: 62, point: 14, spread: 30 };

const { ink, gold, goldLight, jade, paper, seal } = theme.color;
const SIDES = {
  [Const.ACTOR_RELATION_OWN]: jade,
  [Const.ACTOR_RELATION_FRIEND]: theme.quality[4]!,
  [Const.ACTOR_RELATION_ENEMY]: seal,
};

/** Enemies stand on a diamond, so that they are also known without their colour. */
const DIAMOND = [-60, 0, 0, -60, 60, 0, 0, 60, -60, 0];

/** A soft shadow with a ring in the colour of the unit's side. */
function ring(color: string, line: string = mix(color, paper, 0.22), width = 4): DrawList {
  const list = new DrawList();
  if (color !== seal)
    return list
      .drawCircle(4, 8, RADIUS, `${ink}50`)
      .drawCircle(0, 0, RADIUS, `${color}48`, `${ink}90`, width + 4)
      .drawCircle(0, 0, RADIUS, null, line, width);
  return list
    .drawPath(
      DIAMOND.map((at, index) => at + (index % 2 ? 8 : 4)),
      `${ink}50`,
    )
    .drawPath(DIAMOND, `${color}48`, `${ink}90`, width + 4)
    .drawPath(DIAMOND, null, line, width);
}

/** A ring with a golden border and a tip on each side, for possible targets. */
function targetMark(color: string): DrawList {
  const list = ring(color).drawCircle(0, 0, AIM.radius, null, ink, 10).drawCircle(0, 0, AIM.radius, null, goldLight, 6);
  for (const side of [-1, 1]) {
    const [outer, inner] = [side * (AIM.radius + AIM.point), side * (AIM.radius - AIM.point)];
    list.drawPath([outer, -AIM.spread, inner, 0, outer, AIM.spread], goldLight, ink, 3);
  }
  return list;
}

const forEachSide = (draw: (color: string) => DrawList): Readonly<Record<number, DrawList>> =>
  Object.fromEntries(Object.entries(SIDES).map(([side, color]) => [side, draw(color)]));
const OF_SIDE = forEachSide((color) => ring(color));
const AIMED_AT = forEachSide(targetMark);
const ACTING = ring(gold, goldLight, 6);

export class GroundMark extends DisplayNode {
  private ring: DrawList | null = null;

  constructor() {
    super();
    this.at({ y: FEET, scaleY: FLATNESS });
  }

  show(unit: HistoryActor): void {
    const ofSide = (unit.is_aim ? AIMED_AT : OF_SIDE)[unit.relation];
    const ring = unit === SRPGApp.history.cur_actor ? ACTING : (ofSide ?? null);
    if (!ring || ring === this.ring) return;
    this.ring = ring;
    this.graphics = ring;
  }
}
