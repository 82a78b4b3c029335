/** Splits the equipment of a reward into single pieces, each with the id of its new instance. */
import type { RewardReply } from '../../net/routes/records';

type Piece = { id: number | string; count: number; selfID?: number | string };

export function splitTaskEquip({ taskInfo, addEquips = [] }: RewardReply): void {
  const split = (pieces: readonly Piece[], type: 'weapon' | 'armor'): Piece[] => {
    const single = pieces.filter(({ count }) => count === 1);
    const several = pieces.flatMap((piece): Piece[] =>
      piece.count > 1 ? Array.from({ length: piece.count }, () => ({ id: piece.id, count: 1 })) : [],
    );
    const all = [...single, ...several];
    for (const { selfID, itemID, type: kind } of addEquips as { selfID: number; itemID: number; type: string }[]) {
      const free = kind === type && all.find((piece) => String(piece.id) === String(itemID) && !piece.selfID);
      if (free) free.selfID = selfID;
    }
    return all;
  };
  if (taskInfo?.weapons) taskInfo.weapons = split(taskInfo.weapons, 'weapon') as typeof taskInfo.weapons;
  if (taskInfo?.armors) taskInfo.armors = split(taskInfo.armors, 'armor') as typeof taskInfo.armors;
}
