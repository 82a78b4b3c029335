/** An enemy in battle: from the tables, or representing a hero of another player. */
import { SoundManager } from '../../app/sound/SoundManager';
import { JsonEx } from '../../engine/base/JsonEx';
import { withParts } from '../../engine/base/withParts';
import { exposeAll } from '../../engine/expr';
import { services } from '../../services';
import { GameDataManager } from '../../state/GameDataManager';
import { ObjectManager } from '../../state/ObjectManager';
import type { EnemyRow } from '../../state/rows';
import { battle } from '../battle';
import { WEAPON_SLOT } from '../battlers/BattlerGear';
import { Game_Battler } from '../battlers/Game_Battler';
import type { TraitSource } from '../battlers/strength/BattlerTraits';
import { gearOfEnemy } from '../equipment/gearOfEnemy';
import { suitEffects } from '../equipment/suitEffects';
import type { Game_Party } from '../player/Game_Party';
import { EnemyActions } from './EnemyActions';
import { EnemyHero } from './EnemyHero';
import { EnemyLooks } from './EnemyLooks';
import { EnemySpoils } from './EnemySpoils';
import type { Game_Troop } from './Game_Troop';

/** In battles with a type below this number, generals have a higher level than their map. */
const BELOW = 3;
const GENERALS = 1.2;
const SPIRIT = '(灵)';

const COLLAPSES = [
  ['collapse', SoundManager.playEnemyCollapse],
  ['bossCollapse', SoundManager.playBossCollapse1],
  ['instantCollapse', () => {}],
] as const;

function levelOf(enemy: Game_Enemy): number {
  const level = battle().getTempLevel() || GameDataManager.mapLevel(ObjectManager.$gameMap.mapId());
  return enemy.resetHeroLevel(enemy._actorId, level);
}

export class Game_Enemy extends withParts(Game_Battler, EnemyLooks, EnemyHero, EnemyActions, EnemySpoils) {
  /** A copy of the enemy's table row, made when something in it changes. The shared row never changes. */
  _enemy: EnemyRow | null = null;
  _letter = '';
  _plural = false;
  _screenX = 0;
  _screenY = 0;
  _battlerIMG = '';
  _svActorName = '';
  _civilianPostId = 1;
  _militaryPostId = 1;
  bossID = 0;

  constructor(enemyId: number, x: number, y: number, equip_level = 0) {
    super();
    this._actorId = enemyId;
    this.initImages();
    this.initLevel();
    this.setup(enemyId, x, y);
    this.initBaseParam();
    this.initSkills();
    this.initEquips(equip_level);
    // The equipment may have increased the maximum health.
    this.recoverAll();
  }

  setup(enemyId: number, x: number, y: number): void {
    this._actorId = enemyId;
    this._screenX = x;
    this._screenY = y;
    this.refreshSVActorName();
  }
  initLevel(): void {
    this._level = levelOf(this);
    const mapLevel = GameDataManager.mapLevel(ObjectManager.$gameMap.mapId());
    console.log(`当前地图等级 ${mapLevel}  敌人等级:${this._level}`);
  }
  resetHeroLevel(_enemyID: number, level: number): number {
    return this.isGeneral() && battle().getBattleType() < BELOW ? Math.floor(level * GENERALS) : level;
  }
  initBaseParam(): void {
    const row = this.enemy();
    this.takeBaseValues(row);
    this._classId = row.jobid;
    this.recoverAll();
  }
  initEquips(equip_level = 0): void {
    const level = levelOf(this);
    this.emptySlots();
    gearOfEnemy(this.enemy()).forEach((id, slot) => {
      this._equips[slot]?.setEquip(slot + 1 === WEAPON_SLOT, id, level, equip_level);
    });
  }

  /** Turns the enemy into another one. Level, skills and equipment stay. */
  transform(enemyId: number): void {
    const name = this.originalName();
    this._actorId = enemyId;
    this._enemy = null;
    if (name !== this.originalName()) {
      this._letter = '';
      this._plural = false;
    }
    this.refresh();
    if (this.numActions()) this.makeActions();
    this.refreshSVActorName();
  }

  // ---------------------------------------------------------------- identity

  override isEnemy(): boolean {
    return true;
  }
  override enemyId(): number {
    return this._actorId;
  }
  override enemy(): EnemyRow {
    return this._enemy ?? GameDataManager.$dataEnemies[this._actorId]!;
  }
  ownRecord(): EnemyRow {
    this._enemy ??= JsonEx.makeDeepCopy(GameDataManager.$dataEnemies[this._actorId]!);
    return this._enemy;
  }
  override get name(): string {
    return this.originalName() + (this._plural ? this._letter : '');
  }
  isGeneral(): boolean {
    return this.enemy().general === 1;
  }
  /** True if defeating the enemy can give shards of a hero. */
  isSoul(): boolean {
    return this.enemy().name.includes(SPIRIT);
  }
  isBattleMember(): boolean {
    return this.index() >= 0;
  }
  override friendsUnit(): Game_Troop {
    return ObjectManager.$gameTroop;
  }
  override opponentsUnit(): Game_Party {
    return ObjectManager.$gameParty;
  }
  override getCivilianPostId(): number {
    return this._civilianPostId;
  }
  override getMilitaryPostId(): number {
    return this._militaryPostId;
  }

  // ---------------------------------------------------------------- values from its row and equipment

  override traitObjects(): (TraitSource | null | undefined)[] {
    const pieces = this.equips();
    return [...super.traitObjects(), this.enemy(), this.currentClass(), ...pieces, ...suitEffects(pieces)];
  }
  override paramBase(paramId: number): number {
    return this.enemy().params[paramId]!;
  }

  // ---------------------------------------------------------------- actions and their display

  override makeActions(): void {
    super.makeActions();
    if (this.numActions()) {
      const actions = this.enemy().actions.filter((action) => this.isActionValid(action));
      if (actions.length) this.selectAllActions(actions);
    }
    this.setActionState(this.numActions() ? 'undecided' : 'waiting');
  }
  override performDamage(): void {
    super.performDamage();
    this.requestMotion('damage');
    SoundManager.playEnemyDamage();
  }
  override performCollapse(): void {
    super.performCollapse();
    const collapse = COLLAPSES[this.collapseType()];
    if (!collapse) return;
    const [effect, playSound] = collapse;
    this.requestEffect(effect);
    playSound();
  }
  override battlerImgName(): string {
    return this._svActorName;
  }
  override reflectAnimationId(): number {
    const { reflectAnimationId = 0 } = this.enemy();
    return reflectAnimationId > 0 ? reflectAnimationId : super.reflectAnimationId();
  }
  override spriteCanMove(): boolean {
    return !this.enemy().spriteCannotMove && super.spriteCanMove();
  }
}

exposeAll(Game_Enemy);

declare module '../../services' {
  interface Services {
    Game_Enemy: typeof Game_Enemy;
  }
}
services.Game_Enemy = Game_Enemy;
