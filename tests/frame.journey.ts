import { setTimeout as wait } from 'node:timers/promises';
import { createCanvas, loadImage } from '@napi-rs/canvas';
import { expect, it } from 'vitest';
import type { viewRoot } from '../src/engine';
import { gameServer } from './player/gameServer';
import { Player } from './player/Player';

declare global {
  interface Window {
    answers: string[];
  }
}
declare const stage: typeof viewRoot;

const server = gameServer();
let player: Player;

/** Opens the page and waits through the logo for the start screen. */
async function open(width: number, height: number): Promise<void> {
  player = await server.visit({ width, height });
  await player.sees('点击任意区域开始');
  await player.page.evaluate(() => {
    window.answers = [];
  });
}

const stageSize = () => player.page.evaluate(() => [stage.width, stage.height]);
const answers = () => player.page.evaluate(() => window.answers);

it('opens three views over one another in a wide window and closes them again', async () => {
  await open(2560, 1080);
  expect(await stageSize()).toEqual([2560, 1080]);
  await player.page.evaluate(() => {
    const pill = { id: 1, name: '大还丹', info: '恢复三成半生命。', itypeId: 1, imageid: 'pill_3', quality: 3 };
    window.GameDataManager.$dataItems = [null, pill] as never;
    const views = window.services.ViewController.getInstance();
    views.openView('ExplainView', { title: '炼丹说明', explain: '每日可炼丹三次。' });
    views.openView('CommonConfirmTipsView', { tips: '现在炼丹吗？', callback: () => window.answers.push('yes') });
    views.openView('CommonInfoView', { itemId: 1, itemType: 'item' });
  });
  await player.sees('恢复三成半生命');
  await player.keeps('frame-views');
  // The upper view keeps presses from the lower one.
  await player.page.mouse.click(40, 540);
  await player.clicks({ name: 'closeBtn' });
  await player.seesNo('大还丹');
  await player.clicks('确定');
  await player.seesNo('现在炼丹吗');
  expect(await answers()).toEqual(['yes']);
  await player.sees('炼丹说明');
  await player.page.mouse.click(40, 540);
  await player.seesNo({ name: 'viewRoot' });
});

it('keeps a question in a tall window until it is answered, over a toast whose time runs out', async () => {
  await open(1024, 768);
  expect(await stageSize()).toEqual([1920, 1440]);
  await player.page.evaluate(() => {
    const settled = () => window.answers.push('settled');
    window.services.TipsLayer.getInstance().displayTips('结算中...', '#ffffff', settled, 3000);
  });
  await player.sees('结算中');
  await player.page.evaluate(() => {
    const tips = window.services.TipsLayer.getInstance();
    tips.showConfirmDialog('现在出征吗？', () => {
      window.answers.push('yes');
      tips.displayTips('大军已出城');
    });
  });
  // Wait by the page's own clock until the toast's time has run out.
  const end = (await player.page.evaluate(() => performance.now())) + 3500;
  await player.until(() => player.page.evaluate((time) => performance.now() > time, end));
  await player.page.mouse.click(40, 400);
  await player.keeps('frame-question');
  await player.clicks('确定');
  await player.sees('大军已出城');
  await player.seesNo('大军已出城');
  expect(await answers()).toEqual(['yes', 'settled']);
});

it('is waited for while it loads, however long, and given up once it rests', async () => {
  await open(1280, 720);
  const FEW_LOOKS = 10;
  await player.page.route('**/late', async (route) => {
    await wait(3000);
    await route.fulfill({ body: '' });
  });
  await player.page.evaluate(() => {
    void fetch('/late').then(() => window.services.TipsLayer.getInstance().displayTips('粮草已到'));
  });
  await player.sees('粮草已到', FEW_LOOKS);
  await expect(player.sees('援军已到', FEW_LOOKS)).rejects.toThrow('"援军已到" never came up');
});

/** Place of the question with its frame, without anything that moves behind it. */
const PANEL = { x: 360, y: 260, width: 562, height: 198 };
/**
 * Mean difference of two pictures that count as alike, of 255. Letters have other edges; a distorted frame makes 20.
 */
const ALIKE = 8;

/** Pixels of a question in the middle of the page, taken when nothing moves any more. */
async function colorsOfQuestion(hasCard: boolean): Promise<Uint8ClampedArray> {
  const visitor = await Player.open(server.running.address, { width: 1280, height: 720 }, 1, { hasCard });
  await visitor.sees('点击任意区域开始');
  await visitor.page.evaluate(() => {
    window.services.ViewController.getInstance().openView('CommonConfirmTipsView', {
      tips: '现在炼丹吗？',
      callback: () => {},
    });
  });
  await visitor.sees('现在炼丹吗');
  let picture = await visitor.takesPicture({ clip: PANEL });
  await visitor.until(async () => {
    const last = picture;
    picture = await visitor.takesPicture({ clip: PANEL });
    return picture.equals(last);
  });
  await visitor.close();
  const pen = createCanvas(PANEL.width, PANEL.height).getContext('2d');
  pen.drawImage(await loadImage(picture), 0, 0);
  return pen.getImageData(0, 0, PANEL.width, PANEL.height).data;
}

it('draws frames and buttons alike with and without a graphics card', async () => {
  const [usual, plain] = [await colorsOfQuestion(true), await colorsOfQuestion(false)];
  const difference = usual.reduce((sum, value, index) => sum + Math.abs(value - plain[index]!), 0) / usual.length;
  expect(difference).toBeLessThan(ALIKE);
});
