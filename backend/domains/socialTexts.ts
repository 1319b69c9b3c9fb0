import type { Profile } from './social';

/** The members with a profile of their own: user name, name, face, description. Their ids begin with 1. */
export const people: [
  username: string,
  full_name: string,
  face: string,
  description: string,
  about?: Partial<Profile>,
][] = [
  ['maggie_t', 'Maggie Thornton', 'bob-1', 'Teaches reversing to anybody who asks. Hull, mostly.'],
  ['dev_chauhan', 'Dev Chauhan', 'short-2', 'Fridge work between the Midlands and Scotland.'],
  ['owen_p', 'Owen Pritchard', 'receding-3', 'Livestock, hills and too many sheep jokes.'],
  ['rosa_marsh', 'Rosa Marsh', 'long-4', 'New to Class 1. Be kind on the roundabouts.'],
  ['callum_f', 'Callum Fraser', 'short-5', 'Tramper. Home at weekends, if the ferries run.'],
  ['zofia_k', 'Zofia Kowal', '', 'Night trunks and podcasts.'],
  [
    'ann_reed',
    'Ann Reed',
    'tied-7',
    'Eighteen years behind the wheel, three lorries of my own.',
    // Following her needs a consent, which she gives at once.
    { phone: '', interests: [], approvesAtOnce: false },
  ],
  ['john_smith', 'John Smith', 'short-8', 'Early starts, sunrises and flasks of tea.'],
  ['ben_cole', 'Ben Cole', 'short-9', 'Runs nights out of Leeds and is always short of a driver.'],
  ['joan_price', 'Joan Price', 'bob-10', 'Car transporter. Yes, all eleven at once.'],
  ['winston_c', 'Winston Clarke', 'receding-11', 'Thirty years on tankers. Ask me about ADR.'],
  ['harpreet_g', 'Harpreet Gill', 'turban-12', 'Multi-drop in London. I know every loading bay.'],
  ['samira_h', 'Samira Hussain', 'scarf-13', 'Only for friends.', { isPrivate: true }],
  ['terry_lowe', 'Terry Lowe', '', '', { drovik: true }],
];

/** All other members, women and men in turns, like `hairOfCrowd` below. */
export const crowd = [
  ...['Alice Dunn', 'Marek Zielinski', 'Grace Holt', 'Tunde Bello', 'Fay Whitlock', 'Luke Barton'],
  ...['Nia Bowen', 'Pete Garside', 'Sally Thwaite', 'Imran Qureshi', 'Vera Hale', 'Joe Lister'],
  ...['Megan Pugh', 'Raj Solanki', 'Donna Keech', 'Stuart Laird', 'Hana Yusuf', 'Colin Mott'],
  ...['Jodie Finch', 'Andrei Munteanu', 'Bev Ackroyd', 'Kwame Mensah', 'Lorna Tait', 'Gary Sugden'],
  ...['Petra Novak', 'Ali Rezai', 'Wendy Croft', 'Sean Doyle', 'Carys Vaughan', 'Neil Hobson'],
];

export const hairOfCrowd = ['long', 'short', 'bob', 'receding', 'tied', 'short', 'bob', 'short'];

