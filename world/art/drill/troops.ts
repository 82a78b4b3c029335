/** Soldiers of the drill in the field: archers, infantry, riders, and machines with a soldier who serves them. */
import { CAMP_COLORS, type CampColor, FRAME, MOMENTS, SHADOW, troopAddress } from '../../../src/plans/drill/troops';
import { soldiers } from '../../tables/features/drill/soldiers';
import { drawing, type Pen } from '../canvas';
import { toPng } from '../encode';
import type { Pictures } from '../painted';
import { paintFigure } from '../people/battlers/drawing';
import { type Moment, poseOf } from '../people/battlers/poses';
import { sideFigure } from '../people/battlers/side';
import type { Wear } from '../people/battlers/Wear';
import { wearOf } from '../people/battlers/wearOf';
import type { Looks } from '../people/looks/Looks';
import { soldierLooks } from '../people/looks/soldiers';
import { machines } from '../people/portraits/machines';
import { ink, veil } from '../places/paint/colors';
import { block, fill, oval, polygon } from '../places/paint/paths';
import type { Recipe } from '../Recipe';

/**
 * Pixels drawn for each pixel of the frame. Most soldiers are shown at half the frame's size, those on the field of the
 * legions a little larger than it.
 */
const SCALE = 1.1;
const LINE = 1.8;
const RIDER_SIZE = 0.9;

const camps: Readonly<Record<CampColor, Looks['camp']>> = { wei: '魏', shu: '蜀', wu: '吴', qun: '群' };

/** Weapons and horses by arm and rank. */
const equipment: Readonly<Record<string, readonly Partial<Looks>[]>> = {
  ARC: [{ weapon: 'bow' }],
  INF: [{ weapon: 'spear' }, { weapon: 'sabre', shield: true }, { weapon: 'spear' }, { weapon: 'halberd' }],
  CAV: [
    { weapon: 'spear', horse: 'sand' },
    { weapon: 'spear', horse: 'bay' },
    { weapon: 'spear', horse: 'black' },
    { weapon: 'spear', horse: 'white' },
  ],
  SOL: [{ weapon: 'staff' }, { weapon: 'sabre' }, { weapon: 'sabre', shield: true }, { weapon: 'glaive' }],
};

function wearFor(arm: string, rank: number, camp: CampColor, weapon?: Looks['weapon']): Wear {
  const ranks = equipment[arm] ?? equipment['SOL']!;
  const looks = soldierLooks(arm, rank);
  return wearOf({
    ...looks,
    ...(ranks[rank - 1] ?? ranks[0]),
    ...(weapon && { weapon, shield: false }),
    camp: camps[camp],
    // Armour has the colour of the camp, so that the two sides are told apart at a glance.
    metal: rank > 2 ? 'campLight' : 'campDark',
    // Plain clothes take the colour of the camp.
    ...(looks.main === 'hemp' || looks.main === 'lacquer' ? { main: 'camp' as const } : {}),
    ...(looks.cap === 'hemp' ? { cap: 'campDark' as const } : {}),
  });
}

function paintSoldier(pen: Pen, wear: Wear, moment: Moment): void {
  const seen = moment === 'kneel' ? { ...wear, horse: undefined } : wear;
  if (seen.horse) pen.scale(RIDER_SIZE, RIDER_SIZE);
  paintFigure(pen, sideFigure(seen, poseOf(seen, moment)), LINE);
}

/** Paints a soldier without a weapon, who serves a machine or holds a horse. */
export const paintHelper = (pen: Pen, rank: number, camp: CampColor, moment: Moment): void =>
  paintSoldier(pen, wearFor('SOL', rank, camp, 'none'), moment);

/** Degrees by which a machine tilts. */
const TILTS: Readonly<Partial<Record<Moment, number>>> = { walk: 2, attack: 7, hurt: -6, kneel: -9 };

function paintMachine(pen: Pen, rank: number, camp: CampColor, moment: Moment): void {
  pen.save();
  pen.translate(-66, 0);
  pen.scale(0.8, 0.8);
  paintHelper(pen, rank, camp, moment);
  pen.restore();
  pen.rotate((-(TILTS[moment] ?? 0) * Math.PI) / 180);
  pen.translate(24, 0);
  pen.scale(1.05, 1.05);
  pen.translate(-95, -172);
  machines[rank - 1]!(pen);
}

/** Paints one moment of a soldier or machine. Feet and wheels stand at the origin. */
export function paintTrooper(pen: Pen, arm: string, rank: number, camp: CampColor, moment: Moment): void {
  fill(pen, oval(0, 2, arm === 'CAV' || arm === 'APP' ? 74 : 44, 11), veil(ink, 0.28));
  if (arm === 'APP') paintMachine(pen, rank, camp, moment);
  else paintSoldier(pen, wearFor(arm, rank, camp), moment);
}

function sheet(arm: string, rank: number, camp: CampColor): Uint8Array {
  const { width, height, ground } = FRAME;
  const canvas = drawing(
    width * MOMENTS.length,
    height,
    (pen) => {
      for (const [index, moment] of MOMENTS.entries()) {
        pen.save();
        pen.beginPath();
        pen.rect(index * width, 0, width, height);
        pen.clip();
        pen.translate(index * width + width / 2, height - ground);
        paintTrooper(pen, arm, rank, camp, moment);
        pen.restore();
      }
    },
    SCALE,
  );
  return toPng(canvas, SCALE);
}

const faces = soldiers.flatMap((row) => row?.faceName ?? []);

export const troopRecipe: Recipe = {
  kind: 'soldiers of the drill',
  matches: new RegExp(`^image/drill/troops/(\\w+)_(\\d+)_(${CAMP_COLORS.join('|')})\\.png$`),
  addresses: () => faces.flatMap((face) => CAMP_COLORS.map((camp) => troopAddress(face, camp))),
  make(address) {
    const [, arm = '', rank, camp] = troopRecipe.matches.exec(address)!;
    return sheet(arm, Number(rank), camp as CampColor);
  },
};

/** A dark picture with the outline of everything that `draw` paints. */
const shadowOf = (draw: (pen: Pen) => void) => ({
  size: [SHADOW.width, SHADOW.height] as const,
  draw(pen: Pen): void {
    pen.save();
    draw(pen);
    pen.restore();
    pen.globalCompositeOperation = 'source-atop';
    fill(pen, block(0, 0, SHADOW.width, SHADOW.height), ink);
  },
});

export const shadowPictures: Pictures = {
  shadow_soldier: shadowOf((pen) => {
    pen.translate(SHADOW.width / 2 - 4, SHADOW.height - 6);
    pen.scale(0.92, 0.92);
    paintSoldier(pen, wearFor('INF', 1, 'shu'), 'stand');
  }),
  shadow_flag: shadowOf((pen) => {
    const cloth = [
      [44, 22],
      [134, 22],
      [122, 58],
      [134, 104],
      [44, 104],
    ] as const;
    fill(pen, block(36, 8, 8, 186, 3), ink);
    fill(pen, polygon(cloth), ink);
  }),
};
