/** The services' codes for the status of an account. */
export const statusCodes = { active: 1, inactive: 0 } as const;
