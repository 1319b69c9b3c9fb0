import { lazyScreen, recordScreen, type Routes } from '@/components/routes/lazyScreen';
import { screens } from '@/navigation';

import { FullScreenVideoStream } from './FullScreenVideoStream';
import { VideoListingForMonitor } from './VideoListingForMonitor';
import { VideoMapAndStatusForVehicle } from './VideoMapAndStatusForVehicle';
import { VideoMonitoringScreen } from './VideoMonitoringScreen';
import { VideoPlayerScreen } from './VideoPlayerScreen';
import { VideoWebView } from './VideoWebView';

export const camerasRoutes: Routes = {
  [screens.videoMonitoring]: lazyScreen(() => VideoMonitoringScreen),
  [screens.videoListingForMonitor]: recordScreen(
    () => VideoListingForMonitor,
    params => params.dId,
  ),
  [screens.videoPlayerScreen]: recordScreen(
    () => VideoPlayerScreen,
    ({ dId, index }) => `${dId}/${index}`,
  ),
  [screens.videoWebView]: recordScreen(
    () => VideoWebView,
    params => params.dId,
  ),
  [screens.videomapAndStatusForVehicle]: recordScreen(
    () => VideoMapAndStatusForVehicle,
    params => params.vNo,
  ),
  [screens.fullScreenVideo]: recordScreen(
    () => FullScreenVideoStream,
    ({ deviceId, channel }) => `${deviceId}/${channel}`,
  ),
};
