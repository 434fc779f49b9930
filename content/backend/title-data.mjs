// Writes title-data.json, skills.json and neighborhoods.json: `node content/backend/title-data.mjs`.
// Cities, skills and styles come from content/lists; the rules by which tables grow stand here.
import {readdirSync, readFileSync, writeFileSync} from 'node:fs';

const list = name => JSON.parse(readFileSync(new URL(`../lists/${name}.json`, import.meta.url)));
const write = (name, data) => {
  // One row a line, so that a changed number shows as one changed line.
  const rows = (value, depth) => {
    const entries = Array.isArray(value) ? value.map(v => ['', v]) : Object.entries(value ?? {}).map(([k, v]) => [`"${k}": `, v]);
    if (depth === 0 || typeof value !== 'object' || JSON.stringify(value).length < 150) return JSON.stringify(value);
    const [open, close] = Array.isArray(value) ? '[]' : '{}';
    const pad = '  '.repeat(4 - depth);
    return `${open}\n${entries.map(([k, v]) => `${pad}${k}${rows(v, depth - 1)}`).join(',\n')}\n${pad.slice(2)}${close}`;
  };
  writeFileSync(new URL(`${name}.json`, import.meta.url), rows(data, 3) + '\n');
};

const cities = list('cities').cities.map(city => city.key);
const plans = readdirSync(new URL('../lists/plans', import.meta.url)).sort()
  .map(file => readFileSync(new URL(`../lists/plans/${file}`, import.meta.url), 'utf8'));
const skills = list('skills');
const styles = list('styles');
const rooms = list('rooms').kinds.filter(kind => kind.code !== 'ST').map(kind => kind.type);

const round = number => Math.round(number * 1000) / 1000;
const byCity = value => Object.fromEntries(cities.map((city, i) => [city, value(i)]));
const perCity = value => cities.map((_, i) => value(i));
const byNumber = values => Object.fromEntries(values.map((value, i) => [i + 1, value]));
const step = (i, ...from) => 2 + from.filter(first => i >= first).length;  // 2, and one more from each city on
const digits = (number, length) => String(number).padStart(length, '0');
const reward = (type, subType, details = {}, extra = {}) => ({type, subType, details, ...extra});
const hearts = amount => reward('currency', 'hearts', {amount});
const capital = amount => reward('currency', 'capital', {amount});

const housesToFlip = i => step(i, 1, 5, 12);
// The middle of a city. Whoever earned nothing in the first one can't buy in the second, and later ones grow as
// fast as the capital of somebody who works with sense.
const housePrice = i => i === 0 ? 60000 : 1000 * Math.round(84 * 1.32 ** (i - 1));
// Work grows dearer a little more slowly, since better skills make it dearer too.
const workPrice = i => i === 0 ? 1 : round(1.15 * 1.24 ** (i - 1));
// What buys as much of a house there as the amount does in the first city.
const worth = (i, amount) => 100 * Math.round(amount * housePrice(i) / housePrice(0) / 100);

// --- the road to the next city ---------------------------------------------------------------------------------

const firstCards = {
  waco: [[1, reward('lootbox', 'colorLootbox')], [1, reward('feature', 'moneyTrees')]],
  kansas_city: [[1, reward('feature', 'dailyGifts')], [2, reward('feature', 'tier2Skills')]],
  phoenix: [[1, reward('feature', 'houseRush')],
    [2, reward('feature', 'firstBooster', {}, {extraRewards: [reward('firstBooster', '', {rarity: 'common'})]})]],
  salt_lake_city: [[1, reward('feature', 'specialEvents')], [2, reward('feature', 'guildCreation')]],
  san_diego: [[1, reward('feature', 'pollingPlace')], [2, reward('lootbox', 'allLootbox')]],
};
// Each later city has something of its own for gardens and rooms; furniture goes by its number.
const souvenirs = {seattle: 'gnome', chicago: 'barbecue', new_york: 'bench', new_orleans: 'swing', miami: 'flamingos',
  london: 'topiary', dublin: 'well', lisbon: 'birdbath', valencia: 'fountain', marseille: 'hammock', hamburg: 'wheelbarrow',
  oslo: 'doghouse', budapest: 'pool', athens: '16006', naples: '15014', kyoto: 'lantern', sapporo: 'trampoline'};
