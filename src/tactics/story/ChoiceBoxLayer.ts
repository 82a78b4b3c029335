/** The question of a script: the face of the speaker, the last words, and numbered answers. */
import { BaseLayer } from '../../app/screens/BaseLayer';
import { convertEscapeCharacters, getRichText } from '../../app/windows/escapeCodes';
import { loader } from '../../engine/loader/loader';
import { services } from '../../services';
import { SRPGApp } from '../SRPGApp';
import { said } from '../script/talk/speak';
import type { ChoiceBoxController } from './ChoiceBoxController';
import { type AnswerCell, ChoiceBoxUI, ROWS, WORDS } from './ChoiceBoxUI';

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
    this.screen.face.show(face);
    this.tellQuestion();
    this.GeneratePageList();
    this.appear(face);
    services.BattleControler?.sBattleCtrl?.scr?.pointAtSubject();
  }
  override onDestroy(): void {
    services.BattleControler?.sBattleCtrl?.scr?.forgetSubject();
  }

  /** Repeats the last words, because the player may have closed them before he knew that a question would follow. */
  private tellQuestion(): void {
    const name = SRPGApp.trData.actors[this.actor_id]?.actor_name ?? '';
    const text = convertEscapeCharacters(said.words);
    const [before = '', speaker = ''] = /^([^\n]*)[:：]\n/.exec(text) ?? [];
    const words = text.slice(before.length).trimEnd();
    this.screen.face.nickname.text = name.replace(/\d/g, '');
    this.screen.words.text = getRichText(speaker === name ? words : text, WORDS.size);
  }

  /** Shows the question when the face has been loaded, so that everything appears at once. */
  private appear(face: string): void {
    this.visible = false;
    loader.load([face].filter(Boolean), () => {
      this.visible = true;
    });
  }

  GeneratePageList(): void {
    if (!this.info) return;
    this.pageList = this.info.split('\n').map((answer, index) => `${index + 1}.${answer}`);
    this.screen.selection_list.array = this.pageList;
    this.screen.more.visible = this.pageList.length > ROWS;
  }

  private onRender(cell: AnswerCell, index: number): void {
    cell.info.text = this.pageList[index]!;
    cell.onClick(this, () => this.jump(index + 1));
  }
  private jump(answer: number): void {
    this.controller.setIndex(answer);
  }
}
