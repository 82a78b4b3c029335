/** The windows above the unit's bar: abilities and gear, or effects and states. Only one of them is open at a time. */
import { loadPassiveSkillIcon, loadStatesIcon } from '../../app/resources/addresses';
import type { PressEvent } from '../../engine/input/PressEvent';
import { services } from '../../services';
import type { HistoryActor } from '../unit/HistoryActor';
import type { NameRow } from './layout/UnitPopups';
import type { NewBattleMenuLayer } from './NewBattleMenuLayer';
import type { EffectEntry } from './UnitValues';

const KINDS = ['item', 'weapon', 'armor'] as const;
/** Distance between the ids of two tables of goods. */
const TABLE = 10_000;
/** Horizontal position of the description: above the effects or above the states. */
const OVER_EFFECTS = 600;
const OVER_STATES = 895;

type Window = 'abilities' | 'effects' | null;

function open(layer: NewBattleMenuLayer, window: Window): void {
  const bar = layer._battleMenuNode.ActorLayerBg;
  const { popups } = bar;
  const isAbilities = window === 'abilities';
  const isEffects = window === 'effects';
  popups.image_bg1.visible = bar.select_image1.visible = isAbilities;
  popups.image_bg3.visible = bar.select_image3.visible = isEffects;
  bar.up_arrow1.visible = !isAbilities;
  bar.up_arrow3.visible = !isEffects;
  popups.skill_detail.visible = false;
  layer.SeidSelectId = layer.StatueSelectId = -1;
}

/** The piece in a slot by its id, because the campaign of a realm in the map mode has no table of goods. */
const wornBy = (unit: HistoryActor, slot: number) => {
  const id = unit.mEquips[slot]!.GetGoodID();
  return id < 0 ? null : { itemID: id % TABLE, type: KINDS[Math.floor(id / TABLE)] ?? 'item' };
};

function showEffect(cell: NameRow, { name, imgid }: EffectEntry, load: typeof loadStatesIcon, isChosen: boolean): void {
  cell.image_Icon.skin = load(imgid);
  cell.Text_base.text = name;
  cell.image_bg.visible = isChosen;
}

export const UnitWindows = {
  closePopups(): void {
    open(this, null);
  },
  showActorLayer(): void {
    const { image_bg1 } = this._battleMenuNode.ActorLayerBg.popups;
    open(this, image_bg1.visible ? null : 'abilities');
    if (!this.actor) return;
    this.showAbilities(this.actor);
    this.setEquipBgImage(this.actor);
  },
  showActorSkillLayer(): void {
    const { image_bg3 } = this._battleMenuNode.ActorLayerBg.popups;
    open(this, image_bg3.visible ? null : 'effects');
    this.listEffects();
  },
  closeHeroInfoProperty(): void {
    this._battleMenuNode.ActorLayerBg.popups.image_bg1.visible = false;
  },
  closeSkillDetail(): void {
    this._battleMenuNode.ActorLayerBg.popups.skill_detail.visible = false;
  },
  closeSkillGeneral(): void {
    this._battleMenuNode.ActorLayerBg.popups.image_bg3.visible = false;
  },

  // ---------------------------------------------------------------- gear

  setEquipBgImage(actor: HistoryActor): void {
    this._battleMenuNode.ActorLayerBg.popups.slots.forEach((slot, index) => {
      const piece = wornBy(actor, index);
      const level = actor.getHeroEquipForgeLevel(index);
      slot.show(piece, { count: level > 1 ? `+${level - 1}` : '' });
      if (!piece) slot.picture.skin = actor.getHeroEquipImage(index)!;
      // The icon of an empty slot is enlarged to fill the slot.
      slot.picture.scale(piece ? 1 : 1.45);
    });
  },
  showEquipment(index: number, event: PressEvent): void {
    event.stopPropagation();
    const unitPiece = this.actor && wornBy(this.actor, index);
    if (!unitPiece) return;
    // Friends and enemies may have the same hero id as one of the player's heroes, but different gear.
    const heroPiece = this.getCurrentActor(this.actor!)?.equips()[index];
    const isTheSame = heroPiece?.id === unitPiece.itemID;
    services.EquipItemLayer.getInstance().setItem(
      unitPiece.itemID,
      unitPiece.type,
      false,
      isTheSame ? heroPiece : null,
    );
  },

  // ---------------------------------------------------------------- effects and states

  listEffects(): void {
    const { popups } = this._battleMenuNode.ActorLayerBg;
    popups.List_skill_general.array = this.seidListArr;
    popups.List_status_general.array = this.StatueListArr;
    popups.Text_noSkill.visible = !this.seidListArr.length;
    popups.Text_noStatus.visible = !this.StatueListArr.length;
  },
  onReadSeid1(cell: NameRow, index: number): void {
    const { List_skill_general } = this._battleMenuNode.ActorLayerBg.popups;
    showEffect(cell, List_skill_general.array[index] as EffectEntry, loadPassiveSkillIcon, index === this.SeidSelectId);
  },
  onReadStatue1(cell: NameRow, index: number): void {
    const { List_status_general } = this._battleMenuNode.ActorLayerBg.popups;
    showEffect(cell, List_status_general.array[index] as EffectEntry, loadStatesIcon, index === this.StatueSelectId);
  },
  onSelectSeid(index: number): void {
    this.StatueSelectId = -1;
    if (this.seidListArr[index]) this.SeidSelectId = index;
    this.explain(this.seidListArr[index], loadPassiveSkillIcon, OVER_EFFECTS);
  },
  onSelectStatue(index: number): void {
    this.SeidSelectId = -1;
    if (this.StatueListArr[index]) this.StatueSelectId = index;
    this.explain(this.StatueListArr[index], loadStatesIcon, OVER_STATES);
  },
  explain(entry: EffectEntry | undefined, load: typeof loadStatesIcon, x: number): void {
    const { popups } = this._battleMenuNode.ActorLayerBg;
    popups.image_bg3.visible = popups.skill_detail.visible = true;
    popups.standDetail(x);
    popups.List_skill_general.refresh();
    popups.List_status_general.refresh();
    if (!entry) return;
    popups.image_Icon.skin = load(entry.imgid);
    popups.Text_name.text = entry.name;
    popups.Text_detial.text = entry.info;
  },
} satisfies ThisType<NewBattleMenuLayer>;
