/** Rolls one effect of a piece anew: once, or ten times for a price, where the player picks the best. */
import { TipsLayer } from '../../../app/popups/TipsLayer';
import { toast } from '../../../app/popups/toast';
import { BaseLayer } from '../../../app/screens/BaseLayer';
import { closeButton, dimmed, Layout } from '../../../engine/index';
import { sound } from '../../../engine/sound';
import { HttpManager } from '../../../net/HttpManager';
import type { ReplyOf } from '../../../net/routes';
import { Functions } from '../../../state/Functions';
import { GameDataManager } from '../../../state/GameDataManager';
import { itemIds } from '../../../state/ids';
import { ObjectManager } from '../../../state/ObjectManager';
import type { EquipStats } from '../../../state/rows';
import { ConfirmPanel } from '../../../things/ConfirmPanel';
import type { OwnEffect } from '../../bag/queries/types';
import { LEAVING } from '../../refine/BagChangeAttributePopupView';
import { BagChangeAttributeUI, workshop } from '../../refine/layouts';
import { PieceBoard } from '../../refine/PieceBoard';
import { isRare } from '../../refine/pages/RecastPage';
import { RecastPanel } from '../../refine/panels/RecastPanel';
import { applyEquip } from '../../things/replies/applyEquip';
import { applyItems } from '../../things/replies/applyItems';
import { reportRecast } from '../../things/replies/reportRecast';
import { type Candidate, canRecast, drawCandidates, linesOf, poolOf, rangeLine, valueLine } from './recastLines';

const TEN = 10;
const TEXTS = 46;

const text = (index: number, usual: string) => Functions.getMultilingualString(TEXTS, index, usual);
const tokens = () => ObjectManager.getGame_Party().GetItemNumberById(itemIds.recastToken);

class RecastLayout extends Layout {
  readonly board = new PieceBoard();
  readonly panel = new RecastPanel();
  readonly closeBtn = closeButton();

  constructor() {
    super();
    this.board.itemCommpent.melts = true;
    this.compose(dimmed(0.7), workshop('重铸', this.board, [this.panel], this.closeBtn));
  }
}

export class RecastUI extends BaseLayer {
  private readonly ui = this.addChild(new RecastLayout());
  private readonly choice = new BagChangeAttributeUI();
  private readonly question = new ConfirmPanel();
  private lines: readonly OwnEffect[] = [];
  private selected = -1;
  private candidates: readonly Candidate[] = [];
  private chosen: Candidate | null = null;
  private isAsking = false;

  constructor(
    private readonly piece: EquipStats,
    /** Whoever shows the piece as well. */
    private readonly changed: () => void,
  ) {
    super();
    const { panel, closeBtn } = this.ui;
    this.addChild(this.choice).visible = false;
    this.choice.addChildAt(dimmed(), 0);
    panel.recastTitle.text = '特性';
    panel.recast1Btn.label = '重 铸';
    panel.recast10Btn.label = '十连重铸';
    panel.entryListComponent.visible = false;
    panel.entryList.renderHandler = (cell, index) => {
      const line = this.lines[index]!;
      cell.show(valueLine(line.data, line.value), canRecast(line));
      cell.selected = index === this.selected;
    };
    panel.entryList.clickHandler = (index) => this.select(index);
    panel.entryInfoBtn.onClick(this, this.togglePool);
    panel.recast1Btn.onClick(this, this.recastOnce);
    panel.recast10Btn.onClick(this, this.askForTen);
    closeBtn.onClick(this, this.close);
    this.bindChoice();
    this.draw();
  }
  override onDestroy(): void {
    this.question.destroy();
  }
  private close(): void {
    sound.playSound(GameDataManager.$SND_FILE_CANCEL);
    this.destroy();
  }

  // -------------------------------------------------------------- what it shows

  private draw(): void {
    const { ui, piece } = this;
    const owned = tokens();
    ui.board.show(piece);
    ui.board.showPlainValues(piece);
    ui.panel.recastImg.skin = Functions.getItemImage(owned ? itemIds.recastToken : itemIds.yuanbao, 'item');
    ui.panel.recastCount.text = owned
      ? `${Functions.getFormula(106, '1')}/${owned}`
      : `${Functions.getFormula(107, '20')}/${GameDataManager.$playerInfo.yuanbao}`;
    this.lines = linesOf(piece);
    if (this.selected < 0) this.selected = this.lines.findIndex(({ isFix }) => !isFix);
    ui.panel.entryList.array = this.lines;
    ui.panel.nothing.visible = !this.lines.length;
  }
  private select(index: number): void {
    if (!canRecast(this.lines[index]!)) return;
    this.selected = index;
    this.ui.panel.entryList.refresh();
  }
  private get line(): OwnEffect | undefined {
    return this.lines[this.selected];
  }

