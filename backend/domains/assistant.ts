import type { FastifyInstance } from 'fastify';
import { WebSocketServer, type WebSocket } from 'ws';

import { isFromOwnPage } from '../core/ownPages';
import type { World } from '../world';
import { vehicleRecord } from './vehicles';

const path = /^\/ai\/chatbot\/(\d+)$/;

/** The answer to a question, in the parts in which it is sent. */
function answerTo(world: World, userId: number, question: string): string[] {
  const user = world.accounts.find(({ id }) => id === userId);
  const fleet = world.vehicles.filter(({ companyId }) => companyId === user?.company_id).slice(0, 8);
  const rows = (title: string, field: 'next_tax' | 'next_mot') => [
    'One moment',
    [
      `Vehicle,${title}`,
      ...fleet.map(vehicle => `${vehicle.registration},${vehicleRecord(world, vehicle)[field] ?? '-'}`),
    ].join('\n'),
  ];
  if (/tax/i.test(question)) return rows('Tax due', 'next_tax');
  if (/mot/i.test(question)) return rows('MOT due', 'next_mot');
  if (/^\s*(hi|hello|hey)\b/i.test(question)) return ['Hello!,How can I assist you?'];
  return ['I can only assist with Drovik-related queries. Please let me know if you have such a query?'];
}

const betweenPartsMs = 700;

/** The assistant's socket: takes questions as texts, and sends each answer in parts. */
export function assistant(app: FastifyInstance, world: World) {
  const server = new WebSocketServer({ noServer: true });
  /** The questions in their order. */
  const heard: { userId: number; text: string }[] = [];

  async function answer(socket: WebSocket, userId: number, question: string) {
    for (const part of [...answerTo(world, userId, question), 'aiBotDone']) {
      await new Promise(resolve => setTimeout(resolve, betweenPartsMs));
      socket.send(part);
    }
  }

  app.server.on('upgrade', (request, socket, head) => {
    const [, id] = path.exec(request.url ?? '') ?? [];
    if (!id) return;
    if (!isFromOwnPage(request)) return void socket.destroy();
    const userId = Number(id);
    server.handleUpgrade(request, socket, head, opened =>
      opened.on('message', data => {
        const text = String(data);
        heard.push({ userId, text });
        if (!text.startsWith('{')) void answer(opened, userId, text);
      }),
    );
  });
  app.addHook('preClose', async () => server.clients.forEach(client => client.terminate()));

  const tell = (part: string) => server.clients.forEach(client => client.send(part));
  return { heard, tell, hangUp: () => server.clients.forEach(client => client.close()) };
}