const souvenir = (propId, gift) => propId ? reward('prop', '', {propId}, {extraRewards: [gift]}) : gift;
const laterCards = i => [[1, souvenir(souvenirs[cities[i]], hearts(20 + 5 * i))], [2, reward('booster', '', {rarity: i < 12 ? 'common' : 'rare'})],
  [3, reward('lootbox', 'allLootbox')]];
const cityRoad = i => {
  const next = cities[i + 1];
  const last = [housesToFlip(i), next ? reward('city', next) : hearts(500)];
  return [...(firstCards[cities[i]] ?? laterCards(i)), last].map(([amountToUnlock, card]) =>
    ({...card, amountToUnlock, extraRewards: card.extraRewards ?? []}));
};

// --- missions --------------------------------------------------------------------------------------------------

const task = (hearts, capital, action, threshold = '') => ({hearts, capital, action, threshold});
const daily = (hearts, capital, action, group, quantityRange, multiplier = 1) =>
  ({hearts, capital, action, group, multiplier, quantityRange});
const inSomeCity = mission => ({...mission, cityShare: 0.4});  // how many of them ask for a certain city

const mainMissions = {
  TASK0000: task(5, 1000, 'renovation'), TASK0001: task(5, 1000, 'clearProblems'),
  TASK0002: task(5, 1500, 'clearNeedsImprovements'), TASK0003: task(5, 1500, 'clearStaging'),
  TASK0004: task(10, 2000, 'sellHouse'),
  MULT0001: task(10, 5000, 'buyHouse'),
  TUT00001: task(5, 0, 'tutorial'), TUT00002: task(5, 0, 'tutorial'), TUT00003: task(5, 0, 'tutorial'),
  VOT10000: task(5, 0, 'voting'), SUB10000: task(10, 0, 'showcase'),
};
list('prices').capitalMilestones.forEach((threshold, i) => {
  const text = `Own ${threshold.toLocaleString('en')} in capital`;
  mainMissions[`CAPI${digits(i + 1, 4)}`] = {...task(10 + 5 * i, 0, 'sellHouse', String(threshold)),
    ID: `CAPI${digits(i + 1, 4)}`, Description: text, FullDescription: text};
});
for (const {id, tier = 1, store} of skills) {
  if (!store) mainMissions[`SK${tier - 1}${id}`] = task(5 * tier, 500 * tier, 'renovation');
}
for (const {skill, tier} of styles) if (tier === 3) mainMissions[`SK2${skill}`] = task(15, 1500, 'renovation');

// The week asks for more of the same than a day.
const bonusMissions = {}, weeklyMissions = {};
perCity(i => {
  const price = housePrice(i);
  const sales = {[`CAPP${digits(i + 1, 4)}`]: [i + 1, `,${worth(i, 5000)}`],
    [`CAPO${digits(i + 1, 4)}`]: [i + 1, `,${Math.round(price * 1.2)}`], [`FLP${digits(i + 1, 5)}`]: [i + 2, '']};
  for (const [id, [group, what]] of Object.entries(sales)) {
    bonusMissions[id] = daily(5, worth(i, 1500), 'sellHouse', group, `1,2${what}`);
    weeklyMissions[id] = daily(15, worth(i, 5000), 'sellHouse', group, `3,5${what}`);
  }
  bonusMissions[`SUB${digits(i, 5)}`] = daily(8, worth(i, 1000), 'showcase', i + 1, '1,1');
});
// Styles, skills and votes pay in hearts, which buy as much in every city.
// A style is asked for once a city sells it; a newcomer finds only three houses for sale.
const cityTable = list('cities').cities, newcomersHouses = [13, 15, 23].map(lot => cityTable[0].houses[lot]);
plans.forEach((plan, i) => {
  const [, style] = plan.match(/^style (.+)$/m), lands = plan.match(/^lands (.+)$/m)?.[1].split(' ');
  const firstCity = lands ? cityTable.findIndex(({land}) => lands.includes(land)) : newcomersHouses.includes(i + 1) ? 0 : 1;
  bonusMissions[`STY${digits(i + 1, 5)}`] = inSomeCity(daily(7, 0, 'sellHouse', firstCity + 1, `1,1,${style}`));
  weeklyMissions[`STY${digits(i + 1, 5)}`] = daily(18, 0, 'sellHouse', firstCity + 1, `2,3,${style}`);
});
for (const {id} of skills) {
  bonusMissions[`RTH${id}`] = inSomeCity(daily(5, 0, 'renovation', 1, '2,4'));
  weeklyMissions[`RTH${id}`] = daily(16, 0, 'renovation', 1, '8,12');
}
bonusMissions.VOT00001 = daily(8, 0, 'voting', 1, '1,1');

