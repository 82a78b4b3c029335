/**
 * Orders whose end is not known yet. They are kept for all accounts of the device and asked about at the next log-in.
 */
import { getItem, setItem } from '../../engine/host/storage';
import { GameDataManager } from '../../state/GameDataManager';

export interface PendingOrder {
  uid: number;
  orderId: string;
  method: string;
  productID: string;
  /** Midnight before the order, which is the same for all orders of a day. */
  timeStamp: number;
}

const KEY = 'orderData';

const isOwn = ({ uid }: PendingOrder) => uid === GameDataManager.$playerInfo?.uid;
const write = (orders: readonly PendingOrder[]) => setItem(KEY, JSON.stringify(orders));

export function getAllOrderData(): PendingOrder[] {
  try {
    const orders: unknown = JSON.parse(getItem(KEY) || '[]');
    return Array.isArray(orders) ? orders.filter(Boolean) : [];
  } catch {
    return [];
  }
}

export function addOrderData(uid: number, orderId: string, method: string, productID: string, timeStamp: number): void {
  write([...getAllOrderData(), { uid, orderId, method, productID, timeStamp }]);
}

export function deleteOrderData(orderId: string): void {
  const orders = getAllOrderData();
  const index = orders.findIndex((order) => isOwn(order) && order.orderId === orderId);
  if (index >= 0) orders.splice(index, 1);
  write(orders);
}

/** Finds the newest order for a product. Among orders of the same day it is the first one. */
export function getLocalOrderByProductID(productID: string): string | undefined {
  const orders = getAllOrderData().filter((order) => isOwn(order) && order.productID === productID);
  return orders.sort((a, b) => b.timeStamp - a.timeStamp)[0]?.orderId;
}

export function deleteAllOrderData(): void {
  write(getAllOrderData().filter((order) => !isOwn(order)));
}
