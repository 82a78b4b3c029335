/** One kind of work that can be done on a piece of equipment. */
import { GameDataManager } from '../../../state/GameDataManager';
import { applyItems } from '../../things/applyItems';

export interface RefinePage {
  /** The server has been asked for something. */
  readonly isAsking?: boolean;
  /** Again and again, since the piece changes. */
  draw(): void;
}

/** What a reply tells of the player's goods. */
export function takeTotals(items: readonly { itemID: number; count: number }[], yuanbao?: number): void {
  if (yuanbao !== undefined) GameDataManager.$playerInfo!.yuanbao = yuanbao;
  applyItems(items);
}
