/** A fighter on the field. It animates what the rules have requested, and handles taps. */
import { loadActor, loadSE } from '../../app/resources/addresses';
import { type Motion, Sprite_Base } from '../../app/scene/Sprite_Base';
import { FrameClip } from '../../engine/clips/FrameClip';
import { DisplayNode } from '../../engine/display/DisplayNode';
import type { PressEvent } from '../../engine/input/PressEvent';
import { sound } from '../../engine/sound';
import { SpineActor } from '../../map/view/figures/SpineActor';
import { SpineManager } from '../../map/view/figures/SpineManager';
import type { Game_ActionResult } from '../../party/actions/Game_ActionResult';
import type { BattleFigure } from '../../party/battle';
import type { FigureEffect } from '../../party/battlers/BattlerDisplay';
import type { Game_Battler } from '../../party/battlers/Game_Battler';
import type { Game_Enemy } from '../../party/enemies/Game_Enemy';
import { type Services, services } from '../../services';
import { Facing } from '../../state/directions';
import { Functions } from '../../state/Functions';
import { Impact, Recoil } from '../../things/Impact';
import { BattleState, state } from '../BattleState';
import { clearAllMemberState, currentActor, inputtingAction } from '../flow/turns';
import { BattlerOverlays } from './BattlerOverlays';
import { blowStrength } from './blows';
import { FighterLabel } from './FighterLabel';
import { ChoiceMark, GroundRings } from './GroundRings';

const FRAMES = 12;
const PATTERN_STEPS = 20;
const STEP = { far: 48, steps: 12 };
/** Distance to the target at which an attacker stops, and the steps that he needs to get there. */
const CLOSE = { far: 150, steps: 16 };
const ENTRY = { far: 600, steps: 30 };
const PULSE = { least: 100, most: 255, change: 5 };
const FLASH = { period: 30, lit: [255, 255, 255, 64], dark: [0, 0, 0, 0] };
/** Height of the label above the lower edge of the box. It leaves room for hats and plumes. */
const LABEL = 229;
const MARK = LABEL + 48;
/**
 * Changes to that height: an attacker's label is moved away from that of his target, and the label of a defeated
 * fighter is just above his body.
 */
const CLEAR = 44;
const LYING = -106;
/** Height of the feet above the lower edge of the box. */
export const FEET = 17;
/** Opacity of defeated fighters, who lie on a shadow. */
const FALLEN = 0.55;
const SHADOW = { radius: 104, flat: 0.16, look: 'rgba(42,28,20,0.2)' };

/**
 * Duration of each effect in steps, and the opacity for each number of remaining steps. Defeated fighters disappear,
 * but appear again at once and stay visible.
 */
const EFFECTS: Readonly<
  Partial<Record<FigureEffect, readonly [steps: number, opacity: (stepsLeft: number) => number]>>
> = {
  appear: [16, (stepsLeft) => (16 - stepsLeft) * 16],
  disappear: [32, (stepsLeft) => 256 - (32 - stepsLeft) * 10],
};

export class Sprite_Battler extends BattlerOverlays implements BattleFigure {
  _matrixX = 0;
  _matrixY = 0;
  private enter = false;
  private home = { x: 0, y: 0 };
  private offset = { x: 0, y: 0 };
  private goal: { x: number; y: number } | null = null;
  private _movementDuration = 0;
  private body: FrameClip | null = null;
  private _spine: InstanceType<Services['SpineActor']> | null = null;
  private _motion: Motion | null = null;
  private _motionCount = 0;
  private _pattern = 0;
  private _effectType: FigureEffect | null = null;
  private _effectDuration = 0;
  private _appeared = false;
  private _addEffectValue = false;
  private _selectionEffectCount = 0;
  private readonly rings: GroundRings;
  private readonly shadow = new DisplayNode().scale(1, SHADOW.flat);
  private readonly mark: ChoiceMark;
  private readonly label = new FighterLabel(this._battler);
  private readonly recoil = new Recoil();
  /** Row of the opponent to whom he has run; null otherwise. */
  private opponentRow: number | null = null;

