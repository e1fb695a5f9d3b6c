// The official server. Prints its port whenever it begins to listen; ends with its standard input.

import { createServer } from 'node:http';
import { Server } from 'socket.io';

let io;

function serve(socket) {
  socket.emit('connect.ok');
  socket.emit('first', { after: 'connect.ok' }); // in one burst
  socket.on('echo', (...all) => all.pop()(...all));
  socket.on('token', (reply) => reply(socket.handshake.query.token));
  socket.on('command', ({ cid, ...rest }) => socket.emit(String(cid), rest));
  socket.on('ask me', (name, reply) => socket.emit(name, 'how are you?', reply));
  socket.on('sockets', (reply) => reply(io.of(socket.nsp.name).sockets.size));
  socket.on('kick', () => socket.disconnect());
  socket.on('cut', () => socket.conn.close());
  socket.on('mute', () => { socket.conn.transport.send = () => {}; });
  socket.on('restart', restart);
}

function listen(port) {
  const http = createServer();
  io = new Server(http);
  io.of('/').on('connection', serve);
  io.of(/^\/room-/).on('connection', serve);
  http.listen(port, '127.0.0.1', () => console.log(http.address().port));
  return http;
}

let server = listen(0);

function restart() {
  const { port } = server.address();
  io.close(() => { server = listen(port); });
}

process.stdin.resume().on('end', () => process.exit());
