/** Tells a player his own referral code and how it is used. */
import { divider, input, label, row, stretch } from '../../../engine/index';
import type { PressEvent } from '../../../engine/input/PressEvent';
import { ExplanationPanel } from '../window/ExplanationPanel';

const ABOUT =
  '您可以把推广码分享给好友。好友在40级前使用您的推广码后，每当他达到一定的等级，或充值一定的金额，您都可以领取奖励；好友也会得到一份新手大礼包。';

const heading = (text: string) => label(text, { size: 34, color: 'seal' });

export class ReferralCodePanel extends ExplanationPanel {
  readonly codeTitle = heading('推广码');
  readonly mycodeTitle = label('我的推广码：');
  readonly copyMyCode = input('', { width: 240, editable: false });
  readonly myseverTitle = label('可使用区服：');
  readonly mysever = label({ color: 'inkSoft' });
  readonly noteTitle = heading('推广说明');

  constructor() {
    super('推广说明', ABOUT);
    const hint = label('（长按此码可复制）', { size: 26, color: 'inkSoft' });
    const lines = [
      this.codeTitle,
      row({ gap: 8 }, this.mycodeTitle, this.copyMyCode, hint),
      row({ gap: 8 }, this.myseverTitle, this.mysever),
      divider(),
      this.noteTitle,
    ];
    const before = this.Panel_jieshao.getChildIndex(this.words);
    lines.forEach((line, index) => this.Panel_jieshao.addChildAt(stretch(line), before + index));
    // Selecting the code must not close the panel.
    this.copyMyCode.onClick(null, (event: PressEvent) => event.stopPropagation());
  }

  tell(code: string, servers: string): void {
    this.copyMyCode.text = code;
    this.mysever.text = servers;
    this.open();
  }
}
