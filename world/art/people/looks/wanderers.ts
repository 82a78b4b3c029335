/** The people behind the portraits of players: all of them on the road with a sword, a book or a bow. */
import { wanderers } from '../../../tables/heroes/wanderers';
import { completeLooks } from './complete';
import type { Looks } from './Looks';

const youth = { woman: false, age: 'young', skin: 'fair', eyes: 'calm', brows: 'sword', beard: 'none' } as const;
const girl = { woman: true, age: 'young', skin: 'fair', eyes: 'soft', brows: 'willow' } as const;
const elder = { woman: false, age: 'adult' } as const;

const people: readonly Partial<Looks>[] = [
  {
    ...youth,
    headgear: 'headband',
    cap: 'red',
    clothes: 'tunic',
    main: 'night',
    over: 'scarf',
    scarf: 'red',
    weapon: 'sword',
  },
  {
    ...youth,
    headgear: 'none',
    loose: true,
    clothes: 'robe',
    main: 'white',
    trim: 'sky',
    over: 'none',
    weapon: 'sword',
  },
  {
    ...youth,
    headgear: 'straw',
    clothes: 'tunic',
    main: 'jade',
    over: 'scarf',
    scarf: 'gold',
    skin: 'normal',
    weapon: 'bow',
  },
  {
    ...youth,
    headgear: 'crown',
    clothes: 'lightArmour',
    main: 'violet',
    metal: 'steel',
    over: 'cloak',
    cape: 'violet',
    weapon: 'spear',
  },
  {
    ...youth,
    headgear: 'scholar',
    cap: 'sky',
    clothes: 'robe',
    main: 'sky',
    trim: 'white',
    over: 'none',
    weapon: 'featherFan',
  },
  {
    ...youth,
    headgear: 'headband',
    cap: 'gold',
    hair: 'brown',
    clothes: 'lightArmour',
    main: 'orange',
    over: 'pelt',
    weapon: 'sabre',
  },
  {
    ...youth,
    headgear: 'hood',
    cap: 'night',
    clothes: 'tunic',
    main: 'black',
    over: 'cloak',
    cape: 'night',
    weapon: 'sword',
  },
  {
    ...youth,
    headgear: 'crested',
    plume: 'sky',
    clothes: 'armour',
    main: 'camp',
    metal: 'steel',
    over: 'scarf',
    scarf: 'sky',
    weapon: 'spear',
  },
  { ...girl, headgear: 'ponytail', hair: 'brown', clothes: 'lightArmour', main: 'red', trim: 'gold', weapon: 'bow' },
  { ...girl, headgear: 'cloudBun', clothes: 'gown', main: 'violet', trim: 'white', over: 'shawl', weapon: 'silkFan' },
  { ...girl, headgear: 'loops', clothes: 'gown', main: 'jade', trim: 'gold', weapon: 'lute' },
  { ...girl, headgear: 'ponytail', clothes: 'tunic', main: 'sky', over: 'scarf', scarf: 'white', weapon: 'sword' },
  {
    ...elder,
    headgear: 'official',
    clothes: 'robe',
    main: 'jade',
    beard: 'goatee',
    over: 'none',
    weapon: 'featherFan',
  },
  { ...elder, headgear: 'straw', clothes: 'tunic', main: 'hemp', skin: 'tan', beard: 'stubble', weapon: 'bow' },
  {
    ...elder,
    headgear: 'turban',
    cap: 'lacquer',
    clothes: 'lightArmour',
    main: 'lacquer',
    beard: 'short',
    over: 'pelt',
    weapon: 'axe',
  },
  {
    ...elder,
    age: 'old',
    headgear: 'scholar',
    clothes: 'robe',
    main: 'white',
    hair: 'white',
    beard: 'long',
    weapon: 'staff',
  },
];

/** Nobody for numbers of others. */
export function looksOfWanderer(number: number): Looks | undefined {
  const place = wanderers.indexOf(number);
  return place < 0 ? undefined : completeLooks(`wanderer ${number}`, { camp: '隐', ...people[place] });
}
