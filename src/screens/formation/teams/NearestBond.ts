/** Shown while no bond is in force: the bond that lacks the fewest heroes, with shadows for these, and advice. */
import { area, column, DisplayNode, ground, Layout, label, row, theme, title } from '../../../engine/index';
import { Functions } from '../../../state/Functions';
import { GameDataManager } from '../../../state/GameDataManager';
import { LEADER } from '../../../state/ids';
import { ObjectManager } from '../../../state/ObjectManager';
import { BondBand } from '../../hero/tabs/bonds/BondBand';
import type { NearBond } from './sharedBonds';

const PICTURE = { width: 1068, height: 470 };
const CORDS = [76, -76];

/** Name of a hero. The leader has the player's own name. */
const nameOf = (heroId: number) =>
  ObjectManager.$gameParty.getActorById(heroId)?.name ?? GameDataManager.getActorsData(heroId)?.name ?? '';

function adviceFor(bond: NearBond | undefined): string {
  const least = Functions.getConfigValue('jibankaifangdengji');
  if (ObjectManager.$gameActors.getLeaderLevel() < least) return `${nameOf(LEADER)}升到${least}级，便可激活羁绊`;
  if (!bond?.isAwake) return '可先到武将的「羁绊」页激活';
  return `让${bond.missing.map(nameOf).join('、')}与${nameOf(bond.there[0]!)}一同上阵，即可生效`;
}

/** A golden cord that holds the board with the name. */
function cord(centerX: number): DisplayNode {
  const made = new DisplayNode().setSize(10, 40);
  made.graphics.drawRect(0, 0, 10, 40, theme.color.ink).drawRect(2.5, 0, 5, 40, theme.color.gold);
  return made.at({ centerX, top: -26 });
}

export class NearestBond extends Layout {
  private readonly band = new BondBand({ ...PICTURE, bust: 430, letters: 36 });
  private readonly name_ = title({ size: 62, color: 'goldLight' });
  private readonly board = area(
    { width: 600, height: 92 },
    ...CORDS.map(cord),
    row({ padding: [8, 44], height: 92 }, ground('primaryPlain'), this.name_).at({ centerX: 0, top: 0 }),
  );
  private readonly advice = label({ size: 34, color: 'seal', fit: PICTURE.width - 60 });

  constructor() {
    super({ width: PICTURE.width, height: 612 });
    this.compose(
      column(
        { gap: 16 },
        area(PICTURE, this.band, this.board.at({ centerX: 0, top: -8 })),
        label('上阵武将之间尚无生效的羁绊', { size: 40 }),
        this.advice,
      ).at({ left: 0, top: 0 }),
    );
  }

  show(bond: NearBond | undefined): void {
    const members = (ids: readonly number[], islack: boolean) =>
      ids.map((id) => ({ id: String(id), islack, isEnemy: false, isAnd: !!bond?.isAnd }));
    this.name_.text = bond?.name ?? '';
    this.board.visible = !!bond;
    this.band.show(bond ? [...members(bond.there, false), ...members(bond.missing, true)] : [], '和');
    this.advice.text = adviceFor(bond);
  }
}
