/** The question of a script: a face and numbered answers. */
import { BaseLayer } from '../../app/screens/BaseLayer';
import { SRPGApp } from '../SRPGApp';
import type { ChoiceBoxController } from './ChoiceBoxController';
import { ChoiceBoxUI, type ChoiceCell } from './ChoiceBoxUI';

export class ChoiceBoxLayer extends BaseLayer {
  private readonly screen = this.addChild(new ChoiceBoxUI());
  private actor_id = -1;
  private info = '';
  private pageList: string[] = [];

  constructor(private readonly controller: ChoiceBoxController) {
    super();
    const { selection_list } = this.screen;
    selection_list.renderHandler = (cell, index) => this.onRender(cell, index);
  }

  setData(actor_id: number, info: string): void {
    this.actor_id = actor_id;
    this.info = info;
    this.screen.face.skin = SRPGApp.history.GetFaceImage(this.actor_id) ?? '';
    this.GeneratePageList();
  }

  GeneratePageList(): void {
    if (!this.info) return;
    this.pageList = this.info.split('\n').map((answer, index) => `${index + 1}.${answer}`);
    this.screen.selection_list.array = this.pageList;
  }

  private onRender(cell: ChoiceCell, index: number): void {
    cell.info.text = this.pageList[index]!;
    cell.onClick(this, () => this.jump(index + 1));
  }
  private jump(answer: number): void {
    this.controller.setIndex(answer);
  }
}
