/** Layout of the list of bonds that are in force among the heroes on the field. */
import { loadPassiveSkillIcon } from '../../../app/resources/addresses';
import {
  area,
  closeButton,
  darkPanel,
  dimmed,
  frame,
  ground,
  headFrame,
  Image,
  Layout,
  label,
  list,
} from '../../../engine/index';
import { services } from '../../../services';
import { Functions } from '../../../state/Functions';
import { GameDataManager } from '../../../state/GameDataManager';
import type { BondRecord, SpecialEffectRow } from '../../../state/rows';
import { bondsInForce } from './sharedBonds';

export interface HeldBonds {
  heroId: number;
  bonds: SpecialEffectRow[];
}

const ICON = 112;
const ROW = { width: 1004, height: 158, gap: 16 };
const SHEET = { padding: [108, 38, 36, 38] } as const;
/** Rows for which the sheet always has room. */
const LEAST = 3;
const rowsHigh = (rows: number) => rows * (ROW.height + ROW.gap) - ROW.gap;

const ROOM = { width: ROW.width, height: rowsHigh(LEAST) };
/**
 * An orchard in place of the rows while no bond is in force. A board tells how one comes about, and where heroes have
 * bonds, the shadows of two friends stand at the table.
 */
const orchard = () =>
  area(
    ROOM,
    area(ROOM, new Image('image/heroes/alone.jpg').at({ left: 0, bottom: -40, width: 1004, height: 743 })).at({
      left: 0,
      top: 0,
      clip: true,
    }),
    new Image(Functions.isRPG() ? 'image/formation/friends.png' : '').at({ centerX: -20, bottom: 14 }),
    ground('frameSlim'),
    darkPanel(
      label(Functions.isRPG() ? '在武将的「羁绊」页激活，同上阵时生效' : '这里的武将不结羁绊', {
        size: 36,
        color: 'goldLight',
      }),
    ).at({ centerX: 0, top: 32 }),
  );

class BondIcon extends Layout {
  readonly image_8_0 = new Image().at({ left: 0, top: 0, width: ICON, height: ICON });
  constructor() {
    super({ width: ICON, height: ICON });
    this.handCursor = true;
    this.compose(this.image_8_0);
  }
}

/** A hero and his bonds, on one cord. */
class FetterCell extends Layout {
  readonly image_8_0 = new Image();
  readonly image_jiban_border = headFrame({ icon: this.image_8_0, size: 128 });
  readonly image_JiBanIcon = area({ width: 128, height: 128 }, this.image_jiban_border);
  readonly Text_JiBanName = label({ size: 36, color: 'goldLight', fit: 164 });
  readonly List_heroImage = list(BondIcon, {
    columns: 5,
    gap: 10,
    sideways: true,
    scroll: 'hidden',
  });

  constructor() {
    super(ROW);
    this.compose(
      new Image('image/formation/bond.png'),
      this.image_JiBanIcon.at({ left: 16, top: 13 }),
      area({ width: 180, height: 56 }, this.Text_JiBanName.at({ centerX: 0, centerY: 0 })).at({ left: 160, top: 48 }),
      this.List_heroImage.at({ left: 376, top: 21 }),
    );
  }
}

export class FettersPanel extends Layout {
  readonly ListView_jiban = list(FetterCell, { width: ROW.width, rowGap: ROW.gap, scroll: 'hidden' });
  readonly Button_RelationClose = closeButton();
  private _activationFetters: HeldBonds[] = [];

  constructor() {
    super();
    this.visible = false;
    this.ListView_jiban.placeholder = orchard();
    this.Button_RelationClose.onClick(this, this.closeRelation);
    this.ListView_jiban.renderHandler = (cell, index) => this.jiBanOnRender(cell, this._activationFetters[index]!);
    this.compose(dimmed(0.72), frame('生效羁绊', SHEET, this.ListView_jiban, this.Button_RelationClose));
  }

  open(onField: readonly number[], active: readonly BondRecord[]): void {
    const held = onField.map((heroId) => ({ heroId, bonds: bondsInForce(heroId, onField, active) }));
    this._activationFetters = held.filter(({ bonds }) => bonds.length > 0);
    const rows = Math.max(this._activationFetters.length, LEAST);
    this.ListView_jiban.height = rowsHigh(rows);
    this.ListView_jiban.array = this._activationFetters;
    this.visible = true;
  }
  closeRelation(): void {
    this.visible = false;
    this._activationFetters = [];
  }

  private jiBanOnRender(cell: FetterCell, { heroId, bonds }: HeldBonds): void {
    const { name = '', quality = 0 } = GameDataManager.getActorsData(heroId) ?? {};
    cell.Text_JiBanName.text = name;
    cell.image_8_0.skin = Functions.getItemImage(heroId, 'actor');
    cell.image_jiban_border.quality = quality;
    cell.List_heroImage.renderHandler = (icon, index) => {
      const bond = bonds[index]!;
      icon.image_8_0.skin = loadPassiveSkillIcon(String(bond.img));
      icon.onClick(null, () => services.SkillInfoController.showSkillInfo(bond));
    };
    cell.List_heroImage.array = bonds;
  }
}
