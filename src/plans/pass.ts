/** Background picture for each season of the pass, by the season's name: `image/pass/<picture>.jpg`. */
const SEASONS = {
  赤壁东风: 'redCliffs',
  桃园春秋: 'peachGarden',
  官渡烽烟: 'guandu',
  雪夜访贤: 'snowyVisit',
} as const;

export type SeasonName = keyof typeof SEASONS;
export type SeasonPicture = (typeof SEASONS)[SeasonName];

const FIRST: SeasonPicture = 'redCliffs';

export const seasonPicture = (name: string): string =>
  `image/pass/${(SEASONS as Readonly<Record<string, SeasonPicture>>)[name] ?? FIRST}.jpg`;

/** The sheets of the two paid tiers. */
export const OFFERS = {
  offer1: { width: 620, height: 692 },
  offer2: { width: 670, height: 766 },
};
