import FontAwesome5 from '@expo/vector-icons/FontAwesome5';
import { useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent, useMemo, useRef, useState } from 'react';
import { StyleSheet } from 'react-native';

import { Touchable } from '@/components/buttons/Touchable';
import { FleetMap, type FleetMapHandle, type MapPosition } from '@/platform/FleetMap';
import { shareMapByLatLng } from '@/platform/links';
import { useAppSelector } from '@/store/hooks';
import type { AccountSession } from '@/records/account';
import { colors, heightRatio, shadows, widthRatio } from '@/theme';

import { country, home } from '../regions';
import { positionEvent, useLivePositions } from '../useLivePositions';
import { lowestSnapPoint } from './BottomSheetForAssets';
import { positionOf, toMarkers } from './markers';
import { useVehicleIssues } from './useVehicleIssues';

type Props = {
  activeUserData: Partial<AccountSession>;
  /** Called by a tap beside the vehicles. */
  onMapPress: () => void;
  /** Shows the zoom buttons and, on phones, after a press on a vehicle, the button that shares its place. */
  zoomIconShow: boolean;
  isBottomSheetOpened: boolean;
  scrollEnabledMap: boolean;
};

/** The fleet on a live map. */
export function SimpleMapView(props: Props) {
  const { activeUserData, onMapPress, zoomIconShow, isBottomSheetOpened, scrollEnabledMap } = props;
  const vehicles = useAppSelector(state => state.vehicleChecks.vehiclesWithMapData);
  const map = useRef<FleetMapHandle>(null);
  const navigation = useNavigation();
  const { loadingId, openVehicle } = useVehicleIssues();
  const [isReady, setIsReady] = useState(false);
  const [sharePoint, setSharePoint] = useState<MapPosition>();
  const markers = useMemo(() => toMarkers(vehicles, loadingId), [vehicles, loadingId]);

  useLivePositions(positionEvent, ({ company_name, registration_number, latitude, longitude }) => {
    // The server sends the positions of all companies to everybody.
    const isOwn = company_name && company_name === activeUserData.user?.signatory?.company_name;
    const position = positionOf({ latitude, longitude });
    if (isOwn && registration_number && position && navigation.isFocused())
      map.current?.moveMarker(registration_number, position);
  });

  useEffect(() => {
    if (isBottomSheetOpened) map.current?.animateToRegion(country, 500);
    else map.current?.animateToRegion(home, 1000);
  }, [isBottomSheetOpened]);

  const firstPlace = positionOf(vehicles[0]?.last_location);
  const isFleetKnown = firstPlace !== undefined;
  const showFirstVehicle = useEffectEvent(() =>
    map.current?.animateToRegion({ ...home, ...firstPlace }, 2000),
  );
  useEffect(() => {
    if (isReady && isFleetKnown) showFirstVehicle();
  }, [isReady, isFleetKnown]);

  function pressMarker(registration: string, position: MapPosition) {
    if (position.latitude && position.longitude) setSharePoint(position);
    const vehicle = vehicles.find(({ vehicle_number }) => vehicle_number === registration);
    if (vehicle) void openVehicle(vehicle);
  }

  return (
    <>
      <FleetMap
        ref={map}
        initialRegion={home}
        markers={markers}
        isScrollable={scrollEnabledMap}
        hasZoomControls={zoomIconShow}
        coveredBelow={heightRatio(lowestSnapPoint)}
        onReady={() => setIsReady(true)}
        onPress={onMapPress}
        onMarkerPress={pressMarker}
      />
      {shareMapByLatLng && zoomIconShow && sharePoint && (
        <Touchable
          accessibilityLabel="Share location"
          style={styles.share}
          onPress={() => shareMapByLatLng?.(sharePoint.latitude, sharePoint.longitude)}
        >
          <FontAwesome5 aria-hidden name="location-arrow" size={20} color={colors.red} />
        </Touchable>
      )}
    </>
  );
}

const shareSide = 43;

const styles = StyleSheet.create({
  share: {
    ...shadows[3],
    position: 'absolute',
    top: heightRatio(8),
    // Below the middle of the menu button.
    left: widthRatio(10) - shareSide / 2,
    alignItems: 'center',
    justifyContent: 'center',
    width: shareSide,
    height: shareSide,
    borderRadius: 5,
    backgroundColor: colors.white,
  },
});
