import { createCanvas, loadImage } from '@napi-rs/canvas';
import { it } from 'vitest';
import { comesWith } from './player/comesWith';
import { gameServer } from './player/gameServer';
import { goesToTheGate, walksThroughGate } from './player/gate';
import { hears, opensTheBook } from './player/newPlayer';
import type { Player } from './player/Player';

// Most players have a graphics card, so one journey checks that everything is drawn there, too.
const server = gameServer({ hasCard: true });

/** Takes the graphics card away from the page and gives it back, as phones do with pages in the background. */
const losesCard = (player: Player) =>
  player.page.evaluate(async () => {
    const canvas = document.querySelector('canvas')!;
    const card = (canvas.getContext('webgl2') ?? canvas.getContext('webgl'))!.getExtension('WEBGL_lose_context')!;
    canvas.addEventListener('webglcontextlost', () => setTimeout(() => card.restoreContext()), { once: true });
    const isBack = new Promise((done) => canvas.addEventListener('webglcontextrestored', done, { once: true }));
    card.loseContext();
    await isBack;
    // Until the page has drawn, the last picture stays on the screen.
    for (let frame = 0; frame < 3; frame++) await new Promise(requestAnimationFrame);
  });

/** A town is brighter than this, and darker where its ground is missing. */
const GREEN = 128;

/** Mean brightness of the page, up to 255. */
async function brightness(player: Player): Promise<number> {
  const picture = await loadImage(await player.takesPicture());
  const pen = createCanvas(picture.width, picture.height).getContext('2d');
  pen.drawImage(picture, 0, 0);
  const { data } = pen.getImageData(0, 0, picture.width, picture.height);
  return data.reduce((sum, value) => sum + value, 0) / data.length;
}

it('leads out of the town into the realm and back, and from the book to whoever waits', async () => {
  const player = await comesWith(server);
  await goesToTheGate(player);
  await walksThroughGate(player, 's');
  await player.sees('涿县');
  await player.keeps('story-realm');
  await walksThroughGate(player, 'w');
  await player.sees('守门军士');
  await player.seesNo({ kind: 'InterludeLayer' });
  await losesCard(player);
  await player.until(async () => (await brightness(player)) > GREEN, 'The ground never came back');
  await opensTheBook(player);
  await player.keeps('story-book');
  await player.clicks({ name: 'Button_1' });
  await hears(player, '幽州太守刘焉招募义兵');
  await player.keeps('story-talk');
});
