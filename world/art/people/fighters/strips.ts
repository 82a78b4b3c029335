/** Sheets of fighters: twelve frames in a row for battles in formation, columns for the field of tactics. */
import type { Canvas } from '@napi-rs/canvas';
import { theme } from '../../../../src/engine/theme/theme';
import { drawing, type Pen } from '../../canvas';
import { veil } from '../../places/paint/colors';
import { fill, oval } from '../../places/paint/paths';
import { Sketch } from '../../places/paint/Sketch';
import type { View } from '../walkers/Walker';
import type { Fighter } from './Fighter';
import { frontLimbs, placeFront } from './front';
import { blend, drawLimbs, type Limb, type Placements } from './Limb';
import { placeSide, sideLimbs } from './side';
import type { Motion } from './sidePoses';

/** A motion, or a moment on the way from one to another. */
type Moment = Motion | readonly [from: Motion, to: Motion, share: number];
type Frame = readonly [view: View, moment: Moment];

interface Cells {
  width: number;
  height: number;
  /** How large a fighter is drawn, and a rider, who needs more room. */
  size: number;
  riderSize: number;
  /** From the cell's lower edge to the feet. */
  ground: number;
  frames: readonly Frame[];
  inRow: boolean;
}

class Actor {
  private readonly limbs = new Map<View, readonly Limb[]>();

  constructor(private readonly fighter: Fighter) {}

  /** Draws the moment with the feet at 0, 0; from the side he faces left. */
  draw(pen: Pen, [view, moment]: Frame): void {
    const place = (motion: Motion): Placements =>
      view === 'side' ? placeSide(this.fighter, motion) : placeFront(this.fighter, view === 'back', motion);
    const placements =
      typeof moment === 'string' ? place(moment) : blend(place(moment[0]), place(moment[1]), moment[2]);
    const reach = this.fighter.looks.horse && view === 'side' ? 74 : 44;
    fill(pen, oval(0, 0, reach, 10), veil(theme.color.ink, 0.22));
    const sketch = new Sketch(0, 0, view === 'side' ? -1 : 1, 1);
    drawLimbs(sketch, this.limbsOf(view), placements);
    sketch.draw(pen, { outer: 1.7, inner: 1.4 });
  }

  private limbsOf(view: View): readonly Limb[] {
    let limbs = this.limbs.get(view);
    if (!limbs) {
      limbs = view === 'side' ? sideLimbs(this.fighter) : frontLimbs(this.fighter, view === 'back');
      this.limbs.set(view, limbs);
    }
    return limbs;
  }
}

function strip(fighter: Fighter, { width, height, size, riderSize, ground, frames, inRow }: Cells): Canvas {
  const actor = new Actor(fighter);
  const scale = fighter.looks.horse ? riderSize : size;
  const [columns, rows] = inRow ? [frames.length, 1] : [1, frames.length];
  return drawing(width * columns, height * rows, (pen) => {
    for (const [index, frame] of frames.entries()) {
      const [left, top] = inRow ? [index * width, 0] : [0, index * height];
      pen.save();
      pen.beginPath();
      pen.rect(left, top, width, height);
      pen.clip();
      pen.translate(left + width / 2, top + height - ground);
      pen.scale(scale, scale);
      actor.draw(pen, frame);
      pen.restore();
    }
  });
}

const side = (moment: Moment): Frame => ['side', moment];

/** Waiting, a blow in three frames, casting, exhausted, asleep, guarding, dazed, hit, victorious. */
export const battleSheet = (fighter: Fighter): Canvas =>
  strip(fighter, {
    width: 264,
    height: 232,
    size: 0.94,
    riderSize: 0.9,
    ground: 10,
    inRow: true,
    frames: [
      ...(
        ['stand', 'breathe', 'ready', 'strike', 'follow', 'cast', 'kneel', 'slump', 'guard', 'dazed', 'hurt'] as const
      ).map(side),
      ['front', 'cheer'],
    ],
  });

const FIELD = { width: 160, height: 160, size: 0.68, riderSize: 0.64, ground: 8, inRow: false };
/** Blows reach further: the same figure with more room around it. */
const FIELD_MARGIN = 32;

const turns = ['front', 'back', 'side'] as const;

const fieldFrames: Readonly<Record<'mov' | 'atk' | 'spc', readonly Frame[]>> = {
  /** Two steps for each side, standing, and two frames of weakness. */
  mov: [
    ...turns.flatMap((view): Frame[] => [
      [view, 'walk'],
      [view, 'stride'],
    ]),
    ...turns.map((view): Frame => [view, 'stand']),
    ['front', 'kneel'],
    ['front', 'slump'],
  ],
  /** Four phases of a blow for each side. */
  atk: turns.flatMap((view): Frame[] => [
    [view, 'ready'],
    [view, ['ready', 'strike', 0.4]],
    [view, 'strike'],
    [view, 'follow'],
  ]),
  /** Guarding, hit, cheering; the eighth frame stands in lists. */
  spc: [
    ...turns.map((view): Frame => [view, 'guard']),
    side('hurt'),
    ['front', 'cheer'],
    ['front', 'stand'],
    ['front', 'breathe'],
    ['front', 'stand'],
    side('cast'),
    ['front', 'cast'],
    side('dazed'),
    side('kneel'),
  ],
};

export type StripKind = keyof typeof fieldFrames;

export function fieldStrip(fighter: Fighter, kind: StripKind): Canvas {
  const margin = kind === 'atk' ? FIELD_MARGIN : 0;
  return strip(fighter, {
    ...FIELD,
    width: FIELD.width + 2 * margin,
    height: FIELD.height + 2 * margin,
    ground: FIELD.ground + margin,
    frames: fieldFrames[kind],
  });
}
