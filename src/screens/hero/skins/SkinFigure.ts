/** A small figure that walks or strikes in a skin. */
import { loadActor, loadCharacter } from '../../../app/resources/addresses';
import { ImageManager } from '../../../app/resources/ImageManager';
import { Sprite_Base } from '../../../app/scene/Sprite_Base';
import { FrameClip } from '../../../engine/clips/FrameClip';
import { timer } from '../../../engine/time/frames';

const STEP = 300;
/** The frames of the swing in the sheet of a fighter. */
const STRIKE = ['3x1', '4x1', '5x1'].map((place) => Sprite_Base.frameIdx[place] ?? 0);

/** What a view plays: towards the viewer, away from him, in battle, and before it. */
const VIEWS = { front: [0, 1, 2], back: [9, 10, 11], battle: STRIKE, stands: [0] } as const;
type View = keyof typeof VIEWS;
const isFighter = (view: View) => view === 'battle' || view === 'stands';
/** Fighters are painted larger than walkers. */
const FIGHTER = 0.7;

const sheetOf = (character: string, view: View) => {
  if (isFighter(view)) return [loadActor(character), 12, 1] as const;
  const [columns, rows] = ImageManager.isBigCharacter(character) ? [3, 4] : [12, 8];
  return [loadCharacter(character), columns, rows] as const;
};

export class SkinFigure extends FrameClip {
  private beat = 0;

  /** A `size` below 0 turns him to the other side. */
  constructor(
    private readonly view: View,
    size = 1,
  ) {
    super();
    const zoom = isFighter(view) ? FIGHTER : 1;
    this.scale(size * zoom, Math.abs(size) * zoom);
    this.at({ anchorX: 0.5, anchorY: 1, mouseEnabled: false });
  }

  wear(character: string): void {
    this.setSheet(...sheetOf(character, this.view));
    this.show();
  }

  override onEnable(): void {
    timer.loop(STEP, this, this.walk);
  }
  override onDisable(): void {
    timer.clear(this, this.walk);
  }
  private walk(): void {
    this.beat = (this.beat + 1) % VIEWS[this.view].length;
    this.show();
  }
  private show(): void {
    this.index = VIEWS[this.view][this.beat] ?? 0;
  }
}
