/** The names that users choose from, including those that users have added. */
export function lists() {
  // Each call builds new arrays, so names that `addTo` puts into one result don't show up in
  // another; whoever wants to keep them has to hold on to the same result. The sample events take
  // their types and special needs from the spellings used here, and `allows` compares such entries
  // exactly, so a name changed here has to change there as well.
  return {
    bloodGroups: ['A+', 'A-', 'B+', 'B-', 'AB+', 'AB-', 'O+', 'O-'],
    courses: [
      'AutoCAD',
      'Cloud Computing',
      'CNC Programming',
      'Cyber Security',
      'Data Analytics',
      'Digital Marketing',
      'Embedded Systems',
      'Full Stack Web Development',
      'Machine Learning',
      'Tally Prime with GST',
    ],
    degrees: degrees(),
    eventTypes: [
      'Art and Craft',
      'Blood Donation Camp',
      'Charity Run',
      'Classical Dance',
      'Conference',
      'Exhibition',
      'Food Festival',
      'Job Fair',
      'Music Concert',
      'Sports Tournament',
      'Stand-up Comedy',
      'Workshop',
      'Yoga and Wellness',
    ],
    languages: [
      'Assamese',
      'Bengali',
      'English',
      'French',
      'German',
      'Gujarati',
      'Hindi',
      'Japanese',
      'Kannada',
      'Malayalam',
      'Marathi',
      'Odia',
      'Punjabi',
      'Tamil',
      'Telugu',
      'Urdu',
    ],
    qualifications: [
      'SSLC',
      'Higher Secondary',
      'ITI',
      'Diploma',
      'B.A.',
      'B.Com.',
      'B.E.',
      'B.Sc.',
      'B.Tech.',
      'M.A.',
      'M.Com.',
      'M.E.',
      'M.Sc.',
      'MBA',
      'MBBS',
      'PhD',
    ],
    skills: [
      'Accounting',
      'C++',
      'Communication',
      'Graphic Design',
      'Java',
      'MS Excel',
      'PCB Design',
      'Public Speaking',
      'Python',
      'SolidWorks',
      'SQL',
      'Team Leadership',
      'Welding',
    ],
    specialNeeds: [
      'Autism Spectrum Disorder',
      'Blindness',
      'Cerebral Palsy',
      'Dwarfism',
      'Hearing Impairment',
      'Learning Disability',
      'Locomotor Disability',
      'Low Vision',
      'Muscular Dystrophy',
      'Speech and Language Disability',
    ],
  };
}

/**
 * Follows from what `lists` returns, so a list added there is part of the type at once. The names
 * are typed as plain strings, which leaves room for those that users add.
 */
export type Lists = ReturnType<typeof lists>;

/** Adds the names that the list doesn't have yet. */
export function addTo(list: string[], names: string[]): void {
  // Changes the list in place and appends, so added names come after the sorted ones. Each name is
  // checked against the list as it has grown so far: of "Rust" and "rust" in one call, only the
  // first is added.
  for (const name of names) {
    // Upper and lower case count as equal, and the spelling already in the list stays: "python"
    // adds nothing next to "Python". Other differences, such as an extra space, make a new name.
    if (!list.some((other) => other.toLowerCase() === name.toLowerCase())) list.push(name);
  }
}

/** From the highest level down, each degree with the subjects that it is taken in. */
function degrees() {
  // One entry for each degree, not for each level, so "UG" and "PG" occur several times. A subject
  // can occur under several degrees, as Physics does under PhD, M.Sc. and B.Sc., and therefore
  // doesn't identify one. The `qualifications` above are a separate list: a degree added here
  // doesn't appear there by itself.
  return [
    {
      level: 'PhD',
      degree: 'PhD',
      subjects: ['Chemistry', 'Computer Science', 'Economics', 'Mechanical Engineering', 'Physics'],
    },
    {
      level: 'PG',
      degree: 'M.E.',
      subjects: ['Computer Science', 'Power Systems', 'Structural Engineering', 'VLSI Design'],
    },
    { level: 'PG', degree: 'MBA', subjects: ['Finance', 'Human Resources', 'Marketing', 'Operations'] },
    { level: 'PG', degree: 'MCA', subjects: ['Computer Applications'] },
    { level: 'PG', degree: 'M.Sc.', subjects: ['Chemistry', 'Data Science', 'Mathematics', 'Physics'] },
    { level: 'PG', degree: 'M.Com.', subjects: ['Accounting', 'Banking'] },
    { level: 'PG', degree: 'M.A.', subjects: ['Economics', 'English', 'Tamil'] },
    {
      level: 'UG',
      degree: 'B.E.',
      subjects: [
        'Civil Engineering',
        'Computer Science',
        'Electrical and Electronics',
        'Electronics and Communication',
        'Mechanical Engineering',
      ],
    },
    {
      level: 'UG',
      degree: 'B.Tech.',
      subjects: [
        'Artificial Intelligence',
        'Biotechnology',
        'Chemical Engineering',
        'Information Technology',
      ],
    },
    {
      level: 'UG',
      degree: 'B.Sc.',
      subjects: ['Chemistry', 'Mathematics', 'Physics', 'Visual Communication'],
    },
    { level: 'UG', degree: 'BCA', subjects: ['Computer Applications'] },
    { level: 'UG', degree: 'B.Com.', subjects: ['Accounting', 'Banking', 'Corporate Secretaryship'] },
    { level: 'UG', degree: 'BBA', subjects: ['Business Administration', 'Logistics'] },
    { level: 'UG', degree: 'B.A.', subjects: ['Economics', 'English', 'History', 'Tamil'] },
    {
      level: 'Diploma',
      degree: 'Diploma',
      subjects: ['Automobile Engineering', 'Civil Engineering', 'Computer Engineering', 'Mechatronics'],
    },
    { level: 'ITI', degree: 'ITI', subjects: ['Electrician', 'Fitter', 'Plumber', 'Turner', 'Welder'] },
  ];
}
