import type { CareerPost, CollegeApi, CollegeEvent } from '../api/college';
import { same } from '../app/shared/codes';
import { isCareer } from '../app/shared/post-kinds';
import type { Answers } from './answers';
import { collegeRow, collegeTypes } from './data/colleges';
import { companyRow, requestKinds } from './data/companies';
import type { People } from './data/people';
import { addTo } from './data/lists';
import { type KeptPost, postRow } from './data/posts';
import { pictureFlags, posters } from './data/pick';
import { terms } from './data/terms';
import { changeNumber } from './sign-in';
import type { World } from './world';

export const college: Answers<CollegeApi> = {
  addqulfctn: ({ dgr }, { lists }) => {
    addTo(lists.qualifications, [dgr]);
    return {};
  },
  crplist: ({ ctg }) => ({ shopyData: ctg === 'crp' ? collegeTypes : requestKinds }),
  details: (list, { lists }) => {
    const names = { skllst: lists.skills, lng: lists.languages, crs: lists.courses }[list];
    return { detailDatas: names.map((Value) => ({ Value })) };
  },
  dgrData: ({ dgrgrdt }, { lists }) => ({
    shopyData: lists.degrees
      .filter(({ level }) => !dgrgrdt || level === dgrgrdt)
      .map(({ degree }) => ({ dgr: degree })),
  }),
  dgrgrdtData: (_, { lists }) => ({
    shopyData: unique(lists.degrees.map(({ level }) => level)).map((dgrgrdt) => ({ dgrgrdt })),
  }),
  dgrspclztnData: ({ clficspz }, { lists }) => {
    const names = (clficspz || []).map(({ dgr }) => dgr);
    const chosen = lists.degrees.filter(({ degree }) => !names.length || names.includes(degree));
    return {
      shopyData: unique(chosen.flatMap(({ subjects }) => subjects)).map((dgrspclztn) => ({ dgrspclztn })),
    };
  },
  emailvalidateplc: ({ plcphn }, { people }) => ({ Mail: officer(people, plcphn)?.verified }),
  emailvalidatestd: ({ mgsphn }, { people }) => ({ Mail: student(people, mgsphn)?.verified }),
  itvwdate: (sent, world) => {
    const near = world.search(sent);
    return {
      locations: world.town.posts
        .filter((post) => near(post.intrvwlat, post.intrvwlng))
        .filter((post) => world.comes(post.intrvwdt, post.enddt, sent.day))
        .filter((post) => !same(sent.filterctg, isCareer(post.ctg) ? 2 : 3))
        .map(postRow),
    };
  },
  itvwdatepply: ({ pstrid, mgsphn }, world) => {
    const post = world.post(pstrid);
    if (!post) return { requestData: [] };
    const own = isCareer(post.ctg) && world.find('pplycrprequest', { pstrid, mgsphn });
    return { requestData: own ? [postDetails(post, world), { status: 1 }] : [postDetails(post, world)] };
  },
  mgsregisterPush: () => ({}),
  mgstdntsrgs: ({ mgsphn, code }, world) => {
    const userData = student(world.people, mgsphn);
    return userData && world.takeCode(mgsphn, code) ? { userData } : {};
  },
  plcchngphneno: (sent, world) => {
    if (student(world.people, sent.plcphn)) return {};
    return changeNumber(world, sent, world.people.officers, 'plcphn', 'plcmntfcrid');
  },
  pclrqst: (sent, world) => world.keep('pclrqst', sent),
  pclrqstall: (sent, world) => world.keep('pclrqstall', sent),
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
  plcview: (sent, world) => {
    const near = world.search(sent);
    return {
      locations: world.town.companies
        .filter((company) => near(company.crplat, company.crplng))
        .filter((company) => !sent.ctgtxt || company.takes.includes(sent.ctgtxt))
        .map(companyRow),
    };
  },
  pplycrprequest: (sent, world) => {
    const { pstrid, mgsphn } = sent;
    if (!world.post(pstrid) || Number(pstrid) % 11 === 5) return { error: { text: 'noteligible' } };
    if (world.find('pplycrprequest', { pstrid, mgsphn })) return { error: { text: 'applied' } };
    return world.keep('pplycrprequest', sent);
  },
  qulfctndtl: (_, { lists }) => ({ qulfctnData: lists.qualifications.map((dgr) => ({ dgr })) }),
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
  stdchngphneno: (sent, world) => {
    if (officer(world.people, sent.mgsphn)) return {};
    return changeNumber(world, sent, world.people.students, 'mgsphn', 'mgsid');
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
  vntppldrnt: ({ vntid, mgsphn }, world) => ({
    requestData: mgsphn ? world.find('pplycrprequest', { pstrid: vntid, mgsphn })?.sent : undefined,
  }),
  vntstdview: (sent, world) => {
    const near = world.search(sent);
    return {
      locations: world.town.colleges
        .filter((college) => near(college.clglt, college.clglng))
        .filter((college) => !sent.crprtctgtxt || college.type === sent.crprtctgtxt)
        .map((college) => collegeRow(college, sent))
        .filter(({ COUNT }) => COUNT),
    };
  },
};

function unique(names: string[]): string[] {
  return [...new Set(names)];
}

function student({ students }: People, phone: string) {
  return students.find(({ mgsphn }) => mgsphn === phone);
}

function officer({ officers }: People, phone: string) {
  return officers.find(({ plcphn }) => plcphn === phone);
}

function postDetails(post: KeptPost, world: World): CareerPost | CollegeEvent {
  const index = Number(post.pstrid);
  const owner = {
    jbid: `J${index}`,
    clgid: '1',
    crpid: `7${index}`,
    crpphone: String(9840060000 + (index % 100)),
    stdntyop: '2027',
    ctg: post.ctg,
    startdt: post.startdt,
    enddt: post.enddt,
  };
  if (isCareer(post.ctg)) {
    return {
      ...owner,
      pstrid: post.pstrid,
      stdctg: index % 7 === 6 ? '2' : '0',
      ...pictureFlags(`clg_accets/stdpstr_imgs/${index}`, posters),
      reqcontent: 'Bring your certificates and a pen. Freshers are welcome.',
      intrvwdt: post.intrvwdt,
      slry: post.ctg === 'prjctwrk' ? 'NA' : post.ctg === 'prtmjb' ? '120' : '25000',
      prmnthrwk: post.ctg === 'prtmjb' ? 'prhr' : 'prmnth',
      drtn: post.ctg === 'plcmnt' ? 'NA' : '3',
      durmnthrwk: 'Months',
      crpname: post.crpname,
      ntrvwvnu: post.ntrvwvnu,
    };
  }
  return {
    ...terms(world, index, index % 2 === 0, owner.crpphone),
    ...pictureFlags(`clg_accets/stdvntpstr_imgs/${index}`, posters),
    ...owner,
    vntid: post.pstrid,
    stdctg: '1',
    reqcontent: `Students of all colleges meet at ${post.crpname}.`,
    vntdt: post.intrvwdt,
    plcclgname: post.crpname,
    plcmntfcrid: `6${index}`,
    plcphn: owner.crpphone,
    clgmplctn: post.ntrvwvnu,
  };
}
