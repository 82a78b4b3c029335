/** An empty frame. It stays because it can be opened by its id. */
import { ViewConst } from '../../../app/bus/ViewConst';
import { BaseView } from '../../../app/screens/BaseView';
import { registerView } from '../../../app/screens/RegClassController';
import type { BarracksUI } from './FlagsUI';

const PACKAGE = 'BarracksView';

export class BarracksView extends BaseView {
  override getResourceList(): string[] {
    return [...super.getResourceList(), PACKAGE];
  }
  override initView(): void {
    const ui = this.showInMiddle(this.createComponent<BarracksUI>(PACKAGE, 'BarracksView'));
    ui.closeBtn.onClick(this, this.closeView);
  }
}

declare module '../../../services' {
  interface Views {
    BarracksView: BarracksView;
  }
}
registerView(ViewConst.Common.BARRACKSVIEW, BarracksView);
