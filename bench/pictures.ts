/** Compares our display nodes with the bare drawing library: both move the same pictures. */
import { autoDetectRenderer, Container, Texture as PixiTexture, Sprite } from 'pixi.js';
import { DisplayNode } from '../src/engine/display/DisplayNode';
import { renderer } from '../src/engine/display/Renderer';
import { Image } from '../src/engine/widgets/Image';
import { undisturbed } from './Measure';
import { drawStage, RESOLUTION, stage } from './stage';

const COUNT = 3000;
const TURNS = 12_000;

/**
 * Each side has a loop of its own. The browser would run a shared one more slowly, because of its two kinds of objects.
 */
interface Side {
  frame(number: number): void;
  close(): void;
}

const xAt = (index: number, frame: number) => (index * 7 + frame * 3) % 1900;
const yAt = (index: number, frame: number) => (index * 13 + frame) % 1060;

function dot(): HTMLCanvasElement {
  const canvas = Object.assign(document.createElement('canvas'), { width: 8, height: 8 });
  const pen = canvas.getContext('2d')!;
  pen.fillStyle = '#c79f48';
  pen.fillRect(0, 0, 8, 8);
  return canvas;
}

async function bare(): Promise<Side> {
  const size = { width: 1920, height: 1080, resolution: RESOLUTION };
  const pixi = await autoDetectRenderer({ ...size, preference: 'webgl', antialias: true });
  const top = new Container();
  const texture = PixiTexture.from(dot());
  const holder = top.addChild(new Container());
  const pictures = Array.from({ length: COUNT }, () => holder.addChild(new Sprite(texture)));
  return {
    frame(number) {
      for (let index = 0; index < COUNT; index++) {
        const picture = pictures[index]!;
        picture.x = xAt(index, number);
        picture.y = yAt(index, number);
      }
      pixi.render(top);
    },
    close: () => pixi.destroy(),
  };
}

function nodes(): Side {
  const holder = stage.addChild(new DisplayNode());
  const texture = renderer.texture(dot());
  const pictures = Array.from({ length: COUNT }, () => {
    const picture = holder.addChild(new Image());
    picture.texture = texture;
    return picture;
  });
  return {
    frame(number) {
      for (let index = 0; index < COUNT; index++) {
        const picture = pictures[index]!;
        picture.x = xAt(index, number);
        picture.y = yAt(index, number);
      }
      drawStage();
    },
    close: () => holder.destroy(),
  };
}

/**
 * Both sides run in turns. A single frame is so short that most of them pass without the machine doing something else.
 * Nothing is really drawn: that takes longest, and equally long for both.
 */
export async function costOfNodes(): Promise<number> {
  const { prototype } = WebGL2RenderingContext;
  const { drawElements } = prototype;
  prototype.drawElements = () => {};
  const [plain, ours] = [await bare(), nodes()];
  const costs: { plain: number; ours: number }[] = [];
  for (let turn = 0; turn < TURNS; turn++) costs.push({ plain: timeOf(plain, turn), ours: timeOf(ours, turn) });
  plain.close();
  ours.close();
  prototype.drawElements = drawElements;
  const warm = costs.slice(TURNS / 4);
  return undisturbed(warm.map((cost) => cost.ours)) / undisturbed(warm.map((cost) => cost.plain));
}

function timeOf(side: Side, frame: number): number {
  const start = performance.now();
  side.frame(frame);
  return performance.now() - start;
}
