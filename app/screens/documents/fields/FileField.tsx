import { StyleSheet, View } from 'react-native';

import { ButtonWidget } from '@/components/buttons/ButtonWidget';
import { ThemedText } from '@/components/text/ThemedText';
import { useSave } from '@/hooks/useSave';
import { useStableCallback } from '@/hooks/useStableCallback';
import { navigate, screens } from '@/navigation';
import { pickDocuments } from '@/platform/documents';
import { PressCover } from '@/platform/PressCover';
import { colors, gap, widthRatio } from '@/theme';
import type { UploadFile } from '@/utils/formParts';

import { AddButton } from './AddButton';
import { FieldLabel } from './FieldLabel';

type Props = {
  label?: string;
  isRequired?: boolean;
  files: UploadFile[];
  onChange: (files: UploadFile[]) => void;
  /** The most files. */
  limit?: number;
  /** Text of the button. */
  prompt?: string;
  /** From `useMessage`. */
  showMessage: (title: string, text: string) => void;
  /** Tells whether files are being copied, for a form that could be sent without them. */
  onPicking?: (isPicking: boolean) => void;
};

/** Documents are PDFs or photos. */
const paperTypes = ['application/pdf', 'image/*'];

/** The files that go with a form. They can be picked, opened and removed. */
export function FileField({
  label = 'Upload Document',
  isRequired,
  files,
  onChange,
  limit = 1,
  prompt = 'Select Document',
  showMessage,
  onPicking,
}: Props) {
  const { isSaving: isPicking, save: ask } = useSave();
  // Stable, since the user may go on with the form while large files are being copied.
  const add = useStableCallback((picked: UploadFile[]) => {
    if (files.length + picked.length > limit)
      showMessage('Error', `Maximum ${limit} file${limit > 1 ? 's' : ''} allowed`);
    else if (picked.length) onChange([...files, ...picked]);
  });
  const pick = () =>
    ask({
      isQuestion: true,
      send: () => {
        onPicking?.(true);
        return pickDocuments(paperTypes, limit > 1).finally(() => onPicking?.(false));
      },
      onSaved: (picked, { isHere }) => isHere && add(picked),
      onRefused: (_, { isHere }) => isHere && showMessage('Error', 'Failed to pick document'),
    });

  return (
    <FieldLabel text={label} isRequired={isRequired}>
      {files.length < limit && (
        <AddButton isLoading={isPicking} onPress={() => void pick()}>
          {prompt}
        </AddButton>
      )}
      {files.map((file, index) => (
        <View key={file.uri} style={styles.file}>
          <ThemedText numberOfLines={1} ellipsizeMode="middle" style={styles.name}>
            {file.name}
          </ThemedText>
          <ButtonWidget
            {...small}
            onPress={() =>
              navigate(screens.fileViewer, { paths: [file.uri], type: file.name, isHideDownload: true })
            }
          >
            View
          </ButtonWidget>
          <ButtonWidget
            {...small}
            bg={colors.errorRed}
            onPress={() => onChange(files.filter((_, i) => i !== index))}
          >
            Remove
          </ButtonWidget>
        </View>
      ))}
      {/* Once a file is removed, the next one's "Remove" moves under the thumb. */}
      <PressCover key={files.length} />
    </FieldLabel>
  );
}

const styles = StyleSheet.create({
  file: { flexDirection: 'row', alignItems: 'center', gap: gap.words, width: widthRatio(80) },
  name: { flex: 1 },
});

const small = { borderRadius: 2, fontSize: 14 };
