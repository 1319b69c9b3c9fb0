import { useState } from 'react';
import { StyleSheet } from 'react-native';

import { Touchable } from '@/components/buttons/Touchable';
import { IconWidget } from '@/components/icons/IconWidget';
import { GalleryMediaItem } from '@/components/media/GalleryMediaItem';
import { ImageViewerModal } from '@/components/media/ImageViewerModal';
import { RemoteImage } from '@/components/media/RemoteImage';
import { ThemedText } from '@/components/text/ThemedText';
import { downloadFileAnyFile, openFile } from '@/platform/downloads';
import { sayIfDownloadFails } from '@/platform/sayIfDownloadFails';
import type { LiveChatMedia, LiveChatMessage } from '@/records/helpCentre';
import { radius, thumb, widthRatio } from '@/theme';
import { isMediaType } from '@/utils/fileTypes';

import { VoiceNote } from './VoiceNote';

const isOnServer = (address: string) => /^https?:/.test(address);

/** Files that are still on the device may have no extension. */
function kindOfFile({ file_url, media_type = '' }: LiveChatMedia) {
  if (isOnServer(file_url)) return isMediaType(file_url);
  return media_type === 'application/pdf' ? 'document' : media_type.split('/')[0];
}

/** Which player or viewer the file of a message needs. */
function mediaKindOf({ type, media }: LiveChatMessage) {
  const kind = media ? kindOfFile(media) : undefined;
  if (type === 'application/pdf' || kind === 'document') return 'document';
  if (type === 'audio' || kind === 'audio') return 'audio';
  return kind === 'video' ? 'video' : 'image';
}

type Props = {
  message: LiveChatMessage;
  color: string;
  mayPlay: () => boolean;
  onVideo: (address: string) => void;
};

/** The file of a message. */
export function MessageMedia({ message, color, mayPlay, onVideo }: Props) {
  const [isOpen, setIsOpen] = useState<boolean>();
  const { file_url = '', media_name } = message.media ?? {};
  const showDocument = isOnServer(file_url) ? downloadFileAnyFile : openFile;

  switch (mediaKindOf(message)) {
    case 'document':
      return (
        <Touchable
          accessibilityLabel={`Download ${media_name || 'Document'}`}
          onPress={() => void sayIfDownloadFails(showDocument(file_url))}
          style={styles.document}
        >
          <IconWidget name="download" color={color} />
          <ThemedText color={color} numberOfLines={1} style={styles.name}>
            {media_name || 'Document'}
          </ThemedText>
        </Touchable>
      );
    case 'audio':
      return <VoiceNote uri={file_url} color={color} mayPlay={mayPlay} />;
    case 'video':
      return <GalleryMediaItem icon="play" itemSize={30} width={50} onPress={() => onVideo(file_url)} />;
    default:
      return (
        <>
          <Touchable accessibilityLabel="Show picture" onPress={() => setIsOpen(true)}>
            <RemoteImage source={{ uri: file_url }} resizeMode="cover" style={styles.picture} />
          </Touchable>
          {isOpen !== undefined && (
            <ImageViewerModal isVisible={isOpen} setIsVisible={setIsOpen} image={file_url} />
          )}
        </>
      );
  }
}

const styles = StyleSheet.create({
  document: { flexDirection: 'row', alignItems: 'center', gap: widthRatio(2), minHeight: thumb },
  name: { flexShrink: 1 },
  picture: { width: widthRatio(50), height: widthRatio(40), borderRadius: radius.field },
});
