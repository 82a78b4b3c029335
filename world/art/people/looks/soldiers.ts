/** Soldiers of the drill: four arms of service, better equipped with every rank. */
import { completeLooks } from './complete';
import type { Dye, Looks } from './Looks';

const arms: Readonly<Record<string, readonly Partial<Looks>[]>> = {
  ARC: [
    { clothes: 'tunic', headgear: 'headband', cap: 'hemp', main: 'hemp' },
    { clothes: 'tunic', headgear: 'wrap', cap: 'campDark', main: 'camp' },
    { clothes: 'armour', headgear: 'brim', over: 'scarf' },
    { clothes: 'armour', headgear: 'helmet', over: 'mirror', plume: 'white' },
  ],
  INF: [
    { clothes: 'tunic', headgear: 'turban', cap: 'hemp', main: 'hemp' },
    { clothes: 'armour', headgear: 'crested', over: 'scarf' },
    { clothes: 'armour', headgear: 'brim', over: 'mirror' },
    { clothes: 'armour', headgear: 'helmet', over: 'beasts', plume: 'red' },
  ],
  CAV: [
    { clothes: 'tunic', headgear: 'headband', cap: 'red', main: 'campDark' },
    { clothes: 'armour', headgear: 'crested', over: 'pelt' },
    { clothes: 'armour', headgear: 'helmet', over: 'mirror', plume: 'camp' },
    { clothes: 'armour', headgear: 'plumes', over: 'beasts', cape: 'red' },
  ],
  SOL: [
    { clothes: 'tunic', headgear: 'wrap', cap: 'hemp', main: 'lacquer' },
    { clothes: 'tunic', headgear: 'turban', cap: 'campDark', main: 'campDark' },
    { clothes: 'armour', headgear: 'brim', over: 'scarf' },
    { clothes: 'armour', headgear: 'helmet', over: 'scarf' },
  ],
};

const METALS: readonly Dye[] = ['lacquer', 'iron', 'steel', 'bronze'];
const BEARDS = ['none', 'stubble', 'moustache', 'short'] as const;

/** Looks of a soldier by the three letters of his arm and his rank. Unknown letters give a plain soldier. */
export function soldierLooks(arm: string, rank: number): Looks {
  const ranks = arms[arm] ?? arms.SOL!;
  const grade = Math.min(Math.max(rank, 1), ranks.length) - 1;
  return completeLooks(`${arm} ${rank}`, {
    woman: false,
    age: grade ? 'adult' : 'young',
    camp: '蜀',
    hair: 'black',
    main: 'camp',
    scarf: 'campDark',
    cape: 'none',
    weapon: 'none',
    metal: METALS[grade],
    trim: grade > 1 ? 'gold' : 'campDark',
    beard: BEARDS[grade],
    ...ranks[grade],
  });
}