const prize = (type, amount) => type === 'capital' ? {type, scaled: true, amount: [perCity(i => worth(i, amount))]} :
  {type, scaled: false, amount};
const goal = (type, amount, quantity, second) => ({reward: prize(type, amount),
  ...(second && {secondaryReward: prize(...second)}), requirement: {scaled: false, quantity}});
const persistentDailyMissions = {
  DLY00001: goal('elbowgrease', 150, 3), DLY00002: goal('capital', 500, 3), DLY00003: goal('capital', 1000, 1, ['hearts', 2]),
  DLY00004: goal('reputationPoints', 10, 5), DLY00005: goal('reputationPoints', 20, 1, ['hearts', 2]), DLY00006: goal('hearts', 2, 3),
  DLY00007: goal('elbowgrease', 200, 2, ['capital', 300]), DLY00008: goal('capital', 500, 1), DLY00009: goal('elbowgrease', 150, 2),
  DLY00010: goal('elbowgrease', 200, 1), DLY00011: goal('capital', 300, 1),
  DLY99999: {reward: {type: 'hearts', scaled: true, amount: [[5], [8], [12]]}, requirement: {scaled: false, quantity: 5}},
};

// Three levels a tier, with one to three stars.
const achievementTargets = {
  OPNV0: [3, 15, 50], HSLD0: [1, 3, 5], HSLD1: [10, 15, 20], HSLD2: [30, 40, 50], HSLD3: [75, 100, 150],
  LANV0: [1, 3, 5], LANV1: [8, 12, 16], LANV2: [20, 25, 30], COLL0: [5000, 25000, 100000],
  NETW0: [10000, 100000, 1000000],
  CITY0: [2, 3, 4], CITY1: [5, 6, 7], CITY2: [8, 9, 10], CITY3: [11, 12, 13], CITY4: [14, 15, 16], CITY5: [17, 18, 19],
  CITY6: [20, 21, 22],
  QFXP0: [3, 10, 25], QFXP1: [50, 75, 100], QFXP2: [150, 200, 250], QFXP3: [350, 500, 750],
  // Levels of the mini-games, but boards in carpentry.
  ...Object.fromEntries(['PMXL', 'CONL', 'CIRL', 'PUZL'].flatMap(game =>
    [[`${game}0`, [1, 3, 5]], [`${game}1`, [8, 10, 12]]])),
  CARL0: [10, 22, 36], CARL1: [70, 120, 160],
};
const achievements = {};
for (const [head, targets] of Object.entries(achievementTargets)) {
  targets.forEach((achievement, i) => {
    achievements[`${head}${digits(i + 1, 3)}`] = {achievement, stars: i + 1, reward: 5 * (i + 1) * (1 + Number(head[4])),
      nextId: i + 1 < targets.length ? `${head}${digits(i + 2, 3)}` : ''};
  });
}

// --- mini-games ------------------------------------------------------------------------------------------------

