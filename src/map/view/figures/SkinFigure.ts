/** A hero in one of his skins, as shown on pages: walking, striking or standing. */
import { loadActor, loadCharacter } from '../../../app/resources/addresses';
import { ImageManager } from '../../../app/resources/ImageManager';
import { Sprite_Base } from '../../../app/scene/Sprite_Base';
import { FrameClip } from '../../../engine/clips/FrameClip';
import { timer } from '../../../engine/time/frames';
import { Facing } from '../../../state/directions';
import { Functions } from '../../../state/Functions';
import { SpineActor } from './SpineActor';
import { SpineManager } from './SpineManager';

const STEP = 300;
/** Frames of a strike in the sheet of a fighter. */
const STRIKE = ['3x1', '4x1', '5x1'].map((frame) => Sprite_Base.frameIdx[frame] ?? 0);
const TRIUMPH = 11;

/** For each view, the frames of a sheet, and the direction and motion of a skeleton. */
const VIEWS = {
  front: { frames: [0, 1, 2], facing: Facing.DOWN, motion: 'walk' },
  rests: { frames: [0, 1, 2], facing: Facing.DOWN, motion: 'wait' },
  back: { frames: [9, 10, 11], facing: Facing.UP, motion: 'walk' },
  battle: { frames: STRIKE, facing: Facing.LEFT, motion: 'swing' },
  stands: { frames: [0], facing: Facing.LEFT, motion: 'wait' },
  wins: { frames: [TRIUMPH], facing: Facing.LEFT, motion: 'victory' },
} as const;
type View = keyof typeof VIEWS;
const isFighter = (view: View) => view === 'battle' || view === 'stands' || view === 'wins';
/** Scale of fighters, whose pictures are larger than those of walking figures. */
const FIGHTER = 0.7;
/** Scale of skeletons in all views. They were made for larger stages. */
const SKELETON = 0.7;

const sheetOf = (character: string, view: View) => {
  if (isFighter(view)) return [loadActor(character), 12, 1] as const;
  const [columns, rows] = ImageManager.isBigCharacter(character) ? [3, 4] : [12, 8];
  return [loadCharacter(character), columns, rows] as const;
};

export class SkinFigure extends FrameClip {
  private beat = 0;
  private character = '';
  private bones: SpineActor | null = null;

  /** A negative `size` mirrors the hero. */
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
    if (character === this.character) return;
    this.character = character;
    this.bones?.destroy();
    this.bones = null;
    if (Functions.isSpineEnable() && SpineManager.getSpineName(character)) this.build(character);
    else this.setSheet(...sheetOf(character, this.view));
    this.show();
  }

  private build(character: string): void {
    const { facing, motion } = VIEWS[this.view];
    this.address = '';
    this.bones = this.addChild(new SpineActor());
    this.bones.scale(SKELETON / this.scaleY);
    this.bones.setup(character);
    this.bones.setDirection(facing);
    this.bones.startMotion(Sprite_Base.MOTIONS[motion]);
  }

  override onEnable(): void {
    timer.loop(STEP, this, this.walk);
  }
  override onDisable(): void {
    timer.clear(this, this.walk);
  }
  private walk(): void {
    this.beat = (this.beat + 1) % VIEWS[this.view].frames.length;
    this.show();
  }
  private show(): void {
    this.index = VIEWS[this.view].frames[this.beat] ?? 0;
  }
}
