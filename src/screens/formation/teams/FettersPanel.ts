/** The bonds that hold among those who stand on the field. */
import { loadPassiveSkillIcon } from '../../../app/resources/addresses';
import { area, closeButton, column, dimmed, frame, headFrame, Image, Layout, label, list } from '../../../engine/index';
import { services } from '../../../services';
import { Functions } from '../../../state/Functions';
import { GameDataManager } from '../../../state/GameDataManager';
import { ObjectManager } from '../../../state/ObjectManager';
import type { BondRecord, SpecialEffectRow } from '../../../state/rows';

export interface HeldBonds {
  heroId: number;
  bonds: SpecialEffectRow[];
}

/** "12&15" asks for all of them, "12|15" for one. */
export function friendSkillEffect(friend: string | undefined, onField: readonly number[]): boolean {
  if (!friend) return false;
  const stands = (id: string) => onField.includes(Number(id));
  return friend.includes('&') ? friend.split('&').every(stands) : friend.split('|').some(stands);
}

interface OwnBond {
  bond: SpecialEffectRow;
  /** Ids of the others, as `friendSkillEffect` reads them. */
  friend: string | undefined;
}

/** Those that the player has awakened, wherever the others are now. */
function awakened(heroId: number, active: readonly BondRecord[]): OwnBond[] {
  const hero = ObjectManager.$gameParty.getActorById(heroId);
  const ids = String(GameDataManager.getActorsData(heroId)?.seid ?? '').split('&');
  return ids.flatMap((id) => {
    const bond = GameDataManager.$dataSpecialMap.get(Number(id));
    const last = bond?.traits.at(-1);
    if (!bond || !hero || bond.realize !== 1 || !bond.img || !(last?.friend || last?.enemy)) return [];
    const isActive = active.some(({ seid, actorID }) => Number(seid) === bond.seid && Number(actorID) === heroId);
    if (!isActive || !hero.isSkillMemberIsSatisfy(bond).unLock) return [];
    // Where any of the others will do, each member has a trait of its own.
    const own = bond.traits.find(({ user }) => user === heroId) ?? bond.traits[0];
    return [{ bond, friend: own?.friend }];
  });
}

const bondsOf = (heroId: number, onField: readonly number[], active: readonly BondRecord[]): SpecialEffectRow[] =>
  awakened(heroId, active).flatMap(({ bond, friend }) => (friendSkillEffect(friend, onField) ? [bond] : []));

/** The leader goes by the player's own name. */
const nameOf = (heroId: number) =>
  ObjectManager.$gameParty.getActorById(heroId)?.name ?? GameDataManager.getActorsData(heroId)?.name ?? '';

/** Who would have to join for a bond to hold, the fewest that do; without one, where bonds are awakened. */
function adviceFor(onField: readonly number[], active: readonly BondRecord[]): string {
  const ways = onField.flatMap((heroId) =>
    awakened(heroId, active).map(({ friend = '' }) => {
      const missing = friend.split(/[&|]/).map(Number);
      const called = missing.filter((id) => id && !onField.includes(id));
      return { heroId, called: friend.includes('|') ? called.slice(0, 1) : called };
    }),
  );
  const [easiest] = ways.filter(({ called }) => called.length).sort((a, b) => a.called.length - b.called.length);
  if (!easiest) return '可先到武将的「羁绊」页激活';
  return `让${easiest.called.map(nameOf).join('、')}与${nameOf(easiest.heroId)}一同上阵，即可生效`;
}

const ICON = 112;
const ROW = { width: 1004, height: 158, gap: 16 };
/** A short list doesn't leave its knot without room. */
const FEWEST_ROWS = 3;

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
    columns: 4,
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
  private readonly advice = label({ size: 32, color: 'seal', fit: ROW.width - 60 });

  constructor() {
    super();
    this.visible = false;
    this.Button_RelationClose.onClick(this, this.closeRelation);
    this.ListView_jiban.renderHandler = (cell, index) => this.jiBanOnRender(cell, this._activationFetters[index]!);
    this.ListView_jiban.placeholder = column(
      { gap: 24 },
      new Image('image/formation/knot.png'),
      label('上阵武将之间尚无生效的羁绊', { size: 36, color: 'inkSoft' }),
      this.advice,
    );
    this.compose(
      dimmed(0.72),
      frame('生效羁绊', { padding: [108, 38, 36, 38] }, this.ListView_jiban, this.Button_RelationClose),
    );
  }

  open(onField: readonly number[], active: readonly BondRecord[]): void {
    const held = onField.map((heroId) => ({ heroId, bonds: bondsOf(heroId, onField, active) }));
    this._activationFetters = held.filter(({ bonds }) => bonds.length > 0);
    const rows = Math.max(FEWEST_ROWS, this._activationFetters.length);
    this.ListView_jiban.height = rows * (ROW.height + ROW.gap) - ROW.gap;
    this.ListView_jiban.array = this._activationFetters;
    if (!this._activationFetters.length) this.advice.text = adviceFor(onField, active);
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
    cell.List_heroImage.renderHandler = (icon, place) => {
      const bond = bonds[place]!;
      icon.image_8_0.skin = loadPassiveSkillIcon(String(bond.img));
      icon.onClick(null, () => services.SkillInfoController.showSkillInfo(bond));
    };
    cell.List_heroImage.array = bonds;
  }
}
