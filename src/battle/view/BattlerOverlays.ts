/**
 * Everything that is drawn over the figure of a fighter: icons of states, damage numbers, and the effects of actions.
 */
import { loadSkillAudio, loadSkillEffect } from '../../app/resources/addresses';
import { Sprite_Base } from '../../app/scene/Sprite_Base';
import { Sprite_Damage } from '../../app/scene/Sprite_Damage';
import { FrameAnimation } from '../../engine/clips/FrameAnimation';
import { getItem } from '../../engine/host/storage';
import { sound } from '../../engine/sound';
import type { Game_ActionResult } from '../../party/actions/Game_ActionResult';
import type { Game_Battler } from '../../party/battlers/Game_Battler';
import type { Game_Actor } from '../../party/heroes/Game_Actor';
import { GameDataManager } from '../../state/GameDataManager';
import { ObjectManager } from '../../state/ObjectManager';
import { BattleState, state } from '../BattleState';
import { Sprite_StateIcon } from './Sprite_StateIcon';
import { Sprite_StateOverlay } from './Sprite_StateOverlay';

const ICONS = [1, 2, 3, 4, 5, 6];
const ICON = { width: 60, foot: 100, step: 65 };
const WHOLE_SCREEN = 3;
const STRONG = 1.7;
/** Power and speed of the shake, and its number of steps. */
const SHAKE = [4, 9, 14] as const;
const EFFECT_MS = 50;

/** Centres each frame of an animation, whatever its size. */
export const centreFrames = (animation: FrameAnimation): FrameAnimation => animation.at({ anchorX: 0.5, anchorY: 0.5 });

export abstract class BattlerOverlays extends Sprite_Base {
  readonly box = { width: GameDataManager.ACTOR_SPRITE_WIDTH, height: GameDataManager.ACTOR_SPRITE_HEIGHT };
  private readonly icons = ICONS.map((slot) => this.addChild(new Sprite_StateIcon(this._battler, slot)));
  private readonly _stateSprite = this.addChild(new Sprite_StateOverlay(this._battler));
  private _damages: Sprite_Damage[] = [];

  constructor(readonly _battler: Game_Battler) {
    super();
    this.setSize(this.box.width, this.box.height);
    this._stateSprite.place(0, 0);
    this.icons.forEach((icon, index) => {
      const x = index < 3 ? 0 : this.box.width - ICON.width;
      icon.place(x, this.box.height - ICON.foot - (index % 3) * ICON.step);
    });
  }

  protected isShown(): boolean {
    return !this._battler.isActor() || (this._battler as Game_Actor).isSpriteVisible();
  }

  // -------------------------------------------------------------- effects of actions

  protected updateAnimation(): void {
    for (let request = this._battler.shiftAnimation(); request; request = this._battler.shiftAnimation()) {
      const { animationId, mirror, delay, effect } = request;
      if (effect) {
        this.startSkeletalAnimation(effect);
        continue;
      }
      const animation = GameDataManager.$dataAnimations[animationId] ?? null;
      const { width, height } = this.box;
      const steps = animation?.position === WHOLE_SCREEN ? 0 : delay;
      this.startAnimation(animation, mirror, steps, -width / 2, -height / 2, width, height);
    }
    for (const sprite of this._animationSprites) sprite.visible = this.isShown();
    this.playEffectSound();
  }

  /** Plays an effect, unless another one is still playing. */
  startSkeletalAnimation(effectName: string): void {
    if (this._ani?.isPlaying) return;
    const animation = centreFrames(new FrameAnimation(loadSkillEffect(effectName), EFFECT_MS));
    animation.scale(2).place(this.box.width / 2, this.box.height / 2);
    animation.on('complete', this, () => {
      this._ani = null;
      animation.destroy();
    });
    this._ani = this.addChild(animation).play(0, false);
  }

  private playEffectSound(): void {
    const id = BattleState.getEffectSound();
    // Only an empty volume silences skills here. The settings store a number, and mute all sounds by themselves. A
    // sound that wasn't played is replaced by that of the next skill.
    if (id <= 0 || getItem('bgsVolume') === '') return;
    sound.playSound(loadSkillAudio(`skill_${id}`));
    BattleState.clearEffectSound();
  }

  // -------------------------------------------------------------- numbers

  protected updateDamagePopup(): void {
    if (this._battler.isDamagePopupRequested()) {
      if (this.isShown()) this.showDamage();
      else this._battler.shiftDamagePopup();
      this._battler.clearResult();
    }
    const oldest = this._damages[0];
    if (!oldest?.isOver()) return;
    this._damages.shift();
    oldest.destroy();
  }
  /** Enlarges the damage number of a strong skill and shakes the screen. */
  private emphasise(damage: Sprite_Damage): void {
    damage.scale(damage.scaleX * STRONG);
    ObjectManager.$gameScreen.startShake(...SHAKE);
  }
  private showDamage(): void {
    const damage = this.addChild(new Sprite_Damage());
    damage.at({ anchorX: 0.5, anchorY: 0.5 }).place(this.box.width / 2, this.box.height / 2);
    if (state._course.isStrong) this.emphasise(damage);
    const result = damage.setup(this._battler);
    this._damages.push(damage);
    // Each hit brings its number twice. The figure reels once, with the second one.
    const next = this._battler._damagePopup[0];
    const isRepeated = next?.hpAffected && next.hpDamage === result?.hpDamage;
    if (result && !isRepeated) this.showHit(result);
  }
  /** Moves the figure according to the hit. */
  protected abstract showHit(result: Game_ActionResult): void;
}
