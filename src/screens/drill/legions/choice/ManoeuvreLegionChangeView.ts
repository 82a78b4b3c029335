/**
 * Chooses a legion's general, its flag or its soldiers. The cards tell on the bus who was picked; nothing changes for
 * the legion until the player confirms.
 */
import { MessageConst } from '../../../../app/bus/MessageConst';
import { MessageHelper } from '../../../../app/bus/MessageHelper';
import { ViewConst } from '../../../../app/bus/ViewConst';
import { toast } from '../../../../app/popups/toast';
import { BaseView } from '../../../../app/screens/BaseView';
import { registerView } from '../../../../app/screens/RegClassController';
import { LanguageManager } from '../../../../app/util/LanguageManager';
import { note } from '../../../../engine/index';
import type { Game_Actor } from '../../../../party/heroes/Game_Actor';
import type { CustomLegionSoliderData } from '../../data/legions/CustomLegionSoliderData';
import type { FlagItemData } from '../../data/legions/FlagItemData';
import { DRILL_PACKAGE } from '../../hub/ManoeuvreUI';
import type { LegionChangeUI } from './LegionChangeUI';
import { CARD, type MemberCard } from './MemberCard';
import { type Edited, type Member, type ModeName, modeOf } from './modes';
import './LegionChangeUI'; // registers the layout

interface Of<Name, Chosen> {
  type: Name;
  selectLeginData: Chosen[];
}
export type LegionChoice = Edited &
  (Of<'actor', Game_Actor> | Of<'flag', FlagItemData> | Of<'soldier', CustomLegionSoliderData>);

/** The choice, as it is sent on the bus when the player has confirmed it. */
export type LegionChange =
  | { selectType: 'actor'; selectLegionData: Game_Actor[] }
  | { selectType: 'flag'; selectLegionData: FlagItemData[] }
  | { selectType: 'soldier'; selectLegionData: CustomLegionSoliderData[] };

const text = (key: string) => LanguageManager.getlocal(`ManoeuvreLegionChangeView${key}`);

export class ManoeuvreLegionChangeView extends BaseView<LegionChoice> {
  private ui!: LegionChangeUI;
  private _selectLeginData: Member[] = [];
  /** Members that can still be chosen. */
  private _legionData: Member[] = [];

  override getResourceList(): string[] {
    return [...super.getResourceList(), DRILL_PACKAGE];
  }

  override initView(): void {
    const ui = this.showInMiddle(this.createComponent<LegionChangeUI>(DRILL_PACKAGE, 'ManoeuvreLegionChangeView'));
    const { mode } = this;
    this.ui = ui;
    this._selectLeginData = this.viewData.selectLeginData;
    MessageHelper.on(MessageConst.MASSAGE_MANOEURE_LEGION_ACTOR, this, this.onLegionActorHandle);
    MessageHelper.on(MessageConst.MASSAGE_MANOEURE_LEGION_SOLDIER, this, this.onLegionSoldierHandle);
    MessageHelper.on(MessageConst.MASSAGE_MANOEURE_LEGION_FLAG, this, this.onLegionFlagHandle);
    ui.heading.text = mode.heading;
    ui.hint.text = mode.hint;
    ui.list.placeholder = note(mode.empty);
    ui.confirmBtn.title = LanguageManager.getlocal('common_confirmBtn');
    ui.closeBtn.onClick(this, this.closeView);
    ui.confirmBtn.onClick(this, this.onConfirmBtnClick);
    for (const list of [ui.selectList, ui.list]) list.defaultItem = this.getListDefaultItem();
    ui.selectList.columnGap = this.getListColumnGap();
    ui.chosen.height = CARD.height * this.getListItemScale();
    ui.selectList.itemRenderer = (index, card) => this.selectItemRenderer(index, card);
    ui.selectList.itemClick = (card) => this.onSelectListItemClick(card);
    ui.list.itemRenderer = (index, card) => this.itemRenderer(index, card);
    ui.list.setVirtual().itemClick = (card) => this.onListItemClick(card);
    this.refresh();
  }

  override dispose(): void {
    MessageHelper.offAllCaller(this);
    this._selectLeginData = [];
    this._legionData = [];
    super.dispose();
  }

