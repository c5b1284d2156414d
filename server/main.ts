/*
 * Starts the server, prints one telephone number to sign in with for each part of the app, and
 * from then on shows the world's text messages on the console.
 */
import { startServer } from './server';

const { address, world } = await startServer(Number(process.env['PORT']));
const { shoppers, students, officers, eventUsers, bloodUsers, serviceCustomers } = world.people;

// An empty SHOWN_ADDRESS also falls back to the server's own address, because || skips empty text.
console.log(`
KeluApp runs at ${process.env['SHOWN_ADDRESS'] || address}

Sign in with one of these numbers. The one-time password arrives by itself and also stands here.
  ${shoppers[0].cusphone}  Shops
  ${students[0].mgsphn}  Colleges, as a student
  ${officers[0].plcphn}  Colleges, as a placement official
  ${eventUsers[0].cusphone}  Events
  ${bloodUsers[0].cusphone}  Blood
  ${serviceCustomers[0].srvccusphn}  Services

Whoever you write to answers after a few seconds. At a door, professionals, guests and donors show the last
six digits of their telephone numbers as their code.
`);

world.told = ({ phone, text }) => console.log(`SMS to ${phone}: ${text}`);
