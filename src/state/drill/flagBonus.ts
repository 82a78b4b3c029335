/** Bonus of a flag for soldiers of one arm. Client and server use the same calculation. */
interface Flag {
  randomeffect?: readonly { traits: readonly { code: number; value: number; soldiertype: number }[] }[];
}

/** Traits of flags. Force and morale are increased by a percentage, soldiers by a number. */
export const flagTraits = { force: 1, soldiers: 2, morale: 3 } as const;

/** In the effects of flags: all arms. */
export const EVERY_ARM = 5;

/** Bonus for a trait. By default, the number of soldiers that a legion may have in addition. */
export function flagBonus(flag: Flag | null | undefined, arm: number, trait: number = flagTraits.soldiers): number {
  const traits = (flag?.randomeffect ?? []).flatMap((effect) => effect.traits);
  return traits
    .filter(({ code, soldiertype }) => code === trait && (soldiertype == arm || soldiertype == EVERY_ARM))
    .reduce((sum, { value }) => sum + Number(value), 0);
}
