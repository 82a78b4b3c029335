/** The tasks that bring pass experience today, with what each has brought and can still bring. */
import { ViewConst } from '../../app/bus/ViewConst';
import { BaseView } from '../../app/screens/BaseView';
import { registerView } from '../../app/screens/RegClassController';
import { WarlordDataManage } from './data/WarlordDataManage';
import type { WarlordTaskUI } from './popups';
import { PASS_PACKAGE } from './WarlordUI';

export class WarlordTaskView extends BaseView {
  override getResourceList(): string[] {
    return [...super.getResourceList(), PASS_PACKAGE];
  }

  override initView(): void {
    const ui = this.showInMiddle(this.createComponent<WarlordTaskUI>(PASS_PACKAGE, 'WarlordTaskView'));
    const pass = WarlordDataManage.getInstance();
    const [sum, current, tasks] = [pass.getSumExp(), pass.getCurrentExp(), pass.warlordTask];
    ui.closeBtn.onClick(this, this.closeView);
    ui.sumExpTitle.text = `每日可获取总经验值:${sum}`;
    ui.currentExp.text = String(current);
    ui.expPg.value = sum ? current / sum : 0;
    ui.list.itemRenderer = (index, item) => {
      const task = tasks[index]!;
      const { message, receiveTimes, receiveTimesMax, receiveExp, receiveExpMax } = task;
      item.words.text = message;
      item.times.text = `${receiveTimes}/${receiveTimesMax}`;
      item.exp.text = `${receiveExp}/${receiveExpMax}`;
      item.show(index, task);
    };
    ui.list.setVirtual();
    ui.list.numItems = tasks.length;
  }
}

declare module '../../services' {
  interface Views {
    WarlordTaskView: WarlordTaskView;
  }
}
registerView(ViewConst.Popup.WARLORDTASKVIEW, WarlordTaskView);
