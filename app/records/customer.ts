/** An operator company as installers see it, with its own login account. */
export type ClientRecord = {
  id: number;
  company_name?: string;
  /** Drivers type it when they sign up. */
  company_code?: string;
  /** Letters and digits, no other company's. */
  company_number?: string | number;
  address?: string | null;
  user?: {
    name?: string;
    full_name?: string;
    email?: string;
    username?: string;
    status?: string;
    /** The logo. */
    profile_picture?: string | null;
  };
};
