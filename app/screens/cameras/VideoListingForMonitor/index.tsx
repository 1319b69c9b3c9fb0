import { useEffect, useEffectEvent, useState } from 'react';
import { ActivityIndicator, FlatList, StyleSheet, View } from 'react-native';

import { VectorIconBtn } from '@/components/buttons/VectorIconBtn';
import { HeaderWithTitleLayout } from '@/components/layout/HeaderWithTitleLayout';
import { useOwnRoute } from '@/hooks/useOwnRoute';
import type { ScreenProps, screens } from '@/navigation';
import { showAlert } from '@/platform/dialogs';
import { videoMonitoringService } from '@/services/videoMonitoringService';
import { colors, widthRatio } from '@/theme';

import { ChannelTile } from './ChannelTile';

/** The cameras of a device, and the session with the video server. */
type Cameras = { jsession?: string; channels: string[] };

async function findCameras(vehicle: string): Promise<Cameras & { isOffline: boolean }> {
  const { jsession = '' } = await videoMonitoringService.loginToVideoMonitoring();
  const [{ devices }, { onlines }] = await Promise.all([
    videoMonitoringService.getVideosAvailableChannels(jsession, vehicle),
    videoMonitoringService.checkDeviceOnlineStatus(jsession, vehicle),
  ]);
  // A refusal has no list of devices.
  if (!devices) throw devices;
  return { jsession, channels: Object.keys(devices[0]?.channel ?? {}), isOffline: onlines?.length === 0 };
}

/** The cameras of a vehicle side by side. */
export function VideoListingForMonitor({ route }: ScreenProps<typeof screens.videoListingForMonitor>) {
  const { dId, vNo = '' } = route.params ?? {};
  const { isFocused, close } = useOwnRoute();
  const [cameras, setCameras] = useState<Cameras>();
  const [isGrid, setIsGrid] = useState(true);

  const showFailure = useEffectEvent(() => {
    // No message if the user is on another screen by now.
    if (isFocused()) showAlert('Failed', 'Please try again later!');
    close();
  });
  const showCameras = useEffectEvent(({ isOffline, ...found }: Awaited<ReturnType<typeof findCameras>>) => {
    setCameras(found);
    if (isOffline && isFocused()) showAlert('Vehicle Device Is Not Online');
  });

  useEffect(() => {
    if (!dId) return;
    let isOpen = true;
    findCameras(vNo).then(
      found => isOpen && showCameras(found),
      () => isOpen && showFailure(),
    );
    return () => {
      isOpen = false;
    };
  }, [dId, vNo]);

  return (
    <HeaderWithTitleLayout
      title={`(${vNo}) Channels`}
      rightComponent={
        <VectorIconBtn
          name={isGrid ? 'list' : 'th-large'}
          accessibilityLabel={isGrid ? 'List' : 'Grid'}
          size={6}
          onPress={() => setIsGrid(!isGrid)}
        />
      }
    >
      {cameras && dId ? (
        <FlatList
          // A new list for another number of columns, which can't change within one.
          key={isGrid ? 'grid' : 'list'}
          numColumns={isGrid ? 2 : 1}
          columnWrapperStyle={isGrid && styles.pair}
          data={cameras.channels}
          keyExtractor={(title, index) => `${title}-${index}`}
          renderItem={({ item, index }) => (
            <ChannelTile title={item} index={index} isGrid={isGrid} jId={cameras.jsession} dId={dId} />
          )}
          initialNumToRender={6}
          maxToRenderPerBatch={6}
          updateCellsBatchingPeriod={50}
          windowSize={5}
          removeClippedSubviews
          contentContainerStyle={styles.tiles}
        />
      ) : (
        <View style={styles.loading}>
          <ActivityIndicator accessibilityLabel="Loading" size="large" color={colors.white} />
        </View>
      )}
    </HeaderWithTitleLayout>
  );
}

const gap = widthRatio(2);

const styles = StyleSheet.create({
  tiles: { flexGrow: 1, alignItems: 'center', gap, padding: gap, backgroundColor: '#f5f5f5' },
  pair: { alignSelf: 'stretch', justifyContent: 'flex-start', gap, paddingHorizontal: gap / 2 },
  loading: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: 'rgba(0,0,0,0.8)' },
});
