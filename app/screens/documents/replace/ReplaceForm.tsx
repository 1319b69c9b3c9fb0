import { useState } from 'react';

import { ButtonWidget } from '@/components/buttons/ButtonWidget';
import { InputAreaWidget } from '@/components/inputs/InputAreaWidget';
import { FormBody } from '@/components/layout/FormBody';
import { HeaderWithTitleLayout } from '@/components/layout/HeaderWithTitleLayout';
import { StepCard } from '@/components/layout/StepCard';
import { useMessage } from '@/hooks/useMessage';
import { useSave } from '@/hooks/useSave';
import { goBack } from '@/navigation';
import type { Id } from '@/records/common';
import { refusalText } from '@/services/api';
import type { FormParts, UploadFile } from '@/utils/formParts';

import { FieldLabel } from '../fields/FieldLabel';
import { FileField } from '../fields/FileField';

/** What tells the replacements of vehicles', trailers' and drivers' documents apart. */
export type Replacement = {
  send: (form: FormParts) => Promise<unknown>;
  /** Names the document, or whose first one it is. */
  idField: string;
  id: Id | undefined;
  /** Names the type of the document. */
  typeField: 'reasonService' | 'driver_service';
  type: string;
  /** An inspection of a vehicle has several files, which are counted. */
  mostFiles?: number;
  /** What is said when something is missing. */
  missing: { title: string; file: string; reason: string };
};

const failed = 'Failed to update document';

/** Puts other files in the place of a document's, and says why. */
export function ReplaceForm({ replacement }: { replacement: Replacement }) {
  const { send, idField, id, typeField, type, mostFiles = 1, missing } = replacement;
  const [files, setFiles] = useState<UploadFile[]>([]);
  const [isPicking, setIsPicking] = useState(false);
  const [reason, setReason] = useState('');
  const { showMessage, messageModal } = useMessage();
  const { isSaving, save } = useSave();

  function update() {
    if (!files.length) return showMessage(missing.title, missing.file);
    if (!reason.trim()) return showMessage(missing.title, missing.reason);
    if (id === undefined) return showMessage('Error', failed);
    const fileParts = files.map((file, i): FormParts[number] => [
      mostFiles > 1 ? `file[${i}]` : 'file',
      file,
    ]);
    void save({
      send: () => send([...fileParts, [idField, String(id)], ['reason', reason], [typeField, type]]),
      onSaved: () => showMessage('Success', 'Document updated successfully!', goBack),
      onRefused: refusal => showMessage('Error', refusalText(refusal) || failed),
    });
  }

  return (
    <HeaderWithTitleLayout title="Update Document" isLoader={isSaving}>
      <FormBody
        foot={
          <ButtonWidget w={90} fontSize={16} isDisabled={isSaving} isLoading={isPicking} onPress={update}>
            {isSaving ? 'Updating...' : 'Update'}
          </ButtonWidget>
        }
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
