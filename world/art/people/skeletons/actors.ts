/** Fighters that move smoothly: each is three figures, seen from the front, from behind and turned to the left. */
import type { AnimationEntry } from '../../../../src/engine/skeleton/format';
import { skeletons } from '../../../tables/maps';
import { toPng } from '../../encode';
import type { Recipe } from '../../Recipe';
import { looksOfSheet } from '../battlers/cast';
import { type FigurePart, group } from '../battlers/drawing';
import { type Moment, type Pose, poseOf } from '../battlers/poses';
import { uprightFigure } from '../battlers/upright';
import { TALL, type Wear } from '../battlers/Wear';
import { wearOf } from '../battlers/wearOf';
import { film, type PoseChange } from './film';
import { sway } from './keys';
import { type Puppet, packPuppet } from './Puppet';

/** Scale of the drawings. They are smaller than shown, so that all of them fit into one image. */
const SIZE = 0.55;
const BREATH = 1600;

const PART: Puppet['parts'][number] = { name: 'figure', picture: 'stand', scaleX: 1 / SIZE, scaleY: 1 / SIZE };

/** Animation of one picture that breathes. */
const still = (picture: string, ms = BREATH, depth = 1.016): AnimationEntry => ({
  ms,
  tracks: { figure: { picture: [[0, picture]], scaleY: sway(ms, 1, depth) } },
});

function fromTheSide(wear: Wear): Puppet {
  const at = (moment: Moment): Pose => poseOf(wear, moment);
  const stride = at('walk');
  const otherFoot: Partial<Pose> = { ...stride, foot: [20, -10, -6], farFoot: [-24, -14, 26] };
  const films: Readonly<Record<string, readonly PoseChange[]>> = {
    walk: [
      [4, otherFoot],
      [4, stride],
    ],
    attack: [
      [2, at('ready')],
      [2, at('attack')],
      [2, at('after')],
      [2, at('stand')],
    ],
    hit: [
      [1, at('hurt')],
      [3, at('stand')],
    ],
  };
  const played = Object.entries(films).map(
    ([name, steps]) => [name, film(name, wear, steps, 'figure', true, SIZE)] as const,
  );
  const held = { stand: 'stand', defense: 'guard', die: 'kneel', active: 'cheer' } as const;
  const poses = Object.values(held).map(
    (moment) => [moment, film(moment, wear, [[1, at(moment)]], 'figure', true, SIZE)] as const,
  );
  return {
    pictures: {
      ...Object.assign({}, ...played.map(([, { pictures }]) => pictures)),
      ...Object.fromEntries(poses.map(([moment, { pictures }]) => [moment, Object.values(pictures)[0]])),
    },
    parts: [PART],
    animations: {
      ...Object.fromEntries(Object.entries(held).map(([name, moment]) => [`L_${name}`, still(moment)])),
      ...Object.fromEntries(played.map(([name, { animation }]) => [`L_${name}`, animation])),
    },
  };
}

/** Animation that shows moments in turn, each for `frame` milliseconds. */
const inTurn = (frame: number, ...moments: readonly Moment[]): AnimationEntry => ({
  ms: frame * moments.length,
  tracks: { figure: { picture: moments.map((moment, index) => [index * frame, moment]) } },
});

function upright(wear: Wear, back: boolean): Puppet {
  const moments: readonly Moment[] = ['stand', 'walk', 'ready', 'attack', 'after', 'guard', 'kneel', 'hurt', 'cheer'];
  const draw = (moment: Moment): FigurePart => group([0, 0, 0, SIZE], uprightFigure(wear, moment, back, TALL));
  const side = back ? 'B' : 'F';
  const motions: Readonly<Record<string, AnimationEntry>> = {
    stand: still('stand'),
    walk: inTurn(180, 'walk', 'stand'),
    attack: inTurn(180, 'ready', 'attack', 'after', 'stand'),
    defense: still('guard'),
    hit: inTurn(180, 'hurt', 'stand'),
    die: still('kneel'),
    active: still('cheer', 640, 1.04),
  };
  return {
    pictures: Object.fromEntries(moments.map((moment) => [moment, draw(moment)])),
    parts: [PART],
    animations: Object.fromEntries(Object.entries(motions).map(([name, motion]) => [`${side}_${name}`, motion])),
  };
}

const matches = /^GameResource\/spine\/(.+)\/\1_([BFL])\.(json|png)$/;
const SIDES = ['B', 'F', 'L'];
const folders = new Set(skeletons.flatMap((row) => row?.spineName ?? []));

export const actorRecipe: Recipe = {
  kind: 'smooth fighters',
  source: import.meta.url,
  matches,
  addresses: () =>
    [...folders].flatMap((name) =>
      SIDES.flatMap((side) => ['json', 'png'].map((ending) => `GameResource/spine/${name}/${name}_${side}.${ending}`)),
    ),
  make(address) {
    const [, name, side, ending] = matches.exec(address)!;
    const wear = wearOf(looksOfSheet(name!));
    const [file, image] = packPuppet(side === 'L' ? fromTheSide(wear) : upright(wear, side === 'B'));
    return ending === 'json' ? new TextEncoder().encode(JSON.stringify(file)) : toPng(image);
  },
};
