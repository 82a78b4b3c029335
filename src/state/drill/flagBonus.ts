/** What a flag brings to the soldiers of an arm. Client and server count it alike. */
interface Flag {
  randomeffect?: readonly { traits: readonly { code: number; value: number; soldiertype: number }[] }[];
}

/** More force and more morale are parts of what a soldier has, more soldiers are heads. */
export const flagTraits = { force: 1, soldiers: 2, morale: 3 } as const;

const EVERY_ARM = 5;

/** Without a third word: how many more soldiers a legion may field because of it. */
export function flagBonus(flag: Flag | null | undefined, arm: number, trait: number = flagTraits.soldiers): number {
  const traits = (flag?.randomeffect ?? []).flatMap((effect) => effect.traits);
  return traits
    .filter(({ code, soldiertype }) => code === trait && (soldiertype == arm || soldiertype == EVERY_ARM))
    .reduce((sum, { value }) => sum + Number(value), 0);
}
