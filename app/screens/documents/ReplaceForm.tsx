import { useState } from 'react';

import { InputAreaWidget } from '@/components/inputs/InputAreaWidget';
import { FormBody } from '@/components/layout/FormBody';
import { HeaderWithTitleLayout } from '@/components/layout/HeaderWithTitleLayout';
import { StepCard } from '@/components/layout/StepCard';
import { useUnsent } from '@/hooks/useUnsent';
import { goBack, type ScreenProps, type screens } from '@/navigation';
import type { FormParts, UploadFile } from '@/utils/formParts';

import { FieldLabel } from './fields/FieldLabel';
import { FileField } from './fields/FileField';
import type { Owner } from './owners/owner';
import { usePaperUpload } from './usePaperUpload';

type Props = { owner: Owner } & ScreenProps<typeof screens.updateDocumentCenterDoc>;

const failed = 'Failed to update document';

/** Replaces the files of a document, with a reason. */
export function ReplaceForm({ owner, route: { params } }: Props) {
  const { isInitial: isFirst, reasonService: type, name } = params;
  const id = params.driver_document_id ?? (isFirst ? params.vehicleId : params.vehicel_document_id);
  const { first, later, typeField, missing } = owner.replacement;
  const target = isFirst ? first : later;
  // Only an inspection of a vehicle has several files.
  const mostFiles = type === 'next_inspection' ? 4 : 1;
  const { unsent, keepUnsent } = useUnsent<{ files: UploadFile[]; reason: string }>(
    `${isFirst ? 'first' : 'later'} papers for ${target.idField} ${id}, ${type}`,
  );
  const [files, setFiles] = useState(unsent?.files ?? []);
  const [isPicking, setIsPicking] = useState(false);
  const [reason, setReason] = useState(unsent?.reason ?? '');
  const { isSending, progress, send, showMessage, messageModal } = usePaperUpload('Updating...');

  function update() {
    if (!files.length) return showMessage(missing.title, missing.file);
    if (!reason.trim()) return showMessage(missing.title, missing.reason);
    if (id === undefined) return showMessage('Error', failed);
    const fileParts = files.map((file, i): FormParts[number] => [
      mostFiles > 1 ? `file[${i}]` : 'file',
      file,
    ]);
    send({
      about: name,
      request: onProgress =>
        target.send(
          [...fileParts, [target.idField, String(id)], ['reason', reason], [typeField, type]],
          onProgress,
        ),
      done: 'Document updated successfully!',
      onRead: goBack,
      failed,
      keep: () => keepUnsent({ files, reason }),
    });
  }

  return (
    <HeaderWithTitleLayout title="Update Document" isLoader={isSending}>
      <FormBody
        button={{
          text: 'Update',
          isLoading: isSending || isPicking,
          progress,
          onPress: update,
        }}
      >
        <StepCard>
          <FileField
            label="Document"
            files={files}
            onChange={setFiles}
            limit={mostFiles}
            onPicking={setIsPicking}
            showMessage={showMessage}
          />
          <FieldLabel text="Reason">
            <InputAreaWidget accessibilityLabel="Reason" value={reason} onChangeText={setReason} />
          </FieldLabel>
        </StepCard>
      </FormBody>
      {messageModal}
    </HeaderWithTitleLayout>
  );
}
