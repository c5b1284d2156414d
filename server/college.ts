import type { CollegeApi } from '../api/college';
import type { Answers } from './answers';
import type { People } from './data/people';
import { addEntries } from './data/pick-lists';

export const college: Answers<CollegeApi> = {
  addqulfctn: (entry, { pickLists }) => {
    addEntries(pickLists.qualifications, 'dgr', [entry]);
    return {};
  },
  mgsregisterPush: () => ({}),
  mgstdntsrgs: ({ mgsphn, code }, world) => {
    const userData = student(world.people, mgsphn);
    return userData && world.takeCode(mgsphn, code) ? { userData } : {};
  },
  plclogin: ({ plcphn }, { people }) => ({ userData: officer(people, plcphn) }),
  plcmntffcr: ({ plcphn }, { people }) => ({ plcmntData: officer(people, plcphn) }),
  plcmntffcrrgs: ({ plcphn, code }, world) => {
    const userData = officer(world.people, plcphn);
    return userData && world.takeCode(plcphn, code) ? { userData } : {};
  },
  plcregisterPush: () => ({}),
  plcupdotp: ({ plcphn, hashcode }, world) => {
    if (student(world.people, plcphn) || officer(world.people, plcphn)) return {};
    world.sendCode(plcphn, hashcode);
    return { usersData: { yourphone: plcphn } };
  },
  qulfctndtl: (_, { pickLists }) => ({ qulfctnData: pickLists.qualifications }),
  regCheck: ({ cusphone, hashcode, ppl }, world) => {
    if (String(ppl) === '1' && officer(world.people, cusphone)) return { plcmntData: {} };
    if (String(ppl) === '2' && student(world.people, cusphone)) return { stdntData: {} };
    world.sendCode(cusphone, hashcode);
    return { usersData: { cusphone } };
  },
  sendotp: ({ cusphone, hashcode }, world) => {
    world.sendCode(cusphone, hashcode);
    return { usersData: { cusphone } };
  },
  stdlogin: ({ mgsphn, ctg }, { people }) => {
    const found = student(people, mgsphn);
    return { userData: found && String(found.stdctg) === String(ctg) ? found : undefined };
  },
  stdnt: ({ mgsphn }, { people }) => ({ stdntData: student(people, mgsphn) }),
  stdupdotp: ({ mgsphn, hashcode }, world) => {
    if (student(world.people, mgsphn) || officer(world.people, mgsphn)) return {};
    world.sendCode(mgsphn, hashcode);
    return { usersData: { yourphone: mgsphn } };
  },
};

function student({ students }: People, phone: string) {
  return students.find(({ mgsphn }) => mgsphn === phone);
}

function officer({ officers }: People, phone: string) {
  return officers.find(({ plcphn }) => plcphn === phone);
}
