// A player made of the official client, who plays the first legal move.

import { createHmac, randomUUID } from 'node:crypto';
import { once } from 'node:events';
import { io } from 'socket.io-client';

const message = { playRequest: 6, drawRequest: 8, drawn: 9 };

export async function register(address) {
  const form = {
    affiliateId: '', avatar: 'default-avatar-01.png', ctoken: '', lang: 'en', mobileId: randomUUID(), referralId: '',
  };
  const signed = Object.entries(form).map(([name, value], i) => `${i}::${name}::${value}::`).join('') + 'development';
  const signature = createHmac('sha256', 'development').update(signed).digest('hex');
  const answer = await fetch(`${address}/auth/register/mobile`, {
    method: 'POST', body: new URLSearchParams(form), headers: { 'vnk-sig': signature },
  });
  const { token } = (await answer.json()).token;
  // A newcomer's first coins come with his first lesson.
  await fetch(`${address}/tutorials/complete/firstTrainingTutorial`, {
    method: 'POST', headers: { authorization: token },
  });
  return token;
}

export class Player {
  static all = [];

  constructor(address, token) {
    this.address = address;
    this.token = token;
    this.root = io(address, {
      transports: ['websocket'], query: { token }, forceNew: true, reconnectionDelay: 50, reconnectionDelayMax: 50,
    });
    Player.all.push(this);
    this.stream = [];
    this.nextCid = 0;
  }

  static async signedIn(address) {
    const player = new Player(address, await register(address));
    await once(player.root, 'connect.ok');
    player.game = await player.enter('/pellworth');
    return player;
  }

  async enter(nsp, ready = 'connect.ok') {
    const socket = this.root.io.socket(nsp);
    await once(socket, ready);
    return socket;
  }

  async me() {
    return (await fetch(`${this.address}/users/me`, { headers: { authorization: this.token } })).json();
  }

  /// A command of a room: the answer is an event named by its number.
  async command(name, data = {}) {
    const cid = this.nextCid++;
    const answer = once(this.room, String(cid));
    this.room.emit(name, { ...data, cid });
    return (await answer)[0];
  }

  async search(settings) {
    const found = once(this.game, 'rfound');
    const answer = await this.game.emitWithAck('rsrch', { presetId: 'domino:beginners:bo1', customPool: { settings } });
    if (answer.status !== 'ok') throw new Error(answer.status);
    return (await found)[0];
  }

  async join(model) {
    this.room = await this.enter(`/${model.id}`, 'rconn.ok');
    this.room.on('gmsg.out', (said) => this.follow(said));
    this.room.on('mygupd', (table) => table.state === 'ready' && this.command('rrdy'));
    const table = model.tables.at(-1);
    const seat = table.seats.find((candidate) => candidate.reserved);
    return this.command('rjoin', { tableId: table.id, seatId: seat.id });
  }

  async ended() {
    for (;;) {
      const [table] = await once(this.room, 'mygupd');
      if (table.state === 'end') return table.gameResult;
    }
  }

  follow({ msgId, type, data }) {
    if (msgId === 1) this.stream = [];
    this.stream.push({ msgId, type, data });
    const play = ({ tileId, moves }) => this.room.emit('gmsg.in', { type: 0, data: { tileId, move: moves[0] } });
    if (type === message.playRequest && data.playableTiles) play(data.playableTiles[0]);
    if (type === message.drawRequest) data.tilesToDraw?.forEach(() => this.room.emit('gmsg.in', { type: 1, data: {} }));
    if (type === message.drawn && data.playableTile) play(data.playableTile);
  }

  leave() {
    this.root.io.reconnection(false);
    this.root.io._close();
  }
}
