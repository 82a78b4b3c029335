import { beforeAll, expect, it, vi } from 'vitest';
import { SceneManager } from '../../app/scene/SceneManager';
import { RegClassController } from '../../app/screens/RegClassController';
import { ViewController } from '../../app/screens/ViewController';
import { stage, viewRoot } from '../../engine/index';
import { advance, finishLoading, serveFiles } from '../../engine/testing';
import { Scene_Map } from '../../map/Scene_Map';
import { ObjectManager } from '../../state/ObjectManager';
import type { WarlordTipsUI } from './popups';
import { WarlordTipsView } from './WarlordTipsView';

const shown = () => stage.getChildByName<WarlordTipsUI>('WarlordTipsView')?.words.text.replace(/<[^>]*>/g, '');

beforeAll(() => {
  vi.spyOn(console, 'log').mockImplementation(() => {});
  serveFiles({});
  RegClassController.getInstance().regClassFun();
});

it('tells of one gain after the other, and leaves the open views where they are', async () => {
  viewRoot.zOrder = 200;
  for (const amount of [500, 30]) WarlordTipsView.showTips(amount);
  await finishLoading();
  advance(16, 1);
  expect(shown()).toBe('获得战令经验:500');
  expect([viewRoot.zOrder, ViewController.getInstance().hasViewShow()]).toEqual([200, false]);
  advance(5000, 1);
  expect(shown()).toBe('获得战令经验:30');
  advance(5000, 1);
  expect([shown(), viewRoot.zOrder]).toEqual([undefined, 200]);
});

it.each(['isEventRunning', 'isNewsOpen'])('waits while %s, and shows its whole time then', async (reason) => {
  const scene = Object.create(Scene_Map.prototype) as Scene_Map;
  const other = { isShown: false };
  SceneManager._scene = scene;
  const map = { isEventRunning: () => false, isNewsOpen: () => false, [reason]: () => other.isShown };
  ObjectManager.$gameMap = map as never;
  WarlordTipsView.showTips(20);
  await finishLoading();
  advance(2000);
  other.isShown = true;
  advance(20_000);
  expect(stage.getChildByName('WarlordTipsView')!.visible).toBe(false);
  other.isShown = false;
  advance(4000);
  expect([shown(), stage.getChildByName('WarlordTipsView')!.visible]).toEqual(['获得战令经验:20', true]);
  advance(2000);
  expect(shown()).toBeUndefined();
  SceneManager._scene = null;
});