  constructor(
    battler: Game_Battler,
    readonly is_enemy: boolean,
  ) {
    super(battler);
    battler.setBattler(this);
    const side = is_enemy ? 'theirs' : 'ours';
    const middle = this.box.width / 2;
    this.rings = this.addChildAt(new GroundRings(side), 0);
    this.rings.place(middle, this.box.height - FEET);
    this.shadow.graphics.drawCircle(0, 0, SHADOW.radius, SHADOW.look);
    this.addChildAt(this.shadow, 0).place(middle, this.box.height - FEET);
    this.mark = this.addChild(new ChoiceMark(side));
    this.mark.place(middle, this.box.height - MARK);
    this.addChild(this.label).place(middle, this.box.height - LABEL);
    // Label and mark may cover the fighter behind this one, who has to get the taps there.
    this.label.mouseEnabled = this.mark.mouseEnabled = false;
    if (!is_enemy) this.startMove(-ENTRY.far, 0, 0);
  }

  // -------------------------------------------------------------- one step

  override update(): void {
    super.update();
    if (!this.enter && !this.is_enemy) this.comeIn();
    this.updateEffect();
    this.updateMotion();
    if (this.isShown()) {
      this.makeBody();
      this.updateFrame();
    }
    this.updateMove();
    this.updateRecoil();
    this.place(this.home.x + this.offset.x, this.home.y + this.offset.y);
    this.updateAnimation();
    this.updateDamagePopup();
    this.updateSelectionEffect();
    this.updateSigns();
  }

  private updateSigns(): void {
    const battler = this._battler;
    const isOffered = battler.waitingSelect();
    const isFallen = battler.isDead();
    this.rings.show(!BattleState.isBattleEnd() && currentActor() === battler, isOffered);
    this.rings.visible = !isFallen || isOffered;
    this.shadow.visible = isFallen;
    this.mark.show(isOffered, isOffered && !!inputtingAction()?.isForUser());
    this.label.y = this.box.height - LABEL - (isFallen ? LYING : this.opponentRow === null ? 0 : CLEAR);
    this.label.update();
    if (this.body) this.body.alpha = isFallen ? FALLEN : 1;
  }

  override updateVisibility(): void {
    super.updateVisibility();
    if (!this.isShown()) this.visible = false;
  }

  private comeIn(): void {
    this.enter = true;
    const walks = this._battler.canMove();
    if (walks) this.startMotion('walk');
    else this.refreshMotion();
    this.startMove(0, 0, walks ? ENTRY.steps : 0);
  }

  // -------------------------------------------------------------- the body

  private makeBody(): void {
    const name = this._battler.battlerImgName();
    if (!name || this.body || this._spine) return;
    const foot = { x: this.box.width / 2, y: this.box.height };
    if (Functions.isSpineEnable() && SpineManager.getSpineName(name)) {
      this._spine = this.addChildAt(new SpineActor(), 0);
      this._spine.place(foot.x, foot.y);
      this._spine.setup(name);
      this._spine.setDirection(this.is_enemy ? Facing.LEFT : Facing.RIGHT);
    } else {
      const scale = Number(Functions.getConfigValue('imageBattleCharacterScale')) || 1;
      this.body = this.addChildAt(new FrameClip(loadActor(name), FRAMES, 1), 0);
      this.body.at({ anchorX: 0.5, anchorY: 1 }).scale(this.is_enemy ? scale : -scale, scale);
      this.body.place(foot.x, foot.y);
    }
    this.onClick(this, (event: PressEvent) => this.processTouch(event));
  }

  private updateFrame(): void {
    this._spine?.setSpeed(BattleState.getSpineSpeed());
    if (!this.body) return;
    const index = this._motion?.index ?? 0;
    // The other frames for somebody who is nearly beaten show him fallen, like the dead. So he keeps to the middle one.
    const isKneeling = this._motion === Sprite_Base.MOTIONS['dying'];
    const pattern = this._pattern < 3 && !isKneeling ? this._pattern : 1;
    this.body.index = Sprite_Base.frameIdx[`${Math.floor(index / 6) * 3 + pattern}x${index % 6}`] ?? 0;
  }

  /** Applies the flash colour to the figure only, not to its label and marks. */
  override _refresh(): void {
    if (!this.body) return;
    const [red, green, blue, strength] = this.getBlendColor() as [number, number, number, number];
    const share = strength / 255;
    const remainder = 1 - share;
    this.body.colorMatrix = share
      ? [
          remainder,
          0,
          0,
          0,
          red * share,
          0,
          remainder,
          0,
          0,
          green * share,
          0,
          0,
          remainder,
          0,
          blue * share,
          0,
          0,
          0,
          1,
          0,
        ]
      : null;
  }

