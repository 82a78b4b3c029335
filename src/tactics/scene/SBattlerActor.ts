/**
 * A unit on the battlefield. It shows the unit's state step by step. It also changes some values of the unit that
 * depend on the animation: the direction while it turns or walks, its arrival, and the end of a state.
 */
import { loadBeforeEffect, loadBuffEffect, loadSkillEffect } from '../../app/resources/addresses';
import { GameSprite } from '../../app/scene/GameSprite';
import { Sprite_Damage } from '../../app/scene/Sprite_Damage';
import { FrameAnimation } from '../../engine/clips/FrameAnimation';
import { FrameClip } from '../../engine/clips/FrameClip';
import { DisplayNode } from '../../engine/display/DisplayNode';
import { Image } from '../../engine/widgets/Image';
import type { ImpactLook } from '../../plans/battle';
import { services } from '../../services';
import { Impact, Recoil } from '../../things/Impact';
import { Const } from '../Const';
import { SRPGApp } from '../SRPGApp';
import type { HistoryActor } from '../unit/HistoryActor';
import { Sprite_SBattlerMove } from '../unit/Sprite_SBattlerMove';
import { placeOfStrips } from '../unitColors';
import { GroundMark } from './GroundMark';
import { HealthBar } from './HealthBar';
import { HitChance } from './HitChance';
import { FEET, FIGURE } from './measures';
import { type Act, actsByState, DONE, type Frame, lungeIn, STANDS, WEAK } from './poses';
import { walkOn } from './walk';

const TILE = Const.SCENE_TILE_WIDTH;
/** Vertical position of the middle of the unit's tile. */
const MIDDLE = -TILE / 2;
/** Vertical position at which damage numbers stop. Further up they would seem to belong to the unit behind. */
const OVER_HEAD = -150;
const EFFECT_SCALE = 2;
const HEALING = 2;
/** A unit looks weak if its health is less than its maximum divided by this number. */
const WEAK_SHARE = 5;
const [NORTH, EAST, SOUTH] = [0, 1, 2];
const AHEAD = [
  [0, -1],
  [1, 0],
  [0, 1],
  [-1, 0],
] as const;
/** Distance in pixels by which a normal attack and a deadly one throw a unit back. */
const THROWN = [16, 30] as const;
/** Size, duration and vertical position of the effect of a hit, and of the dust below the feet. */
const TRACE = { size: 0.86, lasts: 24, y: -88 } as const;
const DUST = { size: 0.6, lasts: 40, y: FEET } as const;
const DEGREES = 180 / Math.PI;

/** Pictures for ailments. If a unit has several, only the first one is shown. */
const AILMENTS = [
  ['state_poison', 11],
  ['state_puzzle', 12],
  ['state_palsy', 13],
] as const;

const impact = (look: ImpactLook, { size, lasts, y }: typeof TRACE | typeof DUST) =>
  new Impact(look, size, lasts).place(0, y);

/** The unit that has begun to strike last, as long as it does. */
function whoStrikes(): HistoryActor | undefined {
  const { battleOwn, battleFriend, battleEnemy } = SRPGApp.history;
  const striking = [...battleOwn, ...battleFriend, ...battleEnemy].filter(
    ({ style }) => style === Const.ACTOR_STATE_NORMAL_ATTACK,
  );
  return striking.toSorted((one, other) => one.frame - other.frame)[0];
}

/** A strip of frames. `below` is the empty space below the feet in its frames. */
function strip(list: readonly string[], index: number, frames: number, size: number, below: number): FrameClip {
  const clip = new FrameClip(list[index] ?? '', 1, frames, { width: size, height: size });
  return clip.at({ anchorX: 0.5, anchorY: 1, y: FEET + below * FIGURE, scaleY: FIGURE, visible: false });
}

export class SBattlerActor extends GameSprite {
  /** The unit's pictures, which move when the unit attacks or is hit. */
  private readonly figure = new DisplayNode();
  readonly mcAtk: FrameClip;
  readonly mcMov: FrameClip;
  readonly mcSpec: FrameClip;
  readonly hpSprite = new HealthBar();
  readonly EffectSprite = new DisplayNode().at({ y: MIDDLE });
  readonly buffSprite = new Image().at({ x: -70, y: -TILE });
  readonly spritDamage = new Sprite_Damage();
  private readonly chance = new HitChance();
  private readonly mark = new GroundMark();
  private readonly recoil = new Recoil();
  /** Direction of the last blow that has hit the unit. */
  private blow = { x: 0, y: 0 };
  /** Distance by which the unit leans forward when it attacks, and the current distance. */
  private lunge = 0;
  private ahead = 0;

