/** Tells whether the player reads a page or waits for the server. No talk and no battle begins then. */
import { isScreenOpen } from '../app/screens/openScreens';
import { HttpHelper } from '../net/transport/HttpHelper';
import { WaittingLayer } from '../net/transport/WaittingLayer';

export const isOccupied = (): boolean =>
  isScreenOpen() || WaittingLayer.getInstance().count > 0 || HttpHelper.isServerAway();
