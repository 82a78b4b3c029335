/** The field with both sides on it, and the cell in which everybody stands. */

import { loadBattleBack } from '../../app/resources/addresses';
import { requestBattleback1, requestSpine, requestSvActor, requestSystem } from '../../app/resources/preload';
import { stageSize } from '../../engine/display/stageSize';
import { loader } from '../../engine/loader/loader';
import { Image } from '../../engine/widgets/Image';
import { SpineManager } from '../../map/view/figures/SpineManager';
import { Spriteset_Base } from '../../map/view/Spriteset_Base';
import { type Cell, openCells } from '../../party/battlers/BattlerFormation';
import type { Game_Battler } from '../../party/battlers/Game_Battler';
import type { Game_Enemy } from '../../party/enemies/Game_Enemy';
import type { Game_Actor } from '../../party/heroes/Game_Actor';
import { Functions } from '../../state/Functions';
import { GameDataManager } from '../../state/GameDataManager';
import { USUAL_FORMATION } from '../../state/ids';
import { ObjectManager } from '../../state/ObjectManager';
import { bringImpacts } from '../../things/Impact';
import { state } from '../BattleState';
import { heroFormation } from '../flow/setup';
import { FormationsData } from '../formation/FormationsData';
import { ArmyPlate, Standard } from './Army';
import { Dusk } from './Dusk';
import { FreeCells } from './FreeCells';
import { Ground } from './Ground';
import { Sprite_Battler } from './Sprite_Battler';

/** Where the standards are planted, from the side and below the middle of the stage. */
const STANDARD = { x: 92, y: -34 };

/** Room for the stage to shake, both sides together. */
const SHAKEN = 48;

const OPEN_FIELD = 'Grassland';
const ABOARD = 'Ship';
const BY_GROUND: Readonly<Record<number, string>> = {
  4: 'PoisonSwamp',
  5: 'PoisonSwamp',
  24: 'Wasteland',
  25: 'Wasteland',
  26: 'DirtField',
  27: 'DirtField',
  32: 'Desert',
  33: 'Desert',
  34: 'Lava1',
  35: 'Lava2',
  40: 'Snowfield',
  41: 'Snowfield',
  42: 'Clouds',
};

export class Spriteset_Battle extends Spriteset_Base {
  // Filled while the base builds the layers, so they have no first value here.
  private _battleField!: Ground;
  private _enemySprites!: Sprite_Battler[];
  private _actorSprites!: Sprite_Battler[];

  protected override createLowerLayer(): void {
    this._battleField = this._baseSprite.addChild(
      // Whoever has just fallen fades in again: his number would be hard to read.
      new Ground(() => {
        for (const sprite of this.battlerSprites()) sprite.updateEffect();
      }),
    );
    this._battleField.setFrame(0, 0, stageSize.width, stageSize.height);
    this.createBattleback();
    // The first blow would land without its number.
    for (const digits of ['Damage1', 'Damage2', 'Damage5', 'DamageMiss']) requestSystem(digits);
    bringImpacts();
    this.plantStandards();
    this._enemySprites = this.createBattlers(ObjectManager.$gameTroop.members(), true);
    this.loadEnemyFormation();
    this._actorSprites = this.createBattlers(ObjectManager.$gameParty.battleMembers(), false);
    this.loadActorFormation();
    this._battleField.addChild(new Dusk(() => this.battlerSprites()));
    this.showArmies();
  }

  /** The troop has no members any more when the result shows: the plates keep those who came. */
  private showArmies(): void {
    for (const [sprites, isEnemy] of [
      [this._actorSprites, false],
      [this._enemySprites, true],
    ] as const)
      this._baseSprite.addChild(
        new ArmyPlate(
          sprites.map(({ _battler }) => _battler),
          isEnemy,
        ),
      );
  }
  private plantStandards(): void {
    const [left, y] = [STANDARD.x, stageSize.height / 2 + STANDARD.y];
    const { $gameParty: party, $gameTroop: troop } = ObjectManager;
    this._battleField.addChild(new Standard(party.battleMembers(), false)).place(left, y);
    this._battleField.addChild(new Standard(troop.members(), true)).place(stageSize.width - left, y);
  }

  // -------------------------------------------------------------- the ground

  battleback1Name(): string {
    if (state._battleTest) return GameDataManager.$dataSystem.battleback1Name;
    const map = ObjectManager.$gameMap;
    if (map.battleback1Name()) return map.battleback1Name();
    if (!map.isOverworld()) return '';
    const player = ObjectManager.$gamePlayer;
    if (player.isInVehicle()) return ABOARD;
    const ground = (layer: number) => BY_GROUND[map.autotileType(player.x, player.y, layer)];
    return ground(1) ?? ground(0) ?? OPEN_FIELD;
  }

