/** The field with both sides, and the positions of all fighters. */
import { loadBattleBack } from '../../app/resources/addresses';
import { requestBattleback1, requestSpine, requestSvActor, requestSystem } from '../../app/resources/preload';
import { stageSize } from '../../engine/display/stageSize';
import { loader } from '../../engine/loader/loader';
import { Image } from '../../engine/widgets/Image';
import { SpineManager } from '../../map/view/figures/SpineManager';
import { Spriteset_Base } from '../../map/view/Spriteset_Base';
import type { Game_Battler } from '../../party/battlers/Game_Battler';
import { Functions } from '../../state/Functions';
import { GameDataManager } from '../../state/GameDataManager';
import { ObjectManager } from '../../state/ObjectManager';
import { loadImpacts } from '../../things/Impact';
import { state } from '../BattleState';
import { enemiesTakeCells, heroesTakeCells } from '../formation/cells';
import { ArmyPlate, Standard } from './Army';
import { Dusk } from './Dusk';
import { FreeCells } from './FreeCells';
import { Ground, SHAKEN } from './Ground';
import { Sprite_Battler } from './Sprite_Battler';

/** Position of the standards: distance from the side, and offset from the vertical middle of the stage. */
const STANDARD = { x: 92, y: -34 };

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
  // These fields have no initial value, because the constructor of the base class already fills them.
  private _battleField!: Ground;
  private _enemySprites!: Sprite_Battler[];
  private _actorSprites!: Sprite_Battler[];

  protected override createLowerLayer(): void {
    this._battleField = this._baseSprite.addChild(
      // During a pause the effects continue: a defeated fighter fades in again, so that the number above him can be
      // read.
      new Ground(() => {
        for (const sprite of this.battlerSprites()) sprite.updateEffect();
      }),
    );
    this._battleField.setFrame(0, 0, stageSize.width, stageSize.height);
    this.createBattleback();
    // Load the digits now. Otherwise the first hit would have no damage number.
    for (const digits of ['Damage1', 'Damage2', 'Damage5', 'DamageMiss']) requestSystem(digits);
    loadImpacts();
    this.plantStandards();
    this._enemySprites = this.createBattlers(ObjectManager.$gameTroop.members(), true);
    this.loadEnemyFormation();
    this._actorSprites = this.createBattlers(ObjectManager.$gameParty.battleMembers(), false);
    this.loadActorFormation();
    this._battleField.addChild(new Dusk(() => this.battlerSprites()));
    this.showArmies();
  }

  /**
   * Shows the plates of both armies. They keep their own lists of fighters, because the troop is already empty when the
   * result is visible.
   */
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

  /**
   * The background is aligned with the lower edge of the stage. It is scaled so that no black is visible at the top,
   * nor at the sides when the screen shakes.
   */
  private createBattleback(): void {
    const background = this._battleField.addChild(new Image());
    const name = this.battleback1Name();
    if (!name) return;
    requestBattleback1(name);
    const address = loadBattleBack(name);
    loader.withImage(address, (picture) => {
      if (!picture || background.destroyed) return;
      background.skin = address;
      const { width, height } = stageSize;
      background
        .at({ anchorX: 0.5, anchorY: 1 })
        .scale(Math.max((width + SHAKEN) / picture.width, height / picture.height));
      background.place(width / 2, height);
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

  loadEnemyFormation(): void {
    enemiesTakeCells();
    const points = ObjectManager.$gameParty.getenemyCoordinates();
    for (const sprite of this._enemySprites) placeSprite(sprite, points);
  }

  loadActorFormation(): void {
    const open = heroesTakeCells();
    const points = ObjectManager.$gameParty.getactorCoordinates();
    for (const sprite of this._actorSprites) placeSprite(sprite, points);
    const isTaken = (row: number, column: number) =>
      this._actorSprites.some(({ _matrixX, _matrixY }) => _matrixX === column && _matrixY === row);
    const freeCells = open.filter(([row, column]) => !isTaken(row, column));
    this._battleField.addChildAt(new FreeCells(freeCells.map(([row, column]) => points[column]![row]!)), 1);
  }

  // -------------------------------------------------------------- state of the figures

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

type Points = readonly (readonly { x: number; y: number }[])[];

/** Moves a figure to the cell of its fighter. */
function placeSprite(sprite: Sprite_Battler, points: Points): void {
  const { _matrixX, _matrixY } = sprite._battler;
  const { x, y } = points[_matrixX]![_matrixY]!;
  sprite.setHome(x, y);
  sprite.zOrder = _matrixY;
  Object.assign(sprite, { _matrixX, _matrixY });
}
