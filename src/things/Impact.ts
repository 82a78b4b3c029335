/** Shows a hit on a figure in battle: the figure is pushed back and returns, while sparks or ink fly. */
import { GameSprite } from '../app/scene/GameSprite';
import { loader } from '../engine/loader/loader';
import { Image } from '../engine/widgets/Image';
import { IMPACT, IMPACTS, type ImpactLook } from '../plans/battle';

const THROWN = 3;
const STEPS = 18;
/** Tilt of the figure in degrees, for each pixel that it is pushed. */
const LEAN = 0.2;

/** Movement of a figure that was hit: quickly away, slowly back. */
export class Recoil {
  private distance = 0;
  private step = STEPS;

  start(distance: number): void {
    this.distance = distance;
    this.step = 0;
  }
  /** Distance from the figure's position, and its tilt, for the next step. */
  next(): { shift: number; lean: number } {
    this.step = Math.min(this.step + 1, STEPS);
    const { distance, step } = this;
    const fraction = step < THROWN ? step / THROWN : ((STEPS - step) / (STEPS - THROWN)) ** 2;
    return { shift: distance * fraction, lean: distance * fraction * LEAN };
  }
}

const PICTURE = 'image/battle/impacts.png';
/** Loads the pictures of hits. Has to run at the start of a battle, so that they are ready for the first hit. */
export const loadImpacts = (): void => loader.load(PICTURE, () => {});

const LASTS = 16;
const SMALLEST = 0.55;
const GROWS = 0.6;

export class Impact extends GameSprite {
  private readonly picture = this.addChild(new Image(PICTURE)).at({ anchorX: 0.5, anchorY: 0.5 });
  private remaining: number;

  constructor(
    look: ImpactLook,
    size = 1,
    private readonly lasts = LASTS,
  ) {
    super();
    this.remaining = lasts;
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
    const progress = 1 - this.remaining / this.lasts;
    this.scale(SMALLEST + GROWS * Math.sqrt(progress));
    this.alpha = 1 - progress ** 2;
  }
}
