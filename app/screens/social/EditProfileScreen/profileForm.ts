import { isSet, type SocialUser } from '@/records/social';
import type { UploadFile } from '@/utils/formParts';

export type ProfileForm = {
  full_name: string;
  description: string;
  phone: string;
  /** A new one. */
  password: string;
  interests: string[];
  /** One that is being typed. */
  newInterest: string;
  isPrivate: boolean;
  /** Chosen on this visit. */
  profile_pic?: UploadFile;
  cover_pic?: UploadFile;
};

/** The record with what the user has changed laid over it, so that one that is loaded late takes nothing away. */
export const formOf = (record: SocialUser, changes: Partial<ProfileForm>): ProfileForm => ({
  full_name: record.full_name ?? '',
  description: record.description ?? '',
  phone: record.phone ?? '',
  password: '',
  interests: record.interests ?? [],
  newInterest: '',
  isPrivate: isSet(record.account_type),
  ...changes,
});

/** The interests, the one that is being typed among them. */
export function interestsOf({ interests, newInterest }: ProfileForm): string[] {
  const added = newInterest.trim();
  return added ? [...interests, added] : interests;
}

export const isPrivacySwitched = (record: SocialUser, { isPrivate }: ProfileForm) =>
  isPrivate !== isSet(record.account_type);

/**
 * What is sent of the form. Texts that stay as they are don't go along; one that was emptied does. An old record may take
 * a private profile for a public one, and lack interests: until a fresh one `isLoaded`, neither goes along unasked.
 */
export function updateOf(record: SocialUser, form: ProfileForm, isLoaded: boolean) {
  const ifChanged = (name: 'full_name' | 'description' | 'phone') =>
    form[name] === (record[name] ?? '') ? undefined : form[name];
  const account_type = form.isPrivate ? (1 as const) : (0 as const);
  return {
    full_name: ifChanged('full_name'),
    password: form.password || undefined,
    description: ifChanged('description'),
    phone: ifChanged('phone'),
    profile_pic: form.profile_pic,
    cover_pic: form.cover_pic,
    account_type: isLoaded || isPrivacySwitched(record, form) ? account_type : undefined,
    interests: isLoaded ? interestsOf(form) : undefined,
  };
}
