import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import type { GameSprite } from '../../app/scene/GameSprite';
import { FrameClip } from '../../engine/clips/FrameClip';
import { renderer } from '../../engine/display/Renderer';
import { advance, finishLoading, serveFiles, useTestClock } from '../../engine/testing';
import { Text } from '../../engine/text/Text';
import '../../modules';
import { CLUMP, TALL } from '../../plans/nature';
import { services } from '../../services';
import { Functions } from '../../state/Functions';
import { GameDataManager } from '../../state/GameDataManager';
import { ObjectManager } from '../../state/ObjectManager';
import { event, openMap, page } from '../testing';
import { placeAt, placeNames, type Rect, type Side, wayIntoView } from './figures/placesOfNames';
import { Sprite_Balloon } from './figures/Sprite_Balloon';
import { Sprite_Character } from './figures/Sprite_Character';
import { Tilemap } from './ground/Tilemap';
import { InterludeLayer } from './InterludeLayer';
import { Roads } from './RoadAhead';
import { Sprite_Picture } from './Sprite_Picture';
import { Spriteset_Map } from './Spriteset_Map';
import { TallPlants } from './TallPlants';
import { Window_ScrollText } from './Window_ScrollText';

let restore: () => void;
beforeEach(() => {
  restore = useTestClock();
  openMap(['.'.repeat(30)], { events: [event(1, 5, 0, page())] });
});
afterEach(() => {
  restore();
  vi.restoreAllMocks();
});

describe('the clouds', () => {
  const clouds = () => InterludeLayer.getInstance();

  it('bring news of lost farms, a journey later where the idle time earned nothing', () => {
    const news = vi.spyOn(Functions, 'farmSeizedTips').mockImplementation(() => {});
    const login = services.LoginController.getInstance();
    let held: object | null = { data: { addGold: 0, addItems: [], actorAddExpData: [], allData: [] } };
    vi.spyOn(login, 'getRewardsGuaJiOver').mockImplementation(() => held as never);
    vi.spyOn(login, 'clearRewardGuaJiOver').mockImplementation(() => {
      held = null;
    });
    clouds().disappear();
    advance(600);
    expect(news).not.toHaveBeenCalled();
    clouds().disappear();
    expect(news).toHaveBeenCalledOnce();
    advance(600);
  });

  it('close again over somebody who travels on while they open', () => {
    const layer = clouds();
    layer.show();
    layer.disappear();
    advance(200);
    layer.show();
    advance(600);
    expect([layer.destroyed, services.BattleManager.getInInterLude()]).toEqual([false, true]);
    layer.disappear();
    advance(600);
    expect([layer.destroyed, services.BattleManager.getInInterLude()]).toEqual([true, false]);
  });
});

it('a name shows while the player is near, and fades when he leaves', () => {
  const man = ObjectManager.$gameMap.event(1)!;
  man.event()!.name = '老农';
  man.updateEventNameData();
  const sprite = new Sprite_Character(man);
  const tag = sprite._eventNameLabel!;
  expect([tag.text, tag.alpha]).toEqual(['老农', 1]);
  ObjectManager.$gamePlayer.locate(20, 0);
  for (let step = 0; step < 15; step++) sprite.update();
  expect(tag.alpha).toBeCloseTo(0.5);
  for (let step = 0; step < 15; step++) sprite.update();
  expect(tag.alpha).toBeCloseTo(0);
});

it.each([
  ['foe', 301],
  [null, 101],
])('who runs up to the player is marked %s when that leads to %i', (mark, code) => {
  openMap(['.'.repeat(30)], {
    events: [event(1, 5, 0, page({ trigger: 2, list: [{ code, indent: 0, parameters: [] }] }))],
  });
  const man = ObjectManager.$gameMap.event(1)!;
  man.event()!.name = '阿锤';
  man.updateEventNameData();
  const sprite = new Sprite_Character(man);
  sprite.update();
  expect(sprite._eventNameLabel!['shownMark']).toBe(mark);
});

it('a map can be drawn while the player is on his way', () => {
  const man = ObjectManager.$gameMap.event(1)!;
  man.event()!.name = '老农';
  man.updateEventNameData();
  vi.spyOn(ObjectManager.$gamePlayer, 'isMoving').mockReturnValue(true);
  const map = new Spriteset_Map();
  expect(map._characterSprites.length).toBeGreaterThan(0);
  map.destroy();
});

