/** A soldier or a general in the field. He stands where the node is, and faces right. */
import { loadActor } from '../../../app/resources/addresses';
import { FrameClip } from '../../../engine/clips/FrameClip';
import { DisplayNode } from '../../../engine/index';
import { type CampColor, FRAME, MOMENTS, type Moment, troopAddress } from '../../../plans/drill/troops';

const STEP = 130;

/** Frames in the battle pictures of a hero, and the frame for each moment. Heroes face left in them. */
const HERO_FRAMES = 12;
const HERO_MOMENTS: Readonly<Record<Moment, number>> = { stand: 0, walk: 1, attack: 3, hurt: 10, kneel: 7, cheer: 11 };

export class Trooper extends DisplayNode {
  private readonly figure = new FrameClip();
  private isHero = false;

  constructor() {
    super();
    this.mouseEnabled = false;
    this.addChild(this.figure.at({ y: FRAME.ground - FRAME.height }));
  }

  /** Shows a soldier; `face` is that of his kind. */
  dress(face: string, camp: CampColor): this {
    return this.appear(troopAddress(face, camp), false);
  }

  /** Shows a hero; `sheet` is the name of his battle pictures. */
  lead(sheet: string): this {
    return this.appear(loadActor(sheet), true);
  }

  pose(moment: Moment): this {
    this.figure.stop();
    this.figure.index = this.frame(moment);
    return this;
  }

  march(): void {
    this.figure.play(this.frame('stand'), this.frame('walk'), STEP);
  }

  private appear(address: string, isHero: boolean): this {
    this.isHero = isHero;
    this.figure.setSheet(address, isHero ? HERO_FRAMES : MOMENTS.length, 1);
    this.figure.at({ x: (isHero ? 1 : -1) * (FRAME.width / 2), scaleX: isHero ? -1 : 1 });
    return this.pose('stand');
  }

  private frame(moment: Moment): number {
    return this.isHero ? HERO_MOMENTS[moment] : MOMENTS.indexOf(moment);
  }
}
