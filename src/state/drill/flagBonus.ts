/** Bonus of a flag for the soldiers of an arm. Client and server count it alike. */
interface Flag {
  randomeffect?: readonly { traits: readonly { code: number; value: number; soldiertype: number }[] }[];
}

/** Traits of flags. Force and morale grow by a share; soldiers are counted by heads. */
export const flagTraits = { force: 1, soldiers: 2, morale: 3 } as const;

/** Stands for all arms in the effects of flags. */
export const EVERY_ARM = 5;

/** Gives the bonus of a trait. Without a trait: the number of soldiers that a legion may field beyond its own. */
export function flagBonus(flag: Flag | null | undefined, arm: number, trait: number = flagTraits.soldiers): number {
  const traits = (flag?.randomeffect ?? []).flatMap((effect) => effect.traits);
  return traits
    .filter(({ code, soldiertype }) => code === trait && (soldiertype == arm || soldiertype == EVERY_ARM))
    .reduce((sum, { value }) => sum + Number(value), 0);
}
