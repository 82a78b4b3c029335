/**
 * One side of a lane: its general, its health, its soldiers, and how they move. It is made for the left side; the right one
 * is its mirror image. Its box spans the lane and ends above its middle, where both sides meet.
 */
import { loadActor, loadFace, loadSoldierface } from '../../../app/resources/addresses';
import { Component, theme } from '../../../engine/index';
import type { NumberKey } from '../../../engine/time/keyframes';
import { type CampColor, troopAddress } from '../../../plans/drill/troops';
import { mainSoldierFace } from '../data/legions/LegionItemData';
import { SoliderCfg } from '../data/tables/SoliderCfg';
import { Trooper } from '../frame/Trooper';
import { Badge } from './Badge';
import { HealthBar } from './HealthBar';
import { type Soldiers, Squad } from './Squad';

/** Where both sides meet, below the box. */
export const BELOW_BOX = 70;
const BOX = { width: 1920, height: 20 };
/** Middle of the lane, and where feet stand on it. */
const MIDDLE = BOX.height + BELOW_BOX;
const FEET = MIDDLE + 52;

const STYLES: readonly (readonly [color: string, camp: CampColor])[] = [
  [theme.camp.魏, 'wei'],
  [theme.color.seal, 'wu'],
];

/** What is shown of a legion. */
export interface Team {
  soldiers: Soldiers;
  /** The row of the general's face, and his battle pictures; neither without one. */
  general?: { faceName: string | number; sheet: string };
}

/** Everything that has to be there before the two sides move. */
export function picturesOf({ soldiers, general }: Team, side: 0 | 1): string[] {
  const [, camp] = STYLES[side]!;
  const faces = soldiers.soliderID.flatMap((id) => SoliderCfg.getInstance().getSoldierCfgById(id)?.faceName ?? []);
  return [...faces.map((face) => troopAddress(face, camp)), ...(general ? [loadActor(general.sheet)] : [])];
}

const NOBODY = '-1';
const REST = { x: 510 };
const CLASH = { x: 566, size: 1.34 };
const MEETS = 680;

/** From a value at rest over a run-up to the clash, and back. */
const charge = (rest: number, before: number, clash: number): NumberKey[] => [
  [0, rest],
  [260, before],
  [MEETS, clash, 'quadIn'],
  [MEETS + 420, rest],
];

export class TeamPanel extends Component {
  readonly bar = new HealthBar();
  private readonly generalBadge: Badge;
  private readonly legionBadge: Badge;
  private readonly general = new Trooper();
  private readonly squad = new Squad();
  private readonly camp: CampColor;

  /** Rides out before his soldiers; in reverse he comes back. */
  readonly actorAni = this.transition('actorAni', {
    tracks: [
      {
        node: this.general,
        prop: 'x',
        keys: [
          [0, 380],
          [460, 800, 'quadOut'],
        ],
      },
      {
        node: this.general,
        prop: 'alpha',
        keys: [
          [0, 0],
          [120, 1],
        ],
      },
    ],
  });
  readonly actorAttackAni = this.transition('actorAttackAni', {
    tracks: [
      {
        node: this.general,
        prop: 'x',
        keys: [
          [0, 800],
          [90, 780],
          [260, 888, 'quadIn'],
          [620, 800],
        ],
      },
    ],
    marks: { actorAttack: 260 },
  });
  /** The soldiers gather, come nearer, and go back to their place after the blow. */
  readonly legionAttackAni = this.transition('legionAttackAni', {
    tracks: [
      { node: this.squad, prop: 'x', keys: charge(REST.x, REST.x - 50, CLASH.x) },
      { node: this.squad, prop: 'y', keys: charge(FEET, FEET, FEET + 16) },
      { node: this.squad, prop: 'scaleX', keys: charge(1, 1, CLASH.size) },
      { node: this.squad, prop: 'scaleY', keys: charge(1, 1, CLASH.size) },
    ],
    marks: { legionAttack: MEETS },
  });

  constructor(side: 0 | 1) {
    super(BOX);
    const [color, camp] = STYLES[side]!;
    this.camp = camp;
    this.generalBadge = new Badge(120, true, color);
    this.legionBadge = new Badge(96, false, color);
    this.compose(
      this.squad.at({ x: REST.x, y: FEET }),
      this.general.at({ x: 380, y: FEET + 8, alpha: 0 }),
      this.bar.at({ x: 151, y: MIDDLE - 19 }),
      this.generalBadge.at({ x: 36, y: MIDDLE - 60 }),
      this.legionBadge.at({ x: 356, y: MIDDLE - 48 }),
    );
    if (side) this.at({ pivotX: BOX.width, scaleX: -1 });
  }

  /** Nobody stands at a place where a side has no legion. */
  show(team: Team | null): void {
    this.visible = !!team;
    if (!team) return;
    const { soldiers, general } = team;
    this.generalBadge.show(loadFace(general?.faceName ?? NOBODY));
    const { soliderID, soliderNumber } = soldiers;
    this.legionBadge.show(
      loadSoldierface(mainSoldierFace({ soliderID: [...soliderID], soliderNumber: [...soliderNumber] })),
    );
    this.squad.muster(soldiers, this.camp);
    this.general.visible = !!general;
    if (general) this.general.lead(general.sheet).scale(0.74);
    this.bar.restore();
  }

  march(): void {
    this.squad.march();
  }
  strike(ani: 'actorAttackAni' | 'legionAttackAni'): void {
    if (ani === 'actorAttackAni') this.general.pose('attack');
    else this.squad.pose('attack');
  }

  /** Whoever has lost the duel stays grey. */
  lightGeneral(isLit: boolean): void {
    this.generalBadge.grayed = !isLit;
    this.general.grayed = !isLit;
    this.general.pose(isLit ? 'stand' : 'hurt');
  }

  endClash(hasWon: boolean): void {
    this.squad.end(this.bar.share, hasWon);
    this.grayed = !hasWon;
  }
}
