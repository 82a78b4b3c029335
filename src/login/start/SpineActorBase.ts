/** Plays animations of a skeleton file: a single one, or all of them in turn. */
import { GameSprite } from '../../app/scene/GameSprite';
import type { DisplayNode } from '../../engine/display/DisplayNode';
import { stage } from '../../engine/display/stage';
import { Skeleton } from '../../engine/skeleton/Skeleton';
import { loadSkeleton, type SkeletonTemplate } from '../../engine/skeleton/SkeletonTemplate';
import { Text } from '../../engine/text/Text';
import { tween } from '../../engine/time/tween';

export enum LoopStage {
  loopstage_loop = 1,
  loopstage_one = 2,
  loopstage_oneandRemove = 3,
}

const LABEL_RISE = { pixels: 200, ms: 1000 };

export class SpineActorBase extends GameSprite {
  mStartX = 0;
  mStartY = 0;
  mScaleX = 1;
  mScaleY = 1;
  mCurrIndex = 0;
  isPlayALlActionFlog = false;
  isComplete = false;
  private _aniIndex = 0;
  /** `true` and `false` only say whether the animation is repeated. */
  private _cLoopStage: LoopStage | boolean = LoopStage.loopstage_loop;
  private mArmature: Skeleton | null = null;
  private mLabelSprite: Text | null = null;
  private isRequested = false;

  load(spineFile: string): this {
    loadSkeleton(spineFile, (template) => {
      if (this.destroyed) return;
      if (template) this.build(template);
      else console.log('error');
    });
    return this;
  }

  /** Replaces a node that a layout has created. */
  setSpine(targetSpine: DisplayNode): void {
    const { parent, x, y } = targetSpine;
    parent?.addChild(this);
    this.place(x, y);
    targetSpine.removeSelf();
  }

  playALLAction(): void {
    this.isPlayALlActionFlog = true;
    this._cLoopStage = LoopStage.loopstage_loop;
    this.request();
  }

  playTargetAction(index: number, loop: LoopStage | boolean): void {
    this.isPlayALlActionFlog = false;
    this._aniIndex = index;
    this._cLoopStage = loop;
    this.request();
  }

  private request(): void {
    this.isRequested = true;
    if (this.isComplete) this.playStep();
  }

  private build(template: SkeletonTemplate): void {
    const armature = this.addChild(new Skeleton(template));
    armature.place(this.mStartX, this.mStartY).scale(this.mScaleX, this.mScaleY);
    armature.on('label', this, this.showLabel);
    armature.on('stopped', this, this.ended);
    this.mArmature = armature;
    this.isComplete = true;
    if (this.isRequested) this.playStep();
  }

  private playStep(): void {
    const armature = this.mArmature!;
    if (this.isPlayALlActionFlog) {
      this.mCurrIndex = (this.mCurrIndex + 1) % Math.max(armature.animationCount, 1);
      armature.play(this.mCurrIndex, false);
      return;
    }
    const loops = this._cLoopStage === true || this._cLoopStage === LoopStage.loopstage_loop;
    armature.play(this._aniIndex, loops);
  }

  private ended(): void {
    if (this._cLoopStage === LoopStage.loopstage_loop) this.playStep();
    else if (this._cLoopStage === LoopStage.loopstage_oneandRemove) this.removeSelf();
  }

  /** Shows the name of a label in the animation as a text that rises from the figure. */
  private showLabel(name: string): void {
    this.mLabelSprite ??= new Text({ color: '#ff0000', fontSize: 20, align: 'center' });
    const label = stage.addChild(this.mLabelSprite);
    label.text = name;
    label.at({ anchorX: 0.5, anchorY: 0.5, x: this.mStartX, y: this.mStartY });
    tween(label, { y: this.mStartY - LABEL_RISE.pixels }, LABEL_RISE.ms);
  }
}
