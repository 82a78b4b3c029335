/** Who an enemy is: its record, level and equipment from the tables, or the hero of another player whom it portrays. */
import { JsonEx } from '../../engine/JsonEx';
import { GameDataManager } from '../../state/GameDataManager';
import { ObjectManager } from '../../state/ObjectManager';
import type { BondRecord, EnemyRow, EnemySide, Trait } from '../../state/rows';
import { loadFace } from '../../state/store/pictures';
import { battle } from '../battle';
import { effectsOf } from '../battlers/BattlerBonds';
import { WEAPON_SLOT } from '../battlers/BattlerGrowth';
import type { TraitSource } from '../battlers/BattlerTraits';
import { Game_Battler } from '../battlers/Game_Battler';
import { gearOfEnemy } from '../equipment/gearOfEnemy';
import { OWN_PICTURE } from '../heroes/HeroLooks';
import type { Game_Party } from '../player/Game_Party';
import type { Game_Troop } from './Game_Troop';

/** Battles in which generals stand above the level of their map. */
const BELOW = 3;
const GENERALS = 1.2;
const SPIRIT = '(灵)';

const pieces = (seid: unknown) =>
  String(seid ?? '')
    .split('&')
    .filter(Boolean);

export abstract class EnemyRecord extends Game_Battler {
  /** Its own copy, once something in it has changed; the shared row never does. */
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
    // What it wears may have given it more.
    this.recoverAll();
  }

  setup(enemyId: number, x: number, y: number): void {
    this._actorId = enemyId;
    this._screenX = x;
    this._screenY = y;
    this.refreshSVActorName();
  }

  // ---------------------------------------------------------------- who it is

  override enemy(): EnemyRow {
    return this._enemy ?? GameDataManager.$dataEnemies[this._actorId];
  }
  protected ownRecord(): EnemyRow {
    this._enemy ??= JsonEx.makeDeepCopy(GameDataManager.$dataEnemies[this._actorId]);
    return this._enemy;
  }
  override enemyId(): number {
    return this._actorId;
  }
  override isEnemy(): boolean {
    return true;
  }
  isGeneral(): boolean {
    return this.enemy().general === 1;
  }
  /** Shards of a hero can be won from it. */
  isSoul(): boolean {
    return this.enemy().name.includes(SPIRIT);
  }
  maxLevel(): number {
    return this.enemy().maxLevel;
  }
  override friendsUnit(): Game_Troop {
    return ObjectManager.$gameTroop;
  }
  override opponentsUnit(): Game_Party {
    return ObjectManager.$gameParty;
  }
  override index(): number {
    return this.friendsUnit().placeOf(this);
  }
  isBattleMember(): boolean {
    return this.index() >= 0;
  }

  originalName(): string {
    return this.enemy().name;
  }
  override get name(): string {
    return this.originalName() + (this._plural ? this._letter : '');
  }
  isLetterEmpty(): boolean {
    return this._letter === '';
  }
  setLetter(letter: string): void {
    this._letter = letter;
  }
  setPlural(plural: boolean): void {
    this._plural = plural;
  }

  override getCivilianPostId(): number {
    return this._civilianPostId;
  }
  override getMilitaryPostId(): number {
    return this._militaryPostId;
  }
  setGuanzhi(civilianPostId: number, militaryPostId: number): void {
    this._civilianPostId = civilianPostId;
    this._militaryPostId = militaryPostId;
  }
  getBossID(): number {
    return this.bossID;
  }
  setBossID(bossID: number): void {
    this.bossID = bossID;
  }

  // ---------------------------------------------------------------- what it can do

  private enemyLevel(): number {
    const level = battle().getTempLevel() || GameDataManager.mapLevel(ObjectManager.$gameMap.mapId());
    return this.resetHeroLevel(this._actorId, level);
  }
  initLevel(): void {
    this._level = this.enemyLevel();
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
  initSkills(): void {
    this._skills = [];
    for (const { level, skillId } of this.currentClass()?.learnings ?? []) {
      if (level <= this._level) this.learnSkill(skillId);
    }
  }
  initEquips(equip_level = 0): void {
    const level = this.enemyLevel();
    this.emptySlots();
    gearOfEnemy(this.enemy()).forEach((id, slot) => {
      this._equips[slot]?.setEquip(slot + 1 === WEAPON_SLOT, id, level, equip_level);
    });
  }

  override paramBase(paramId: number): number {
    return this.enemy().params[paramId]!;
  }
  override paramPlus(paramId: number): number {
    return this.equips().reduce((sum, piece) => sum + (piece?.params[paramId] ?? 0), super.paramPlus(paramId));
  }
  override traitObjects(): (TraitSource | null | undefined)[] {
    return [...super.traitObjects(), this.enemy(), this.currentClass(), ...this.equips()];
  }

  /** An enemy of the tables fights like the hero whom it portrays. */
  setTraits(): void {
    const hero = GameDataManager.getActorsData(this.enemy().actorid);
    const own = this.ownRecord();
    if (hero?.seid) own.traits = effectsOf(hero.seid).flatMap(({ traits }) => traits);
  }

  // ---------------------------------------------------------------- a hero of another player

  setupEnemyUseServerData(data: EnemySide): void {
    const record = data.enemies.findLast(
      ({ actorID }) => GameDataManager.getActorsData(actorID)?.enemyId === this._actorId,
    );
    const hero = record && GameDataManager.getActorsData(record.actorID);
    if (!record || !hero) return;
    this.changeClass(record.classID || hero.classId, true);
    this.setLevel(record.lv);
    this.resetEXP(record.exp);
    this.resetPluseAttribute(record.plusAttribute);
    this.resetEquips(record.equips);
    this.initSkills();
    this.setQuality(record.qualityLV);
    this.setGradeLv(record.gradeLV);
    if (record.isHealthy) this.setHealthy(true);
    if (record.resetClassTimes) this.setResetTimes(record.resetClassTimes);
    this.setMapPosition(this.getInPosIndex(data.heroformation, data.heroformationtype, record.actorID));
    this.setHp(Math.max(record.hp, 1));
    this.setMp(Math.max(record.mp, 1));
    this.setEscrowSkillId(record.escrowSkillId || this.getDefaultEscrowSkillId());
    this.setGuanzhi(data.civilianPostId, data.militaryPostId);
  }
  /** Takes those of the player's open bonds that belong to this hero. */
  setSeidFromServer(actorId: number, bonds: readonly BondRecord[]): void {
    const own = pieces(GameDataManager.getActorsData(actorId)?.seid);
    const opened = bonds.filter(({ seid }) => pieces(seid).every((id) => own.includes(id)));
    this.setServerSeid(opened.filter((bond, place) => opened.findIndex(({ seid }) => seid == bond.seid) === place));
  }
  setServerSeid(bonds: readonly BondRecord[]): void {
    this.addTraits(bonds.flatMap(({ seid }) => effectsOf(String(seid))).flatMap(({ traits }) => traits));
  }
  addTraits(traits: readonly Trait[]): void {
    if (traits.length) this.ownRecord().traits.push(...traits);
  }

  // ---------------------------------------------------------------- how it looks

  initImages(): void {
    const { battlerIMG, jobid } = this.enemy();
    const common = battlerIMG === OWN_PICTURE;
    this._battlerIMG = common ? (GameDataManager.getClassesData(jobid)?.battlerName ?? '') : battlerIMG;
  }
  getBattleIMG(): string {
    return this._battlerIMG;
  }
  setBattlerImage(battlerName: string): void {
    this._battlerIMG = battlerName;
    this.refreshSVActorName();
  }
  FaceName(): string {
    return loadFace(this.enemy().faceName);
  }
  /** True when it is another one. */
  setFaceName(faceName: string): boolean {
    if (!this.enemy() || this.enemy().faceName === faceName) return false;
    this.ownRecord().faceName = faceName;
    return true;
  }
  refreshSVActorName(): void {
    this._svActorName = this.loadSVActorName(this.enemy().svActorName);
  }
  loadSVActorName(svActorName?: string): string {
    return svActorName || this._battlerIMG;
  }
  override battlerImgName(): string {
    return this._svActorName;
  }
  useSVActorSprite(): boolean {
    return this._svActorName !== '';
  }
  battlerName(): string {
    return this.enemy().battlerName;
  }
  battlerHue(): number {
    return this.enemy().battlerHue;
  }
  isSpriteVisible(): boolean {
    return true;
  }
  screenX(): number {
    return this._screenX;
  }
  screenY(): number {
    return this._screenY;
  }
  spriteHeight(): number {
    const figure = GameDataManager.isSideView() ? this.battler() : undefined;
    return figure?.layoutHeight ?? 1;
  }
  override spriteCanMove(): boolean {
    return !this.enemy().spriteCannotMove && super.spriteCanMove();
  }
  attackAnimationId(): number {
    return this.enemy().attackAnimationId ?? 0;
  }
  attackAnimationId1(): number {
    return this.attackAnimationId();
  }
  attackAnimationId2(): number {
    return this.attackAnimationId();
  }
  override reflectAnimationId(): number {
    const { reflectAnimationId = 0 } = this.enemy();
    return reflectAnimationId > 0 ? reflectAnimationId : super.reflectAnimationId();
  }
}
