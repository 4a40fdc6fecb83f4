import { createServer, type IncomingHttpHeaders, type IncomingMessage, type ServerResponse } from 'node:http'
import type { AddressInfo } from 'node:net'

interface Answer {
  status?: number
  headers?: Record<string, string>
  /** Sent as JSON; a text is sent unchanged. */
  body?: unknown
  /** Closes the connection before the answer, or in the middle of it. */
  breaks?: 'before' | 'midway'
  /** Answers only once this has resolved. */
  hold?: Promise<unknown>
}

interface SeenRequest {
  method: string
  path: string
  headers: IncomingHttpHeaders
  body: string
}

/**
 * For tests: a backend on this machine that gives the answers it was told to give. The client reads the backend's
 * address when its code is loaded, so import the code under test after this call.
 */
export async function fakeBackend(setAddress: (name: string, value: string) => unknown) {
  const requests: SeenRequest[] = []
  const backend = {
    requests,
    answer: { body: {} } as Answer,
    origin: '',
    stop: () => new Promise((resolve) => server.close(resolve).closeAllConnections()),
  }
  async function respond(request: IncomingMessage, response: ServerResponse) {
    let body = ''
    for await (const piece of request) body += piece
    requests.push({ method: request.method ?? '', path: request.url ?? '', headers: request.headers, body })
    const { status = 200, headers, body: content, breaks, hold } = backend.answer
    await hold
    if (breaks === 'before') return request.socket.destroy()
    const text = typeof content === 'string' ? content : content === undefined ? '' : JSON.stringify(content)
    response.writeHead(status, breaks ? { 'Content-Length': text.length + 1 } : headers)
    response.write(text, () => (breaks ? request.socket.destroy() : response.end()))
  }
  const server = createServer((request, response) => void respond(request, response))
  await new Promise<void>((resolve) => server.listen(0, '127.0.0.1', resolve))
  backend.origin = `http://127.0.0.1:${(server.address() as AddressInfo).port}`
  setAddress('TALVO_PUBLIC_API_ORIGIN', backend.origin)
  return backend
}
