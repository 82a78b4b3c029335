/** The question of a script: a face and numbered answers. */
import { BaseLayer } from '../../app/screens/BaseLayer';
import { loader } from '../../engine/loader/loader';
import { SRPGApp } from '../SRPGApp';
import type { ChoiceBoxController } from './ChoiceBoxController';
import { ChoiceBoxUI, type ChoiceCell, PICTURES, ROWS } from './ChoiceBoxUI';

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
    const face = SRPGApp.history.GetFaceImage(this.actor_id) ?? '';
    this.screen.face.skin = face;
    this.GeneratePageList();
    this.appear(face);
  }

  /** All at once, as soon as its pictures have come. */
  private appear(face: string): void {
    this.visible = false;
    loader.load([...PICTURES, face].filter(Boolean), () => {
      this.visible = true;
    });
  }

  GeneratePageList(): void {
    if (!this.info) return;
    this.pageList = this.info.split('\n').map((answer, index) => `${index + 1}.${answer}`);
    this.screen.selection_list.array = this.pageList;
    this.screen.more.visible = this.pageList.length > ROWS;
  }

  private onRender(cell: ChoiceCell, index: number): void {
    cell.info.text = this.pageList[index]!;
    cell.onClick(this, () => this.jump(index + 1));
  }
  private jump(answer: number): void {
    this.controller.setIndex(answer);
  }
}
