/** Clouds that cover the old scene and open on the new one. */
import { BaseLayer } from '../../app/screens/BaseLayer';
import { Common } from '../../app/util/Common';
import { REG } from '../../engine/base/registry';
import { stage } from '../../engine/display/stage';
import { stageSize } from '../../engine/display/stageSize';
import { Layout } from '../../engine/layout/Layout';
import { timer } from '../../engine/time/frames';
import { ease, stopTweens, tween } from '../../engine/time/tween';
import { Image } from '../../engine/widgets/Image';
import type { IdleEarnings } from '../../net/routes/players';
import { services } from '../../services';
import { Functions } from '../../state/Functions';
import { lasting } from '../../state/login';

const CLOUD = 'image/NewUI_Public_GQ_PList.Dir/cloud.png';
/** Milliseconds that the clouds take to open or close. */
const PASSAGE = 500;
const OVER_SCENES = 99;
/** Distances of the two clouds from the middle of the stage. */
const APART = 2000;
const CLOSED = 500;
const GONE = 3000;

const cloud = (centerX: number) =>
  new Image(CLOUD).at({
    width: 2146,
    height: Math.max(1710, stageSize.height),
    scaleX: 2,
    pivotX: 1073,
    centerY: 0,
    centerX,
  });

export class UI_InterludeUI extends Layout {
  readonly Image_cloud_1 = cloud(-APART);
  readonly Image_cloud_2 = cloud(APART);

  constructor() {
    super();
    this.compose(this.Image_cloud_1, this.Image_cloud_2);
  }
}

REG('ui.UI_InterludeUI', UI_InterludeUI);

export class InterludeLayer extends BaseLayer {
  static readonly getInstance = lasting(() => new InterludeLayer());
  /** True if the clouds have already been shown. Then they don't close again. */
  private _isPlay = false;
  private readonly _node = this.addChild(new UI_InterludeUI());

  constructor() {
    super();
    this.zOrder = OVER_SCENES;
    this._node.visible = false;
    stage.addChild(this);
  }

  isPlay(): void {
    this._isPlay = true;
  }

  show(): void {
    if (this._isPlay) return;
    // The clouds may still be opening. If the player travels on meanwhile, they must stay.
    timer.clear(this, this.closeLayer);
    this._node.visible = true;
    this.moveClouds(CLOSED);
    services.BattleManager?.setInInterLude(true);
  }

  /** Moves the two clouds to the same distance from the middle, in opposite directions. */
  private moveClouds(centerX: number): void {
    const { Image_cloud_1, Image_cloud_2 } = this._node;
    for (const picture of [Image_cloud_1, Image_cloud_2]) stopTweens(picture);
    tween(Image_cloud_1, { centerX }, PASSAGE, ease.circOut);
    tween(Image_cloud_2, { centerX: -centerX }, PASSAGE, ease.circOut);
  }

  disappear(): void {
    this.moveClouds(GONE);
    timer.once(PASSAGE, this, this.closeLayer);
    tellNews();
  }

  closeLayer(): void {
    Common.log('closeLayer');
    InterludeLayer.getInstance.forget();
    services.BattleManager?.setInInterLude(false);
    this.destroy();
  }
}

/** Tells the player what his heroes gained and lost while he was away. */
function tellNews(): void {
  const login = services.LoginController.getInstance();
  const tellFarms = () => {
    Functions.farmSeizedTips(login.getFarmersData());
    login.setFarmersData();
  };
  const reply = login.getRewardsGuaJiOver();
  if (!reply) return tellFarms();
  Common.log('离线挂机奖励返回数据：', reply);
  login.clearRewardGuaJiOver();
  const data = reply.data as IdleEarnings | undefined;
  const earned =
    data && (data.addGold || [data.actorAddExpData, data.addItems, data.allData].some((gains) => gains?.length));
  // If nothing was earned, the news about the farms is shown at the next change of scenes.
  const rewards = services.RewardsListLayer;
  if (earned) rewards?.getInstance().whenRead(() => rewards.getInstance().showRewardsGuaJi(data, tellFarms));
}

declare module '../../services' {
  interface Services {
    InterludeLayer: typeof InterludeLayer;
  }
}
services.InterludeLayer = InterludeLayer;
