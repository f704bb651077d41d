/** A call that came to nothing: refused by the server (then `status` and `data` say how), or never answered. */
export class HttpError extends Error {
  constructor(
    message: string,
    readonly status?: number,
    readonly data?: unknown,
  ) {
    super(message);
  }
}

/** A call that was called off: there is nothing to show and nothing to report. */
export class DroppedError extends Error {}

export const isDropped = (error: unknown) => error instanceof DroppedError;

export interface Answer {
  status: number;
  /** The parsed body; an empty record when it isn't JSON, and `WEB_PAGE` for a page. */
  data: unknown;
  /** When it left, by the server's clock; not a number where that isn't said. */
  sentAt: number;
}

export interface HttpRequest {
  method: string;
  url: string;
  headers?: Record<string, string>;
  /** A record is sent as JSON, form data as multipart. */
  body?: unknown;
  /** Milliseconds, 30 seconds unless told. Of a form only those without progress count, ten minutes unless told. */
  timeout?: number;
  signal?: AbortSignal;
  /** How much of an upload has left, from 0 to 1. */
  onProgress?: (part: number) => void;
}

/** For what the server works on before it answers, like a video. */
export const WORK_TIMEOUT = 600_000;

export const isForm = (body: unknown): body is FormData => body instanceof FormData;

/** The body of an answer that isn't our server's: a firewall or a gateway in front of it has sent a page of its own. */
export const WEB_PAGE = Object.freeze({});

function parsed(text: string): unknown {
  try {
    return JSON.parse(text);
  } catch {
    return /^\s*</.test(text) ? WEB_PAGE : {};
  }
}

/** Ends an upload in which nothing has moved for that long. */
function endStalled(request: XMLHttpRequest, time: number, onEnd: () => void) {
  let timer: ReturnType<typeof setTimeout>;
  const wait = () => {
    clearTimeout(timer);
    timer = setTimeout(() => {
      onEnd();
      request.abort();
    }, time);
  };
  wait();
  request.upload.addEventListener('progress', wait);
  request.addEventListener('loadend', () => clearTimeout(timer));
}

/** Sends one request. Any answer fulfils, whatever its status; without an answer it rejects. */
export function send({ method, url, headers, body, timeout, signal, onProgress }: HttpRequest): Promise<Answer> {
  return new Promise((resolve, reject) => {
    const dropped = () => reject(new DroppedError('Cancelled'));
    const tooLate = () => reject(new HttpError('The server took too long to answer'));
    if (signal?.aborted) return dropped();
    const request = new XMLHttpRequest();
    const abort = () => request.abort();
    request.open(method, url);
    for (const [name, value] of Object.entries(headers ?? {})) request.setRequestHeader(name, value);
    if (isForm(body)) endStalled(request, timeout ?? WORK_TIMEOUT, tooLate);
    else request.timeout = timeout ?? 30_000;
    if (onProgress) request.upload.onprogress = (event) => event.total && onProgress(event.loaded / event.total);
    request.onload = () => {
      const data = parsed(request.responseText);
      // Many such pages come with 200, as if the server had done what it was asked.
      const status = data === WEB_PAGE && isGood(request.status) ? 502 : request.status;
      resolve({ status, data, sentAt: Date.parse(request.getResponseHeader('Date') ?? '') });
    };
    request.onerror = () => reject(new HttpError('Network error'));
    request.ontimeout = tooLate;
    request.onabort = dropped;
    request.onloadend = () => signal?.removeEventListener('abort', abort);
    signal?.addEventListener('abort', abort);
    if (body === undefined || isForm(body)) return request.send(body);
    request.setRequestHeader('Content-Type', 'application/json');
    request.send(JSON.stringify(body));
  });
}

/** Whether the answer was a no. After any other failure what was asked may have been done. */
export const isRefusal = (error: unknown) => error instanceof HttpError && !!error.status && error.status < 500;

export const isGood = (status: number) => status >= 200 && status < 300;

/** Whether an answer's body refuses what was asked, be its status a good one. */
export const refuses = (body: unknown) => (body as { success?: unknown } | null | undefined)?.success === false;

/** The answer to a call that changes something on the social server. A refusal may come with a good status: it rejects, too. */
export async function accepted(call: Promise<Answer>) {
  const answer = await call;
  if (refuses(answer.data)) throw new HttpError('Something went wrong', answer.status, answer.data);
  return answer;
}

/** Whether the server knows no such thing any more. Only our own can say so. */
export const isGone = (error: unknown) => error instanceof HttpError && error.status === 404 && error.data !== WEB_PAGE;

/** The same for a deletion. What was gone already is deleted. */
export const deleted = (call: Promise<Answer>) =>
  accepted(call).catch((error) => {
    if (!isGone(error)) throw error;
  });
