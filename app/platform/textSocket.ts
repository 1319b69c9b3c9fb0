type Events = { onOpen: () => void; onText: (text: string) => void; onError: () => void };

export type TextSocket = {
  send: (text: string) => void;
  /** Nothing is reported after that. */
  close: () => void;
  isOpen: () => boolean;
  /** Whether the connection has ended. */
  isOver: () => boolean;
};

/** A plain web socket that carries texts. */
export function openTextSocket(address: string, { onOpen, onText, onError }: Events): TextSocket {
  const socket = new WebSocket(address);
  socket.onopen = onOpen;
  socket.onerror = onError;
  socket.onmessage = ({ data }) => {
    if (typeof data === 'string') onText(data);
  };
  return {
    send: text => socket.send(text),
    close() {
      socket.onopen = socket.onerror = socket.onmessage = null;
      socket.close();
    },
    isOpen: () => socket.readyState === WebSocket.OPEN,
    isOver: () => socket.readyState === WebSocket.CLOSED || socket.readyState === WebSocket.CLOSING,
  };
}
