/**
 * People without a name of their own, for the maps: each has a sheet "$farmer", "$guard" and so on; the crowds hold
 * eight of them on one sheet, in this order.
 */
import { completeLooks } from './looks/complete';
import type { Looks } from './looks/Looks';

const man = { woman: false, age: 'adult', camp: '群', weapon: 'none', cape: 'none' } as const;
const woman = { woman: true, age: 'young', camp: '群', clothes: 'gown', weapon: 'none', cape: 'none' } as const;
const soldier = { ...man, clothes: 'armour', weapon: 'halberd', headgear: 'helmet', plume: 'red' } as const;

const folk = {
  farmer: {
    ...man,
    age: 'old',
    clothes: 'tunic',
    headgear: 'straw',
    main: 'sky',
    beard: 'long',
    hair: 'white',
    weapon: 'hoe',
  },
  merchant: {
    ...man,
    clothes: 'tunic',
    headgear: 'wrap',
    cap: 'lacquer',
    main: 'orange',
    beard: 'moustache',
    weapon: 'pack',
  },
  boy: { ...man, age: 'child', clothes: 'tunic', headgear: 'twinBuns', main: 'red', trim: 'gold', weapon: 'pinwheel' },
  girl: { ...woman, age: 'child', headgear: 'twinBuns', main: 'pink', trim: 'jade' },
  innkeeper: { ...man, clothes: 'robe', headgear: 'wrap', cap: 'jade', main: 'jade', beard: 'goatee', build: 1.1 },
  smith: {
    ...man,
    clothes: 'tunic',
    headgear: 'headband',
    cap: 'red',
    main: 'lacquer',
    beard: 'bristle',
    skin: 'tan',
    weapon: 'axe',
    build: 1.1,
  },
  elder: {
    ...man,
    age: 'old',
    clothes: 'robe',
    headgear: 'none',
    main: 'hemp',
    beard: 'long',
    hair: 'white',
    weapon: 'staff',
  },
  maid: { ...woman, headgear: 'loops', main: 'jade', trim: 'white' },

  official: {
    ...man,
    clothes: 'robe',
    headgear: 'official',
    cap: 'black',
    main: 'red',
    trim: 'gold',
    beard: 'moustache',
  },
  scholar: {
    ...man,
    age: 'young',
    clothes: 'robe',
    headgear: 'scholar',
    cap: 'sky',
    main: 'white',
    trim: 'sky',
    beard: 'none',
    weapon: 'featherFan',
  },
  emperor: { ...man, clothes: 'robe', headgear: 'beads', cap: 'black', main: 'gold', trim: 'red', beard: 'goatee' },
  lady: { ...woman, headgear: 'cloudBun', main: 'violet', trim: 'gold', over: 'shawl', weapon: 'silkFan' },
  dancer: { ...woman, headgear: 'ponytail', main: 'red', trim: 'gold', over: 'shawl' },
  musician: { ...woman, headgear: 'loops', main: 'sky', trim: 'night', weapon: 'lute' },
  doctor: {
    ...man,
    age: 'old',
    clothes: 'robe',
    headgear: 'wrap',
    cap: 'hemp',
    main: 'jade',
    beard: 'goatee',
    hair: 'grey',
    weapon: 'staff',
  },
  priest: {
    ...man,
    age: 'old',
    clothes: 'robe',
    headgear: 'crown',
    main: 'night',
    trim: 'gold',
    beard: 'long',
    hair: 'white',
  },

  guardWei: { ...soldier, camp: '魏', main: 'camp', metal: 'steel', beard: 'none' },
  guardShu: { ...soldier, camp: '蜀', main: 'camp', metal: 'steel', beard: 'none' },
  guardWu: { ...soldier, camp: '吴', main: 'camp', metal: 'steel', beard: 'none' },
  guard: { ...soldier, main: 'red', metal: 'bronze', beard: 'none' },
  captain: {
    ...soldier,
    headgear: 'plumes',
    main: 'red',
    metal: 'bronze',
    cape: 'red',
    beard: 'short',
    weapon: 'sword',
  },
  archer: { ...soldier, headgear: 'crested', main: 'jade', metal: 'iron', beard: 'stubble', weapon: 'bow' },
  rebel: {
    ...man,
    clothes: 'tunic',
    headgear: 'turban',
    cap: 'gold',
    main: 'hemp',
    beard: 'stubble',
    skin: 'tan',
    weapon: 'spear',
  },
  bandit: {
    ...man,
    clothes: 'tunic',
    headgear: 'headband',
    cap: 'black',
    main: 'night',
    beard: 'bristle',
    skin: 'tan',
    weapon: 'sabre',
  },
} satisfies Record<string, Partial<Looks>>;

export type FolkName = keyof typeof folk;

export const folkNames = Object.keys(folk) as FolkName[];

export const looksOfFolk = (name: string): Looks | undefined =>
  name in folk ? completeLooks(name, folk[name as FolkName]) : undefined;

export const crowds: Readonly<Record<string, readonly FolkName[]>> = {
  townsfolk: ['farmer', 'merchant', 'boy', 'girl', 'innkeeper', 'smith', 'elder', 'maid'],
  court: ['official', 'scholar', 'emperor', 'lady', 'dancer', 'musician', 'doctor', 'priest'],
  soldiers: ['guardWei', 'guardShu', 'guardWu', 'guard', 'captain', 'archer', 'rebel', 'bandit'],
};