it('a name lies over the roofs and hides with its bearer', () => {
  const man = ObjectManager.$gameMap.event(1)!;
  man.event()!.name = '老农';
  man.updateEventNameData();
  const ground = new Tilemap();
  const sprite = ground.addChild(new Sprite_Character(man));
  const tag = sprite._eventNameLabel!;
  ground.update();
  // The layer of the roofs is the top layer of the ground itself.
  expect(ground.children.at(-1)).toBe(tag);
  expect([tag.x, tag.y < sprite.y]).toEqual([sprite.x, true]);
  sprite.hide();
  ground.update();
  expect(tag.visible).toBe(false);
});

describe('the name of somebody on the map', () => {
  const plate = { width: 120, height: 42 };
  const stands = (x: number, y: number) => ({ x, y, head: 130, plate });
  const at = (...sides: Side[]) => sides.map((side) => placeAt(side, stands(0, 0)));
  const view = [0, 0, 1920, 1080] as const;

  it('takes the side where it hides neither a figure nor another name', () => {
    expect(placeNames([stands(500, 500)])).toEqual(at('over'));
    // Above the person in front, the name would hide the face behind him. Two people side by side would hide each
    // other's names.
    expect(placeNames([stands(500, 500), stands(500, 660)])).toEqual(at('over', 'under'));
    expect(placeNames([stands(500, 500), stands(596, 500)])).toEqual(at('over', 'under'));
    // In a close group, every side of the last person is occupied by a name or a face.
    const close = [stands(404, 500), stands(596, 500), stands(596, 690), stands(500, 500)];
    expect(placeNames(close)).toEqual(at('over', 'over', 'over', 'higher'));
    // A name beyond the edge of the stage or below the menu can't be read.
    expect(placeNames([stands(900, 150), stands(1900, 500)], { view })).toEqual(at('under', 'left'));
    expect(placeNames([stands(900, 300)], { view, covered: [[800, 100, 200, 60]] })).toEqual(at('under'));
    // The name of a shop's owner leaves the sign of the shop free, unless it would then hide a face.
    const signs: Rect[] = [[462, 300, 76, 62]];
    expect(placeNames([stands(500, 500)], { signs })).toEqual(at('under'));
    expect(placeNames([stands(500, 500), stands(500, 640), stands(620, 500), stands(380, 500)], { signs })[0]).toEqual(
      at('over')[0],
    );
  });

  it('stays where it is while others come into view, and they keep off it', () => {
    const under = placeAt('under', stands(0, 0));
    expect(placeNames([{ ...stands(500, 500), fixedPlace: under }, stands(500, 700)])).toEqual([under, ...at('under')]);
  });

  it('comes out from beneath the menu and stays on the screen where its bearer fits no longer', () => {
    const signs: Rect[] = [0, 130, 260, 390].map((x) => [1400 + x, 930, 112, 127]);
    const crowd = [stands(1456, 1080), stands(1560, 1080), stands(1900, 1100), stands(10, 700), stands(60, 40)];
    const rects = placeNames(crowd, { view, covered: signs }).map(([x, y], index): Rect => {
      const { width, height } = plate;
      return [crowd[index]!.x + x - width / 2, crowd[index]!.y + y - height, width, height];
    });
    const meet = (a: Rect, b: Rect) =>
      a !== b && a[0] < b[0] + b[2] && b[0] < a[0] + a[2] && a[1] < b[1] + b[3] && b[1] < a[1] + a[3];
    expect(rects.filter((one) => [...signs, ...rects].some((other) => meet(one, other)))).toEqual([]);
    expect(rects.filter(([x, y, width, height]) => x < 0 || y < 0 || x + width > 1920 || y + height > 1080)).toEqual(
      [],
    );
  });
});

it.each<[string, plate: Rect, way: readonly [number, number]]>([
  ['stays where it can be read', [500, 500, 120, 42], [0, 0]],
  ['comes out from beneath the menu on the shortest way', [820, 130, 120, 42], [0, 34]],
  ['comes in from beyond the edge', [-30, 500, 120, 42], [34, 0]],
  ['stays where the way would be too long', [900, -400, 120, 42], [0, 0]],
])('the name of a city %s', (_, plate, way) => {
  expect(wayIntoView(plate, [0, 0, 1920, 1080], [[800, 100, 200, 60]])).toEqual(way);
});