/** The posts, oldest first: author, age in hours, text, photos, place. Their ids begin with 1. */
export const posts: [
  username: string,
  hoursAgo: number,
  caption: string,
  photos?: string[],
  place?: string,
][] = [
  ['ann_reed', 1900, 'First day with my own name on the door. Slept about an hour.', ['road/dawn-1']],
  ['ann_reed', 1650, 'Note to self: the kettle draws more than the fridge. Flat battery at Tebay.'],
  ['ann_reed', 1500, 'Four trailers, one key that fits none of them. Monday.'],
  ['ann_reed', 1320, 'Snow over the Pennines. Slow and steady, everybody.', ['road/snow-4', 'road/snow-5']],
  ['winston_c', 1200, 'Ask before you fuel: which side is the AdBlue? You would be surprised.'],
  ['ann_reed', 1080, 'MOT passed first time. The bearded man with the torch even smiled.'],
  ['ann_reed', 950, 'Does anybody still use a paper map? Mine saved me in Wales today.'],
  ['ann_reed', 860, 'New tyres all round. My wallet is lighter than the trailer.', ['yard/tyre-good-8']],
  ['ann_reed', 760, 'A customer said thank you. I have written down the date.'],
  ['maggie_t', 700, 'Reversing tip: if you are not sure, get out and look. Nobody laughs at that.'],
  [
    'ann_reed',
    620,
    'Broken mirror at the depot gate. Nobody saw anything, of course.',
    ['yard/mirror-bad-11'],
  ],
  ['joan_price', 560, 'Eleven cars on, eleven cars off, no scratches. I will take that.', ['road/day-12']],
  ['ann_reed', 500, 'Best bacon roll in Yorkshire? I am asking for research.'],
  ['owen_p', 430, 'Two hundred lambs and one of them has opinions.', ['road/rain-14']],
  ['ann_reed', 380, 'Weekend. Boots off, phone off, me off.', ['road/dusk-15']],
  ['callum_f', 300, 'The ferry is late, so the whole deck is playing cards.'],
  ['harpreet_g', 280, 'Nineteen drops before noon. The twentieth had moved to another street.'],
  ['john_smith', 262, 'Fog at Shap, sun at Penrith. Same lorry, same hour.', ['road/rain-18', 'road/day-18']],
  ['samira_h', 250, 'Only my followers read this. Hello, both of you.', ['road/dusk-19']],
  ['zofia_k', 231, 'Night drivers: what do you listen to? I have run out of murders.'],
  ['dev_chauhan', 214, 'Fridge alarm at three in the morning. The yoghurts are fine. I am not.'],
  ['winston_c', 196, 'Thirty years without a spill. Today I dropped my tea.', ['road/day-22']],
  ['rosa_marsh', 171, 'Theory test done! Next stop: the big one. Any tips, @maggie_t?'],
  [
    'ben_cole',
    150,
    'A lamp costs four pounds. A prohibition costs a day. Check your lights.',
    ['yard/lights-bad-24'],
  ],
  [
    'owen_p',
    128,
    'A very narrow lane, a very wide tractor and a very long chat.',
    ['road/day-25'],
    'Bala, Gwynedd',
  ],
  ['joan_price', 110, 'Who designs services with six lorry spaces and forty for caravans?'],
  ['callum_f', 92, 'Moon over the A9. No filter, no traffic.', ['road/night-27'], 'Pitlochry, Perthshire'],
  ['harpreet_g', 74, 'If you park in a loading bay "for two minutes", I have a long horn.'],
  ['maggie_t', 58, 'Car park full of cones on Saturday at nine. Learners welcome, biscuits provided.'],
  ['dev_chauhan', 40, 'Curtain torn on a nail the size of a toothpick.', ['yard/curtain-bad-30']],
  [
    'joan_price',
    26,
    'Loaded before the rain came. Small victories.',
    ['road/rain-31'],
    'Doncaster, South Yorkshire',
  ],
  [
    'callum_f',
    21,
    'From Inverness to Dover in five pictures.',
    ['road/snow-32', 'road/rain-32', 'road/day-32', 'road/dusk-32', 'road/night-32'],
  ],
  [
    'ann_reed',
    17,
    'Thank you to whoever left a spare bulb on my step at the services. You know who you are.',
  ],
  [
    'zofia_k',
    12,
    'Free coffee for drivers at my usual stop until Friday. Bring your own cup, says the sign.',
  ],
  ['owen_p', 9, 'Does anybody know a quiet place to park on a Sunday night?', [], 'Carlisle, Cumbria'],
  [
    'reed_haulage',
    7.5,
    'Our new trailer is here. It will never be this clean again.',
    ['road/day-36', 'yard/plate-good-36'],
  ],
  [
    'dev_chauhan',
    5,
    'Walk-around check at half past five found this. Ten minutes now or a long wait on the hard shoulder.',
    ['yard/tyre-bad-37', 'yard/wing-bad-37', 'yard/lights-good-37'],
  ],
  ['ben_cole', 3, 'Diesel is down two pence near Leeds this week. Worth the detour, @ann_reed?'],
  [
    'rosa_marsh',
    1.2,
    'Passed my Class 1 this morning, first time! Thank you @maggie_t for every hour between those cones.',
  ],
  [
    'john_smith',
    0.4,
    'Sunrise on the M6. Some mornings the office window is hard to beat.',
    ['road/dawn-40'],
    'Lancaster, Lancashire',
  ],
];

/** The reposts, oldest first: by whom, of which post, age in hours. */
export const reposts: [username: string, post: number, hoursAgo: number][] = [
  ['maggie_t', 24, 140],
  ['callum_f', 19, 130],
  ['callum_f', 9, 90],
  ['john_smith', 33, 6],
  ['winston_c', 30, 3.6],
];

/** The number of likes of single posts, where it matters. */
export const likesOfPost: Record<number, number> = { 31: 4, 39: 23 };

