/** A hero of the player's account. */
import { SoundManager } from '../../app/sound/SoundManager';
import { withParts } from '../../engine/base/withParts';
import { exposeAll } from '../../engine/expr';
import { services } from '../../services';
import { Functions } from '../../state/Functions';
import { GameDataManager } from '../../state/GameDataManager';
import { ObjectManager } from '../../state/ObjectManager';
import type { ActorRow, SkillRow, Usable } from '../../state/rows';
import { Game_Item } from '../actions/Game_Item';
import { battle } from '../battle';
import { Game_Battler } from '../battlers/Game_Battler';
import type { TraitSource } from '../battlers/strength/BattlerTraits';
import type { Game_Troop } from '../enemies/Game_Troop';
import { suitEffects } from '../equipment/suitEffects';
import type { Game_Party } from '../player/Game_Party';
import { HeroActions } from './HeroActions';
import { HeroClasses } from './HeroClasses';
import { HeroFarm } from './HeroFarm';
import { HeroFigure } from './HeroFigure';
import { HeroGear } from './HeroGear';
import { gradeNames, HeroGrades, qualityNames } from './HeroGrades';
import { HeroLooks } from './HeroLooks';
import { HeroWalk } from './HeroWalk';

const BARE_HANDS = 1;
/** Power and speed of the shake, and its number of steps. */
const SHAKE = [5, 5, 10] as const;

const inBattle = () => ObjectManager.$gameParty?.inBattle();

export class Game_Actor extends withParts(
  Game_Battler,
  HeroLooks,
  HeroGear,
  HeroClasses,
  HeroGrades,
  HeroFarm,
  HeroActions,
  HeroFigure,
  HeroWalk,
) {
  _name = '';
  _nickname = '';
  _profile = '';
  _characterName = '';
  _characterIndex = 0;
  _faceName = '';
  _faceIndex = 0;
  _battlerName = '';

  _pinjieArray = gradeNames();
  _qualityColorArray = qualityNames();

  /** Type of the farm on which he works; 0 for none. */
  _isFarmer = 0;
  /** Remaining steps on the map until a state ends. */
  _stateSteps: Record<number, number> = {};
  _actionInputIndex = 0;
  _lastBattleSkill = new Game_Item();

  constructor(actorId: number, classId = 0) {
    super();
    this.setup(actorId, classId);
  }

  /** Sets the values from the tables, which count until the server's data arrive. */
  setup(actorId: number, classID = 0): void {
    this._actorId = actorId;
    const { name, nickname, profile, classId, initialLevel } = this.actor();
    this._name = name;
    this._nickname = nickname;
    this._profile = profile;
    this._classId = classID || classId;
    this._level = initialLevel;
    this.initBaseParam();
    this.initImages();
    this.initExp();
    this.initSkills();
    this.initEquips();
    this.clearParamPlus();
    this.recoverAll();
  }
  initBaseParam(): void {
    this.takeBaseValues(this.actor());
  }

  // ---------------------------------------------------------------- identity

  override isActor(): boolean {
    return true;
  }
  override actorId(): number {
    return this._actorId;
  }
  override actor(): ActorRow {
    return GameDataManager.getActorsData(this._actorId)!;
  }
  override get name(): string {
    return this._name;
  }
  override set name(name: string) {
    this._name = name;
  }
  override friendsUnit(): Game_Party {
    return ObjectManager.$gameParty;
  }
  override opponentsUnit(): Game_Troop {
    return ObjectManager.$gameTroop;
  }

  // ---------------------------------------------------------------- values from class and equipment

  override traitObjects(): (TraitSource | null | undefined)[] {
    const pieces = this.equips();
    const skin = this._dressskin && Functions.getConfigValue('skinkaiqi') ? this.skin() : [];
    return [...super.traitObjects(), this.actor(), this.currentClass(), ...pieces, ...skin, ...suitEffects(pieces)];
  }
  override attackElements(): number[] {
    const elements = super.attackElements();
    return this.hasNoWeapons() && !elements.includes(BARE_HANDS) ? [...elements, BARE_HANDS] : elements;
  }
  override paramBase(paramId: number): number {
    return this.currentClass()?.params[paramId]?.[this._level] ?? 0;
  }
  override isSkillWtypeOk({ requiredWtypeId1, requiredWtypeId2 }: SkillRow): boolean {
    const types = [requiredWtypeId1, requiredWtypeId2].filter((type) => type > 0);
    return types.length === 0 || types.some((type) => this.isWtypeEquipped(type));
  }

  // ---------------------------------------------------------------- actions

  override makeActions(): void {
    super.makeActions();
    this.makeAutoBattleActions();
    this.setActionState(this.numActions() ? 'undecided' : 'waiting');
    if (this.isAutoBattle()) this.makeAutoBattleActions();
    else if (this.isConfused()) this.makeConfusionActions();
  }
  override clearActions(): void {
    super.clearActions();
    this._actionInputIndex = 0;
  }
  /** Items that cause an escape can't be used where escaping is not allowed. */
  override meetsUsableItemConditions(item: Usable): boolean {
    if (inBattle() && !battle().canEscape() && this.testEscape(item)) return false;
    return super.meetsUsableItemConditions(item);
  }
  override refresh(): void {
    super.refresh();
    if (inBattle()) this.requestStatusRefresh();
  }

  // ---------------------------------------------------------------- states that end after a number of steps

  override clearStates(): void {
    super.clearStates();
    this._stateSteps = {};
  }
  override eraseState(stateId: number): void {
    super.eraseState(stateId);
    delete this._stateSteps[stateId];
  }
  override resetStateCounts(stateId: number): void {
    super.resetStateCounts(stateId);
    this._stateSteps[stateId] = GameDataManager.getDataState(stateId)!.stepsToRemove;
  }

  // ---------------------------------------------------------------- display

  override battlerImgName(): string {
    return this._battlerName;
  }
  override reflectAnimationId(): number {
    const sources = [this.actor(), this.currentClass(), ...this.equips()];
    const withAnimation = sources.find((source) => (source?.reflectAnimationId ?? 0) > 0);
    return withAnimation?.reflectAnimationId ?? super.reflectAnimationId();
  }
  override spriteCanMove(): boolean {
    const cannotMove = this.actor().spriteCannotMove || this.currentClass()?.spriteCannotMove;
    return !cannotMove && super.spriteCanMove();
  }
  /** Plays an animation. It is mirrored, because animations are drawn for enemies. */
  override startAnimation(animationId: number, mirror: boolean, delay: number, effect = ''): void {
    super.startAnimation(animationId, !mirror, delay, effect);
  }
  override performDamage(): void {
    if (this.isSpriteVisible()) this.requestMotion('damage');
    else ObjectManager.$gameScreen.startShake(...SHAKE);
    SoundManager.playActorDamage();
  }
  override performEvasion(): void {
    super.performEvasion();
    this.requestMotion('evade');
  }
  override performMagicEvasion(): void {
    super.performMagicEvasion();
    this.requestMotion('evade');
  }
  override performCounter(): void {
    super.performCounter();
    this.performAttack();
  }
  override performCollapse(): void {
    super.performCollapse();
    if (inBattle()) SoundManager.playActorCollapse();
  }
}

exposeAll(Game_Actor);

declare module '../../services' {
  interface Services {
    Game_Actor: typeof Game_Actor;
  }
}
services.Game_Actor = Game_Actor;
