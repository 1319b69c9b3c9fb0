import { appConstants } from '@/constants/appConstants';
import type { Id } from '@/records/common';

/** A camera of a vehicle, by the position among the device's channels, and the session in which it is watched. */
export type Channel = { jsession?: string; deviceId: Id; index: number };

const streamPort = 6604;

/** The stand-in serves the cameras as well: without encryption, and on its one port. */
const isStandIn = (host: string) => `http://${host}` === appConstants.server;

/** Members without a value are sent, too: a session may be empty. */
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

/** An action of the video server; the login takes the app's own account. */
export const actionAddress = (action: string, fields: Record<string, Id> = account()) =>
  `${videoServer()}/StandardApiAction_${action}.action?${query(fields)}`;

/** The page that plays a device's cameras by itself, or one of them. */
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