  // -------------------------------------------------------------- motions

  private updateMotion(): void {
    const battler = this._battler;
    const motion = battler.motionType();
    const needsRefresh = battler.isMotionRefreshRequested();
    if (motion) this.startMotion(motion);
    else if (needsRefresh) this.refreshMotion();
    if (motion || needsRefresh) battler.clearMotion();
    this.updateMotionCount();
  }

  startMotion(name: string): void {
    const motion = Sprite_Base.MOTIONS[name];
    if (!motion) return;
    if (motion !== this._motion) {
      this._motion = motion;
      this._motionCount = this._pattern = 0;
    }
    if (!this._spine?.loaded()) return;
    const isVictory = name === 'victory';
    if (isVictory) this._spine.setDirection(Facing.DOWN);
    this._spine.startMotion(isVictory ? { ...motion, animation: 'active' } : motion);
  }

  private updateMotionCount(): void {
    const motion = this._motion;
    if (!motion) return;
    this._motionCount += 1;
    if (this._motionCount < PATTERN_STEPS) return;
    this._motionCount = 0;
    if (motion.loop) this._pattern = (this._pattern + 1) % 4;
    else if (this._spine ? this.isAnimationPlaying() : this._pattern < 2) this._pattern += 1;
    else this.refreshMotion();
  }

  /** Starts the motion for the fighter's current state. The first condition that is met decides. */
  refreshMotion(): void {
    const battler = this._battler;
    if (this._motion === Sprite_Base.MOTIONS['guard'] && !BattleState.isInputting()) return;
    const suffers = battler.stateMotionIndex();
    const idle: readonly (readonly [holds: boolean, motion: string])[] = [
      [battler.isInputting() || battler.isActing(), 'walk'],
      [suffers === 3, 'dead'],
      [suffers === 2, 'sleep'],
      [battler.isChanting(), 'chant'],
      [battler.isGuard() || battler.isGuardWaiting(), 'guard'],
      [suffers === 1, 'abnormal'],
      [battler.isDying(), 'dying'],
      [battler.isUndecided(), 'walk'],
    ];
    this.startMotion(idle.find(([holds]) => holds)?.[1] ?? 'wait');
  }

  override isAnimationPlaying(): boolean {
    return super.isAnimationPlaying() || !!this._spine?.isBusy();
  }

  // -------------------------------------------------------------- moves

  setHome(x: number, y: number): void {
    this.home = { x, y };
    this.place(x + this.offset.x, y + this.offset.y);
  }

  startMove(x: number, y: number, duration: number): void {
    if (this._battler.spriteCanMove()) this.go(x, y, duration);
  }
  private go(x: number, y: number, duration: number): void {
    if (this.goal?.x === x && this.goal.y === y) return;
    this.goal = { x, y };
    this._movementDuration = Math.floor(duration / BattleState.getSpeedType());
    // At a very high speed there are no steps left, so he is moved at once.
    if (!this._movementDuration) this.offset = { x, y };
  }
  stepForward(): void {
    this.startMove(this.is_enemy ? -STEP.far : STEP.far, 0, STEP.steps);
  }
  stepBack(): void {
    // An attacker who was defeated beside his target is moved back, although he can't walk.
    if (this.opponentRow !== null) this.go(0, 0, STEP.steps);
    else this.startMove(0, 0, STEP.steps);
    this.opponentRow = null;
  }
  closeIn(target: Sprite_Battler): void {
    if (!this._battler.spriteCanMove()) return;
    this.opponentRow = target._matrixY;
    const x = target.x - this.home.x;
    this.startMove(x - Math.sign(x) * CLOSE.far, target.y - this.home.y, CLOSE.steps);
  }
  /** Drawing order: figures further down are in front, and an attacker is in front of his target. */
  get depth(): number {
    return this.opponentRow === null ? this._matrixY : this.opponentRow + 0.5;
  }
  stepFlinch(): void {
    this.startMove(this.x - this.home.x - STEP.far, this.y - this.home.y, STEP.steps);
  }
  isMoving(): boolean {
    return this._movementDuration > 0;
  }
  private updateMove(): void {
    const stepsLeft = this._movementDuration;
    if (stepsLeft <= 0 || !this.goal) return;
    this.offset.x = (this.offset.x * (stepsLeft - 1) + this.goal.x) / stepsLeft;
    this.offset.y = (this.offset.y * (stepsLeft - 1) + this.goal.y) / stepsLeft;
    this._movementDuration -= 1;
  }

