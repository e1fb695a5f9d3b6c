// The official client as a yardstick: client.mjs ADDRESS COUNT prints the seconds of that many acknowledged round trips.

import { io } from 'socket.io-client';

const [address, count] = process.argv.slice(2);
const socket = io(address, { transports: ['websocket'] });
const data = { seat: 3, name: 'somebody' };

async function trips(number) {
  for (let i = 0; i < number; i++) await socket.emitWithAck('echo', data);
}

await trips(1000); // warms up
const start = performance.now();
await trips(Number(count));
console.log((performance.now() - start) / 1000);
socket.disconnect();
