/** What our nodes cost beside the bare drawing library: the same moving pictures through both, in turns. */
import { autoDetectRenderer, Container, Texture as PixiTexture, Sprite } from 'pixi.js';
import { DisplayNode } from '../src/engine/DisplayNode';
import { renderer } from '../src/engine/render/Renderer';
import { Image } from '../src/engine/widgets/Image';
import { median } from './Measure';
import { drawStage, finishDrawing, RESOLUTION, stage } from './stage';

const COUNT = 3000;
const FRAMES = 1000;

/** Each side moves its pictures in a loop of its own: a shared one would have to serve two kinds of objects. */
interface Side {
  frame(number: number): void;
  finish(): void;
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
    finish: () => finishDrawing(pixi.canvas as HTMLCanvasElement),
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
    finish: () => finishDrawing(),
  };
}

function timeOf({ frame, finish }: Side, number: number): number {
  const start = performance.now();
  frame(number);
  const ms = performance.now() - start;
  finish();
  return ms;
}

/** The two take turns frame by frame, so that whatever else the machine does slows both. */
export async function costOfNodes(): Promise<number> {
  const [plain, ours] = [await bare(), nodes()];
  const costs: { plain: number; ours: number }[] = [];
  for (let number = 0; number < FRAMES; number++) {
    costs.push({ plain: timeOf(plain, number), ours: timeOf(ours, number) });
  }
  stage.destroyChildren();
  const warm = costs.slice(FRAMES / 5);
  console.log(median(warm.map((cost) => cost.ours)), median(warm.map((cost) => cost.plain)));
  return median(warm.map((cost) => cost.ours)) / median(warm.map((cost) => cost.plain));
}
