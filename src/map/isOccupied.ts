/** True while the player has a page open or waits for the server. No conversation and no battle begins then. */
import { isScreenOpen } from '../app/screens/openScreens';
import { HttpHelper } from '../net/transport/HttpHelper';
import { WaittingLayer } from '../net/transport/WaittingLayer';

export const isOccupied = (): boolean =>
  isScreenOpen() || WaittingLayer.getInstance().count > 0 || HttpHelper.isServerAway();