  getItemType(): ModeName {
    return this.viewData.type;
  }
  private get mode() {
    return modeOf(this.getItemType());
  }
  getListDefaultItem(): string {
    return `ui://${DRILL_PACKAGE}/${this.mode.item}`;
  }
  getListItemScale(): number {
    return this.mode.scale;
  }
  getListColumnGap(): number {
    return this.mode.columnGap;
  }
  getSelectLegionMax(): number {
    return this.mode.most();
  }
  getEmptyTips(): string {
    return text('SoliderTips');
  }

  /** Shows both lists anew. While more can be chosen, the next place shows as free. */
  private refresh(): void {
    const { ui, mode, _selectLeginData: chosen } = this;
    this._legionData = mode.candidates(chosen, this.viewData);
    ui.selectList.numItems = chosen.length + (chosen.length < this.getSelectLegionMax() ? 1 : 0);
    ui.list.numItems = this._legionData.length;
  }
  private selectItemRenderer(index: number, card: MemberCard<Member>): void {
    card.scale(this.getListItemScale()).initItem(index, this._selectLeginData[index], true);
  }
  private itemRenderer(index: number, card: MemberCard<Member>): void {
    card.initItem(index, this._legionData[index], false);
  }

  private chosenLike(member: Member): number {
    const { mode } = this;
    return this._selectLeginData.findIndex((chosen) => mode.idOf(chosen) === mode.idOf(member));
  }

  private onSelectListItemClick(card: MemberCard<Member>): void {
    card.onItemClick();
  }
  private onListItemClick(card: MemberCard<Member>): void {
    const member = card.getItemData();
    const isFull = this._selectLeginData.length >= this.getSelectLegionMax();
    if (this.getItemType() === 'soldier' && isFull && member && this.chosenLike(member) < 0) toast(text('NotPosTips'));
    else card.onItemClick();
  }

  // ---------------------------------------------------------------- picked cards

  private onLegionActorHandle({ game_Actor, isSelect }: { game_Actor?: Game_Actor; isSelect: boolean }): void {
    if (game_Actor) this.exchange(game_Actor, isSelect);
  }
  private onLegionFlagHandle({ flagData, isSelect }: { flagData?: FlagItemData; isSelect: boolean }): void {
    if (flagData) this.exchange(flagData, isSelect);
  }
  /** Chooses a general or a flag, or takes it back. There is one at most: another takes its place. */
  private exchange(member: Member, isSelect: boolean): void {
    const chosen = this._selectLeginData;
    if (!isSelect) chosen.splice(0, chosen.length, member);
    else if (this.chosenLike(member) >= 0) chosen.splice(this.chosenLike(member), 1);
    this.refresh();
  }

  /** Changes a kind's number: picked above, it is the number that stays; picked below, the number that joins. */
  private onLegionSoldierHandle({
    legionSolider: picked,
    isSelect,
  }: {
    legionSolider?: CustomLegionSoliderData;
    isSelect: boolean;
  }): void {
    if (!picked) return;
    const chosen = this._selectLeginData as CustomLegionSoliderData[];
    const index = this.chosenLike(picked);
    const current = chosen[index];
    if (current) {
      const { count, flagSelfId, flagCount } = picked;
      Object.assign(current, { count: isSelect ? count : current.count + count, flagSelfId, flagCount });
      if (current.count <= 0) chosen.splice(index, 1);
    } else if (!isSelect && chosen.length < this.getSelectLegionMax()) chosen.push(picked);
    this.refresh();
  }

  // ---------------------------------------------------------------- confirming

  private onConfirmBtnClick(): void {
    const { _selectLeginData: chosen } = this;
    const selectType = this.getItemType();
    const isSoldiers = selectType === 'soldier';
    if (isSoldiers && !chosen.length) return toast(this.getEmptyTips());
    MessageHelper.event(MessageConst.MASSAGE_MANOEUVRE_LEGION_CHANGE, {
      selectLegionData: isSoldiers ? [...chosen] : chosen,
      selectType,
    });
    this.closeView();
  }
}

declare module '../../../../services' {
  interface Views {
    ManoeuvreLegionChangeView: ManoeuvreLegionChangeView;
  }
}
registerView(ViewConst.Common.MANOEUVRELEGIONCHANGEVIEW, ManoeuvreLegionChangeView);
