/** Loads every module of the game, so that each can register what it brings. */
import.meta.glob(
  ['./{app,net,state,party,things,login,map,battle,tactics,screens}/**/*.ts', '!**/*.test.ts', '!**/testing.ts'],
  {
    eager: true,
  },
);
