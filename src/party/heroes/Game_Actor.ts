/** A hero of the account, as it fights by itself and as it walks with the player. */
import { SoundManager } from '../../app/sound/SoundManager';
import { exposeAll } from '../../engine/expr';
import { services } from '../../services';
import { GameDataManager } from '../../state/GameDataManager';
import { ObjectManager } from '../../state/ObjectManager';
import type { SkillRow, Usable } from '../../state/rows';
import { Game_Action } from '../actions/Game_Action';
import { Game_Item } from '../actions/Game_Item';
import { battle } from '../battle';
import { HeroAdvance } from './HeroAdvance';

const BARE_HANDS = 1;
const SHAKE = [5, 5, 10] as const;
const FLIGHT = { x: 300, steps: 60 };

const inBattle = () => ObjectManager.$gameParty.inBattle();

export class Game_Actor extends HeroAdvance {
  /** Steps on the map until a state ends. */
  _stateSteps: Record<number, number> = {};
  _actionInputIndex = 0;
  _lastBattleSkill = new Game_Item();

  constructor(actorId: number, classId = 0) {
    super();
    this.setup(actorId, classId);
  }

  /** As the tables have it, until the server's record arrives. */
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

  // ---------------------------------------------------------------- the choice of actions

  override makeActions(): void {
    super.makeActions();
    this.makeAutoBattleActions();
    this.setActionState(this.numActions() ? 'undecided' : 'waiting');
    if (this.isAutoBattle()) this.makeAutoBattleActions();
    else if (this.isConfused()) this.makeConfusionActions();
  }
  makeActionList(): Game_Action[] {
    return [this.attackSkill(), ...this.usableSkills()].map(({ id }) => {
      const action = new Game_Action(this);
      action.setSkill(id);
      return action;
    });
  }
  /** An action that is worth nothing is not taken. */
  makeAutoBattleActions(): void {
    for (let place = 0; place < this.numActions(); place++) {
      let best = Number.MIN_VALUE;
      for (const action of this.makeActionList()) {
        const value = action.evaluate();
        if (value <= best) continue;
        best = value;
        this.setAction(place, action);
      }
    }
    this.setActionState('waiting');
  }
  makeConfusionActions(): void {
    for (const action of this._actions) action.setConfusion();
    this.setActionState('waiting');
  }
  override clearActions(): void {
    super.clearActions();
    this._actionInputIndex = 0;
  }
  inputtingAction(): Game_Action | undefined {
    return this.action(this._actionInputIndex);
  }
  setLastBattleSkill(skill: SkillRow): void {
    this._lastBattleSkill.setObject(skill);
  }
  usableSkills(): SkillRow[] {
    return this.skills().filter((skill) => this.canUse(skill));
  }
  /** Nothing that ends in flight, where nobody may flee. */
  override meetsUsableItemConditions(item: Usable): boolean {
    if (inBattle() && !battle().canEscape() && this.testEscape(item)) return false;
    return super.meetsUsableItemConditions(item);
  }
  testEscape({ effects }: Usable): boolean {
    return effects.some(({ code }) => code === Game_Action.EFFECT_SPECIAL);
  }

  // ---------------------------------------------------------------- what the view is asked to show

  bareHandsElementId(): number {
    return BARE_HANDS;
  }
  bareHandsAnimationId(): number {
    return BARE_HANDS;
  }
  attackAnimationId1(): number {
    return this.hasNoWeapons() ? BARE_HANDS : this.weapons()[0]!.animationId || 0;
  }
  attackAnimationId2(): number {
    return this.weapons()[1]?.animationId ?? 0;
  }
  override reflectAnimationId(): number {
    const sources = [this.actor(), this.currentClass(), ...this.equips()];
    const own = sources.find((source) => (source?.reflectAnimationId ?? 0) > 0);
    return own?.reflectAnimationId ?? super.reflectAnimationId();
  }

  isSpriteVisible(): boolean {
    return GameDataManager.isSideView();
  }
  override spriteCanMove(): boolean {
    const stays = this.actor().spriteCannotMove || this.currentClass()?.spriteCannotMove;
    return !stays && super.spriteCanMove();
  }
  spriteFacePoint(pointX: number, _pointY?: number): void {
    if (this.spritePosX() > pointX) this.spriteFaceForward();
    else this.spriteFaceBackward();
  }
  spriteFaceAwayPoint(pointX: number, _pointY?: number): void {
    if (this.spritePosX() > pointX) this.spriteFaceBackward();
    else this.spriteFaceForward();
  }
  /** Drawn for enemies, so it is turned round. */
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
  performVictory(): void {
    if (this.canMove()) this.requestMotion('victory');
  }
  performEscape(): void {
    if (this.canMove()) this.requestMotion('escape');
  }
  performEscapeSuccess(): void {
    const figure = this.battler();
    if (!figure) return;
    this.performEscape();
    figure.startMove(FLIGHT.x, 0, FLIGHT.steps);
  }

  // ---------------------------------------------------------------- steps on the map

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

  stepsForTurn(): number {
    return 20;
  }
  basicFloorDamage(): number {
    return 10;
  }
  maxFloorDamage(): number {
    return GameDataManager.$dataSystem.optFloorDeath ? this.hp : Math.max(this.hp - 1, 0);
  }

  onPlayerWalk(): void {
    const player = ObjectManager.$gamePlayer;
    this.clearResult();
    if (ObjectManager.$gameMap.isDamageFloor(player.x, player.y) && !player.isInAirship()) this.executeFloorDamage();
    if (!player.isNormal()) return;
    if (ObjectManager.$gameParty.steps() % this.stepsForTurn() === 0) {
      this.onTurnEnd();
      if (this._result.hpDamage > 0) this.performMapDamage();
    }
    for (const { id, removeByWalking } of this.states()) if (removeByWalking) this.updateStateSteps(id);
    this.tellStates();
  }
  executeFloorDamage(): void {
    const damage = Math.min(Math.floor(this.basicFloorDamage() * this.fdr), this.maxFloorDamage());
    this.gainHp(-damage);
    if (damage > 0) this.performMapDamage();
  }
  performMapDamage(): void {
    if (!inBattle()) ObjectManager.$gameScreen.startFlashForDamage();
  }
  updateStateSteps(stateId: number): void {
    if (!((this._stateSteps[stateId] ?? 0) > 0)) return;
    this._stateSteps[stateId]! -= 1;
    if (this._stateSteps[stateId] === 0) this.removeState(stateId);
  }
  private tellStates(): void {
    const texts = [
      ...this._result.addedStateObjects().map(({ message1 }) => message1),
      ...this._result.removedStateObjects().map(({ message4 }) => message4),
    ];
    for (const message of texts) if (message) GameDataManager.getGameMessage().add(this.name + message);
  }
}

exposeAll(Game_Actor);

declare module '../../services' {
  interface Services {
    Game_Actor: typeof Game_Actor;
  }
}
services.Game_Actor = Game_Actor;