const reductions = {
  timerReductions0: {1: 1},
  timerReductions1: byNumber([0.25, 0.5, 1]),
  timerReductions2: byNumber([0.2, 0.4, 0.6, 0.8, 1]),
  timerReductions3: byNumber([0.15, 0.2, 0.3, 0.4, 0.55, 0.65, 0.85, 1]),
  timerReductions4: byNumber([0.15, 0.2, 0.3, 0.4, 0.5, 0.6, 0.7, 0.8, 0.9, 1]),
};
const miniGameData = {
  tickets: [[[5, 20, 0], [10, 35, 1], [25, 80, 5]].map(([amount, heartsCost, bonus]) => ({amount, heartsCost, bonus}))],
  paintMixing: reductions,
  carpentry: {...reductions, levelThresholds: byNumber([10, 16, 22, 28, 36, 45, 55, 70, 90, 120]),
    speedMultipliers: byNumber([1.2, 1.2, 1.3, 1.4, 1.5, 1.6, 1.8, 2, 2.2, 2.2]),
    milestoneSpeedMultipliers: byNumber(Array(10).fill(3))},
  concentration: {...reductions, timerReductions0: byNumber([0.5, 1]),  // its first lesson counts two levels
    timeBonuses: byNumber([10, 12, 14, 16, 18, 22, 30, 40, 50, 60])},
  circuit: {...reductions, levelDurations: byNumber([30, 30, 40, 40, 50, 50, 50, 60, 60, 60]),
    boards: byNumber([
      {r: 4, c: 5, board: "LIIIWILIILBILIIIILII"},
      {r: 4, c: 5, board: "ILIILILIWDLLIILLIIIL"},
      {r: 5, c: 5, board: "CLLLIIIILLIILLLLILZILLILI"},
      {r: 5, c: 6, board: "ILLIDILLIILLLILIIILIZLILLILLII"},
      {r: 6, c: 6, board: "LLILIIBILLLIIIIIILLILIIWLLLIIILILILI"},
      {r: 6, c: 7, board: "YIIILIILLTTLLLIIILLILIIILLIWLTIILIITLLIAIL"},
      {r: 7, c: 7, board: "ILLIIIDLLLIILLILILIITILLLWILLITIILILTIIWLLTILLILI"},
      {r: 7, c: 8, board: "TITAILILIITLLIIIILLLTLLLTLILLLILLLLIIXTWLLIILLLIIILLLIWL"},
      {r: 8, c: 8, board: "ILIITILLLIITTILIIIILILLWIILLLILILTIIILIILIILILLIDIIIZIIILLLLTWIL"},
      {r: 8, c: 9, board: "ITTCTTLITLZILLLILTTTLTLILLTITLIILTTLTTLITLLIIILTIIIITTLLLLTTYTTTTLIIITXX"},
    ])},
  jigsaw: {...reductions, levelDurations: byNumber([30, 30, 40, 40, 40, 50, 55, 60, 65, 70])},
};

// --- store, people, events -------------------------------------------------------------------------------------

const storePrices = {allLootbox: 60, colorLootbox: 40, createGuild: 100};
for (const {id, store} of skills) if (store) storePrices[id] = 200;
for (const {skill, store, tier = 1} of styles) if (store) storePrices[skill] = 200 + 50 * (tier - 1);
for (const {skill} of styles) storePrices[`${skill}_playroom`] = 60;

Object.assign(storePrices, {gnome: 20, mailbox: 25, flamingos: 25, lantern: 30, birdbath: 30, bench: 40, topiary: 40,
  wheelbarrow: 45, barbecue: 50, hammock: 60, swing: 60, doghouse: 70, pool: 80, trampoline: 90, well: 110, fountain: 150});

// Furniture that comes free with the real piece from the partner's shop, or for hearts; the first is featured.
const partnerPieces = {8010: 180, 1005: 200, 10012: 120, 16006: 90, 15014: 140, 38002: 60};
Object.assign(storePrices, partnerPieces);
const ravurerProps = ['8010', '1005', '10012', '16006', '15014', '38002'].map(propId => ({propId, offerId: `partner_${propId}`,
  startTime: 0, endTime: 4102444800000, tag: 'phygital', details: {propType: 'interior', colors: [0, 1]}}));
// A lesson gives newcomers a lamp, which another one puts on a nightstand.
ravurerProps.push({propId: '3010', offerId: 'ravurerTutorial', startTime: 0, endTime: 0, tag: 'tutorial',
  details: {propType: 'interior', colors: [0, 1]}});

