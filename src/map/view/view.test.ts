import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import type { GameSprite } from '../../app/scene/GameSprite';
import { renderer } from '../../engine/render/Renderer';
import { advance, useTestClock } from '../../engine/testing';
import '../../modules';
import { services } from '../../services';
import { Functions } from '../../state/Functions';
import { GameDataManager } from '../../state/GameDataManager';
import { ObjectManager } from '../../state/ObjectManager';
import { event, openMap, page } from '../testing';
import { InterludeLayer } from './InterludeLayer';
import { Sprite_Character } from './Sprite_Character';
import { Tilemap } from './Tilemap';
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

describe('the ground', () => {
  /** Pictures on the two layers between a map of ten columns and the right edge of the view. */
  function beyond(loops: boolean): number[] {
    const tilemap = new Tilemap();
    const [width, height] = [10, 12];
    Object.assign(tilemap, { tileWidth: 96, tileHeight: 96, horizontalWrap: loops });
    Object.assign(tilemap, { bitmaps: Array(9).fill(renderer.texture({ width: 768, height: 768 })) });
    tilemap.flags = [0, 0, 0x10];
    // A plain tile, and on it one that hides people.
    const layer = (tile: number) => Array(width * height).fill(tile);
    tilemap.setData(width, height, [...layer(1), ...layer(2)]);
    tilemap.setRequestRefresh(true);
    tilemap.update();
    return tilemap.children.map((drawn) => {
      const blocks = drawn.children as readonly GameSprite[];
      const pictures = blocks.flatMap((block) =>
        block.graphics.commands.filter((command) => command.kind === 'image' && block.x + command.x >= width * 96),
      );
      return pictures.length;
    });
  }

  it('of a map that loops goes on behind its edge, in front of people as well as under them', () => {
    expect(beyond(false)).toEqual([0, 0]);
    const [under, over] = beyond(true);
    expect(under).toBeGreaterThan(100);
    expect(over).toBe(under);
  });
});

it('a text that rises ends when its last line has left the screen, each one from the beginning', () => {
  const window = new Window_ScrollText().init();
  const message = GameDataManager.getGameMessage();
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
