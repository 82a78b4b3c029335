/** Layout of the question before costly actions. */
import { definePackage } from '../../../engine/component/packages';
import { button, Component, frame, primaryButton, rich } from '../../../engine/index';
import { adviserPicture, answerButtons, QUESTION } from './shared';

export class CommonConfirmTipsUI extends Component {
  readonly tips = rich('', { width: 720, align: 'center', leading: 8, size: 32 });
  readonly closeBtn = button('取消');
  readonly confirmBtn = primaryButton('确定');

  constructor() {
    super({ width: 840, height: 300 });
    this.compose(frame('提示', QUESTION, this.tips, answerButtons(this.confirmBtn, this.closeBtn), adviserPicture()));
  }
}

definePackage('commonconfirmtipsview', { CommonConfirmTipsView: CommonConfirmTipsUI });
