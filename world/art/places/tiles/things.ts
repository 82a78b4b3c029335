/**
 * All things that stand on a map and take whole tiles: their size, and whether people can pass. Each text is a row of
 * tiles from the top: "#" blocks, "." lets through, "^" hangs over people who walk there, "=" blocks but lets people
 * talk across, "~" hides the feet, a blank is no tile.
 */
export interface ThingPlan {
  body: readonly string[];
  /** Rows of a second picture over the first, such as the near rail of a bridge. */
  front?: readonly string[];
}

const plan = (...body: string[]): ThingPlan => ({ body });
const shop = plan('^^^^', '####', '####');
const cottage = plan('^^^', '###', '###');
const tree = plan('^^', '##');
const tallTree = plan('^', '#');
const tallWall = plan('#', '#');
const small = plan('#');
const flat = plan('.');

const houses = {
  tavern: shop,
  pharmacy: shop,
  smithy: shop,
  granary: shop,
  clothShop: shop,
  teahouse: shop,
  inn: plan('^^^^^', '#####', '#####', '#####'),
  barracks: plan('^^^^^', '#####', '#####'),
  academy: plan('^^^^^', '#####', '#####'),
  residence: plan('^^^^^', '#####', '#####'),
  townhouse: shop,
  courtHall: plan('^^^^^^', '^^^^^^', '######', '######'),
  shrine: plan('^^^^', '####', '####'),
  stable: shop,
  farmhouse: cottage,
  cottage,
  hut: cottage,
  burntHouse: cottage,
  // Cloths on town walls, in the colours of their lords.
  clothWei: tallWall,
  clothShu: tallWall,
  clothWu: tallWall,
  clothQun: tallWall,
  cairn: tallTree,
  // Edges over which rivers fall.
  brink: plan('##'),
  brinkWide: plan('####'),
} satisfies Record<string, ThingPlan>;

export const works = {
  pagoda: plan('^^^', '^^^', '^^^', '###', '###'),
  pavilion: plan('^^^', '^^^', '#.#'),
  cityGate: plan('^^^^', '^^^^', '^^^^', '#..#'),
  waterGate: plan('###', '###'),
  arrowTower: plan('^^', '^^', '##', '##'),
  watchTower: plan('^^', '^^', '##'),
  campGate: plan('^^^^', '^^^^', '#..#'),
  stoneBridge: { body: ['...', '...', '###'], front: ['   ', '^^^', '   '] },
  plankBridge: plan('..', '..'),
  plankBridgeDown: plan('.', '.', '.'),
  memorialArch: plan('^^^^', '^^^^', '#..#'),
  steps: plan('..'),
  pier: plan('..', '..'),
  commandTent: plan('^^^', '###', '###'),
  tentWei: plan('^^', '##'),
  tentShu: plan('^^', '##'),
  tentWu: plan('^^', '##'),
  tentQun: plan('^^', '##'),
  flagWei: tallTree,
  flagShu: tallTree,
  flagWu: tallTree,
  flagQun: tallTree,
  palisade: small,
  palisadeEnd: small,
  stakes: small,
  catapult: plan('^^', '##'),
  weaponRack: plan('^^', '##'),
  warDrum: plan('^', '#'),
  stoneLion: plan('^', '#'),
  stoneLionLeft: plan('^', '#'),
  caveMouth: plan('##', '..'),
  plankBridgeWide: plan('..', '..', '..'),
  wayGate: plan('^^^^', '^^^^', '#..#'),
  grandTent: plan('^^^^^', '^^^^^', '#####', '#####'),
  tentTurban: plan('^^', '##'),
  flagTurban: tallTree,
  streamerLeft: plan('^', '^', '^', '#'),
  streamerRight: plan('^', '^', '^', '#'),
  fireBasket: tallTree,
  homeGate: plan('^^^^', '^^^^', '#..#'),
  longBridge: plan('...', '...', '...', '...', '...'),
  rails: flat,
  railsDown: flat,
  turntable: flat,
  oreCart: small,
  spray: plan('##'),
} satisfies Record<string, ThingPlan>;

