/** The health of a unit over its head, with the share that the chosen action would take. */
import { DisplayNode } from '../../engine/display/DisplayNode';
import type { Texture } from '../../engine/display/Texture';
import { loader } from '../../engine/loader/loader';
import { mix } from '../../engine/theme/mix';
import { theme } from '../../engine/theme/theme';
import { Const } from '../Const';
import { SRPGApp } from '../SRPGApp';
import type { HistoryActor } from '../unit/HistoryActor';

const BAR = { x: -50, y: -160, width: 100, height: 8 };
const BORDER = 3;
const GROUND = mix(theme.color.lacquer, theme.color.ink, 0.4);

export class HealthBar extends DisplayNode {
  img_green: Texture | null = null;
  img_orange: Texture | null = null;
  /** What was drawn last. */
  private drawn_bar = '';

  loadHpImage(): void {
    const bring = (mark: number, field: 'img_green' | 'img_orange') =>
      loader.withImage(SRPGApp.getGlobalResPath(`Mark/${mark}.png`), (picture) => {
        if (!picture) console.log('没有图片资源');
        this[field] = picture;
        this.drawn_bar = '';
      });
    bring(3, 'img_green');
    bring(4, 'img_orange');
  }

  show(unit: HistoryActor): void {
    const most = unit.getTotalHpOrMp(Const.ACTOR_ABILITY_HPUP);
    const left = unit.GetCurHp();
    const width = (BAR.width * left) / most || 0;
    const lost = unit.hp_gain < 0 ? Math.min((BAR.width * -unit.hp_gain) / most || 0, width) : 0;
    const shown = lost || isOfInterest(unit) ? width : 0;
    const bar = `${shown} ${lost}`;
    if (bar === this.drawn_bar) return;
    this.drawn_bar = bar;
    const { graphics } = this;
    graphics.clear();
    if (!shown) return;
    const { x, y, height } = BAR;
    graphics.drawRoundRect(x - BORDER, y - BORDER, BAR.width + 2 * BORDER, height + 2 * BORDER, 6, GROUND);
    graphics.drawImage(this.img_green, x, y, width, height);
    graphics.drawImage(this.img_orange, x + width - lost, y, lost, height);
  }
}

/** The own units', until one of them is chosen: then those of the enemies that it could strike. */
function isOfInterest({ relation }: HistoryActor): boolean {
  const { isSelectActor, cur_actor } = SRPGApp.history;
  if (!isSelectActor) return relation === Const.ACTOR_RELATION_OWN;
  return cur_actor?.relation !== Const.ACTOR_RELATION_ENEMY && relation === Const.ACTOR_RELATION_ENEMY;
}
