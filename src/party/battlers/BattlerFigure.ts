/** Sounds, motions and steps of a battler's figure when it acts or is hit. */
import { SoundManager } from '../../app/sound/SoundManager';
import { GameDataManager } from '../../state/GameDataManager';
import type { Game_Action } from '../actions/Game_Action';
import { type BattleFigure, battle } from '../battle';
import type { Game_Battler } from './Game_Battler';

const ATTACKS = ['thrust', 'swing', 'missile'];

export const BattlerFigure = {
  /** Plays the motion for the type of action. */
  performAction(action: Game_Action): void {
    if (action.isAttack()) this.performAttack();
    else if (action.isGuard()) this.requestMotion('guard');
    else if (action.isMagicSkill()) this.requestMotion('spell');
    else if (action.isSkill()) this.requestMotion('skill');
    else if (action.isItem()) this.requestMotion('item');
  },
  /** Plays the motion of the first weapon, or that of an unarmed attack. */
  performAttack(): void {
    const { attackMotions } = GameDataManager.$dataSystem;
    const motion = attackMotions[this.weapons()[0]?.wtypeId ?? 0];
    if (!motion) return;
    const name = ATTACKS[motion.type];
    if (name) this.requestMotion(name);
    this.startWeaponAnimation(motion.weaponImageId);
  },
  performActionEnd(): void {
    this.setActionState('done');
    this.spriteReturnHome();
  },

  // ---------------------------------------------------------------- hits and misses

  performResultEffects(): void {
    const { missed, evaded, physical, drain, hpAffected, hpDamage, mpDamage, tpDamage } = this._result;
    if (missed && physical) this.performMiss();
    if (evaded && physical) this.performEvasion();
    if (evaded && !physical) this.performMagicEvasion();
    if (hpAffected && hpDamage > 0 && !drain) this.performDamage();
    if (hpAffected && hpDamage < 0) this.performRecovery();
    if (this.isAlive() && mpDamage < 0) this.performRecovery();
    if (this.isAlive() && tpDamage < 0) this.performRecovery();
  },

  performMiss(): void {
    SoundManager.playMiss();
    this.performFlinch();
  },
  performEvasion(): void {
    SoundManager.playEvasion();
    this.performFlinch();
  },
  performMagicEvasion(): void {
    SoundManager.playMagicEvasion();
    this.performFlinch();
  },
  performRecovery(): void {
    SoundManager.playRecovery();
  },
  performCounter(): void {
    SoundManager.playEvasion();
  },
  performReflection(): void {
    SoundManager.playReflection();
  },
  // These do nothing here: heroes and enemies show damage in different ways.
  performDamage(): void {},
  performCollapse(): void {},
  performFlinch(): void {
    if (!GameDataManager.isSideView() || this._flinched) return;
    this._flinched = true;
    this.spriteStepFlinch();
  },
  /** Steps forward to take a hit for another member. */
  performSubstitute(_target: Game_Battler): void {
    if (!GameDataManager.isSideView()) return;
    this._flinched = true;
    if (battle()._action?.isForAll()) this.spriteStepForward();
  },

  // ---------------------------------------------------------------- the figure

  /** The figure, or undefined outside of battle. */
  battler(): BattleFigure | undefined {
    return battle().getSprite(this);
  },
  setBattler(sprite: BattleFigure): void {
    battle().registerSprite(this, sprite);
  },
  /** Name of the battler's pictures. Heroes and enemies override it. */
  battlerImgName(): string {
    return '';
  },
  forceMotionRefresh(): void {
    this.battler()?.refreshMotion();
  },

  spriteStepForward(): void {
    movingFigure(this)?.stepForward();
  },
  spriteStepFlinch(): void {
    movingFigure(this)?.stepFlinch();
  },
  spriteReturnHome(): void {
    const figure = movingFigure(this);
    if (!figure) return;
    this._flinched = false;
    this.spriteFaceForward();
    figure.stepBack();
    figure.refreshMotion();
  },
  spriteCanMove(): boolean {
    return GameDataManager.isSideView() && !this.states().some((state) => state.spriteCannotMove) && this.canMove();
  },
  spritePosX(): number {
    return this.battler()?.x ?? 0;
  },

  /** These do nothing here: figures keep the direction of their side. */
  spriteFaceForward(): void {},
  spriteFaceBackward(): void {},
} satisfies ThisType<Game_Battler>;

function movingFigure(battler: Game_Battler): BattleFigure | undefined {
  return GameDataManager.isSideView() ? battler.battler() : undefined;
}