const plants = {
  willow: tree,
  willowOld: tree,
  pine: tree,
  pineOld: tree,
  blossom: tree,
  blossomWhite: tree,
  leafTree: tallTree,
  leafTreeTall: tallTree,
  autumnTree: tallTree,
  fir: tallTree,
  firDark: tallTree,
  mulberry: tree,
  grove: plan('^^', '##', '##'),
  firGrove: plan('^^', '##', '##'),
  bamboo: tallTree,
  bambooThick: tallTree,
  bareTree: tree,
  stump: small,
  log: plan('##'),
  bush: small,
  bushRound: small,
  berryBush: small,
  rock: small,
  rockFlat: small,
  boulder: plan('##', '##'),
  peak: plan('^^^', '###', '###'),
  reeds: small,
  reedsThin: small,
  lotus: small,
  lilyPads: plan('##'),
  flowersRed: flat,
  flowersWhite: flat,
  flowersGold: flat,
  flowersMixed: flat,
  tallGrass: plan('~'),
  flowersRedFew: flat,
  flowersWhiteFew: flat,
  flowersMixedFew: flat,
  tallGrassFew: plan('~'),
  mushrooms: flat,
  fallenLeaves: flat,
  vegetables: plan('###'),
  cabbages: flat,
  radishes: flat,
  wheat: plan('~'),
  riceYoung: flat,
  riceRipe: plan('~'),
  beans: flat,
  haystack: small,
  scarecrow: tallTree,
  fenceLeft: small,
  fence: small,
  fenceRight: small,
  fenceDown: small,
  bambooGrove: plan('^^^', '###', '###'),
  bambooEdge: plan('^^', '##'),
  peachOld: plan('^^^', '^^^', '.#.'),
  peachOldWhite: plan('^^^', '^^^', '.#.'),
  bambooShoots: flat,
  petals: flat,
  redCliff: plan('^^^^^', '^^^^^', '#####', '#####', '#####', '#####'),
  namedStone: plan('^^', '^^', '##'),
  ford: plan('..', '..', '..'),
  orangeTree: tree,
  wishTree: plan('^^^', '^^^', '^#^'),
  drumTower: plan('^^^^', '^^^^', '^^^^', '#..#'),
  whiteTower: plan('^^^^', '^^^^', '^^^^', '#..#'),
  palaceTower: plan('^^', '^^', '##', '##'),
  dewStatue: plan('^^', '^^', '^^', '##'),
  siegeLadder: plan('^', '^', '#'),
  flood: small,
} satisfies Record<string, ThingPlan>;

/** Towns whose names stand over their gates. */
export const gatedTowns = [
  '涿县',
  '广宗',
  '新野',
  '襄阳',
  '江陵',
  '长沙',
  '柴桑',
  '下邳',
  '汉中',
  '邺城',
  '许昌',
  '成都',
  '建业',
  '长安',
  '洛阳',
  '虎牢关',
] as const;
export type GatedTown = (typeof gatedTowns)[number];
export type GateBoard = `gate${GatedTown}`;
/** Makes something for each of these towns, by the name of the board over its gate. */
export const forGates = <T>(make: (town: GatedTown) => T) =>
  Object.fromEntries(gatedTowns.map((town) => [`gate${town}`, make(town)])) as Record<GateBoard, T>;

