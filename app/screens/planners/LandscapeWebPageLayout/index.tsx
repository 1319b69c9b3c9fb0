import { useRef, useState } from 'react';
import { StyleSheet, View, type LayoutRectangle } from 'react-native';

import { VectorIconBtn } from '@/components/buttons/VectorIconBtn';
import { LoadFailure } from '@/components/lists/LoadFailure';
import { LogoLoader } from '@/components/loading/LogoLoader';
import { useLoadAttempts } from '@/hooks/useLoadAttempts';
import { useOnReturn } from '@/hooks/useOnReturn';
import { goBack } from '@/navigation';
import { saveBase64ToFile } from '@/platform/downloads';
import { sayIfDownloadFails } from '@/platform/sayIfDownloadFails';
import { WebPage, type WebPageHandle } from '@/platform/WebPage';
import { useAppSelector } from '@/store/hooks';
import { isConnected } from '@/store/selectors';
import { colors, globalStyles, shadows, thumb } from '@/theme';

import { handleWebViewMessage, type MessageHandlers } from '../bridge/messages';

type Props = {
  /** What the page is, for those who can't see it. */
  label: string;
  address: string;
  script: string;
  /** Added to the export of tables, which all pages have. */
  handlers: MessageHandlers;
};

const tableExports: MessageHandlers = {
  file_export: ({ content, filename = '' }) => {
    if (content) void sayIfDownloadFails(saveBase64ToFile(content, filename));
  },
};

/** A page of the server that is too wide for a phone, and so lies along its long side. */
export function LandscapeWebPageLayout({ label, address, script, handlers }: Props) {
  const page = useRef<WebPageHandle>(null);
  const [area, setArea] = useState<LayoutRectangle>();
  const attempt = useLoadAttempts(address);
  // A planner would still ask for the document that has just arrived. A mere return leaves the page where it was.
  useOnReturn(from => from === 'save' && attempt.retry());
  const isOnline = useAppSelector(isConnected);

  return (
    <View style={styles.screen}>
      <View style={styles.area} onLayout={({ nativeEvent }) => setArea(nativeEvent.layout)}>
        {attempt.hasFailed ? (
          <LoadFailure onRefresh={attempt.retry} />
        ) : (
          area && (
            <View style={[styles.turned, turnedInto(area)]}>
              <WebPage
                key={attempt.count}
                ref={page}
                label={label}
                address={address}
                script={script}
                cache={isOnline ? undefined : 'anyAge'}
                loading={<LogoLoader />}
                onError={attempt.fail}
                onMessage={text => handleWebViewMessage(text, { ...tableExports, ...handlers }, page.current)}
              />
            </View>
          )
        )}
      </View>
      <VectorIconBtn
        name="arrow-left"
        iconType="Feather"
        size={6}
        color={colors.black}
        onPress={goBack}
        style={styles.back}
      />
    </View>
  );
}

/** Turns the page by a quarter around the middle of the area. */
const turnedInto = ({ width, height }: LayoutRectangle) => ({
  width: height,
  height: width,
  left: (width - height) / 2,
  top: (height - width) / 2,
});

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.white },
  area: { flex: 1, marginTop: thumb + 12, overflow: 'hidden' },
  turned: { position: 'absolute', transform: [{ rotate: '90deg' }] },
  back: {
    ...shadows[3],
    ...globalStyles.iconButton,
    position: 'absolute',
    top: 6,
    left: 20,
    borderRadius: thumb / 2,
    backgroundColor: colors.white,
  },
});
