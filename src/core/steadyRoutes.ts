/** Screens that would be interrupted if the app were drawn anew, covered ones too. `main` names them. */
export const steadyRoutes = new Set<string>();
