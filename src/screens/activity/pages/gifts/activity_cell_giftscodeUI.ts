/** Layout of the page for gift codes: a field for the code in the picture of a parcel room. */
import { REG } from '../../../../engine/base/registry';
import { area, Image, input, Layout, primaryButton, title } from '../../../../engine/index';
import { BANNER, PAGE } from '../../../../plans/activity';

/** Size of the room, which begins where the banner ends. */
const ROOM = { width: PAGE.width, height: PAGE.height - BANNER.height };
const GAP = 12;
const SLIP = { width: 660, height: 400 };
const GIRL = { width: 420, height: 490 };
const FIELD = 500;

const PICTURES = 'image/activities/parcels/';

export class activity_cell_giftscodeUI extends Layout {
  readonly TextInput_duiHuanMa = input('请输入礼包码', { width: FIELD });
  readonly Button_exchange_duiHuanMa = primaryButton('兑 换', { width: 280, height: 84 });
  readonly Text_exchange_duiHuanMa = this.Button_exchange_duiHuanMa.labelNode.at({ name: 'Text_exchange_duiHuanMa' });
  readonly image_duiHuanMa_bg_1 = new Image(`${PICTURES}slip.png`);
  readonly image_yaYa = new Image(`${PICTURES}girl.png`);
  readonly Panel_duiHuanMa_1 = area(
    ROOM,
    new Image(`${PICTURES}room.jpg`).at({ left: 0, top: 0, ...ROOM }),
    this.image_yaYa.at({ left: 770, top: 60, ...GIRL }),
    new Image(`${PICTURES}counter.png`).at({ left: 0, top: 0, ...ROOM }),
    this.image_duiHuanMa_bg_1.at({ left: 70, top: 100, ...SLIP }),
  );

  constructor() {
    super(ROOM);
    this.image_duiHuanMa_bg_1.addChildren(
      title('凭码取礼', { size: 72, color: 'seal' }).at({ centerX: 0, top: 52 }),
      this.TextInput_duiHuanMa.at({ centerX: 0, top: 168 }),
      this.Button_exchange_duiHuanMa.at({ centerX: 0, top: 264 }),
    );
    this.compose(this.Panel_duiHuanMa_1.at({ left: 0, top: 0 }));
    this.at({ left: 0, top: -GAP });
  }
}

REG('ui.activity_cell_giftscodeUI', activity_cell_giftscodeUI);
