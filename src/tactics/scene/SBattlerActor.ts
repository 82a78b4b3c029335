/**
 * A unit on the battlefield. It shows the unit's state step by step. Some values of the unit are set here, because they
 * depend on the animation: its direction while it turns or walks, its arrival, and the end of a state.
 */
import { loadBeforeEffect, loadBuffEffect, loadSkillEffect } from '../../app/resources/addresses';
import { GameSprite } from '../../app/scene/GameSprite';
import { Sprite_Damage } from '../../app/scene/Sprite_Damage';
import { FrameAnimation } from '../../engine/clips/FrameAnimation';
import { FrameClip } from '../../engine/clips/FrameClip';
import { DisplayNode } from '../../engine/display/DisplayNode';
import { Image } from '../../engine/widgets/Image';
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
import { type Act, acts, DONE, type Frame, lungeIn, STANDS, WEAK } from './poses';
import { walkOn } from './walk';

const TILE = Const.SCENE_TILE_WIDTH;
/** Height of the middle of the unit's tile. */
const MIDDLE = -TILE / 2;
/** Height at which numbers stop. Higher up they would seem to belong to the unit behind. */
const OVER_HEAD = -150;
const EFFECT_SCALE = 2;
const HEALING = 2;
/** A unit with less than one part in this many of its health stands bent. */
const WEAK_SHARE = 5;
const [NORTH, EAST, SOUTH] = [0, 1, 2];
const AHEAD = [
  [0, -1],
  [1, 0],
  [0, 1],
  [-1, 0],
] as const;
/** Pixels by which a blow throws a unit back: a usual one, and a critical one. */
const THROWN = [16, 30] as const;
const IMPACT_SIZE = 0.6;

/** Pictures for ailments. Only the first one that a unit has is shown. */
const AILMENTS = [
  ['state_poison', 11],
  ['state_puzzle', 12],
  ['state_palsy', 13],
] as const;

/** A strip of frames. `below` is the empty room under the feet in its frames. */
function strip(list: readonly string[], index: number, frames: number, size: number, below: number): FrameClip {
  const clip = new FrameClip(list[index] ?? '', 1, frames, { width: size, height: size });
  return clip.at({ anchorX: 0.5, anchorY: 1, y: FEET + below * FIGURE, scaleY: FIGURE, visible: false });
}

export class SBattlerActor extends GameSprite {
  /** The unit's pictures. They move when the unit strikes or is struck. */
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
  /** Distance to which the unit leans into its blow, and the distance reached so far. */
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
    const act = acts[unit.style];
    this.lunge = 0;
    if (act) this.play(act);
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
    const heard = sounds?.[step];
    if (heard !== undefined) this.sound(heard);
    if (turns && (step - 1) % turns === 0) unit.direction = (unit.direction + 1) % 4;
    const shown = typeof shows === 'function' ? shows(step) : shows;
    this.lunge = lungeIn(shown);
    this.show(shown);
    if (step === ends) this.setState(Const.ACTOR_STATE_NORMAL);
    if (step === leaves) unit.hide = unit.is_leave = 1;
  }

  /** Moves the figure forward for its own blow at a close opponent, or back when it is struck from the front. */
  private sway(): void {
    const { direction, x, y } = this.hisActor;
    const [right, down] = AHEAD[direction] ?? [0, 0];
    const isClose = !!this.lunge && !!SRPGApp.history.FindActorPosition(x + right, y + down);
    this.ahead += ((isClose ? this.lunge : 0) - this.ahead) / 2;
    const { shift, lean } = this.recoil.next();
    const far = this.ahead - shift;
    this.figure.at({ x: right * far, y: down * far, rotation: -lean * right });
  }

  private sound(heard: number | 'job'): void {
    const id = heard === 'job' ? SRPGApp.trData.occu_types[this.hisActor.GetActorOccuType()]?.atk_music : heard;
    if (id !== undefined && id >= 0) services.Chess.getInstance().playSound(id);
  }

  /** States without a plain row of frames. States of magic leave the unit's pose as it was. */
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

  /** Shows the unit at rest. All units breathe in the same rhythm while the battle waits for the player. */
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

  private show({ strip, views }: Frame, look = Const.TRANS_NONE as number): void {
    const { direction } = this.hisActor;
    const [south, north = south, west = south] = views;
    const isSame = views.length === 1;
    const index = { [NORTH]: north, [SOUTH]: south }[direction] ?? west;
    this[`show${strip}`](index, direction === EAST && !isSame ? look | Const.TRANS_MIRROR : look);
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
  private showClip(shown: FrameClip, index: number, look: number): void {
    for (const clip of [this.mcAtk, this.mcMov, this.mcSpec]) clip.visible = clip === shown;
    shown.index = index;
    shown.scaleX = look & Const.TRANS_MIRROR ? -FIGURE : FIGURE;
    shown.gray = !!(look & Const.TRANS_FINISH);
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
    if (unit.hurt_hp > 0 && !unit.be_state_mp_attack) {
      this.recoil.start(THROWN[isCritical ? 1 : 0]);
      this.addChild(new Impact(isCritical ? 'ink' : 'sparks', IMPACT_SIZE)).place(0, MIDDLE);
    }
    unit.be_state_mp_attack = unit.hurt_hp = 0;
    unit.be_state_missed = false;
  }

  /** Shows the change of health that a command has left in `Const`. */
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
  /** Plays an effect whose frames differ in size but stay around the same point. */
  private playEffect(atlas: string): void {
    this.visible = true;
    const effect = this.EffectSprite.addChild(new FrameAnimation(atlas)).at({ anchorX: 0.5, anchorY: 0.5 });
    effect.scale(EFFECT_SCALE);
    effect.on('complete', effect, () => effect.destroy());
    effect.play(0, false);
  }
}
