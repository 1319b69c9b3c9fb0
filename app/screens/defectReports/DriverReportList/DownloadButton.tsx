import { useState } from 'react';
import { ActivityIndicator } from 'react-native';

import { CloudDownloadIcon } from '@/components/icons';
import { Touchable } from '@/components/buttons/Touchable';
import { showAlert } from '@/platform/dialogs';
import { offerPdf } from '@/platform/offerPdf';
import { rememberAccount } from '@/store/rememberAccount';
import { colors, globalStyles } from '@/theme';

type Props = {
  /** Name of the file. */
  name: string;
  load: () => Promise<{ html?: string }>;
};

/** Saves a report as a PDF. */
export function DownloadButton({ name, load }: Props) {
  const [isLoading, setIsLoading] = useState(false);

  async function download() {
    const isStillActive = rememberAccount();
    setIsLoading(true);
    try {
      const { html } = await load();
      if (!html) throw new Error('The report is empty.');
      await offerPdf(name, html, isStillActive);
    } catch {
      if (isStillActive()) showAlert('Unable to download file');
    }
    setIsLoading(false);
  }

  return (
    <Touchable
      accessibilityLabel={`Download ${name}`}
      isLoading={isLoading}
      onPress={() => void download()}
      style={globalStyles.iconButton}
    >
      {isLoading ? <ActivityIndicator color={colors.primary} /> : <CloudDownloadIcon width={8} height={8} />}
    </Touchable>
  );
}