  constructor(readonly hisActor: HistoryActor) {
    super();
    const { history } = SRPGApp;
    const index = placeOfStrips(hisActor);
    this.mcAtk = strip(history.imgAtc, index, 12, 224, 45);
    this.mcMov = strip(history.imgMov, index, 11, 160, 13);
    this.mcSpec = strip(history.imgSpc, index, 12, 160, 13);
    this.spritDamage.at({ y: OVER_HEAD, anchorX: 0.5, anchorY: 0.5 });
    this.addChildren(
      this.mark,
      this.figure.addChildren(this.mcAtk, this.mcMov, this.mcSpec),
      this.hpSprite,
      this.EffectSprite,
      this.buffSprite,
      this.spritDamage,
      this.chance,
    );
    this.updatePosition();
  }

  override update(): void {
    const unit = this.hisActor;
    this.updatePosition();
    this.visible = !unit.hide;
    unit.frame += 1;
    this.showHurt();
    const appearance = actsByState[unit.style];
    this.lunge = 0;
    if (appearance) this.play(appearance);
    else this.others[unit.style]?.();
    this.sway();
    for (const child of this.children) if (child instanceof Impact) child.update();
    this.mark.show(unit);
    const sign = AILMENTS.find(([state]) => unit[state])?.[1];
    this.buffSprite.skin = sign ? SRPGApp.getGameAssetsPath(`img/Skill_min/${sign}.png`) : '';
  }

  updatePosition(): void {
    const unit = this.hisActor;
    this.place(unit.xx() + TILE / 2, unit.yy() + TILE);
    this.zOrder = unit.y;
  }
  setState(state: number): void {
    this.hisActor.setState(state);
  }

  // ---------------------------------------------------------------- states

  private play({ shows, sounds, ends, leaves, turns }: Act): void {
    const unit = this.hisActor;
    const step = unit.frame;
    const soundId = sounds?.[step];
    if (soundId !== undefined) this.playSound(soundId);
    if (turns && (step - 1) % turns === 0) unit.direction = (unit.direction + 1) % 4;
    const shown = typeof shows === 'function' ? shows(step) : shows;
    this.lunge = lungeIn(shown);
    this.show(shown);
    if (step === ends) this.setState(Const.ACTOR_STATE_NORMAL);
    if (step === leaves) unit.hide = unit.is_leave = 1;
    // Whoever leaves is hidden from the first step on, so the dust belongs to the field.
    if (leaves && step === 1)
      this.parent?.addChild(impact('dust', DUST)).at({ x: this.x, y: this.y + FEET, zOrder: this.zOrder });
  }

  /** Moves the figure forward when it attacks a neighbouring opponent, and away from a blow that has hit it. */
  private sway(): void {
    const { direction, x, y } = this.hisActor;
    const [right, down] = AHEAD[direction] ?? [0, 0];
    const isClose = !!this.lunge && !!SRPGApp.history.FindActorPosition(x + right, y + down);
    this.ahead += ((isClose ? this.lunge : 0) - this.ahead) / 2;
    const { shift, lean } = this.recoil.next();
    const { ahead, blow } = this;
    this.figure.at({ x: right * ahead + blow.x * shift, y: down * ahead + blow.y * shift, rotation: lean * blow.x });
  }

  private playSound(soundId: number | 'job'): void {
    const id = soundId === 'job' ? SRPGApp.trData.occu_types[this.hisActor.GetActorOccuType()]?.atk_music : soundId;
    if (id !== undefined && id >= 0) services.Chess.getInstance().playSound(id);
  }

  /** States without a simple sequence of frames. In states of magic the unit keeps its pose. */
  private readonly others: Readonly<Record<number, () => void>> = {
    [Const.ACTOR_STATE_NORMAL]: () => this.rest(),
    [Const.ACTOR_STATE_MOVE]: () => {
      const frame = walkOn(this.hisActor);
      if (frame) this.show(frame);
    },
    [Const.ACTOR_STATE_SKILL_ATTACKED]: () => {
      const unit = this.hisActor;
      this.setEffect(unit.effectAnim);
      unit.effectAnim = '';
      if (!unit.isShowSkillHit) return;
      unit.isShowSkillHit = false;
      this.setState(Const.ACTOR_STATE_ATTACKED);
    },
    [Const.ACTOR_STATE_SKILL_PREPARE_ANIMAL]: () => {
      this.setBeforeEffect(this.hisActor.animal);
      this.hisActor.animal = '';
    },
    [Const.ACTOR_STATE_BUFF_ADD]: () => {
      this.setBuffEffect(this.hisActor.buffAnimal);
      this.hisActor.buffAnimal = '';
      this.setState(Const.ACTOR_STATE_ATTACKED);
    },
    [Const.ACTOR_STATE_SHOW_HITE]: () => {
      this.showPending();
      this.setState(Const.ACTOR_STATE_NORMAL);
    },
  };

