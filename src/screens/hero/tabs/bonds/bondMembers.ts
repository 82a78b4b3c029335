/** Lists the heroes whom a bond names. Ids joined by "&" are all needed; of ids joined by "|" one is enough. */
import type { BondState } from '../../../../party/battlers/BattlerBonds';

export interface BondMember {
  id: string;
  islack: boolean;
  isEnemy: boolean;
  isAnd: boolean;
}

/** Members of a bond without the hero himself. Nobody appears twice on the same side. */
export function membersOf({ traitLack }: Pick<BondState, 'traitLack'>, self: number): BondMember[] {
  const members: BondMember[] = [];
  for (const { trait, lackS } of traitLack) {
    const isEnemy = !trait.friend;
    const named = String(trait.friend || trait.enemy);
    const isAnd = named.includes('&');
    const ids = named.split(isAnd ? '&' : '|');
    const ownIndex = ids.indexOf(String(self));
    if (ownIndex >= 0) ids.splice(ownIndex, 1);
    for (const id of ids) {
      if (members.some((member) => member.id === id && member.isEnemy === isEnemy)) continue;
      members.push({ id, isEnemy, isAnd, islack: [lackS].flat().some((lack) => String(lack) === id) });
    }
  }
  return members;
}
