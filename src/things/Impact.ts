/** Shows a blow on the figure that it hits: the figure is thrown back and recovers, while sparks or ink fly. */
import { GameSprite } from '../app/scene/GameSprite';
import { loader } from '../engine/loader/loader';
import { Image } from '../engine/widgets/Image';
import { IMPACT, IMPACTS, type ImpactLook } from '../plans/battle';

const THROWN = 3;
const STEPS = 18;
/** Degrees that a figure leans for each pixel that it is thrown. */
const LEAN = 0.2;

/** Moves a figure that was hit: quickly away from its place, and slowly back. */
export class Recoil {
  private far = 0;
  private step = STEPS;

  start(far: number): void {
    this.far = far;
    this.step = 0;
  }
  /** Distance from the figure's place and the angle of its lean, for the next step. */
  next(): { shift: number; lean: number } {
    this.step = Math.min(this.step + 1, STEPS);
    const { far, step } = this;
    const share = step < THROWN ? step / THROWN : ((STEPS - step) / (STEPS - THROWN)) ** 2;
    return { shift: far * share, lean: far * share * LEAN };
  }
}

const PICTURE = 'image/battle/impacts.png';
/**
 * Loads the pictures of blows. A battle calls this early, or the first blow would be over before its picture has come.
 */
export const bringImpacts = (): void => loader.load(PICTURE, () => {});

const LASTS = 16;
const SMALLEST = 0.55;
const GROWS = 0.6;

export class Impact extends GameSprite {
  private readonly picture = this.addChild(new Image(PICTURE)).at({ anchorX: 0.5, anchorY: 0.5 });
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
