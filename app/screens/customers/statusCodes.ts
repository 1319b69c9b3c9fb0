/** What the services know the status of an account by. */
export const statusCodes = { active: 1, inactive: 0 } as const;