const market = {
  // Boards with the towns' names. They hang one tile above the road, in the middle of the gate.
  ...forGates(() => plan('^^', '  ')),
  fruitStall: plan('^^^', '==='),
  clothStall: plan('^^^', '==='),
  jarStall: plan('^^^', '==='),
  grainStall: plan('^^^', '==='),
  well: tallTree,
  plazaRing: plan('...', '...'),
  jars: small,
  jar: small,
  crates: small,
  barrel: small,
  sacks: small,
  baskets: small,
  cart: plan('^^', '##'),
  noticeBoard: plan('^^', '##'),
  signpost: tallTree,
  lanternPost: tallTree,
  stoneLantern: tallTree,
  censer: small,
  stoneTable: plan('##'),
  bench: small,
  trough: plan('##'),
  boat: plan('##'),
  raft: plan('##'),
  flowerTub: small,
  bannerPost: tallTree,
  chest: small,
  chestOpen: small,
  campfire: small,
  grave: small,
  stele: tallTree,
  millstone: small,
  fishRack: plan('##'),
  ropeCoil: flat,
  mat: flat,
  manorHall: plan('^^^^^^', '^^^^^^', '######', '######'),
  windAltar: plan('^^', '##'),
  tripod: plan('^^', '##'),
  fallenBanner: plan('..'),
  cauldron: plan('^^', '##'),
  refugeeCart: plan('^^', '##'),
  charms: plan('^^', '##'),
  rubble: plan('##'),
  arrows: flat,
  supper: plan('==='),
  washing: plan('^^', '##'),
  lanternString: plan('^^^^', '#..#'),
  dryingMat: plan('..'),
  fishNet: plan('..'),
  shipBow: plan('...', '...', '...', '###'),
  shipStern: plan('...', '...', '...', '###'),
  shipMiddle: plan('.', '.', '.', '#'),
  shipLantern: plan('.', '.', '.', '#'),
  shipMast: plan('^^^', '^^^', '^^^', '^#^'),
  shipMastWu: plan('^^^', '^^^', '^^^', '^#^'),
  shipTower: plan('^^^', '^^^', '###'),
  chains: plan('.', '.'),
  gangway: plan('.', '.'),
  mineMouth: plan('###', '###'),
  burntColumns: plan('^^', '##'),
} satisfies Record<string, ThingPlan>;

export const furniture = {
  counter: plan('=='),
  table: plan('##'),
  desk: plan('##'),
  mapTable: plan('##', '##'),
  stool: flat,
  bed: plan('##', '##'),
  screen: plan('^^', '##'),
  bookshelf: plan('^^', '##'),
  medicineShelf: plan('^^', '##'),
  wineShelf: plan('^^', '##'),
  throne: plan('^^', '##'),
  stove: plan('^^', '##'),
  brazier: small,
  standingLamp: tallTree,
  vase: small,
  pillar: plan('^', '^', '#'),
  statue: plan('^^', '##'),
  armourStand: tallTree,
  hangingScroll: small,
  lattice: small,
  doorway: plan('^', '.'),
  zither: plan('##'),
  goBoard: small,
  altar: plan('^^', '##'),
  treasureChest: small,
  pottedPine: small,
  soot: plan('...', '...'),
  fallenBeam: plan('###'),
  burntPillar: tallTree,
} satisfies Record<string, ThingPlan>;

/** Ores that mines are dug for. */
export const oreNames = ['gold', 'wood', 'water', 'fire', 'earth', 'iron'] as const;
export type OreName = (typeof oreNames)[number];
/** Makes something for each ore. Its name is that of the ore and `part`. */
export const forOres = <Part extends string, T>(part: Part, make: (ore: OreName, index: number) => T) =>
  Object.fromEntries(oreNames.map((ore, index) => [`${ore}${part}`, make(ore, index)])) as Record<
    `${OreName}${Part}`,
    T
  >;

const mines = {
  ...forOres('Rocks', () => plan('^^^', '###', '###')),
  ...forOres('Stones', () => plan('^^', '##')),
  // Veins in a cave's wall.
  ...forOres('Seam', () => plan('###', '###')),
  goldCart: small,
  goldCrystals: small,
  earthHeaps: plan('##'),
  timbers: plan('^^^', '^^^', '#.#'),
} satisfies Record<string, ThingPlan>;

/** The sheets of things, in the order in which a set of tiles holds them. */
export const thingSheets = {
  Houses: houses,
  Works: works,
  Plants: plants,
  Market: market,
  Furniture: furniture,
  Mines: mines,
};
export type ThingSheet = keyof typeof thingSheets;
export type ThingName =
  | keyof typeof houses
  | keyof typeof works
  | keyof typeof plants
  | keyof typeof market
  | keyof typeof furniture
  | keyof typeof mines;
