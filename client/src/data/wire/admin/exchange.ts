/** What the operators' panel can ask of the backend: each line names a request, what is sent and what is answered. */
export type Exchanges = Record<string, { query?: object; body?: object; answer: unknown }>

/** The answer of requests that only do something. */
export type Done = Record<string, never>

/** The answer is a file: fetch it at its `adminPath`, since `callAdmin` reads JSON. */
export type FileAnswer = Response

/** The variable parts of a path: "id" for "PATCH /admin/users/:id". */
export type PathNames<Route> = Route extends `${string}:${infer Name}/${infer Rest}`
  ? Name | PathNames<`/${Rest}`>
  : Route extends `${string}:${infer Name}`
    ? Name
    : never
