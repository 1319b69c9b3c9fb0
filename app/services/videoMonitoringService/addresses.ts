import { appConstants } from '@/constants/appConstants';
import type { Id } from '@/records/common';

/**
 * One camera of a vehicle: `index` is its place among the device's cameras. `jsession` is the session with the video
 * server.
 */
export type Channel = { jsession?: string; deviceId: Id; index: number };

const streamPort = 6604;

/** The stand-in serves cameras as well, but unencrypted and on its one port. */
const isStandIn = (host: string) => `http://${host}` === appConstants.server;

/** Empty fields are sent, too. */
const query = (fields: Record<string, Id>) =>
  Object.entries(fields)
    .map(([name, value]) => `${name}=${encodeURIComponent(value)}`)
    .join('&');

const account = () => ({
  account: appConstants.videoServerAccount,
  password: appConstants.videoServerPassword,
});

const videoServer = () => {
  const { videoServerHost: host } = appConstants;
  return `${isStandIn(host) ? 'http' : 'https'}://${host}`;
};

const withStreamPort = (host: string) => (isStandIn(host) ? host : `${host}:${streamPort}`);

/** The address of an action of the video server. The login uses the app's own account. */
export const actionAddress = (action: string, fields: Record<string, Id> = account()) =>
  `${videoServer()}/StandardApiAction_${action}.action?${query(fields)}`;

/** The address of the page that plays all cameras of a device, or one. */
export const playerPage = (deviceId: Id, index?: number) =>
  `${videoServer()}${appConstants.videoPlayerPath}?${query({
    lang: 'en',
    devIdno: deviceId,
    ...account(),
    ...(index !== undefined && { channel: 1, chns: index }),
  })}`;

export const hlsStream = ({ jsession = '', deviceId, index }: Channel) =>
  `http://${withStreamPort(appConstants.videoStreamHost)}/hls/1_${encodeURIComponent(deviceId)}_${index}_0.m3u8?${query({ jsession })}`;

export const rtmpStream = (
  host: 'videoStreamHost' | 'videoServerHost',
  { jsession = '', deviceId, index }: Channel,
) =>
  `rtmp://${withStreamPort(appConstants[host])}/3/3?${query({
    AVType: 1,
    jsession,
    DevIDNO: deviceId,
    Channel: index,
    Stream: 1,
  })}`;
