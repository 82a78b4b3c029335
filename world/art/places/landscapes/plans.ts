/**
 * Maps that are drawn as one picture instead of from tiles. A plan uses the same terrain and things as tiled maps. So
 * the tiles that decide where people can walk are made from it, too.
 */
import type { ThingName } from '../tiles/things';
import type { OpenGround, TerrainName } from '../tiles/tileCatalogue';

export interface LandscapePlan {
  ground: OpenGround;
  /** One letter for each tile. */
  rows: readonly string[];
  /** Terrain of each letter. Letters without one are open ground; two names are a way across water. */
  legend: Readonly<Record<string, readonly TerrainName[]>>;
  /** Things by the tile of their upper left corner. */
  things: readonly (readonly [name: ThingName, column: number, row: number])[];
}

const legend = {
  r: ['road'],
  w: ['water'],
  b: ['road', 'water'],
  m: ['meadow'],
  d: ['dirt'],
  s: ['sand'],
  n: ['snow'],
  a: ['wasteland'],
  i: ['ice'],
} satisfies LandscapePlan['legend'];

/** Hills, a river and the road between two towns. */
const wilds: LandscapePlan = {
  ground: 'Grass',
  legend,
  rows: [
    '...............rr...........ww......',
    '...............rr..........www......',
    '...mmm.........rr..........ww.......',
    '..mmmmm........rr.........www.......',
    '...mmm.........rrr........ww........',
    '................rr.......www........',
    '................rr.......ww.........',
    '..dddd..........rrr.....www.........',
    '..dddd...........rr.....ww....mmm...',
    '..dddd...........rr.....ww...mmmmm..',
    '.................rrrrrrrbbrrrrrmmm..',
    'rrrrrrrrrrrrrrrrrrrrrrrrbbrrrrrrr...',
    'rrrrrrrrrrrrrrrrrr.....www....rrrr..',
    '.................r.....ww.......rr..',
    '...............mm......ww.......rrrr',
    '....www.......mmmm....www........rrr',
    '...wwwww.......mm.....ww............',
    '...wwwww.............www............',
    '....www..............ww......aaaa...',
    '.....................ww.....aaaaaa..',
    '....................www......aaaa...',
    '....................ww..............',
  ],
  things: [
    ['peak', 0, 0],
    ['peak', 9, 0],
    ['peak', 32, 0],
    ['peak', 33, 5],
    ['peak', 8, 18],
    ['grove', 5, 4],
    ['grove', 12, 5],
    ['firGrove', 10, 3],
    ['firGrove', 20, 1],
    ['grove', 22, 7],
    ['grove', 28, 4],
    ['firGrove', 14, 17],
    ['grove', 16, 18],
    ['firGrove', 25, 15],
    ['grove', 33, 17],
    ['willow', 21, 12],
    ['willowOld', 25, 12],
    ['willow', 8, 15],
    ['pine', 18, 3],
    ['pineOld', 28, 12],
    ['blossom', 12, 9],
    ['bambooThick', 7, 7],
    ['bamboo', 8, 7],
    ['bamboo', 9, 8],
    ['farmhouse', 6, 8],
    ['haystack', 6, 7],
    ['scarecrow', 3, 7],
    ['signpost', 15, 9],
    ['pavilion', 12, 12],
    ['stoneBridge', 24, 9],
    ['boulder', 30, 15],
    ['rock', 3, 13],
    ['rockFlat', 27, 17],
    ['bush', 1, 9],
    ['bushRound', 14, 8],
    ['berryBush', 19, 15],
    ['reeds', 2, 15],
    ['reeds', 26, 3],
    ['lotus', 5, 16],
    ['lilyPads', 3, 17],
    ['campfire', 31, 19],
    ['tentQun', 32, 18],
    ['stump', 26, 6],
    ['log', 18, 13],
    ['flowersMixed', 20, 5],
    ['flowersWhite', 13, 14],
    ['flowersGold', 30, 6],
    ['flowersRed', 10, 14],
  ],
};

/** An island among clouds: a tower between peaks, old peach trees, a pond of lotus, and the way into the mines. */
const island: LandscapePlan = {
  ground: 'Grass',
  legend: { ...legend, c: ['clouds'], g: ['gravel'], m: ['meadow'] },
  rows: [
    'ccccccccccccccccccccccccc',
    'cccc...............cccccc',
    'ccc..................cccc',
    'cc..............ggg...ccc',
    'cc....ggg......ggggg..ccc',
    'cc....ggg......ggggg...cc',
    'c....rrrr.......ggg....cc',
    'c...rrrrrrrrrrrrrr.....cc',
    'c...rr.....rr....rr.ww.cc',
    'cc..rr.....rr....rrwwwccc',
    'cc..rrr....rr...rrr.wwccc',
    'ccc..rrrrrrrrrrrrr...cccc',
    'cccc.....rrrr......cccccc',
    'cccccc....rr.....cccccccc',
    'ccccccccccccccccccccccccc',
  ],
  things: [
    ['peak', 3, 1],
    ['peak', 6, 0],
    ['peak', 14, 0],
    ['peak', 17, 0],
    ['peak', 20, 2],
    ['caveMouth', 5, 4],
    ['caveMouth', 16, 3],
    ['pagoda', 10, 2],
    ['pineOld', 8, 4],
    ['pineOld', 13, 4],
    ['peachOld', 13, 8],
    ['peachOldWhite', 1, 7],
    ['blossom', 19, 5],
    ['blossomWhite', 2, 4],
    ['blossom', 6, 8],
    ['pavilion', 8, 7],
    ['bambooThick', 21, 5],
    ['lotus', 20, 9],
    ['lotus', 21, 10],
    ['stoneLantern', 9, 11],
    ['stoneLantern', 13, 11],
    ['petals', 14, 10],
    ['petals', 15, 10],
    ['petals', 2, 10],
    ['petals', 6, 10],
    ['flowersMixed', 9, 6],
    ['flowersWhite', 14, 6],
    ['flowersGold', 20, 7],
  ],
};

export const landscapes = { Wilds: wilds, Island: island } satisfies Record<string, LandscapePlan>;
export type LandscapeName = keyof typeof landscapes;
