/** Loads all modules of the game, so that they can register their classes and functions. */
import.meta.glob(
  ['./{app,net,state,party,things,login,map,battle,tactics,screens}/**/*.ts', '!**/*.test.ts', '!**/testing.ts'],
  {
    eager: true,
  },
);
