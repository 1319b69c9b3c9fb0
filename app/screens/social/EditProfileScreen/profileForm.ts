import { isSet, type SocialUser } from '@/records/social';
import type { UploadFile } from '@/utils/formParts';

export type ProfileForm = {
  full_name: string;
  description: string;
  phone: string;
  /** The new password. */
  password: string;
  interests: string[];
  /** The interest that is being typed. */
  newInterest: string;
  isPrivate: boolean;
  /** Chosen on this visit. */
  profile_pic?: UploadFile;
  cover_pic?: UploadFile;
};

/** The profile with the user's changes over it: a profile that is loaded late replaces none of them. */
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

/** The interests, including the one that is being typed. */
export function interestsOf({ interests, newInterest }: ProfileForm): string[] {
  const added = newInterest.trim();
  return added ? [...interests, added] : interests;
}

export const isPrivacySwitched = (record: SocialUser, { isPrivate }: ProfileForm) =>
  isPrivate !== isSet(record.account_type);

/**
 * What to send of the form: only texts that were changed or emptied. The profile on the device may be old, and wrong about
 * being private or about interests: until a fresh one `isLoaded`, these two are sent only if the user has changed them.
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