  /** What the chosen line can become. */
  private togglePool(): void {
    const { entryList, entryListComponent, entries } = this.ui.panel;
    const lines = this.line ? poolOf(this.piece, this.line).map(rangeLine) : [];
    if (!lines.length) return toast('这件装备没有可得的特性');
    entryListComponent.visible = entryList.visible;
    entryList.visible = !entryList.visible;
    entries.text = lines.join('<br/>');
  }

  // -------------------------------------------------------------- once

  private recastOnce(): void {
    const { line } = this;
    if (!line) return toast(text(3, '未选择重铸属性'));
    const recast = () => this.recast(line, null);
    if (!isRare(line)) return recast();
    TipsLayer.getInstance().showConfirmDialog(text(2, '该特性为稀有特性，是否进行重铸？'), recast);
  }

  /** By chance, or into what the player has picked. */
  private recast({ data, isFix }: OwnEffect, candidate: Candidate | null): void {
    if (this.isAsking) return;
    this.isAsking = true;
    const effect = candidate && {
      ...candidate.row,
      traits: candidate.row.traits.map((trait, place) => (place ? trait : { ...trait, value: candidate.value })),
    };
    const send = isFix ? HttpManager.resetfixeffects : HttpManager.resetrandomeffects;
    send(this.piece.selfID!, data.randomType ?? -1, data.seid, effect, (reply) => this.recasted(reply));
  }
  private recasted(reply: ReplyOf<'game/resetrandomeffects'>): void {
    this.isAsking = false;
    if (reply.state !== 0) return toast(reply.data);
    const { equipData, yuanbao, playerItems } = reply.data;
    applyItems([...playerItems, { itemID: itemIds.yuanbao, count: yuanbao }]);
    reportRecast(this.piece, equipData);
    applyEquip(equipData);
    this.choice.visible = false;
    this.draw();
    this.changed();
  }

  // -------------------------------------------------------------- ten at once

  private askForTen(): void {
    const { line } = this;
    if (!line) return toast(text(3, '未选择重铸属性'));
    if (poolOf(this.piece, line).length < TEN) return toast('可重铸的特性不足10种');
    const price = tokens() ? `${TEN}重铸令` : '200元宝';
    const question = isRare(line)
      ? `该特性为稀有特性，并且消费${price},是否进行重铸？`
      : `确认消费${price},是否进行重铸？`;
    this.question.ask(question, () => this.payForTen(line), '重铸令不足10枚时将优先使用200元进行重铸');
  }
  private payForTen(line: OwnEffect): void {
    if (this.isAsking) return;
    this.isAsking = true;
    this.question.removeSelf();
    HttpManager.resetfixeffectspay((reply) => {
      this.isAsking = false;
      if (reply.state !== 0) return toast(text(10, '消费失败！'));
      toast(text(9, '消费成功！'));
      applyItems([...reply.data.playerItems, { itemID: itemIds.yuanbao, count: reply.data.yuanbao }]);
      this.draw();
      this.chosen = null;
      this.candidates = drawCandidates(poolOf(this.piece, line), TEN);
      this.choice.itemCommpent.show(this.piece);
      this.choice.attributeList.array = this.candidates;
      this.choice.visible = true;
    });
  }

  private bindChoice(): void {
    const { attributeList, resetBtn, closeBtn } = this.choice;
    attributeList.renderHandler = (cell, index) => {
      const candidate = this.candidates[index]!;
      cell.show(valueLine(candidate.row, candidate.value));
      cell.selected = candidate === this.chosen;
    };
    attributeList.clickHandler = (index) => {
      this.chosen = this.candidates[index]!;
      attributeList.refresh();
    };
    resetBtn.onClick(null, () => {
      if (this.chosen && this.line) this.recast(this.line, this.chosen);
      else toast(text(7, '未选择重铸属性'));
    });
    closeBtn.onClick(null, () => {
      this.question.ask(LEAVING.replace('<br/>', '\n'), () => {
        this.question.dismiss();
        this.choice.visible = false;
      });
    });
  }
}
