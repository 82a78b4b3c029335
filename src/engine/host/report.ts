/** Errors that nobody caught go to one handler, which can be replaced. */

type ErrorHandler = (message: string, stack: string) => void;

let onError: ErrorHandler = (message, stack) => console.error(stack || message);

/** Replaces the handler; the page shows errors in its console by itself. */
export function setErrorHandler(handler: ErrorHandler): void {
  onError = handler;
}

/** Reports an error and lets the code around it go on. In a page it shows up like an uncaught one. */
export function reportError(error: unknown): void {
  if (typeof window === 'undefined') tellError(error);
  else window.reportError(error);
}

/** Hands an error to the handler. */
export function tellError(error: unknown): void {
  if (error instanceof Error) onError(error.message, error.stack ?? '');
  else onError(String(error), '');
}

/** Runs `work`; an error in it is reported instead of thrown. */
export function guarded(work: () => void): void {
  try {
    work();
  } catch (error) {
    reportError(error);
  }
}