  /** Shows the unit at rest. While the battle waits for the player, all units breathe at the same pace. */
  private rest(): void {
    const unit = this.hisActor;
    const health = unit.GetCurHp();
    const isWeak = !health || unit.getTotalHpOrMp(Const.ACTOR_ABILITY_HPUP) > WEAK_SHARE * health;
    const breath = Const.TIMER_ACTOR_CHANGE_STYLE_FRAME;
    const half = Sprite_SBattlerMove.normal_frame % (2 * breath) < breath ? 0 : 1;
    if (unit.action_finished) this.show(isWeak ? WEAK[0] : DONE, Const.TRANS_FINISH);
    else this.show((isWeak ? WEAK : STANDS)[half]);
    this.drawHp();
  }

  // ---------------------------------------------------------------- the figure

  private show({ strip, views }: Frame, transform = Const.TRANS_NONE as number): void {
    const { direction } = this.hisActor;
    const [south, north = south, west = south] = views;
    const isSame = views.length === 1;
    const index = { [NORTH]: north, [SOUTH]: south }[direction] ?? west;
    this[`show${strip}`](index, direction === EAST && !isSame ? transform | Const.TRANS_MIRROR : transform);
  }
  showMov(index: number, image_transform: number): void {
    this.showClip(this.mcMov, index, image_transform);
  }
  showSpec(index: number, image_transform: number): void {
    this.showClip(this.mcSpec, index, image_transform);
  }
  showAtk(index: number, image_transform: number): void {
    this.showClip(this.mcAtk, index, image_transform);
  }
  private showClip(visibleClip: FrameClip, index: number, transform: number): void {
    for (const clip of [this.mcAtk, this.mcMov, this.mcSpec]) clip.visible = clip === visibleClip;
    visibleClip.index = index;
    visibleClip.scaleX = transform & Const.TRANS_MIRROR ? -FIGURE : FIGURE;
    visibleClip.gray = !!(transform & Const.TRANS_FINISH);
  }

  // ---------------------------------------------------------------- numbers

  drawHp(): void {
    this.hpSprite.show(this.hisActor);
    this.chance.show(this.hisActor);
  }

  showHurt(): void {
    const unit = this.hisActor;
    if (!unit.hurt_hp && !unit.be_state_missed) return;
    const isCritical = unit.be_bravely_fighted;
    this.spritDamage.setupFromZhanqi(unit.be_state_mp_attack, Math.ceil(unit.hurt_hp), isCritical);
    if (unit.hurt_hp > 0 && !unit.be_state_mp_attack) this.reel(isCritical);
    unit.be_state_mp_attack = unit.hurt_hp = 0;
    unit.be_state_missed = false;
  }

  /** Shows a blow that hits the unit. A neighbour leaves the trace of his weapon; arrows and magic leave sparks. */
  private reel(isCritical: boolean): void {
    const { x, y, direction } = this.hisActor;
    const [right, down] = AHEAD[direction] ?? [0, 0];
    const attacker = whoStrikes();
    const [fromX, fromY] = attacker ? [x - attacker.x, y - attacker.y] : [-right, -down];
    const far = Math.hypot(fromX, fromY) || 1;
    this.blow = { x: fromX / far, y: fromY / far };
    this.recoil.start(THROWN[isCritical ? 1 : 0]);
    this.addChildAt(impact('dust', DUST), this.getChildIndex(this.figure));
    const isNear = !!attacker && Math.max(Math.abs(fromX), Math.abs(fromY)) === 1;
    const [usual, critical] = isNear ? (['cut', 'cleave'] as const) : (['sparks', 'ink'] as const);
    const trace = this.addChild(impact(isCritical ? critical : usual, TRACE));
    trace.rotation = Math.atan2(fromY, fromX) * DEGREES;
  }

  /** Shows the change of health that a command has stored in `Const`. */
  private showPending(): void {
    const { hitNumber, ispoison, isUpHp } = Const;
    if (!hitNumber || !(ispoison || isUpHp)) return;
    if (ispoison) {
      this.spritDamage.setupFromZhanqi(null, Math.ceil(hitNumber), true);
      Const.ispoison = false;
    } else {
      this.spritDamage.setupFromZhanqi(HEALING, Math.floor(hitNumber), false);
      Const.isUpHp = false;
    }
    Const.hitNumber = 0;
  }

  // ---------------------------------------------------------------- effects

  setEffect(effect: string): void {
    if (effect) this.playEffect(loadSkillEffect(effect));
  }
  setBeforeEffect(effect: string): void {
    if (effect) this.playEffect(loadBeforeEffect(effect));
  }
  setBuffEffect(effect: string): void {
    if (effect) this.playEffect(loadBuffEffect(effect));
  }
  /** Plays an effect whose frames differ in size but have the same centre. */
  private playEffect(atlas: string): void {
    this.visible = true;
    const effect = this.EffectSprite.addChild(new FrameAnimation(atlas)).at({ anchorX: 0.5, anchorY: 0.5 });
    effect.scale(EFFECT_SCALE);
    effect.on('complete', effect, () => effect.destroy());
    effect.play(0, false);
  }
}
