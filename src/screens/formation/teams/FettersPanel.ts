/** The bonds that hold among those who stand on the field. */
import { loadPassiveSkillIcon } from '../../../app/resources/addresses';
import { closeButton, dimmed, frame, ground, Image, itemFrame, Layout, label, list, note } from '../../../engine/index';
import { services } from '../../../services';
import { Functions } from '../../../state/Functions';
import { GameDataManager } from '../../../state/GameDataManager';
import { ObjectManager } from '../../../state/ObjectManager';
import type { BondRecord, SpecialEffectRow } from '../../../state/rows';
import { HeroHead } from '../../things/HeroHead';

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

function bondsOf(heroId: number, onField: readonly number[], active: readonly BondRecord[]): SpecialEffectRow[] {
  const hero = ObjectManager.getGame_Party().getActorById(heroId);
  const ids = String(GameDataManager.getActorsData(heroId)?.seid ?? '').split('&');
  return ids.flatMap((id) => {
    const bond = GameDataManager.$dataSpecialMap.get(Number(id));
    const last = bond?.traits.at(-1);
    if (!bond || !hero || bond.realize !== 1 || !bond.img || !(last?.friend || last?.enemy)) return [];
    const isActive = active.some(({ seid, actorID }) => Number(seid) === bond.seid && Number(actorID) === heroId);
    const holds = isActive && hero.isSkillMemberIsSatisfy(bond).unLock;
    // Where any of the others will do, each member has a trait of its own.
    const own = bond.traits.find(({ user }) => user === heroId) ?? bond.traits[0];
    return holds && friendSkillEffect(own?.friend, onField) ? [bond] : [];
  });
}

class BondIcon extends Layout {
  readonly image_8_0 = new Image();
  constructor() {
    super({ width: 100, height: 100 });
    this.compose(itemFrame({ icon: this.image_8_0, size: 92 }).at({ centerX: 0, centerY: 0 }));
  }
}

class FetterCell extends Layout {
  readonly head = new HeroHead({ size: 116 });
  readonly Text_JiBanName = label({ size: 32 });
  readonly List_heroImage = list(BondIcon, { columns: 6, gap: 6, sideways: true, scroll: 'hidden' });

  constructor() {
    super({ width: 960, height: 142 });
    this.compose(
      ground('row'),
      this.head.at({ left: 16, top: 13 }),
      this.Text_JiBanName.at({ left: 156, centerY: 0 }),
      this.List_heroImage.at({ left: 310, top: 20 }),
    );
  }
}

export class FettersPanel extends Layout {
  readonly ListView_jiban = list(FetterCell, { rows: 5, rowGap: 10, scroll: 'hidden' });
  readonly none = note('上阵武将之间尚无生效的羁绊', { size: 32 });
  readonly Button_RelationClose = closeButton();
  private _activationFetters: HeldBonds[] = [];

  constructor() {
    super();
    this.visible = false;
    this.Button_RelationClose.onClick(this, this.closeRelation);
    this.ListView_jiban.renderHandler = (cell, index) => this.jiBanOnRender(cell, this._activationFetters[index]!);
    this.compose(
      dimmed(),
      frame(
        '生效羁绊',
        { padding: [120, 30, 36, 30] },
        this.ListView_jiban,
        this.none.at({ centerX: 0, centerY: 30 }),
        this.Button_RelationClose,
      ),
    );
  }

  open(onField: readonly number[], active: readonly BondRecord[]): void {
    const held = onField.map((heroId) => ({ heroId, bonds: bondsOf(heroId, onField, active) }));
    this._activationFetters = held.filter(({ bonds }) => bonds.length > 0);
    this.ListView_jiban.array = this._activationFetters;
    this.none.visible = !this._activationFetters.length;
    this.visible = true;
  }
  closeRelation(): void {
    this.visible = false;
    this._activationFetters = [];
  }

  private jiBanOnRender(cell: FetterCell, { heroId, bonds }: HeldBonds): void {
    const { name = '', quality = 0 } = GameDataManager.getActorsData(heroId) ?? {};
    cell.Text_JiBanName.text = name;
    cell.head.show({ name, quality, face: Functions.getItemImage(heroId, 'actor') });
    cell.List_heroImage.renderHandler = (icon, place) => {
      const bond = bonds[place]!;
      icon.image_8_0.skin = loadPassiveSkillIcon(String(bond.img));
      icon.onClick(null, () => services.SkillInfoController.showSkillInfo(bond));
    };
    cell.List_heroImage.array = bonds;
  }
}
