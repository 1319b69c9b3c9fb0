import type { AccountUser } from '@/records/account';
import type { HeldPhoto } from '@/components/media/usePhotos';
import type { LaunchImageResponse } from '@/platform/camera';
import type { LiveChatMessage } from '@/records/helpCentre';
import type { FormParts, UploadFile } from '@/utils/formParts';
import { isMediaType } from '@/utils/fileTypes';
import { truncateText } from '@/utils/texts';

import type { Outgoing } from './outbox';

/** The next message answers or edits this one. */
export type Mode = { kind: 'Reply' | 'Edit'; message: LiveChatMessage };

export type Draft = {
  text: string;
  photos: HeldPhoto[];
  video?: LaunchImageResponse;
  /** Sent as soon as it is chosen. */
  file?: { kind: 'audio' | 'document' } & Pick<UploadFile, 'uri' | 'name'>;
  mode?: Mode;
};

export const hasContent = ({ text, photos, video, file }: Draft) =>
  Boolean(text.trim() || photos.length || video || file);

const shortText = 20;

const fileTexts: Partial<Record<ReturnType<typeof isMediaType>, string>> = {
  document: 'Document File',
  audio: 'Voice File',
  video: 'Video File',
  image: ' Image File',
};

/** The text that is quoted in an answer to a message. */
export function quoteOf({ message, reply_message, media }: LiveChatMessage): string {
  if (message) return truncateText(message, shortText);
  if (reply_message) return truncateText(reply_message, shortText);
  return fileTexts[isMediaType(media?.file_url)] ?? ' Media File';
}

export const shortened = (text: string) => truncateText(text, shortText);

const fileTypes = { audio: 'audio/mp3', document: 'application/pdf' };

/** Makes ids unique, even for two messages of the same millisecond. */
let lastId = 0;
const newId = () => (lastId = Math.max(Date.now(), lastId + 1));

function previewOf({ photos, video, file }: Draft): { file_url: string; media_type: string } | undefined {
  if (photos.length) return { file_url: photos[0].uri, media_type: 'image/jpeg' };
  if (video) return { file_url: video.uri, media_type: 'video/mp4' };
  return file && { file_url: file.uri, media_type: fileTypes[file.kind] };
}

function formOf({ text, photos, video, file, mode }: Draft, userId: string, now: number): FormParts {
  const form: FormParts = [
    ['message', text],
    ['user_id', userId],
    ...photos.map(({ uri }, i): FormParts[number] => [
      'images',
      { uri, name: `chatmessage${i}.jpg`, type: 'image/jpeg' },
    ]),
  ];
  if (video) form.push(['video', { uri: video.uri, name: video.fileName, type: video.type }]);
  if (file) {
    const name = file.kind === 'audio' ? `voice_message_${now}.mp3` : file.name;
    form.push([file.kind, { uri: file.uri, name, type: fileTypes[file.kind] }]);
  }
  // A voice note is always a new message, never an answer or edit.
  if (mode && file?.kind !== 'audio')
    form.push(
      ['message_id', String(mode.message.id)],
      [mode.kind === 'Edit' ? 'new_message' : 'reply_message', text],
    );
  return form;
}

/** Turns a draft into the request, and into what the chat shows until it is saved. */
export function outgoingOf(draft: Draft, { id: userId }: AccountUser): Outgoing {
  const { text, file, mode } = draft;
  const id = newId();
  const form = formOf(draft, String(userId), id);
  if (mode?.kind === 'Edit') {
    // Not marked as read, which would hide that the edit isn't sent yet.
    const message = { ...mode.message, message: text, status: 0 };
    return { userId, kind: 'Edit', form, message, tries: 0 };
  }

  const now = new Date(id).toISOString();
  const preview = previewOf(draft);
  const answered = mode?.message;
  return {
    userId,
    kind: answered && file?.kind !== 'audio' ? 'Reply' : 'Simple',
    form,
    tries: 0,
    message: {
      id,
      message: text,
      sender_id: userId,
      status: 0,
      is_edit: 0,
      created_at: now,
      updated_at: now,
      media: preview
        ? { id, media_name: file?.name ?? String(id), ...preview, created_at: now, updated_at: now }
        : null,
      reply_to: answered
        ? {
            id: answered.sender_id,
            full_name: answered.user?.full_name,
            profile_picture: answered.user?.profile_picture,
            user_role: answered.user?.role,
          }
        : null,
      reply_message: answered ? quoteOf(answered) : null,
      reply_message_id: answered?.id ?? null,
    },
  };
}

const has = ({ form }: Outgoing, part: string) => form.some(([name]) => name === part);

/** The row for a saved message. Its files are already on the device, and needn't be loaded. */
export function savedRow(outgoing: Outgoing, saved: LiveChatMessage): LiveChatMessage {
  if (outgoing.kind === 'Edit' || has(outgoing, 'audio')) return saved;
  const { apiSuccess: _, ...row } = outgoing.message;
  return { ...row, id: saved.id, status: saved.status };
}

/** The events that tell the others of a saved message, in this order. */
export function announcements(
  outgoing: Outgoing,
  saved: LiveChatMessage,
): [event: string, payload: unknown][] {
  if (outgoing.kind === 'Edit') return [['sendEditTicketingChatToServer', saved]];
  const events: [string, unknown][] = [
    ['sendTicketingChatToServer', { message: saved, extraParam: outgoing.userId }],
    ['sendTicketingChatToServerSide', saved],
  ];
  const isPlain = outgoing.kind === 'Simple' && !has(outgoing, 'audio') && !has(outgoing, 'document');
  return isPlain && outgoing.tries === 0 ? events.reverse() : events;
}