  // -------------------------------------------------------------- hits

  protected showHit(result: Game_ActionResult): void {
    const blow = blowStrength(this._battler, result);
    if (!blow) return;
    this.recoil.start(blow.far);
    state._spriteset?.stop(blow.stop);
    if (blow.sound) sound.playSound(loadSE(blow.sound));
    const { width, height } = this.box;
    // Only physical attacks get sparks here. Fire and water have their own effects.
    if (result.physical)
      this.addChildAt(new Impact(blow.look), this.getChildIndex(this.label)).place(width / 2, height / 2);
    if (!this._battler.isDead()) return;
    this.addChild(new Impact('dust')).place(width / 2, height - FEET);
  }

  private updateRecoil(): void {
    const figure = this.body ?? this._spine;
    if (!figure) return;
    const { shift, lean } = this.recoil.next();
    const direction = this.is_enemy ? 1 : -1;
    figure.x = this.box.width / 2 + shift * direction;
    figure.rotation = lean * direction;
  }

  // -------------------------------------------------------------- effects

  updateEffect(): void {
    const battler = this._battler;
    if (this._appeared && battler.isEffectRequested()) {
      this.startEffect(battler.effectType()!);
      battler.clearEffect();
    }
    if (battler.isAlive()) this.updateMarker(battler.waitingSelect());
    if (this._appeared === battler.isHidden()) this.startEffect(battler.isHidden() ? 'disappear' : 'appear');
    if (this._effectDuration <= 0) return;
    this._effectDuration -= 1;
    const opacity = EFFECTS[this._effectType!]?.[1];
    if (opacity) this.opacity = opacity(this._effectDuration);
    if (!this._effectDuration) this._effectType = null;
  }

  private startEffect(effect: FigureEffect): void {
    this._effectDuration = EFFECTS[effect]?.[0] ?? 0;
    // The battle waits until a running effect has ended.
    this._effectType = this._effectDuration ? effect : null;
    this._appeared = effect === 'appear';
    this.opacity = 255;
    this.setBlendColor([...FLASH.dark]);
  }
  isEffecting(): boolean {
    return this._effectType !== null;
  }

  /** While the player can choose this fighter, his figure pulses. */
  private updateMarker(isOffered: boolean): void {
    // On the side from which the player chooses a target, unreachable fighters are grey.
    const action = inputtingAction();
    const isAsked = BattleState.isWaitingSelect() && !!action?.isForOpponent() === this.is_enemy;
    const reachesAll = this.is_enemy && (action?.isForAll() || action?.isForRandom());
    if (this.body) this.body.gray = isAsked && !isOffered && !reachesAll;
    if (!isOffered) return;
    if (this.opacity <= PULSE.least) this._addEffectValue = true;
    if (this.opacity >= PULSE.most) this._addEffectValue = false;
    this.opacity += this._addEffectValue ? PULSE.change : -PULSE.change;
  }

  private updateSelectionEffect(): void {
    if (!this._battler.isSelected() && !this._selectionEffectCount) return;
    this._selectionEffectCount = this._battler.isSelected() ? this._selectionEffectCount + 1 : 0;
    const isLit = this._selectionEffectCount > 0 && this._selectionEffectCount % FLASH.period < FLASH.period / 2;
    this.setBlendColor([...(isLit ? FLASH.lit : FLASH.dark)]);
  }

  // -------------------------------------------------------------- taps

  processTouch(event: PressEvent): void {
    event.stopPropagation();
    if (BattleState.isBattleEnd()) return;
    const battler = this._battler;
    if (BattleState.isInputting()) {
      services.HeroInfoController?.getInstance().showActorInfo(battler, true, this.is_enemy, false);
      return;
    }
    if (!BattleState.isWaitingSelect() || !battler.waitingSelect()) return;
    inputtingAction()?.setTarget(battler.index());
    clearAllMemberState();
    const Scene_Battle = services.Scene_Battle;
    if (this.is_enemy) Scene_Battle.onEnemyOk(battler as Game_Enemy);
    else Scene_Battle.onActorOk();
  }
}
