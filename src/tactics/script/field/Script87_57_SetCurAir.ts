/** Changes the weather immediately. */
import { SRPGHistory } from '../../campaign/SRPGHistory';
import { warHud } from '../../control/surroundings';
import { SRPGApp } from '../../SRPGApp';
import { codes } from '../codes';
import { Script } from '../Script';
import { isInBattle } from '../talk/speak';

/** Number of entries per profile in the list of weathers. */
const KINDS = 6;

export class Script87_57_SetCurAir extends Script {
  cur_air = 0;

  constructor() {
    super(codes.CMD_SET_CUR_AIR);
  }

  override HandleScript(): number {
    const { history } = SRPGApp;
    history.cur_air = SRPGHistory.AirArray[history.air_type * KINDS + this.cur_air] ?? history.cur_air;
    history.GetWeatherSuitEffect();
    if (isInBattle()) warHud()?.updateWeather();
    return 0;
  }
}
