/** A small stage that shows the selected skill: the unit repeatedly uses it on two targets. */
import { loadSkillEffect } from '../../../app/resources/addresses';
import { FrameAnimation } from '../../../engine/clips/FrameAnimation';
import { FrameClip } from '../../../engine/clips/FrameClip';
import { Image, Layout, title } from '../../../engine/index';
import { timer } from '../../../engine/time/frames';
import { FootShadows } from '../../../things/FootShadows';
import { SRPGApp } from '../../SRPGApp';
import type { HistoryActor } from '../../unit/HistoryActor';
import { placeOfStrips } from '../../unitColors';

const STAGE = { width: 588, height: 300 };
const BETWEEN = 1600;
/** Frames of the figures, seen from the side: attacking, being hit, and cheering. */
const STRIKES = 10;
const IS_HIT = 11;
const CHEERS = 9;

const TARGET = { x: 436, y: 176 };

/** A figure that stands on the ground. `feet` is the empty space below its feet in the frames. */
const figure = (frames: number, size: number, x: number, feet: number) =>
  new FrameClip('', 1, frames, { width: size, height: size }).at({ anchorX: 0.5, anchorY: 1, x, y: 264 + feet });

export class SkillStage extends Layout {
  readonly Text_name_skilldetail = title({ size: 58, color: 'paper', outline: 5 });
  private readonly caster = figure(12, 224, 150, 45).at({ scaleX: -1 });
  private readonly targets = [figure(12, 160, 516, 2), figure(12, 160, 428, 13)];
  private readonly effect = new FrameAnimation().at({ anchorX: 0.5, anchorY: 0.5, ...TARGET }).scale(2);

  constructor() {
    super(STAGE);
    this.clip = true;
    this.mouseEnabled = false;
    this.effect.on('complete', this, () => {
      this.effect.visible = false;
    });
    this.compose(
      new Image('image/scenes/spell.jpg'),
      new FootShadows().follow([this.caster, ...this.targets]),
      ...this.targets,
      this.caster,
      this.effect,
      this.Text_name_skilldetail.at({ left: 22, top: 10 }),
    );
  }

  /** Shows a skill. Without a target it is a helpful skill, so the two figures cheer instead of being hit. */
  show(unit: HistoryActor, target: HistoryActor | null, effect: string): void {
    const { history } = SRPGApp;
    this.caster.address = history.imgAtc[placeOfStrips(unit)] ?? '';
    this.caster.index = STRIKES;
    for (const figure of this.targets) {
      figure.address = history.imgSpc[placeOfStrips(target ?? unit)] ?? '';
      figure.index = target ? IS_HIT : CHEERS;
    }
    this.effect.source = effect ? loadSkillEffect(effect) : '';
    this.rest();
    if (!effect) return;
    this.strike();
    timer.loop(BETWEEN, this, this.strike);
  }
  private strike(): void {
    this.effect.visible = true;
    this.effect.play(0, false);
  }
  /** Stops the repetition. Also called when the page closes. */
  rest(): void {
    timer.clear(this, this.strike);
  }
  override onDisable(): void {
    this.rest();
  }
}
