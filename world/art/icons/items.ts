/** Finds the picture of everything that a player can own, by the name that the tables give it. */

import { armors, weapons } from '../../tables/equipment/gear';
import { civilPosts, militaryPosts } from '../../tables/heroes/growth';
import { items } from '../../tables/items/items';
import { chance } from '../chance';
import type { Emblem, EmblemPart } from '../emblems/emblem';
import type { PaintName } from '../emblems/paints';
import { armourPiece } from './armour';
import { flagCloths } from './flagCloths';
import { banner } from './forms';
import { iconKinds, itemParts } from './goods';
import { isWeaponKind, weapon } from './weapons';

const inOrder = <Row>(table: Readonly<Record<number, Row | null>>) =>
  Object.values(table).filter((row): row is NonNullable<Row> => row != null);

/** Materials of the seals of office, from the lowest post to the highest. */
const METALS: readonly PaintName[] = [
  'wood',
  'copper',
  'copper',
  'bronze',
  'bronze',
  'iron',
  'steel',
  'steel',
  'gold',
  'gold',
  'goldLight',
  'jade',
];
const seal = (name: string, rank: number, ribbon: PaintName): EmblemPart[] => [
  { rod: 'M170,180C60,200 40,280 60,330M342,180C452,200 472,280 452,330', color: ribbon, width: 26 },
  ['sealKnob', METALS[rank]!],
  ['sealBlock', [METALS[rank]!, 'red', 'bottom']],
  ...[...name]
    .slice(0, 2)
    .map((word, index): EmblemPart => ({ word, color: 'paper', size: 120, x: 192 + index * 128, y: 394 })),
];

const medal = (metal: PaintName, sign: string): EmblemPart[] => [
  ['M150,20H240L290,220H200Z', 'red'],
  ['M362,20H272L222,220H312Z', 'red'],
  ['M256,160a166,166 0 1 0 .1,0Z', metal],
  { mark: 'M256,196a130,130 0 1 0 .1,0Z', color: 'paper', width: 10 },
  { word: sign, color: 'ink', size: 180, x: 256, y: 330 },
];

/** Pictures for names that don't belong to an item: medals, fields, resources. */
const others: Readonly<Record<string, readonly EmblemPart[]>> = {
  icon_1_1: medal('gold', '魁'),
  icon_1_2: medal('steel', '亚'),
  icon_1_3: medal('copper', '季'),
  field: [
    ['M256,120L492,250L256,390L20,250Z', 'wood'],
    { mark: 'M92,250L328,120M150,284L386,152M208,318L444,186M66,236L300,366', color: 'leaf', width: 16 },
    ['wheat', 'goldLight', [130, 10, 0.5]],
  ],
  5000: iconKinds.grain('粮草', 1),
  5001: iconKinds.coins('铜钱', 1),
  50001: itemParts('order', '军令', 3)!,
  50002: itemParts('flag', '残破旗帜', 2)!,
  50003: iconKinds.people('人力', 1),
};

const asEmblem = (parts: readonly EmblemPart[] | null): Emblem | null => parts && { parts };

function known(): Map<string, () => Emblem | null> {
  const kindOf = (image: string) => image.replace(/_\d+$/, '');
  return new Map<string, () => Emblem | null>([
    ...Object.entries(others).map(([image, parts]) => [image, () => ({ parts })] as const),
    ...inOrder(items).map(({ imageid, name, quality }) => {
      const image = String(imageid);
      return [image, () => asEmblem(itemParts(kindOf(image), name, quality))] as const;
    }),
    ...inOrder(weapons).map(({ imageid, name, basiclevel }) => {
      const kind = kindOf(String(imageid));
      return [String(imageid), () => (isWeaponKind(kind) ? weapon(kind, name, basiclevel) : null)] as const;
    }),
    ...inOrder(armors).map(
      ({ imageid, name, basiclevel }) =>
        [String(imageid), () => armourPiece(kindOf(String(imageid)), name, basiclevel)] as const,
    ),
    ...inOrder(civilPosts).map(
      ({ image, name }, rank) => [image, () => ({ parts: seal(name, rank, 'purple') })] as const,
    ),
    ...inOrder(militaryPosts).map(
      ({ image, name }, rank) => [image, () => ({ parts: seal(name, rank, 'red') })] as const,
    ),
    ...[...flagCloths].map(([image, { cloth, sign }]) => [image, () => ({ parts: banner(cloth, sign) })] as const),
  ]);
}

const pictures = known();

export const itemNames = (): string[] => [...pictures.keys()];

/** Picture of a name. A name that is in no table still gets a picture of its kind, or else of any item. */
export function itemPicture(name: string): Emblem {
  const picture = pictures.get(name)?.();
  if (picture) return picture;
  const [, kind = '', number = '1'] = /^(.*?)_?(\d*)$/.exec(name)!;
  const grade = 1 + (Number(number) % 12);
  if (isWeaponKind(kind)) return weapon(kind, '', grade);
  const kinds = Object.keys(iconKinds);
  const any = kinds[Math.floor(chance(name, 'kind') * kinds.length)]!;
  const quality = 1 + (Number(number) % 6);
  return armourPiece(kind, '', grade) ?? { parts: itemParts(kind, '', quality) ?? itemParts(any, '', quality)! };
}