// The first house paint, a newcomer's first job, is worth a level.
const experience = [0, 200, 600, 1300, 2200, 3300, 4500, 6000, 8000, 10500, 13500, 17000, 21000, 26000, 32000, 40000];
const levels = itemCap => experience.map((exp, level) => ({exp, itemCap: itemCap(level)}));
const colors = Object.fromEntries([2, 3, 4, 5, 6].map(level => [level, {colors: [
  {skillName: '', level: 1, colorIndex: level, itemId: '', room: '', isMultiLevel: true, tier2Plus: false}]}]));

const week = [hearts(5), capital(1000), reward('ticket', 'ticket', {amount: 3}),
  reward('currency', 'elbowgrease', {amount: 500}), hearts(10),
  reward('booster', 'elbowGreasePowerUps', {id: 'time_based_increased_elbow_grease', rarity: 'common'}),
  reward('lootbox', 'colorLootbox')];
const firstDays = [hearts(10), capital(2500), reward('prop', '', {propId: 'mailbox'}),
  reward('ticket', 'ticket', {amount: 5}), hearts(20),
  reward('booster', 'renovationPowerUps', {id: 'time_based_rush_renovation', rarity: 'rare'}),
  reward('lootbox', 'allLootbox')];

const talk = [
  ['Tavik', 'Happy', 'Welcome to House Rush! Once a day you can win elbow grease here.'],
  ['Oslen', 'Happy', 'Every card in this deck has its place on the board.'],
  ['Tavik', 'Happy', 'Fill a row, a column or a diagonal, and you win. You have 14 picks.'],
  ['Oslen', 'Happy', 'Just tap any card. Trust your luck!'],
  ['Tavik', 'Happy', 'Ooh! Only one picture is missing for a line. It glows!'],
  ['Oslen', 'Happy', 'A line! The first prize is yours.'],
  ['Tavik', 'Happy', 'And you still have picks left. A second line brings even more!'],
  ['Oslen', 'Happy', 'Just one more picture for the big prize!'],
  ['Tavik', 'Happy', 'Two lines! That is a real House Rush.'],
  ['Oslen', 'Happy', 'Come back every day. The game is free.'],
  ['Tavik', 'Happy', 'And now take your prize. Your houses are waiting!'],
].map(([Speaker, Emoji, Copy], i) => ({ID: `HR_${digits(i + 1, 2)}`, Characters: 'Both', Speaker, Emoji, Copy}));

const tiers = ['Bronze', 'Silver', 'Gold', 'Platinum', 'Emerald', 'Diamond', 'Diamond'];
const reputation = [0, 100, 250, 500, 900, 1500, 2300, 3300, 4500, 6000, 8000, 10500, 13500, 17000, 21000, 26000, 32000,
  40000, 50000, 65000, 85000];

