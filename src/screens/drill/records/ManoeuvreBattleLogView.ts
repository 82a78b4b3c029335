/** The attacks on the player's defence. */
import { ViewConst } from '../../../app/bus/ViewConst';
import { BaseView } from '../../../app/screens/BaseView';
import { registerView } from '../../../app/screens/RegClassController';
import { LanguageManager } from '../../../app/util/LanguageManager';
import { definePackage } from '../../../engine/component/packages';
import { Component, closeButton, fillList, frame, Image, list, title } from '../../../engine/index';
import { RAMPART } from '../../../plans/drill/night';
import { ManoeuvreDataBranchManage } from '../data/ManoeuvreDataBranchManage';
import { emptyScene } from '../frame/emptyScene';
import { Trooper } from '../frame/Trooper';
import { DRILL_PACKAGE } from '../hub/ManoeuvreUI';
import { ManoeuvreBattleLogItem } from './ManoeuvreBattleLogItem';

/**
 * Guards on the rampart, shown while there is no record: kind, place and size. A guard with a size below 0 looks left.
 */
const GUARDS = [
  ['INF_3', 430, -1.5],
  ['ARC_3', 560, 1.5],
  ['INF_3', 690, 1.5],
] as const;

class ManoeuvreBattleLogUI extends Component {
  readonly heading = title().at({ name: 'title' });
  readonly closeBtn = closeButton();
  readonly list = list(ManoeuvreBattleLogItem, { rows: 5, gap: 12, width: RAMPART.width });

  constructor() {
    super();
    this.list.placeholder = emptyScene(
      RAMPART,
      '防线安稳，尚无人来犯',
      new Image('image/drill/rampart.jpg'),
      ...GUARDS.map(([face, x, size]) =>
        new Trooper().dress(face, 'shu').at({ x, y: RAMPART.walk, scaleX: size, scaleY: Math.abs(size) }),
      ),
    );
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

declare module '../../../services' {
  interface Views {
    ManoeuvreBattleLogView: ManoeuvreBattleLogView;
  }
}
registerView(ViewConst.Common.MANOEUVREBATTLELOGVIEW, ManoeuvreBattleLogView);
