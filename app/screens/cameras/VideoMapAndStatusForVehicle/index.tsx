import Feather from '@expo/vector-icons/Feather';
import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { ButtonWidget } from '@/components/buttons/ButtonWidget';
import { HeaderWithTitleLayout } from '@/components/layout/HeaderWithTitleLayout';
import { ThemedText } from '@/components/text/ThemedText';
import { navigate, screens, type ScreenProps } from '@/navigation';
import { FleetMap, type FleetMapHandle, type MapPosition } from '@/platform/FleetMap';
import { videoMonitoringService } from '@/services/videoMonitoringService';
import { useAppSelector } from '@/store/hooks';
import { colors } from '@/theme';
import { quietly } from '@/utils/quietly';

const england = {
  latitude: 53.958332,
  longitude: -1.080278,
  latitudeDelta: 10.005,
  longitudeDelta: 10.005,
};
const closeSpan = { latitudeDelta: 1.005, longitudeDelta: 1.005 };

/** Shows whether a vehicle's cameras can be reached, and its last position. */
export function VideoMapAndStatusForVehicle({
  route,
}: ScreenProps<typeof screens.videomapAndStatusForVehicle>) {
  const { vNo } = route.params;
  const map = useRef<FleetMapHandle>(null);
  const [device, setDevice] = useState<{ vid?: string; online?: number }>();
  const [position, setPosition] = useState<MapPosition>();
  const [isMapReady, setIsMapReady] = useState(false);
  const deviceId = useAppSelector(
    state =>
      state.vehicleChecks.vehiclesWithMapData.find(({ vehicle_number }) => vehicle_number === vNo)?.device_id,
  );

  useEffect(() => {
    let isOpen = true;
    async function find() {
      const { jsession = '' } = await videoMonitoringService.loginToVideoMonitoring();
      // Each answer is shown as soon as it comes.
      await Promise.all([
        videoMonitoringService
          .checkDeviceOnlineStatus(jsession, vNo)
          .then(({ onlines }) => isOpen && setDevice(onlines?.[0])),
        videoMonitoringService.checkRealTimeStatusForDevice(jsession, vNo).then(({ status }) => {
          const { mlat, mlng } = status?.[0] ?? {};
          if (isOpen && mlat && mlng) setPosition({ latitude: Number(mlat), longitude: Number(mlng) });
        }),
      ]);
    }
    void quietly(find(), 'The state of a camera could not be loaded.');
    return () => {
      isOpen = false;
    };
  }, [vNo]);

  useEffect(() => {
    if (isMapReady && position) map.current?.animateToRegion({ ...position, ...closeSpan }, 2000);
  }, [isMapReady, position]);

  return (
    <HeaderWithTitleLayout title={device?.vid?.toUpperCase()}>
      <ThemedText color={colors.white} bg={colors.aiDarkGreen} textAlign="center" p={8}>
        {device?.online === 1 ? 'Online' : 'Offline'}
      </ThemedText>
      <View style={styles.map}>
        <FleetMap
          ref={map}
          initialRegion={england}
          onReady={() => setIsMapReady(true)}
          markers={position && [{ id: vNo, position, label: 'Current Location', look: pin }]}
        />
      </View>
      {deviceId ? (
        <ButtonWidget
          bg={colors.aiDarkGreen}
          borderRadius={0}
          onPress={() => navigate(screens.videoListingForMonitor, { dId: deviceId, vNo })}
        >
          See Feeds
        </ButtonWidget>
      ) : null}
    </HeaderWithTitleLayout>
  );
}

const pin = <Feather name="map-pin" size={36} color={colors.errorRed} />;

const styles = StyleSheet.create({ map: { flex: 1 } });
