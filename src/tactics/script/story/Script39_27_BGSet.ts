/** Changes the location of a story. For battles, the table of stages determines the field. */
import { services } from '../../../services';
import { SRPGApp } from '../../SRPGApp';
import type { Scene_Rede } from '../../story/Scene_Rede';
import { REDE_STATE_MAP_NORMAL, REDE_STATE_NORMAL } from '../../story/states';
import { codes } from '../codes';
import { Script } from '../Script';
import { secondSet } from '../variables';

const [OUTDOORS, COUNTRY, INDOORS] = [0, 1, 2];
const FIRST_OUTDOORS = 1;
const FIRST_INDOORS = 41;
const COUNTRY_PICTURE = 115;
const CAPTIONS = 3;

function show(picture: string): void {
  const { history } = SRPGApp;
  history.imgBG_day = history.imgBG_night = '';
  history.imgBG = SRPGApp.getGameAssetsPath(picture);
}

/** Removes the faces and captions from the map of the country. */
function leaveCountry(scene: Scene_Rede): void {
  SRPGApp.history.RedeActorNum = 0;
  for (let line = 0; line < CAPTIONS; line++) scene.buf[line] = '';
  scene.cur_index = scene.cur_line = 0;
}

export class Script39_27_BGSet extends Script {
  bg_type = 0;
  waijing_id = 0;
  neijing_id = 0;
  /** The battlefield. Only the code that reads the file uses it. */
  zhanchang_id = 0;

  constructor() {
    super(codes.CMD_BG_SET);
  }

  override HandleScript(): number {
    const { history, trData } = SRPGApp;
    history.BG_index = trData.GkInfo.get(history.game_scene)?.map ?? -1;
    history.GenerateMapArray(history.BG_index - 1);
    show(`img/HM/!lbzS${history.BG_index}.jpg`);
    services.NewSBattleMenuController?.getInstance().updateMinMap(history.BG_index);
    return 0;
  }

  override HandleRScript(scene: Scene_Rede): number {
    const { history } = SRPGApp;
    if (history.BG_index === COUNTRY_PICTURE) leaveCountry(scene);
    scene.rede_state = this.bg_type === COUNTRY ? REDE_STATE_MAP_NORMAL : REDE_STATE_NORMAL;
    if (this.bg_type === OUTDOORS) history.BG_index = this.waijing_id + secondSet() + FIRST_OUTDOORS;
    if (this.bg_type === INDOORS) history.BG_index = this.neijing_id + secondSet() + FIRST_INDOORS;
    if (this.bg_type === COUNTRY) history.BG_index = COUNTRY_PICTURE;
    show(`img/Mmap/${history.BG_index}.jpg`);
    return 0;
  }
}
