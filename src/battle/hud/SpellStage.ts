/** Shows a skill in action: the hero uses it repeatedly on the targets that it would currently have. */
import { loadActor } from '../../app/resources/addresses';
import { Sprite_Animation } from '../../app/scene/Sprite_Animation';
import { FrameClip } from '../../engine/clips/FrameClip';
import { Image, Layout, title } from '../../engine/index';
import { timer } from '../../engine/time/frames';
import type { Game_Battler } from '../../party/battlers/Game_Battler';
import { SKILL_PLAIN } from '../../plans/scenes';
import { GameDataManager } from '../../state/GameDataManager';
import { FootShadows } from '../../things/FootShadows';

const BETWEEN = 1700;
/** Number of frames in the sheet of a fighter, followed by the frames for striking, being hit and cheering. */
const SHEET = 12;
const STRIKES = 3;
const IS_HIT = 10;
const CHEERS = 11;
/** Distance of the feet from the lower edge of a frame. */
const GROUND = 18;
/** Places of two targets. The skill strikes between them, where a single target stands. */
const PLACES = [512, 424];
const MIDDLE = 466;

interface Shown {
  name: string;
  animationId: number;
  hero: Game_Battler;
  /** The targets. Friends cheer, enemies are hit. */
  targets: readonly Game_Battler[];
  areFriends: boolean;
  /** True for physical attacks, false for spells. */
  isBlow: boolean;
}

const figure = (x: number, size: number, side: number) =>
  new FrameClip('', SHEET, 1)
    .at({ anchorX: 0.5, anchorY: 1, x, y: SKILL_PLAIN.ground + GROUND * size })
    .scale(side * size, size);

export class SpellStage extends Layout {
  private readonly plain = new Image();
  private readonly hero = figure(150, 0.88, -1);
  private readonly targets = [figure(MIDDLE, 0.74, 1), figure(MIDDLE, 0.8, 1)];
  private readonly shadows = new FootShadows();
  private readonly Text_name_hero = title({ size: 62, color: 'paper', outline: 5, fit: 380 });
  private strike: Sprite_Animation | null = null;
  private animationId = 0;

  constructor() {
    super(SKILL_PLAIN);
    this.compose(this.plain, this.shadows, ...this.targets, this.hero, this.Text_name_hero.at({ left: 26, top: 10 }));
    this.clip = true;
    this.mouseEnabled = false;
  }

  show({ name, animationId, hero, targets, areFriends, isBlow }: Shown): void {
    this.Text_name_hero.text = name;
    this.animationId = animationId;
    this.plain.skin = `image/scenes/${isBlow ? 'strike' : 'spell'}.jpg`;
    this.hero.address = loadActor(hero.battlerImgName());
    this.hero.index = STRIKES;
    for (const [index, picture] of this.targets.entries()) {
      const target = targets[index];
      picture.visible = !!target;
      if (target) picture.address = loadActor(target.battlerImgName());
      picture.index = areFriends ? CHEERS : IS_HIT;
      picture.x = targets.length > 1 ? PLACES[index]! : MIDDLE;
    }
    this.shadows.follow([this.hero, ...this.targets]);
    this.play();
    timer.loop(BETWEEN, this, this.play);
  }

  /** Plays the skill without its sounds and flashes. */
  private play(): void {
    const animation = GameDataManager.$dataAnimations[this.animationId];
    this.strike?.destroy();
    this.strike = null;
    if (!animation) return;
    this.strike = this.addChild(new Sprite_Animation());
    this.strike.place(this.targets[0]!.visible ? MIDDLE : this.hero.x, 182).scale(1.25);
    this.strike.setup(null, { ...animation, position: 1, timings: [] }, false, 0);
  }
  override onUpdate(): void {
    this.strike?.update();
  }
  override onDisable(): void {
    timer.clear(this, this.play);
  }
}
