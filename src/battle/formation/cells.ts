/** Assigns each battler to a cell of the field before a battle, and applies the bonuses of the formation. */
import { type Cell, openCells } from '../../party/battlers/BattlerFormation';
import type { Game_Battler } from '../../party/battlers/Game_Battler';
import { Functions } from '../../state/Functions';
import { GameDataManager } from '../../state/GameDataManager';
import { USUAL_FORMATION } from '../../state/ids';
import { ObjectManager } from '../../state/ObjectManager';
import { heroFormation } from '../flow/setup';
import { FormationsData } from './FormationsData';

const CORNER: Cell = [0, 0];
const LAST_COLUMN = 2;

function buffOf(type: number, errorText: string) {
  const row = GameDataManager.$gameFormations[type];
  if (!row) console.log(errorText);
  return Functions.isRPG() ? row?.buff[0] : undefined;
}

function placeInCell(battler: Game_Battler, column: number, row: number, buff: ReturnType<typeof buffOf>): void {
  Object.assign(battler, { _matrixX: column, _matrixY: row });
  battler.resetFormationBuff();
  if (buff) battler.addFormationBuff(buff);
}

/** Assigns the enemies to their cells. On both sides, columns are counted from the middle of the field. */
export function enemiesTakeCells(): void {
  const troop = ObjectManager.$gameTroop;
  const type = troop.troop()?.formationID ?? troop.troopFormationID;
  const buff = buffOf(type, '阵型加成失败3');
  for (const enemy of troop.members()) {
    const [row, column] = openCells(type)[enemy.mapPosition()] ?? CORNER;
    placeInCell(enemy, LAST_COLUMN - column, row, buff);
  }
}

const cellIn = (layout: readonly (readonly number[])[], heroId: number): Cell => {
  const row = layout.findIndex((line) => line.includes(heroId));
  return row < 0 ? CORNER : [row, layout[row]!.indexOf(heroId)];
};

/** Assigns the heroes to their cells and returns the open cells. Stories may also use closed cells. */
export function heroesTakeCells(): Cell[] {
  const current = FormationsData.getCurrentFormation().formationType;
  const chosen = FormationsData.isTmp() ? FormationsData.getTmpFormationType() : current;
  const type = chosen < 1 ? USUAL_FORMATION : chosen;
  const buff = buffOf(type, '阵型加成失败2');
  const layout = heroFormation();
  const isStory = ObjectManager.$gameMap.getIsTempFormation();
  const open = openCells(type);
  for (const hero of ObjectManager.$gameParty.battleMembers()) {
    if (!isStory) hero.setMapPosition(hero.getInPosIndex(layout, type));
    const [row, column] = isStory ? cellIn(layout, hero.actorId()) : (open[hero.mapPosition()] ?? CORNER);
    placeInCell(hero, column, row, buff);
  }
  return open;
}
