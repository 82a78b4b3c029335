/** Whether the player reads a page or waits for the server: nobody begins a talk or a battle with him then. */
import { isScreenOpen } from '../app/screens/openScreens';
import { HttpHelper } from '../net/transport/HttpHelper';
import { WaittingLayer } from '../net/transport/WaittingLayer';

export const isOccupied = (): boolean =>
  isScreenOpen() || WaittingLayer.getInstance().count > 0 || HttpHelper.isServerAway();
