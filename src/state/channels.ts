/** Sales channels of the app, by the number of their runtime. Each has its own log-in and payment. */
export const Channel = { own: 0, quick: 1, huawei: 2, overseas: 3, x7sy: 4, wechat: 5, steam: 6 } as const;
