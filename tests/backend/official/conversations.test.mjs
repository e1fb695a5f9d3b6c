import assert from 'node:assert/strict';
import { spawn } from 'node:child_process';
import { once } from 'node:events';
import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { after, before, test as runTest } from 'node:test';
import { Player } from './player.mjs';

const program = process.env.STANDIN;
const folder = mkdtempSync(join(tmpdir(), 'standin-'));
let standin;
let address;

async function start(port = 0) {
  standin = spawn(program, ['--port', port, '--data', folder], { stdio: ['ignore', 'pipe', 'inherit'] });
  const [line] = await once(standin.stdout, 'data');
  address = String(line).match(/^listening on (http:\/\/127\.0\.0\.1:\d+)\n$/)[1];
  await control('timers', { pacePercent: 1, autofill: 50, start: 50, gameEnd: 10, closing: 10 });
}

async function stop() {
  standin.kill('SIGTERM');
  await once(standin, 'exit');
}

const test = (name, body) => runTest(name, { timeout: 20000 }, body);
const control = (what, data = {}) => fetch(`${address}/standin/${what}`, { method: 'POST', body: JSON.stringify(data) });

before(() => start());
after(async () => {
  Player.all.forEach((player) => player.leave());
  await stop();
  rmSync(folder, { recursive: true });
});

test('turns strangers and wrong namespaces away', async () => {
  const stranger = new Player(address, 'nobody');
  assert.equal((await once(stranger.root, 'connect_error'))[0].message, 'expiredOrWrongToken');
  const player = await Player.signedIn(address);
  const nowhere = player.root.io.socket('/nowhere');
  assert.equal((await once(nowhere, 'connect_error'))[0].message, 'Invalid namespace');
});

test('plays a whole match and another one', async () => {
  const player = await Player.signedIn(address);
  const settings = [{ id: 'game.mode', value: 'all_fives' }, { id: 'players.count', value: 4 }];
  assert.equal((await player.join(await player.search(settings))).status, 'ok');
  for (const matches of [1, 2]) {
    const { winners, losers } = await player.ended();
    assert.equal(winners.length + losers.length, 4);
    player.stream.forEach(({ msgId }, i) => assert.equal(msgId, i + 1));
    assert.equal((await player.me()).stats.games.pellworth.gamesPlayed, matches);
    await once(player.room, 'rupd');
    assert.equal((await player.command('rematch')).status, 'ok');
  }
  assert.equal((await player.command('rleav')).status, 'ok');
  assert.equal((await player.game.emitWithAck('getst')).data.currentRoomId, null);
});

test('takes a player back whose connection broke', async () => {
  await control('timers', { pacePercent: 20 });
  const player = await Player.signedIn(address);
  await player.join(await player.search([]));
  while (player.stream.length < 10) await once(player.room, 'gmsg.out');
  const lost = once(player.root, 'disconnect');
  const back = [once(player.game, 'connect.ok'), once(player.room, 'rconn.ok')];
  await control('cut', { player: (await player.me()).profile.id });
  assert.match((await lost)[0], /transport (close|error)/);
  await Promise.all(back);
  const { data } = await player.game.emitWithAck('getst');
  assert.equal(`/${data.currentRoomId}`, player.room.nsp);
  const first = once(player.room, 'gmsg.out');
  await player.command('rrdy');
  const [state] = await first;
  assert.deepEqual([state.msgId, state.type], [1, 15]);
  await player.command('rleav');
  await control('timers', { pacePercent: 1 });
});

test('lets only the last device in', async () => {
  const phone = await Player.signedIn(address);
  const told = once(phone.root, 'force_dc');
  const ended = once(phone.root, 'disconnect');
  const tablet = new Player(address, phone.token);
  assert.equal((await told)[0].reason, 'MultipleConnections');
  assert.equal((await ended)[0], 'io server disconnect');
});

test('keeps quiet connections, and is missed when it hangs', async () => {
  await control('timers', { pingInterval: 40, pingTimeout: 1000 });
  const player = await Player.signedIn(address);
  for (let pings = 0; pings < 5; ++pings) await once(player.root.io, 'ping');
  assert.ok(player.root.connected);
  const lost = once(player.root, 'disconnect');
  standin.kill('SIGSTOP');
  assert.equal((await lost)[0], 'ping timeout');
  standin.kill('SIGCONT');
  await once(player.root, 'connect.ok');
  await control('timers', { pingInterval: 25000, pingTimeout: 20000 });
});

test('knows its players after a restart', async () => {
  const player = await Player.signedIn(address);
  const { profile } = await player.me();
  const back = once(player.root, 'connect.ok');
  await stop();
  await start(new URL(address).port);
  await back;
  assert.equal((await player.me()).profile.id, profile.id);
});