write('title-data', {
  ProgressionTable: perCity(i => ({city: i + 1, workers: step(i, 2, 5, 10), baseSoftPerHouse: 600 + 60 * i,
    maxCap: 1500 * (i + 1), timeCap: 1, timeMultiplier: 1, housesToFlip: housesToFlip(i)})),
  RenovationTimers: perCity(i => ({Neighborhoodlevel: String(i + 1), Small: 60 * (i + 1), Medium: 120 * (i + 1),
    Large: 180 * (i + 1), XLarge: 240 * (i + 1), Modifier: 1.5})),
  TimersModifier: {waco: [0.1, 0.5, 1]},
  OverrideTimers: {},
  ProblemAreasScaling: {Problemareasscaling: cities.flatMap((_, i) => [1, 2, 3].map(place => ({N: 3 * i + place,
    T: 'PAM01,PAM02,TIL01,CAR01,ELE01,SPE01', M: 4, I: 3, C: 0.6, P: `${workPrice(i)},${workPrice(i)}`})))},
  OfferData: {
    targetListPricePercentageArray: cities.flatMap((_, i) => Array(3).fill(i === 0 ? 1.08 : 1.1)),
    biddingWarData: {
      War: {Bidding: {Odd: [35, 45, 50, 65], MaxPricePct: 150, TopOfferPct: [1, 3], IncrementPct: [1, 3]},
        BidCountRange: [3, 10], SkipButtonWarViewCount: 5, StarRequired: 0, PriceAboveTargetCondition: perCity(i => step(i, 0, 4, 10))},
      PreWar: {InitialOfferPerCityMin: [4, 3], InitialOfferPerCityMax: [4, 4], InitialOfferOddPerCityMin: [50, 75],
        InitialOfferOddPerCityMax: [50, 25], InitialOffersForceBelowTargetRange: 10},
      Background: {RaiseRangeForceWar: 10, LowerRangeForceNoWar: 10, ExpiredWarLowerOfferCount: [1, 2],
        ForceWarModifier: 150, ForceWarMult: [4, 3, 2, 1.5, 1],
        NotificationTime: {Min: [10, 20], Max: [20, 40], ExpireTime: 15, FinalNotice: 5}},
    },
  },
  CityOfferIncreaseRateMap: {CityOfferIncreaseRateMap: perCity(() => 1)},
  ThreeStarBlitzValues: {elbowGreaseCostModifier: 10, timeCostModifier: 0.5, heartsCost: 1},
  Levelexp: {Tier1And2: levels(() => 0), Tier3: levels(() => 0), Staging: levels(level => 2 + 2 * level)},
  SkillProgressionColorUnlock: {construction: colors, staging: {}},
  CityUnlockProgression: byCity(cityRoad),
  SlotData: {slot_5: 50, slot_6: 100, slot_7: 200, slot_8: 400, resetColorSlot: 50, maxSlots: 8, maxRoomSlots: 7},
  MoneyTrees: {coolDownInterval: 21600000, rewards: byCity(i => worth(i, 500))},
  WorkerValueChange: 7,
  InstantAds: false,
  MultipleHouseBoost: 25000,
  AdsRushTime: perCity(i => ({city: i + 1, time: 1800000})),

  MainMissions: mainMissions,
  BonusMissions: bonusMissions,
  WeeklyMissions: weeklyMissions,
  MissionCityMultiplier: perCity(i => ({id: cities[i], quantityMultiplier: 1, materialMultiplier: 1,
    cityBasedMultiplier: round(1 + 0.1 * i)})),
  persistentDailyMissions,
  Achievements: achievements,
  LoginBonus: {weekly: {rewards: week, endTime: 0, dailyResetTime: 0}, newPlayer: {rewards: firstDays, endTime: 0, dailyResetTime: 0}},
  DailyGifts: {coolDownInterval: 7200000},
  HouseRush: {rewards: byCity(i => ({0: 50 * (i + 1), 1: 100 * (i + 1), 2: 200 * (i + 1)}))},
  CityUnlockDialog: talk,

  HeartsPackages: {Pinch_of_Hearts: 80, Handful_of_Hearts: 200, Bottle_of_Hearts: 450, Basket_of_Hearts: 1000,
    Crate_of_Hearts: 2300, Truckload_of_Hearts: 5000,
    // only in offers for a limited time
    Kettle_of_Hearts: 650, Planter_of_Hearts: 1000, Delivery_Box_of_Hearts: 650, Cauldron_of_Hearts: 1000,
    Stocking_of_Hearts: 1300},
  BundlesPackages: {starter_bundle: [hearts(300), reward('ticket', 'ticket', {amount: 5})],
    Busload_of_Hearts: [hearts(1500), reward('ticket', 'ticket', {amount: 10})]},
  ProductPrices: {Pinch_of_Hearts: 199, Handful_of_Hearts: 499, Bottle_of_Hearts: 999, Basket_of_Hearts: 1999,  // cents
    Crate_of_Hearts: 3999, Truckload_of_Hearts: 7999, Kettle_of_Hearts: 999, Planter_of_Hearts: 1399,
    Delivery_Box_of_Hearts: 999, Cauldron_of_Hearts: 1399, Stocking_of_Hearts: 1999, Busload_of_Hearts: 1999,
    starter_bundle: 299},
  StoreData: {storePrices, storeInfo: {stagingTimeOfferWorkersThreshold: 2,
    stagingTimeOfferSkillPrerequisite: {SCL03: 'SCL01', SCO03: 'SCO01'}}, limitedTimeOffers: []},
  Workers: Object.fromEntries([0, 0, 100, 250, 500, 900, 1500, 2200, 3000, 4000].map((price, i) => [`Worker_${i + 1}`, price])),
  MiniGameData: miniGameData,
  PowerUpStats: {time_based_rush_renovation: [2, 3, 4, 5], time_based_better_offers: [0.05, 0.1, 0.15, 0.2],
    time_based_increased_elbow_grease: [1.5, 2, 2.5, 3], time_based_increased_clout: [0.1, 0.2, 0.3, 0.5],
    time_based_infinite_tickets: [1800000, 3600000, 7200000, 14400000], time_based_guild_worker: [1, 1, 1, 1]},
  AmazonData: {enabled: {Android: false}},
  RavurerData: {enabled: {Android: true}, IAMEnabled: {Android: true}, trial: true, ravurerProps, ravurerRushCooldown: 86400000,
    ravurerExternalBrowserSubstrings: [], giftPopupConfig: {copyVariant: '', buyInRealLifeButtonEnabled: false,
      closeButtonEnabled: false, usePhotoRealisticProductImage: false}},
  Share: {subject: 'Casmora', title: 'Casmora', link: ''},

  TasteMakerRank: reputation.map((reputationPoints, i) =>
    ({tierName: tiers[Math.floor(i / 3)], rankName: ['Agent', 'Stylist', 'Designer'][i % 3], reputationPoints})),
  VoteData: {initialVoteCount: 10, maxSubmissionKeys: 5, pairsCountInVoteSet: 5, maxDailyVoteSets: 5,
    potentialAnteValueMultiplier: 3, potentialSubmissionReputationPointsRewardMultiplier: 2,
    potentialSubmissionReputationPointsReward: 100, normalVotingDuration: 14400000, cloutEventVotingDuration: 7200000,
    anteSystem: byCity(() => [0.1, 0.25, 0.5])},
  GuildData: {
    guildLevels: [0, 100000, 300000, 700000, 1500000].map((capitalThreshold, i) =>
      ({maxMemberCount: 20 + 5 * i, capitalThreshold})),
    capitalInvestmentData: perCity(i => {  // their houses stand in the first two cities
      const maxCap = 20000 * (i + 1), most = Math.min(0.2, 0.6 * maxCap / housePrice(i));
      return {maxCap, maxPercentage: [{capitalThreshold: 0, amounts: [most / 4, most / 2, most].map(round)}]};
    }),
  },
  SpecialEvents: {
    powerUpRarities: {0: [], 1: ['epic'], 2: ['rare'], 3: ['rare'], 4: ['common'], 5: [], 6: [], 7: [], 8: [], 9: [], 10: []},
    rewards: byCity(() => ({1: {hearts: 60}, 2: {hearts: 40}, 3: {hearts: 25}, default: {hearts: 5}})),
  },
  FontData: {priorityFontPaths: {Android: []}, regularFontPaths: {Android: []}, fullSearchEnabled: {Android: false}},
  CurrentAppVersion: {android: '4.3.0.119745'},
  CurrentVersion: {android: '1.0'},
  Maintenance: '',
  NetworkConfig: {timeout: 10, retries: 2, retryAll: true},
  LanguageLocalization: {English: 'English', Spanish_castilian: 'Español', French: 'Français', German: 'Deutsch'},
  Holiday: 'by date',
  Season: 'by date',
});

const skillRow = ({tier = 1, start = false, successor = ''}, levels, rooms) => ({levels, tier, rooms, start, opens: successor});
write('skills', Object.fromEntries([
  ...skills.map(skill => [skill.id, skillRow(skill, skill.levels.length, [])]),
  ['STG00', skillRow({start: true}, 9, [])],  // the experience of all staging
  ...styles.map(style => [style.skill, skillRow(style, 9, rooms)]),
]));

write('neighborhoods', {maxHousePrice: cities.flatMap((_, i) => [0.9, 1, 1.1].map(share => Math.round(housePrice(i) * share)))});