  /** On the lower edge of the stage and as wide as it; wider where black would show above it, or when the stage shakes. */
  private createBattleback(): void {
    const back = this._battleField.addChild(new Image());
    const name = this.battleback1Name();
    if (!name) return;
    requestBattleback1(name);
    const address = loadBattleBack(name);
    loader.withImage(address, (picture) => {
      if (!picture || back.destroyed) return;
      back.skin = address;
      const { width, height } = stageSize;
      back.at({ anchorX: 0.5, anchorY: 1 }).scale(Math.max((width + SHAKEN) / picture.width, height / picture.height));
      back.place(width / 2, height);
    });
  }

  // -------------------------------------------------------------- both sides

  private createBattlers(battlers: readonly Game_Battler[], isEnemy: boolean): Sprite_Battler[] {
    return battlers.map((battler) => {
      this.preloadSvActor(battler.battlerImgName());
      return this._battleField.addChild(new Sprite_Battler(battler, isEnemy));
    });
  }
  preloadSvActor(name: string): void {
    const folder = Functions.isSpineEnable() && SpineManager.getSpineName(name);
    if (folder) for (const view of ['B', 'F', 'L']) requestSpine(`${folder}/${folder}_${view}`);
    else requestSvActor(name);
  }

  /** The cell of that number among the open ones. */
  getFormationPosition(mapPosition: number, formationType: number): Cell {
    return openCells(formationType)[mapPosition] ?? [0, 0];
  }
  getTempFormtionPostion(layout: readonly (readonly number[])[], heroId: number): Cell {
    const row = layout.findIndex((line) => line.includes(heroId));
    return row < 0 ? [0, 0] : [row, layout[row]!.indexOf(heroId)];
  }

  loadEnemyFormation(): void {
    const troop = ObjectManager.$gameTroop;
    const type = troop.troop()?.formationID ?? troop.troopFormationID;
    const buff = buffOf(type, '阵型加成失败3');
    const points = ObjectManager.$gameParty.getenemyCoordinates();
    for (const sprite of this._enemySprites) {
      const enemy = sprite._battler as Game_Enemy;
      const [row, column] = this.getFormationPosition(enemy.mapPosition(), type);
      stand(sprite, 2 - column, row, points, buff);
    }
  }

  loadActorFormation(): void {
    const current = FormationsData.getCurrentFormation().formationType;
    const chosen = FormationsData.isTmp() ? FormationsData.getTmpFormationType() : current;
    const type = chosen < 1 ? USUAL_FORMATION : chosen;
    const buff = buffOf(type, '阵型加成失败2');
    const layout = heroFormation();
    const isStory = ObjectManager.$gameMap.getIsTempFormation();
    const points = ObjectManager.$gameParty.getactorCoordinates();
    for (const sprite of this._actorSprites) {
      const hero = sprite._battler as Game_Actor;
      if (!isStory) hero.setMapPosition(hero.getInPosIndex(layout, type));
      const [row, column] = isStory
        ? this.getTempFormtionPostion(layout, hero.actorId())
        : this.getFormationPosition(hero.mapPosition(), type);
      stand(sprite, column, row, points, buff);
    }
    const isTaken = (row: number, column: number) =>
      this._actorSprites.some(({ _matrixX, _matrixY }) => _matrixX === column && _matrixY === row);
    const free = openCells(type).filter(([row, column]) => !isTaken(row, column));
    this._battleField.addChildAt(new FreeCells(free.map(([row, column]) => points[column]![row]!)), 1);
  }

  // -------------------------------------------------------------- what the battle waits for

  battlerSprites(): Sprite_Battler[] {
    return [...this._enemySprites, ...this._actorSprites];
  }
  isAnimationPlaying(): boolean {
    return this.battlerSprites().some((sprite) => sprite.isAnimationPlaying());
  }
  isEffecting(): boolean {
    return this.battlerSprites().some((sprite) => sprite.isEffecting());
  }
  isAnyoneMoving(): boolean {
    return this.battlerSprites().some((sprite) => sprite.isMoving());
  }
  isBusy(): boolean {
    return this.isAnimationPlaying() || this.isAnyoneMoving() || this._battleField.isStopped();
  }
  stop(steps: number): void {
    this._battleField.stop(steps);
  }
}

function buffOf(type: number, missing: string) {
  const row = GameDataManager.$gameFormations[type];
  if (!row) console.log(missing);
  return Functions.isRPG() ? row?.buff[0] : undefined;
}

type Points = readonly (readonly { x: number; y: number }[])[];

function stand(
  sprite: Sprite_Battler,
  column: number,
  row: number,
  points: Points,
  buff: ReturnType<typeof buffOf>,
): void {
  const { x, y } = points[column]![row]!;
  const battler = sprite._battler;
  sprite.setHome(x, y);
  sprite.zOrder = row;
  for (const one of [sprite, battler]) Object.assign(one, { _matrixX: column, _matrixY: row });
  battler.resetFormationBuff();
  if (buff) battler.addFormationBuff(buff);
}
