/** What one sees of a blow on the figure that it meets: it is thrown back and catches itself, while sparks or ink fly. */
import { GameSprite } from '../../app/scene/GameSprite';
import { Image } from '../../engine/widgets/Image';
import type { Game_ActionResult } from '../../party/actions/Game_ActionResult';
import type { Game_Battler } from '../../party/battlers/Game_Battler';
import { IMPACT, IMPACTS, type ImpactLook } from '../../plans/battle';

export interface Blow {
  /** How far it throws him. */
  far: number;
  /** Steps for which the whole field stands still. */
  stop: number;
  look: ImpactLook;
  /** Heard beside that of the weapon. */
  sound?: string;
}

const BLOWS = {
  light: { far: 20, stop: 2, look: 'sparks' },
  heavy: { far: 36, stop: 4, look: 'sparks' },
  critical: { far: 52, stop: 8, look: 'ink', sound: 'crash' },
  deadly: { far: 64, stop: 6, look: 'ink', sound: 'fall' },
  last: { far: 90, stop: 20, look: 'ink', sound: 'great_fall' },
} satisfies Record<string, Blow>;
/** Share of his whole life from which on a blow is heavy. */
const HEAVY = 0.2;

/** None for a miss, and for what heals or takes mana. */
export function blowOf(target: Game_Battler, { hpAffected, hpDamage, critical }: Game_ActionResult): Blow | null {
  if (!hpAffected || hpDamage <= 0) return null;
  if (target.isDead()) return target.friendsUnit().isAllDead() ? BLOWS.last : BLOWS.deadly;
  if (critical) return BLOWS.critical;
  return hpDamage > target.mhp * HEAVY ? BLOWS.heavy : BLOWS.light;
}

const [THROWN, STEPS] = [3, 18];
/** Degrees for each pixel. */
const LEAN = 0.2;

/** How far from his place a blow has thrown him: there at once, and slowly back. */
export class Recoil {
  private far = 0;
  private step = STEPS;

  start(far: number): void {
    this.far = far;
    this.step = 0;
  }
  /** The next step, as a shift and a lean. */
  next(): { shift: number; lean: number } {
    this.step = Math.min(this.step + 1, STEPS);
    const { far, step } = this;
    const share = step < THROWN ? step / THROWN : ((STEPS - step) / (STEPS - THROWN)) ** 2;
    return { shift: far * share, lean: far * share * LEAN };
  }
}

const LASTS = 16;
const [SMALLEST, GROWS] = [0.55, 0.6];

export class Impact extends GameSprite {
  private readonly picture = this.addChild(new Image('image/battle/impacts.png')).at({ anchorX: 0.5, anchorY: 0.5 });
  private remaining = LASTS;

  constructor(look: ImpactLook, size = 1) {
    super();
    this.mouseEnabled = false;
    this.picture.states = IMPACTS.length;
    this.picture.setSize(IMPACT.width * size, IMPACT.height * size);
    this.picture.state = IMPACTS.indexOf(look);
    this.grow();
  }

  override update(): void {
    this.remaining -= 1;
    if (this.remaining > 0) this.grow();
    else this.destroy();
  }
  private grow(): void {
    const share = 1 - this.remaining / LASTS;
    this.scale(SMALLEST + GROWS * Math.sqrt(share));
    this.alpha = 1 - share ** 2;
  }
}
