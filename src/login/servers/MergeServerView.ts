/** Lets the player choose one of his characters after their servers were merged. */
import { ViewConst } from '../../app/bus/ViewConst';
import { BaseView } from '../../app/screens/BaseView';
import { registerView } from '../../app/screens/RegClassController';
import { LanguageManager } from '../../app/util/LanguageManager';
import { definePackage } from '../../engine/component/packages';
import { Component, frame, ground, headFrame, Image, label, list, note, part } from '../../engine/index';
import type { MergedRole } from '../../net/routes/account';

const PACKAGE = 'view/mergeserverview/mergeserverview';
/** Number of visible rows. The others are scrolled. */
const ROWS = 3;

class RoleItem extends Component {
  role: MergedRole | null = null;
  readonly face = new Image().at({ name: 'icon' });
  readonly head = headFrame({ icon: this.face, size: 108, quality: 5 });
  readonly serverName = label({ size: 38 });
  readonly vipName = note({ size: 30, color: 'seal' });

  constructor() {
    super({ width: 760, height: 148 });
    this.compose(
      ground('row'),
      this.head.at({ left: 20, centerY: 0 }),
      this.serverName.at({ left: 164, top: 26 }),
      this.vipName.at({ left: 164, top: 82 }),
      part('more').at({ right: 30, centerY: 0 }),
    );
  }
}

class MergeServerUI extends Component {
  readonly list = list(RoleItem);

  constructor() {
    super({ width: 892, height: 660 });
    this.compose(
      frame(
        '选择角色',
        { width: 892, padding: [104, 40, 40, 40], gap: 18 },
        note('几服合为一服，名下的角色都还在。这次由谁出山？', { size: 30 }),
        this.list,
      ),
    );
  }
}

definePackage('mergeserverview', { MergeServerView: MergeServerUI });

interface Parameters {
  userList: MergedRole[];
  callback(handle: unknown, uid: number): void;
  handle: unknown;
}

export class MergeServerView extends BaseView<Parameters> {
  private _userList: MergedRole[] = [];

  override getResourceList(): string[] {
    return [...super.getResourceList(), PACKAGE];
  }

  override initView(): void {
    this._userList = this.viewData.userList;
    const { list } = this.showInMiddle(this.createComponent<MergeServerUI>(PACKAGE, 'MergeServerView'));
    this.mask?.onClick(this, this.closeView);
    list.itemRenderer = (index, item) => this.listRenderHandle(index, item);
    list.itemClick = (item) => this.onListItemClick(item);
    list.setVirtual();
    list.repeatY = Math.min(this._userList.length, ROWS);
    list.numItems = this._userList.length;
  }

  listRenderHandle(index: number, listItem: RoleItem): void {
    const role = this._userList[index]!;
    listItem.role = role;
    listItem.icon = role.playInfo.kelmoIconUrl;
    listItem.serverName.text = role.serverName;
    listItem.vipName.text = LanguageManager.getlocal(`playerVipName_lv${role.playInfo.vip_lv}`);
  }

  onListItemClick({ role }: RoleItem): void {
    if (role) this.viewData.callback(this.viewData.handle, role.uid);
    this.closeView();
  }
}

declare module '../../services' {
  interface Views {
    MergeServerView: MergeServerView;
  }
}
registerView(ViewConst.Popup.MERGESERVERVIEW, MergeServerView);
