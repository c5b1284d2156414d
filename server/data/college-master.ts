import type { CollegePlace, CollegeQuestion } from '../../api/college-choice';
import type { Digit } from '../../api/common';

/** A college of the master data. One that nobody has placed on the map has no position. */
export interface MasterCollege extends CollegePlace {
  clgid: string;
}

/** The colleges that users choose from, including those that users have added. */
export class CollegeMaster {
  readonly states = Object.keys(states);
  readonly colleges: MasterCollege[] = sampleColleges();
  private readonly added: Pick<CollegePlace, 'clgstt' | 'unvrstynm'>[] = [];

  universities(state: string): string[] {
    const added = this.added.filter(({ clgstt }) => clgstt === state).map(({ unvrstynm }) => unvrstynm);
    return [...(states[state]?.universities ?? []), ...added];
  }

  /** All districts of a state, because any university may have a college in each of them. */
  districts(state: string): string[] {
    return Object.keys(states[state]?.districts ?? {});
  }

  /** The name of the state authority, which ITIs and Diploma colleges have in place of a university. */
  authority(kind: 'ITI' | 'Diploma', state: string): string {
    return `${kind === 'ITI' ? 'DET' : 'DoTE'}-${states[state]?.short ?? ''}`;
  }

  in({ sttnm, unvrstynm, dist }: CollegeQuestion): MasterCollege[] {
    return this.colleges.filter(
      (college) =>
        college.clgstt === sttnm &&
        college.clgdstrct === dist &&
        sameUniversity(college.unvrstynm, unvrstynm),
    );
  }

  /** Finds a college by its id. Without an id, as for a college that a user has added, finds it by its name. */
  find(clgid: Digit | undefined, named: Omit<CollegePlace, 'location' | 'clglt' | 'clglng'>) {
    if (clgid) return this.colleges.find((college) => college.clgid === String(clgid));
    const question = { sttnm: named.clgstt, unvrstynm: named.unvrstynm, dist: named.clgdstrct };
    return this.in({ ...question, clgnm: '', clgid: '' }).find(
      ({ clgnm }) => clgnm.toLowerCase() === named.clgnm.toLowerCase(),
    );
  }

  /** Adds a college, or completes the one that is there. Without a pinned position, that one stays as it is. */
  enter({ clgstt, unvrstynm, clgdstrct, clgnm, location, clglt, clglng }: CollegePlace): MasterCollege {
    this.enterUniversity(clgstt, unvrstynm);
    let college = this.find('', { clgstt, unvrstynm, clgdstrct, clgnm });
    if (!college) {
      const clgid = String(Math.max(...this.colleges.map(({ clgid }) => Number(clgid))) + 1);
      college = { clgid, clgstt, unvrstynm, clgdstrct, clgnm, location: '', clglt: '', clglng: '' };
      this.colleges.push(college);
    }
    if (clglt && clglng) Object.assign(college, { clglt, clglng, location: location || college.location });
    return college;
  }

  enterUniversity(clgstt: string, unvrstynm: string): void {
    const known = [...this.universities(clgstt), 'DET', 'DoTE'];
    if (unvrstynm && !known.some((name) => sameUniversity(name, unvrstynm))) {
      this.added.push({ clgstt, unvrstynm });
    }
  }
}

/** Compares the authorities without their state, because students always send those of Tamil Nadu. */
function sameUniversity(one: string, other: string): boolean {
  const name = (text: string) => text.replace(/^(DET|DoTE)\b.*/, '$1').toLowerCase();
  return name(one) === name(other);
}

interface State {
  short: string;
  universities: string[];
  /** The districts, each with the position of its chief town. */
  districts: Record<string, [lat: number, lng: number]>;
}

const states: Record<string, State> = {
  'Andhra Pradesh': {
    short: 'AP',
    universities: ['Andhra University', 'Sri Venkateswara University'],
    districts: {
      Chittoor: [13.2172, 79.1003],
      Guntur: [16.3067, 80.4365],
      Visakhapatnam: [17.6868, 83.2185],
    },
  },
  Karnataka: {
    short: 'KA',
    universities: ['Bangalore University', 'University of Mysore', 'Visvesvaraya Technological University'],
    districts: {
      'Bengaluru Urban': [12.9716, 77.5946],
      'Dakshina Kannada': [12.9141, 74.856],
      Mysuru: [12.2958, 76.6394],
    },
  },
  Kerala: {
    short: 'KL',
    universities: ['Mahatma Gandhi University', 'University of Calicut', 'University of Kerala'],
    districts: { Ernakulam: [9.9816, 76.2999], Kozhikode: [11.2588, 75.7804], Thrissur: [10.5276, 76.2144] },
  },
  Puducherry: {
    short: 'PY',
    universities: ['Pondicherry University'],
    districts: { Karaikal: [10.9254, 79.838], Puducherry: [11.9416, 79.8083] },
  },
  'Tamil Nadu': {
    short: 'TN',
    universities: [
      'Anna University',
      'Bharathiar University',
      'Indian Institute of Technology Madras',
      'Madurai Kamaraj University',
      'University of Madras',
    ],
    districts: {
      Chengalpattu: [12.6819, 79.9888],
      Chennai: [13.0827, 80.2707],
      Coimbatore: [11.0168, 76.9558],
      Madurai: [9.9252, 78.1198],
      Salem: [11.6643, 78.146],
      Tiruchirappalli: [10.7905, 78.7047],
      Vellore: [12.9165, 79.1325],
    },
  },
};

const names = {
  university: ['Government College', 'College of Engineering', 'Institute of Technology', "Women's College"],
  DET: ['Government ITI', 'Don Bosco ITI', 'Industrial Training Centre'],
  DoTE: ['Government Polytechnic', 'Central Polytechnic', 'Sri Vidya Polytechnic'],
};

function sampleColleges(): MasterCollege[] {
  // The college of the sample users
  const colleges: MasterCollege[] = [
    {
      clgid: '6001',
      clgstt: 'Tamil Nadu',
      unvrstynm: 'Anna University',
      clgdstrct: 'Chennai',
      clgnm: 'Marina Engineering College',
      location: '14, Beach Road, Triplicane, Chennai, Tamil Nadu, 600005, India',
      clglt: 13.0569,
      clglng: 80.2787,
    },
  ];
  for (const [clgstt, { short, universities, districts }] of Object.entries(states)) {
    for (const [clgdstrct, [lat, lng]] of Object.entries(districts)) {
      const kinds: [string, string[]][] = [
        ...universities.map((name): [string, string[]] => [name, names.university]),
        [`DET-${short}`, names.DET],
        [`DoTE-${short}`, names.DoTE],
      ];
      kinds.forEach(([unvrstynm, list], kind) =>
        list.forEach((name, index) => {
          // The last of each kind is still to be placed on the map.
          const placed = index < list.length - 1;
          colleges.push({
            // Starts above the ids of the colleges on the map.
            clgid: String(8000 + colleges.length),
            clgstt,
            unvrstynm,
            clgdstrct,
            clgnm: `${name}, ${clgdstrct}`,
            location: placed ? `${3 + 7 * kind}, College Road, ${clgdstrct}, ${clgstt}, India` : '',
            clglt: placed ? lat + 0.01 * (index - 1) : '',
            clglng: placed ? lng + 0.008 * (kind - 2) : '',
          });
        }),
      );
    }
  }
  return colleges;
}
