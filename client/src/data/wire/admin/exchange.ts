/** What the operators' panel can ask of the backend: each line names a request, what goes along and what comes back. */
export type Exchanges = Record<string, { query?: object; body?: object; answer: unknown }>

/** For requests that only do something. */
export type Done = Record<string, never>

/** For requests that a file answers: fetch it at its `adminPath`, since `callAdmin` reads JSON. */
export type FileAnswer = Response

/** "id" of "PATCH /admin/users/:id". */
export type PathNames<Route> = Route extends `${string}:${infer Name}/${infer Rest}`
  ? Name | PathNames<`/${Rest}`>
  : Route extends `${string}:${infer Name}`
    ? Name
    : never