it('the way to a far town keeps to the roads, and begins with the nearest one', () => {
  const roads = new Roads(
    [
      [
        [0, 10],
        [10, 10],
        [10, 0],
      ],
      [
        [10, 0],
        [20, 0],
      ],
    ],
    [20, 0],
  );
  const way = roads.from([5, 12]);
  const [first, second] = way;
  expect([first, way.at(-1)]).toEqual([
    [5, 12],
    [20, 0],
  ]);
  expect(Math.abs(second![1] - 10)).toBeLessThan(1);
  expect(way.some(([x, y]) => Math.hypot(x - 10, y) < 0.3)).toBe(true);
});

it('reeds stand where one sees them, and give way to whoever wades through', async () => {
  serveFiles({ 'image/map/reeds.png': { width: CLUMP.width * CLUMP.kinds, height: CLUMP.height } });
  const { $gameMap: map, $gamePlayer: player } = ObjectManager;
  const { data, width, height } = GameDataManager.$dataMap;
  data.fill(TALL.reeds, 5 * width * height + 2, 5 * width * height + 14);
  const ground = new Tilemap();
  ground.tileWidth = ground.tileHeight = map.tileWidth();
  const reeds = TallPlants.on(ground)!;
  await finishLoading();
  const clumps = () => ground.children.filter((child) => child.pivotY > 0);
  player.locate(8, 0);
  reeds.update(map.displayX() * map.tileWidth(), map.displayY() * map.tileHeight());
  const leanings = clumps().map(({ rotation }) => rotation);
  expect(leanings.length).toBeGreaterThan(4);
  expect([Math.min(...leanings) < 0, Math.max(...leanings) > 6]).toEqual([true, true]);
  reeds.update(9000, 0);
  expect(clumps()).toEqual([]);
});

it('nothing stays in the air where somebody has gone', () => {
  const man = ObjectManager.$gameMap.event(1)!;
  man.event()!.name = '老农';
  man.updateEventNameData();
  const ground = new Tilemap();
  const layers = ground.numChildren;
  const sprite = ground.addChild(new Sprite_Character(man));
  man.requestBalloon(1);
  man.requestAnimation(1);
  ground.update();
  expect(ground.numChildren).toBe(layers + 4);
  sprite.destroy();
  expect(ground.numChildren).toBe(layers);
});

it.each([
  ['as wide as the stage', [0, 50], [9.6, 1]],
  ['as high as the stage', [50, 0], [1, 2.7]],
  ['as large as the stage', [0, 0], [9.6, 2.7]],
])('a picture of a story can be %s', (_, [scaleX, scaleY], scale) => {
  ObjectManager.$gameScreen.showPicture(1, 'scene', 0, 0, 0, scaleX!, scaleY!, 255, 0);
  const picture = new Sprite_Picture(1);
  Object.assign(picture, { width: 200, height: 400 });
  picture.update();
  expect([picture.scaleX, picture.scaleY]).toEqual(scale);
});

it('a balloon whose picture is missing ends like any other', async () => {
  serveFiles({});
  const balloon = new Sprite_Balloon();
  balloon.setup(1);
  await finishLoading();
  advance(1700);
  expect(balloon.isPlaying()).toBe(true);
  advance(100);
  expect(balloon.isPlaying()).toBe(false);
});

it('whoever walks through tall grass moves the legs and turns as elsewhere', () => {
  openMap([',,,,']);
  const player = ObjectManager.$gamePlayer;
  player.setImage('Actor1', 0);
  const sprite = new Sprite_Character(player);
  const clip = sprite.children.flatMap((part) => part.children).find((part) => part instanceof FrameClip)!;
  const seen = new Set<number>();
  for (let tile = 1; tile < 4; tile++) {
    player.moveStraight(6);
    while (player.isMoving()) {
      player.update();
      sprite.update();
      seen.add(clip.index);
    }
  }
  // The third row of the sheet contains the figure that looks to the right.
  expect([...seen].every((cell) => Math.floor(cell / 12) === 2)).toBe(true);
  expect(seen.size).toBeGreaterThan(1);
});

