/**
 * The health of a unit, displayed on the ground in front of it. The orange part is the damage that the selected action
 * would do.
 */
import { DisplayNode } from '../../engine/display/DisplayNode';
import { mix } from '../../engine/theme/mix';
import { theme } from '../../engine/theme/theme';
import { Const } from '../Const';
import { preferences } from '../preferences';
import { SRPGApp } from '../SRPGApp';
import type { HistoryActor } from '../unit/HistoryActor';
import { FEET } from './measures';

const BAR = { x: -44, y: FEET + 15, width: 88, height: 10 };
const BORDER = 3;
const RADIUS = 5;
const { ink, lacquer, paper, jade } = theme.color;
const GROUND = mix(lacquer, ink, 0.4);
const LOST = theme.quality[4]!;

export class HealthBar extends DisplayNode {
  /** The values that were last drawn, as text. */
  private last = '';

  show(unit: HistoryActor): void {
    const maximum = unit.getTotalHpOrMp(Const.ACTOR_ABILITY_HPUP);
    const health = unit.GetCurHp();
    const width = (BAR.width * health) / maximum || 0;
    const lost = unit.hp_gain < 0 ? Math.min((BAR.width * -unit.hp_gain) / maximum || 0, width) : 0;
    const shown = lost || (preferences.healthBars.isOn && isOfInterest(unit)) ? width : 0;
    const bar = `${shown} ${lost}`;
    if (bar === this.last) return;
    this.last = bar;
    const { graphics } = this;
    graphics.clear();
    if (!shown) return;
    const { x, y, height } = BAR;
    const part = (from: number, size: number, fill: string, partHeight = height) =>
      graphics.drawRoundRect(from, y, size, partHeight, Math.min(RADIUS, size / 2), fill);
    graphics.drawRoundRect(
      x - BORDER,
      y - BORDER,
      BAR.width + 2 * BORDER,
      height + 2 * BORDER,
      RADIUS + BORDER,
      GROUND,
    );
    part(x, width, jade);
    part(x, width, mix(jade, paper, 0.4), height * 0.4);
    if (lost) part(x + width - lost, lost, LOST);
  }
}

/**
 * Tells whether a unit's health is visible. Until a unit is selected, this is the health of the player's units, after
 * that the health of enemies.
 */
function isOfInterest({ relation }: HistoryActor): boolean {
  const { isSelectActor, cur_actor } = SRPGApp.history;
  if (!isSelectActor) return relation === Const.ACTOR_RELATION_OWN;
  return cur_actor?.relation !== Const.ACTOR_RELATION_ENEMY && relation === Const.ACTOR_RELATION_ENEMY;
}
