/** What has been tried against the player's defence. */
import { ViewConst } from '../../../app/bus/ViewConst';
import { BaseView } from '../../../app/screens/BaseView';
import { registerView } from '../../../app/screens/RegClassController';
import { LanguageManager } from '../../../app/util/LanguageManager';
import { definePackage } from '../../../engine/component/packages';
import { Component, closeButton, fillList, frame, list, title } from '../../../engine/index';
import { ManoeuvreDataBranchManage } from '../data/ManoeuvreDataBranchManage';
import { DRILL_PACKAGE } from '../hub/ManoeuvreUI';
import { ManoeuvreBattleLogItem } from './ManoeuvreBattleLogItem';

class ManoeuvreBattleLogUI extends Component {
  readonly heading = title().at({ name: 'title' });
  readonly closeBtn = closeButton();
  readonly list = list(ManoeuvreBattleLogItem, { rows: 5, gap: 12, width: 1110, empty: '防线安稳，尚无人来犯' });

  constructor() {
    super();
    this.compose(frame(this.heading, { padding: [110, 36, 36, 36] }, this.list, this.closeBtn));
  }
}

definePackage(DRILL_PACKAGE, {
  ManoeuvreBattleLogView: ManoeuvreBattleLogUI,
  battleLogItem: ManoeuvreBattleLogItem,
  manoeuvreview_win: 'image/drill/seal_win.png',
  manoeuvreview_fail: 'image/drill/seal_lose.png',
});

export class ManoeuvreBattleLogView extends BaseView {
  override getResourceList(): string[] {
    return [...super.getResourceList(), DRILL_PACKAGE];
  }

  override initView(): void {
    const ui = this.showInMiddle(this.createComponent<ManoeuvreBattleLogUI>(DRILL_PACKAGE, 'ManoeuvreBattleLogView'));
    ui.heading.text = LanguageManager.getlocal('ManoeuvreBattleLogViewTitle');
    ui.closeBtn.onClick(this, this.closeView);
    const records = ManoeuvreDataBranchManage.getInstance().getRecordData();
    fillList(ui.list, records, (cell, record, index) => cell.initItem(index, record));
  }
}

registerView(ViewConst.Common.MANOEUVREBATTLELOGVIEW, ManoeuvreBattleLogView);