describe('the ground', () => {
  const [width, height] = [10, 12];

  function drawn(loops: boolean, shadow = 0): Tilemap {
    const tilemap = new Tilemap();
    Object.assign(tilemap, { tileWidth: 96, tileHeight: 96, horizontalWrap: loops });
    Object.assign(tilemap, { bitmaps: Array(9).fill(renderer.texture({ width: 768, height: 768 })) });
    tilemap.flags = [0, 0, 0x10];
    // The map has a plain tile everywhere, and above it one that hides people.
    const layer = (tile: number) => Array(width * height).fill(tile);
    tilemap.setData(width, height, [1, 2, 0, 0, shadow].flatMap(layer));
    tilemap.setRequestRefresh(true);
    tilemap.update();
    return tilemap;
  }

  /**
   * Counts the pictures in each of the two layers that lie between the right edge of the map and the right edge of the
   * view.
   */
  function beyond(loops: boolean): number[] {
    return drawn(loops).children.map((layer) => {
      const blocks = layer.children as readonly GameSprite[];
      const pictures = blocks.flatMap((block) =>
        block.graphics.commands.filter((command) => command.kind === 'image' && block.x + command.x >= width * 96),
      );
      return pictures.length;
    });
  }

  it('goes on behind the edge of every map; on one that loops, with all that stands in front of people', () => {
    const [ground, roofs] = beyond(false);
    expect(ground).toBeGreaterThan(100);
    expect(roofs).toBe(0);
    const [under, over] = beyond(true);
    expect(under).toBeGreaterThan(100);
    expect(over).toBeGreaterThan(100);
  });

  it('lies in the shadow in those quarters of a cell whose bits are set', () => {
    const blocks = drawn(false, 0b1001).children[0]!.children as readonly GameSprite[];
    const dark = blocks.flatMap(({ graphics }) =>
      graphics.commands.filter((part) => part.kind === 'rect' && part.paint.fill === 'rgba(0,0,0,0.5)'),
    );
    expect(dark).toHaveLength(2 * width * height);
    const quarter = { width: 48, height: 48 };
    expect(dark.slice(0, 2)).toMatchObject([
      { x: 0, y: 0, ...quarter },
      { x: 48, y: 48, ...quarter },
    ]);
  });

  it('is kept in pictures of one size, which leave no gap on a scaled stage', () => {
    const pictures = drawn(false).children.flatMap((layer) => layer.children as readonly GameSprite[]);
    const sizes = pictures.flatMap(({ graphics: { commands } }) => {
      const cells = commands.flatMap((part) => ('width' in part ? [[part.x + part.width, part.y + part.height]] : []));
      return cells.length ? [[0, 1].map((side) => Math.max(...cells.map((cell) => cell[side]!))).join()] : [];
    });
    expect(new Set(sizes).size).toBe(1);
  });

  it('stays until the step that draws it with other pictures', () => {
    const tilemap = drawn(false);
    const blocks = () => [...tilemap.children[0]!.children];
    const before = blocks();
    tilemap.setRequestRefresh(true);
    expect(blocks()).toEqual(before);
    tilemap.update();
    expect(blocks()).toHaveLength(before.length);
    expect(before.every((block) => block.destroyed)).toBe(true);
  });
});

it('a text that rises ends when its last line has left the screen, each one from the beginning', () => {
  const window = new Window_ScrollText().init();
  const message = GameDataManager.gameMessage;
  const stepsOf = (lines: number) => {
    message.setScroll(20, true);
    for (let line = 0; line < lines; line++) message.add('中平元年');
    let count = 0;
    for (; message.isBusy() && count < 1000; count++) window.update();
    return count;
  };
  const [short, long, again] = [stepsOf(1), stepsOf(20), stepsOf(1)];
  expect(short).toBeGreaterThan(1080 / 10);
  expect(long).toBeGreaterThan(short + 50);
  expect(again).toBe(short);
});

it('a text that rises writes what its codes stand for', () => {
  const window = new Window_ScrollText().init();
  GameDataManager.gameVariables.setValue(7, 184);
  GameDataManager.gameMessage.setScroll(2, false);
  GameDataManager.gameMessage.add('公元\\C[2]\\V[7]\\C[0]年');
  window.update();
  const { text } = window.children.find((child) => child instanceof Text)!;
  expect(text.replace(/<[^>]*>/g, '')).toBe('公元184年');
});