/** The comments: author, post, age in hours, text, and the comment that it replies to. Their ids begin with 1. */
export const comments: [username: string, post: number, hoursAgo: number, text: string, parent?: number][] = [
  ['maggie_t', 33, 16.5, 'Drivers look after drivers.'],
  ['winston_c', 33, 16, 'It was not me, but I would have.'],
  ['ann_reed', 33, 15.8, 'Then the next tea is on me anyway, @winston_c.', 2],
  ['ann_reed', 35, 8.5, 'Behind the old mart. Quiet, and there is a tap.'],
  ['ben_cole', 39, 1.1, 'Congratulations! What was the reversing like?'],
  ['rosa_marsh', 39, 1.08, 'Terrifying, then easy, then over.', 5],
  ['maggie_t', 39, 1.05, 'She put it in the bay like a letter in a box.', 5],
  ['winston_c', 39, 1, 'Nobody forgets that bay.', 5],
  ['john_smith', 39, 0.95, 'I took three shunts on mine.', 5],
  ['dev_chauhan', 39, 0.9, 'Only three?', 5],
  ['joan_price', 39, 0.85, 'Wait until you do it with eleven cars on top.', 5],
  ['owen_p', 39, 0.8, 'Or with sheep giving advice.', 5],
  ['rosa_marsh', 39, 0.75, 'I will start with pallets, thank you.', 5],
  ['ben_cole', 39, 0.7, 'Pallets we have. Look at my advert, @rosa_marsh.', 5],
  ['callum_f', 39, 0.65, 'Hired before lunch. That is quick.', 5],
  ['zofia_k', 39, 0.6, 'Nights are quieter for a first month.', 5],
  ['harpreet_g', 39, 0.55, 'And nobody sees the shunts.', 5],
  ['ann_reed', 39, 0.5, 'Welcome to the club!'],
  ['winston_c', 40, 0.3, 'Beats any office. Mind the glare, though.'],
  ['terry_lowe', 33, 14, 'Good people, on those nights. Aren’t they, @ann_reed?'],
  ['john_smith', 38, 2.5, 'For two pence I would drive round the block. @ann_reed has bigger tanks.'],
  ['ann_reed', 23, 170, 'Breathe, and take the wide line.'],
  ['ann_reed', 28, 72, 'I have a longer one.'],
];

/** A thread under one post that has several pages. */
export const longThread = {
  post: 37,
  remarks: [
    'Good spot!',
    'That one would not have reached Scotch Corner.',
    'Same here last winter. Torch in the mirror pocket ever since.',
    'And this is why we walk round.',
    'My manager should see this.',
    'How many miles were on it?',
    'Ten minutes well spent.',
    'Ouch.',
  ],
  count: 24,
};

/** The job adverts: author, age in hours, text, and what became of it. Their ids begin with 1. */
export const adverts: [
  username: string,
  hoursAgo: number,
  title: string,
  description: string,
  about?: { status?: number; closedHoursAgo?: number; autoClose?: boolean; applicants?: string[] },
][] = [
  [
    'maggie_t',
    900,
    'Driving instructor, weekends',
    'Patience is more important than speed. Cones provided.',
    { status: 0, closedHoursAgo: 400, applicants: ['winston_c', 'joan_price'] },
  ],
  ['winston_c', 500, 'ADR tanker driver', 'Waits for the new contract to be signed.', { status: 2 }],
  [
    'reed_haulage',
    190,
    'Class 2 driver, days, York and Leeds',
    'Monday to Friday, home every night. A tidy lorry of your own, a helpful yard and no weekend calls. You load with a pump truck and see the same friendly customers each week. £15.50 an hour.',
    { autoClose: true, applicants: ['callum_f', 'zofia_k', 'rosa_marsh'] },
  ],
  [
    'ann_reed',
    100,
    'Holiday cover, two weeks in August',
    'Class 1, mostly motorway. The kettle stays in the lorry.',
    { applicants: ['terry_lowe'] },
  ],
  [
    'ben_cole',
    2,
    'Class 1 night driver, Leeds',
    'Trunking between Leeds and Carlisle, four nights on and three off. New passes are welcome; somebody rides with you for the first two weeks. £19 an hour.',
    { applicants: ['callum_f'] },
  ],
];

/** A member with more saved posts than a page shows, some of them by private profiles. */
export const keeper = { username: 'ben_cole', posts: [4, 12, 14, 16, 17, 18, 19, 20, 21, 22, 25, 27, 33] };

/** The posts that the demo's member likes. */
export const likedByMember = [28, 32, 37];
/** The profiles that the demo's member follows. */
export const followedByMember = ['john_smith', 'maggie_t', 'dev_chauhan', 'rosa_marsh', 'owen_p', 'zofia_k'];
/** The profiles that have asked to follow the demo's member, newest last. */
export const asksMember = ['harpreet_g', 'ben_cole'];
